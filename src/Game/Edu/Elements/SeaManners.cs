using static Game.Edu.Elements.AnimalManners;
using static Game.Edu.Elements.AnimalMoves;

namespace Game.Edu.Elements;

/// <summary>How those move who live in the sea.</summary>
static class SeaManners
{
    public static readonly ClipSet
        // It runs sideways, as crabs do, and snaps at the air.
        Crab = new(Go(0.3f, "Claw z8, ClawFar z-8").Wave("Legs z11, LegsFar z11").Wave("Whole up.03 z3, Claw z5, ClawFar z5", 1, 0.25f).Event(0.01f, "Sound", Sounds.Knock_2, 0.1f),
            Pass("Claw z8, Thumb z-16, ClawFar z-8, ThumbFar z16", "Claw z8, Thumb z12, ClawFar z-8, ThumbFar z-12", "Claw z8, Thumb z-16, ClawFar z-8, ThumbFar z16"),
            Hops("Claw z-9, ClawFar z9, Thumb z-18, ThumbFar z18, Legs z12, LegsFar z-12"), Rest("Whole up-.05, Claw z26 up-.2, ClawFar z-26 up-.2, Legs tall.85, LegsFar tall.85")),
        Octopus = new(Pulse(0.7f, 0.2f, "ArmsOut z-24, ArmsOutFar z24, ArmsIn z-14, ArmsInFar z14"), Pass("ArmsOutFar z14, Head z-4", "ArmsOutFar z-10, Head z-2", "ArmsOutFar z14, Head z-4"),
            Hops("ArmsOut z-22, ArmsOutFar z22, ArmsIn z-14, ArmsInFar z14"), Rest("Head up-.12, ArmsOut z10, ArmsOutFar z-10"), Hover("ArmsOut z5, ArmsOutFar z-5, ArmsIn z-3, ArmsInFar z3", 3)),
        Jellyfish = new(Pulse(0.8f, 0.24f, "Head wide1.06, Frill wide1.06, ArmBack z-20, ArmFront z-9, ArmFrontFar z9, ArmBackFar z20"), Pass("Head wide.93 tall1.05, Frill wide.93", "Head wide1.05 tall.95, Frill wide1.05", "Head wide.95 tall1.04, Frill wide.95"),
            Hops("ArmBack z-30, ArmFront z-14, ArmFrontFar z14, ArmBackFar z30"), Rest("Head z3"), Hover("ArmBack z6, ArmFront z-5, ArmFrontFar z5, ArmBackFar z6", 3)),
        // It leaps from wave to wave.
        Dolphin = new(Go(0.8f, "Whole up.15").Wave("Whole up.16").Wave("Whole z13, Tail z-12", 1, 0.25f).Wave("Wing z12, WingFar z-12", 2), Pass("Head z8, Wing z-22", "Head z-3, Wing z10", "Head z8, Wing z-22"),
            Hops("Whole z10, Tail z-16, Wing z-40, WingFar z30, Head z6"), Rest("Whole up-.04, Head z-6, Tail z8"), Hover("Tail z5, Wing z6, WingFar z-5", 3)),
        // Its fountain grows with its joy, and snores with it.
        Whale = new(Go(1, "Whole up.08").Wave("Whole up.06 z4").Wave("Tail z14, Wing z16", 1, 0.25f).Wave("Fountain tall1.15", 2), Pass("Fountain size.3, Head z-3", "Fountain size1.2, Head z3", "Fountain size.9"),
            Hops("Fountain size1.25, Tail z-18, Wing z-30"), Rest("Head z-2, Tail z10, Fountain size.55").Wave("Fountain size1.2"), Hover("Tail z5, Wing z5, Fountain tall1.05")),
        Seahorse = new(Go(0.9f, "Whole z-8 up.08").Wave("Whole up.07").Wave("Tail z9", 1, 0.25f).Wave("Wing z22, Fin wide1.15", 4), Pass("Head z-9, Wing z-20", "Head z7, Wing z16", "Head z-9, Wing z-20"),
            Hops("Tail z-16, Wing z-36, Fin wide1.2, Head z8"), Rest("Head z-12, Tail z4"), Hover("Fin wide1.07, Wing z8, Tail z3", 6));

    /// <summary>Opens like an umbrella, closes at once and shoots upwards.</summary>
    static Clip Pulse(float seconds, float height, Pose open) => Go(seconds, open + "Whole squash.07")
        .Key(seconds * 0.35f, AnimalClips.Calm + open * -0.3f + $"Whole up{Text(height)} squash-.08", Ease.QuadOut).Event(0.01f, "Sound", Sounds.Bubble_1, 0.1f);
}
