/*
 * Holds the clips for a poked or tickled friend, written key by key on top of Stand. The three
 * standing tap reactions raise "Whim" at 0.3 seconds; Whims answers by moving the animator's
 * number on through 0, 1, 2 and back to 0, so that the next poke can pick another reaction. The
 * tickling clips are cut to follow each other: TicklingStart ends in CurlRight, in which
 * TicklingCycle1 begins and ends. Sounds, feelings and height changes sit on the same time line as
 * the keys, so moving a key means moving those that belong to it.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Reactions to pokes and tickling. They must be visible in the first frame after the touch.</summary>
public static class Touched
{
    /// <summary>Hands on the belly that was poked.</summary>
    public static readonly Pose Hold = "Reach* amount1 right-.15 up.06 ahead.2, Hand* z-38";

    /// <summary>
    /// Poked and the two giggles move only the upper body; what the hips do is kept apart in
    /// PokedLow and the two shakes. That lets TapReactionNoLegs use the same poses for a friend who
    /// sits, while the standing clips add both halves. Poked already contains Stand, so a weaker
    /// poke is mixed as Poked * 0.6f + Stand * 0.4f: Stand still counts once in full and only the
    /// offsets shrink, the chest from x-13 to x-7.8.
    /// </summary>
    static readonly Pose
        Poked = Stand + "Chest x-13 squash.05, Head x-16 squash.06, UpperArm* z38 x-16, LowerArm* z44 x-10, Hand* z24",
        GiggleRight = Stand + Hold + "Chest x12 z5 size1.02, Head x10 z9",
        GiggleLeft = Stand + Hold + "Chest x9 z-5, Head x4 z-8",
        PokedLow = "Hips up-.045 ahead-.03 x-4 squash.13",
        ShakeRight = "Hips up-.016 ahead-.015 x6 squash.05 right.008", ShakeLeft = "Hips up-.004 ahead-.015 x5 squash-.01 right-.008";

    /// <summary>
    /// Recoil, giggle, then a jump for joy. Keys sets its poses at even distances, so the six
    /// giggles run from 0.32 to 0.745; two more would reach 0.915, and a third would pass the
    /// crouch at 0.93. The jump is described twice, by the keys for the body and by the Self
    /// touches for the height, which rises to .15 at 1.2 and is back at 0 at 1.34. The sound at
    /// 1.05 and "Landed" at 1.34 match the touches and must move with them.
    /// </summary>
    public static readonly Clip TapReaction = new Clip("TapReaction", 1.8f)
        .Key(0, Stand)
        .Key(0.07f, Poked + PokedLow, Ease.QuadOut)
        .Key(0.17f, Poked * 0.9f + "Hips up.014 squash-.05")
        .Keys(0.32f, 0.085f, GiggleRight + ShakeRight, GiggleLeft + ShakeLeft, GiggleRight + ShakeRight, GiggleLeft + ShakeLeft, GiggleRight + ShakeRight,
            GiggleLeft + ShakeLeft)
        .Key(0.93f, Crouch * 0.9f, Ease.QuadOut)
        .Key(1.07f, Stretched + "Step* x36", Ease.QuadIn)
        .Key(1.21f, Stand + "Step* up.05 x26, Chest x-6, Head x-8 z5, UpperArm* z104 y-14, LowerArm* z30")
        .Key(1.38f, Land, Ease.QuadOut)
        .Key(1.55f, Stand + "Hips up.012 squash-.05, Head x-4, UpperArm* z16")
        .Key(1.8f, Stand)
        .Touch(1.05f, "Self up0").Touch(1.2f, "Self up.15", Ease.QuadOut).Touch(1.34f, "Self up0", Ease.QuadIn)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0.3f, "Whim").Event(0, "Feel", "Surprise").Event(0.2f, "Feel", "Laughter").Event(0.95f, "Feel", "Joy").Event(1.65f, "Feel", "None")
        .Heard(1.05f, Sounds.Jump, 0.2f).Event(1.34f, "Landed").Cries(0.25f, "ActionGesture/Tickled");

    /// <summary>
    /// The finger starts at ahead.27, and the next key adds ahead-.1, which brings it to .17 at
    /// 0.62, the moment of the squeak. In the giggles that follow, the right-hand poses add Head
    /// x-18 and Chest x-16; this turns the head from x10 to x-8, so he throws it back on every
    /// other beat.
    /// </summary>
    static readonly Pose Prod = Stand + "Chest x7, Head x22 y6, ReachRight amount1 right-.18 up.03 ahead.27, HandRight z-30";

    /// <summary>He pokes himself to find out whether it tickles, and giggles.</summary>
    public static readonly Clip TapReactionAgain = new Clip("TapReactionAgain", 2)
        .Key(0, Stand)
        .Key(0.07f, Poked * 0.8f + Stand * 0.2f + PokedLow, Ease.QuadOut)
        .Key(0.2f, Poked * 0.6f + Stand * 0.4f + "Hips up.01 squash-.03")
        .Key(0.5f, Prod).Key(0.62f, Prod + "ReachRight ahead-.1, Chest squash.03, Hips ahead-.012").Key(0.72f, Prod + "Head x-8")
        .Keys(0.9f, 0.09f, GiggleRight + ShakeRight + "Head x-18, Chest x-16", GiggleLeft + ShakeLeft, GiggleRight + ShakeRight + "Head x-18, Chest x-16",
            GiggleLeft + ShakeLeft,
            GiggleRight + ShakeRight + "Head x-18, Chest x-16", GiggleLeft + ShakeLeft, GiggleRight + ShakeRight * 0.5f)
        .Key(1.7f, Stand + "Hips up.01 squash-.03, Head x-5 z4, UpperArm* z10").Key(2, Stand)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0.3f, "Whim").Event(0, "Feel", "Surprise").Event(0.35f, "Feel", "Interest").Event(0.66f, "Feel", "Laughter").Event(1.6f, "Feel", "Joy")
        .Event(1.9f, "Feel", "None")
        .Heard(0.62f, Sounds.Squeak_1, 0.2f).Cries(0.75f, "ActionGesture/Tickled");

    /// <summary>
    /// Whirling is keyed at both 0.38 and 0.8 so that the body holds still while the Root touches
    /// turn him, from 0.22 to 0.92. The Root stays at y-360 until the end, which faces the same way
    /// as 0; a last touch at y0 would spin him back. Tada is held likewise from 1.16 to 1.5, with
    /// tiny offsets that keep him from freezing.
    /// </summary>
    static readonly Pose Whirling = Stand + "Hips up.012 squash-.05, Step* x26 up.01, Chest x-4, Head x-5, UpperArm* z62 y-10, LowerArm* z20",
        Tada = Stand + "Hips right.014 z4 squash-.03, Chest z-5 x-7, Head z8 x-9, UpperArm* z94 y-16, LowerArm* z16, Hand* z14, StepLeft right-.05 x14";

    /// <summary>He spins around once.</summary>
    public static readonly Clip TapReactionSpin = new Clip("TapReactionSpin", 1.9f)
        .Key(0, Stand)
        .Key(0.07f, Poked * 0.8f + Stand * 0.2f + PokedLow + "Chest y10, Head y8", Ease.QuadOut)
        .Key(0.24f, Crouch * 0.6f + "Chest y14, Head y10")
        .Key(0.38f, Whirling).Key(0.8f, Whirling)
        .Key(0.98f, Land * 0.8f + "Hips z5, Head z8").Key(1.16f, Tada).Key(1.26f, Tada + "Hips up-.008").Key(1.5f, Tada + "Head z-4, Hips up-.004").Key(1.9f, Stand)
        .Touch(0.22f, "Root y0").Touch(0.92f, "Root y-360", Ease.SineBoth).Touch(1.9f, "Root y-360")
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0.3f, "Whim").Event(0, "Feel", "Surprise").Event(0.3f, "Feel", "Laughter").Event(1.05f, "Feel", "Joy").Event(1.8f, "Feel", "None")
        .Heard(0.28f, Sounds.Whoosh_2, 0.2f).Event(0.95f, "Landed").Cries(0.3f, "ActionGesture/Tickled");

    /// <summary>The same without the legs, for a friend who sits.</summary>
    public static readonly Clip TapReactionNoLegs = new Clip("TapReactionNoLegs", 1.65f)
        .Key(0, Stand)
        .Key(0.07f, Poked, Ease.QuadOut)
        .Key(0.17f, Poked * 0.9f)
        .Keys(0.32f, 0.085f, GiggleRight, GiggleLeft, GiggleRight, GiggleLeft, GiggleRight, GiggleLeft, GiggleRight)
        .Key(1, Stand + "Chest x4, Head x8, UpperArm* z10")
        .Key(1.2f, Stand + "Chest x-8 squash-.05, Head x-8 z-6, UpperArm* z96 y-14, LowerArm* z34")
        .Key(1.28f, Stand + "Chest x-7 squash-.04, Head x-7 z-4, UpperArm* z90 y-14, LowerArm* z30")
        .Key(1.65f, Stand)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Surprise").Event(0.2f, "Feel", "Laughter").Event(1, "Feel", "Joy").Event(1.55f, "Feel", "None")
        .Cries(0.25f, "ActionGesture/Tickled");

    /// <summary>
    /// CurlLeft and Squirm.Mirror are derived, so both sides stay alike when the right one is
    /// edited. TicklingCycle1 has nine poses 0.14 apart, and eight gaps make exactly its length of
    /// 1.12. Since the ninth pose equals the first, the clip can repeat without a jump; a new pose
    /// needs a new length. Its "Step" events come 0.02 after he arrives in CurlLeft, at 0.28 and
    /// 0.84.
    /// </summary>
    static readonly Pose
        CurlRight = Stand + "Hips up-.03 squash.06 z7 right.015, Chest z12 x10, Head z14 x4, ReachRight amount1 right-.17 up.07 ahead.19, "
            + "ReachLeft amount1 right.1 up.1 ahead.14, StepRight up.03 right.02",
        CurlLeft = CurlRight.Mirror,
        Squirm = "Hips y10 up.02 squash-.05, Chest y-14, Head y-10 x-12";

    /// <summary>His arms cover the place where it tickles.</summary>
    public static readonly Clip TicklingStart = new Clip("TicklingStart", 0.25f)
        .Key(0, Stand + "Head x-8").Key(0.08f, Stand + "Hips up.016 squash-.06, Chest x-8, Head x-12, UpperArm* z34")
        .Key(0.25f, CurlRight)
        .Event(0, "Feel", "Laughter");

    /// <summary>He squirms from one side to the other and can't get away.</summary>
    public static readonly Clip TicklingCycle1 = new Clip("TicklingCycle1", 1.12f)
        .Keys(0, 0.14f, CurlRight, CurlRight + Squirm, CurlLeft, CurlLeft + Squirm.Mirror, CurlRight, CurlRight + Squirm, CurlLeft, CurlLeft + Squirm.Mirror, CurlRight)
        .Lag(0.02f, "Head")
        .Event(0, "Feel", "Laughter").Event(0.3f, "Step").Event(0.86f, "Step").Cries(0.02f, "ActionTickling/Tickled");

    /// <summary>
    /// Doubled shifts the hands of Hold by addition, from right-.15 up.06 to right-.12 up.14.
    /// Trample lifts only the right foot, and its mirror the left. In TicklingCycle2 every second
    /// pose leaves Trample out, so both feet are down at 0.14, 0.42, 0.7 and 0.98, exactly where
    /// the "Step" events are.
    /// </summary>
    static readonly Pose
        Doubled = Stand + Hold + "Reach* up.08 right.03, Hips up-.03 ahead-.03 x12 squash.05, Spine x3, Chest x7, Head x-8",
        Trample = "StepRight up.06 x14, Hips z4 up.012, Chest z-5, Head z8 x-4";

    /// <summary>He holds his belly and tramples with his feet.</summary>
    public static readonly Clip TicklingCycle2 = new Clip("TicklingCycle2", 1.12f)
        .Keys(0, 0.14f, Doubled + Trample, Doubled + "Head x10", Doubled + Trample.Mirror, Doubled + "Head x-8", Doubled + Trample, Doubled + "Head x10",
            Doubled + Trample.Mirror, Doubled + "Head x-8", Doubled + Trample)
        .Event(0, "Feel", "Laughter").Event(0.14f, "Step").Event(0.42f, "Step").Event(0.7f, "Step").Event(0.98f, "Step").Cries(0.02f, "ActionTickling/Tickled");

    /// <summary>He takes a deep breath and wipes his forehead.</summary>
    public static readonly Clip TicklingBreath = new Clip("TicklingBreath", 1.25f)
        .Key(0, Doubled)
        .Key(0.22f, Stand + "Hips up.012 squash-.06, Chest x-10 size1.05, Head x-12, UpperArm* z6 x8")
        .Key(0.5f, Stand + "Hips up-.02 squash.04, Chest x8, Head x10, UpperArm* z-2 x-8")
        .Key(0.74f, Stand + "Hips up.006, Chest x-5 size1.03, Head x-4 z-6, FaceRight amount1 right.07 up.2 ahead-.01")
        .Key(0.96f, Stand + "Chest x4, Head x4 z6, FaceRight amount1 right.16 up.17 ahead-.03")
        .Key(1.25f, Stand)
        .Event(0.05f, "Feel", "Joy").Event(0.3f, "Mouth", "O").Event(0.6f, "Mouth", "Rest").Event(0.6f, "Feel", "Tiredness").Event(1, "Feel", "Joy");

    /// <summary>He shivers once more from his feet to his head.</summary>
    public static readonly Clip TicklingEnd = new Clip("TicklingEnd", 0.8f)
        .Key(0, Stand + "Hips up-.02 squash.05, Chest x6, Head x8")
        .Keys(0.12f, 0.06f, Stand + "Hips y7, Chest y-9, UpperArm* z10", Stand + "Hips y-7, Chest y9, Head y-12, UpperArm* z14",
            Stand + "Hips y4, Chest y-9, Head y16, UpperArm* z14", Stand + "Chest y6, Head y-16, UpperArm* z10", Stand + "Head y10, UpperArm* z4")
        .Key(0.52f, Stand + "Hips up.012 squash-.05, Head x-6 z4")
        .Key(0.8f, Stand)
        .Event(0, "Feel", "Joy").Event(0.7f, "Feel", "None");
}
