/*
 * Holds the clips of frogs, the snake and insects, one ClipSet for each, with poses that reach the
 * puppet's parts by name. Frogs get about with Jumps, while the others put waves on top of Go,
 * since they crawl, slither or fly. Snake and bee also have a clip for hovering.
 */
using static Game.Edu.Elements.AnimalManners;
using static Game.Edu.Elements.AnimalMoves;

namespace Game.Edu.Elements;

/// <summary>How frogs, the snake and insects move.</summary>
static class MeadowManners
{
    /// <summary>
    /// The snake's head doesn't hang on its neck, so each pose has to move both. The neck counts as
    /// about 1.33 long: tall1.12 adds 0.12 * 1.33 = 0.16, hence "Head up.16", and tall.55 takes
    /// away 0.45 * 1.33 = 0.6, hence "Head up-.6". Leaning by z6 shifts its end by sin 6° * 1.33 =
    /// 0.14 to the left, hence "right-.14".
    /// </summary>
    public static readonly ClipSet
        Frog = new(Jumps(0.6f, 0.5f, "LegBack z32, LegBackFar z-32, LegFront z-26, LegFrontFar z26", Sounds.Step_2), Pass("Head wide1.05 up-.04", "Head wide.97 up.05", "Head wide1.05 up-.04"),
            Hops("LegBack z24, LegBackFar z-24, LegFront z-50, LegFrontFar z50"), Rest("Head up-.2, LegFront z-14, LegFrontFar z14")),
        // It greets everybody.
        TreeFrog = new(Jumps(0.5f, 0.4f, "Whole z8, LegBack z16, LegFront z40, LegFrontFar z-20", Sounds.Step_4), Pass("LegFrontFar z-14, Head z4", "LegFrontFar z12, Head z2", "LegFrontFar z-14, Head z4"),
            Hops("LegBack z12, LegFront z46, LegFrontFar z12, Head z6"), Rest("Head up-.12 z-8, LegFrontFar z-24")),
        // Its coils slide over each other. The head goes where the neck ends.
        Snake = new(Go(0.7f, "").Wave("Coil right.12, Tail right.12 z5").Wave("CoilHigh right.14", 1, 0.2f).Wave("Neck z6, Head right-.14 z4", 1, 0.4f),
            Pass("Tongue wide1.25 z9, Head z3", "Tongue wide.2, Tail z7", "Tongue wide1.25 z-9, Head z3"), Hops("Neck tall1.12, Head up.16, Tail z-16, Tongue z10"),
            Rest("Neck tall.55, Head up-.6, Tongue wide.15"), Hover("Neck z1.5, Head right-.035, Tail z5", 2)),
        Bee = new(Go(0.3f, "Whole up.3 z-5, Legs z-12").Wave("Wing z18, WingFar z-14", 3).Wave("Whole up.05"), Pass("Whole up.16, Tail z-14", "Whole up.2 z7, Tail z12", "Whole up.16, Tail z-14"),
            Hops("Wing z-24, WingFar z-20, Tail z14, Legs z-14"), Rest("Wing z34, WingFar z34, Head z-8"), Hover("Wing z9, WingFar z-7", 28)),
        // Its red coat opens before it can fly, and it hardly ever does.
        Ladybird = new(Go(0.36f, "").Wave("Leg1 z20, Leg2 z-20, Leg3 z20").Wave("Whole up.03, Head z3", 2).Event(0.01f, "Sound", Sounds.Step_4, 0.1f), Pass("Wing z-9, WingFar z-9", "Head z6", "Wing z-9, WingFar z-9"),
            Hops("Wing z-26, WingFar z-28, Gauze z-10, Legs tall1.1"), Rest("Whole up-.1, Legs tall.6, Head z-6 right-.08"));
}
