/*
 * Holds the clips of the birds and the bat, one ClipSet for each, which the lists of animals hand
 * to the puppet. A set consists of a way to get about, three poses for passing the time, a hop and
 * a rest; the bat also has a clip for hovering. Only those that fly use Flies, the others walk,
 * waddle or jump.
 */
using static Game.Edu.Elements.AnimalManners;
using static Game.Edu.Elements.AnimalMoves;

namespace Game.Edu.Elements;

/// <summary>How birds and the bat move.</summary>
static class BirdManners
{
    /// <summary>
    /// A pose names parts, separated by commas, each with its changes; z turns in degrees,
    /// counterclockwise if positive. The sleeping bat shows why changes belong together: z180 turns
    /// it about the ground, so its body, about 2 high, would hang below, and up1.9 lifts it back to
    /// its place.
    /// </summary>
    public static readonly ClipSet
        Penguin = new(Waddle(0.5f, 9, Sounds.Step_2, "Wing z-28, WingFar z28"), Pass("Wing z-36, WingFar z36", "Wing z-8, WingFar z8, Jaw z-14, Head z7", "Wing z-36, WingFar z36"),
            Hops("Wing z-75, WingFar z75, Jaw z-18, Scarf z-5, Tail z-16"), Rest("Whole up-.05, Head z-7, Legs tall.8")),
        // It sleeps upside down, wrapped in its wings.
        Bat = new(Flies(0.36f, 30, "Whole up.2, Legs z-16"), Pass("Wing wide.55, WingFar wide.55, Head up-.05", "Wing wide.5, WingFar wide.5, Head up-.07", "Wing wide1.04, WingFar wide1.04, Head up.03"),
            Hops("Wing z-34, WingFar z34, Legs tall1.15"), Rest("Whole up1.9 z180, Wing wide.5 z-12, WingFar wide.5 z12"), Hover("Wing z-7, WingFar z7")),
        Bird = new(Flies(0.3f, 42, "Whole up.25 z6, Legs z-34 tall.75, Wing z-24"), Pass("Head z9 up.03, Jaw z-22", "Head z-4, Tail z-14", "Head z11 up.04, Jaw z-26"),
            Hops("Wing z-58, Jaw z-24, Tail z-18"), Rest("Whole up-.2, Head z-9, Legs up.3 size.4")),
        // He walks, since he has all the time in the world.
        Crow = new(Trot(0.52f, 26, 0.04f, Sounds.Step_1).Wave("Head z7 right.03", 2), Pass("Head z-12, Brow up-.05", "Head z-14, Brow up-.05", "Head z7, Brow up.05"),
            Hops("Wing z-46, Jaw z-24, Tail z10, Brow up.08"), Rest("Whole up-.2, Head z-12, Legs up.3 size.4, Tail z-8, Wing z-6, Brow up.07")),
        Chick = new(Jumps(0.4f, 0.16f, "Wing z-28, Legs tall1.2, Head up.03", Sounds.Step_4), Pass("Wing z-30, Shell z4", "Wing z14, Shell z-4, Jaw z-20", "Wing z-30, Shell z4"),
            Hops("Wing z-44, Jaw z-20, Shell up-.07"), Rest("Whole up-.1, Head up-.16, Legs up.2")),
        Duckling = new(Waddle(0.4f, 8, Sounds.Step_3).Wave("Wing z12", 2), Pass("Tail z-16, Head z5", "Tail z14, Jaw z-16", "Tail z-16, Head z5"),
            Hops("Wing z-52, Jaw z-22, Tail z-20"), Rest("Whole up-.16, Head z-8 up-.06, Legs up.3 size.5"));

    /// <summary>
    /// Give the beat as a positive number: 30 becomes "Wing z-30, WingFar z30", so the wings swing
    /// against each other while the body bobs a little.
    /// </summary>
    static Clip Flies(float seconds, float beat, Pose posture) => Go(seconds, posture).Wave($"Wing z{Text(-beat)}, WingFar z{Text(beat)}").Wave("Whole up.05", 1, 0.3f);
}
