/*
 * Builds the clips in which his hands work: spells and rain, throwing and taking, brush, shovel
 * and hammer, and the Aimed ones that reach for a thing. Named poses hold the main moments, and
 * the clips string them together with times in seconds. Toss, Aimed, Slide and Rain do this for
 * clips that differ in a few values only. These helpers run while the static fields are filled
 * from top to bottom, so the poses they read, such as LowBoth or Press, must stand above the first
 * clip that calls them. Left-handed clips are mirrored from right-handed ones.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Hands that do something: throw, dig, brush, cast a spell, push a button.</summary>
public static class Deeds
{
    /// <summary>
    /// Gather comes before both the spell and the rain, and is scaled down to 0.5 or 0.4 for the
    /// way into it. Release and Wiggle belong to Rain, which swaps Wiggle with its mirror image to
    /// keep the arms and head moving.
    /// </summary>
    static readonly Pose
        Gather = "Hips up-.04 squash.06 x8, Chest x9 y8, Head x6, Reach* amount1 right-.13 up.06 ahead.18, Hand* z-30",
        Release = "Hips up.018 squash-.06 ahead.014, Step* x14 up.006, Chest x-9 y-5, Head x-14, UpperArm* z72 x-20 y-34, LowerArm* z18, Hand* z20",
        Wiggle = "LowerArmRight z16, LowerArmLeft z16, Hand* z-20, Head z5";

    /// <summary>His hands collect the spell before they throw it.</summary>
    public static readonly Clip
        CastSpell = Act("CastSpell", 1.7f, "Pride", (0.12f, Gather * 0.5f), (0.36f, Gather + "Head z6"), (0.52f, Gather + "Chest y4, Head z-6, Hips squash.03"),
            (0.7f, Thrust), (0.82f, Thrust + "Hips ahead-.008"), (1.2f, Thrust + "Hips ahead-.01, Head x-2 z4")).Event(0.68f, "Cast").Heard(0.66f, Sounds.Sparkle, 0.4f),
        CastRain = Rain("CastRain", 2.8f, 8, Pose.Rest), CastRainShort = Rain("CastRainShort", 1.9f, 4, Pose.Rest), SquatCastRain = Rain("SquatCastRain", 2.6f,
            7, "Hips up-.07 squash.09 x10, Spine x5, Head x-6");

    /// <summary>
    /// Has to stay a property, because CastSpell above reads it before a field at this place would
    /// be filled. CastSpell reaches it at 0.7 s, so the sparkle at 0.66 s and the Cast event at
    /// 0.68 s come just as the hands arrive in front. Move all three together.
    /// </summary>
    static Pose Thrust => "Hips ahead.026 x5 squash-.03, Chest x5, Head x-8, StepRight ahead.05, Reach* amount1 right-.12 up.17 ahead.26, Hand* x-36";

    /// <summary>
    /// Wind and Fling turn the chest from y20 to y-20, so TossingItem swings through 40 degrees
    /// between 0.4 and 0.54 s, with the throwing sound at 0.46 s in the middle of it. LowBoth and
    /// HighBoth are shared: Toss uses both, FakeTakeTwoHands the low one and TakeFromAbove the high
    /// one, so a change to either shows in several clips.
    /// </summary>
    static readonly Pose
        Wind = "Hips ahead-.02 y8, Chest y20 x-7, Head y-14, UpperArmRight z72 x34 y-10, LowerArmRight z44, UpperArmLeft x-40 z8, StepLeft ahead.03",
        Fling = "Hips ahead.022 y-8 x5, Chest y-20 x10, Head y14 x-4, UpperArmRight z44 x-76, LowerArmRight x-6, UpperArmLeft x34, StepRight up.02 x34",
        LowBoth = "Hips up-.055 squash.08 x10, Chest x10, Head x8, Reach* amount1 right-.1 up-.09 ahead.17",
        HighBoth = "Hips up.02 squash-.07, Step* x22 up.008, Chest x-9, Head x-22, UpperArm* z100 y-26, LowerArm* z10";

    /// <summary>
    /// The two taking clips end with both hands held in front of the chest, as if they carried
    /// something, until 1.45 and 1.35 s. FakeTakeTwoHands also serves as the source of FakeTake
    /// further down, so a new beat here changes that clip too.
    /// </summary>
    public static readonly Clip
        TossingItem = Act("TossingItem", 1.4f, "Interest", (0.1f, "Chest y-4, Hips up-.008"), (0.4f, Wind), (0.54f, Fling), (0.78f, Fling * 0.7f + "Head x-4"),
            (1.1f, "Hips up.008, Head x-8")).Heard(0.46f, Sounds.Throw),
        TwoHandsTossing = Toss("TwoHandsTossing", 1.6f), TwoHandsTossingFast = Toss("TwoHandsTossingFast", 1),
        TakeFromAbove = Act("TakeFromAbove", 1.8f, "Interest", (0.18f, "Hips up-.035 squash.05, Head x-22, UpperArm* x10"), (0.45f, HighBoth),
            (0.62f, HighBoth + "Head x-3 z4, LowerArmRight z14"), (0.78f, HighBoth + "LowerArmLeft z14"),
            (1.15f, "Hips up-.01, Chest x2, Head x12, Reach* amount1 right-.16 up.06 ahead.2"), (1.45f, "Chest x-3, Head x8 z5, Reach* amount1 right-.16 up.06 ahead.2")),
        FakeTakeTwoHands = Act("FakeTakeTwoHands", 1.7f, "Interest", (0.14f, "Hips up.008, Chest x-4"), (0.5f, LowBoth), (0.66f, LowBoth + "Reach* right-.05"),
            (1, "Chest x-5, Head x8, Reach* amount1 right-.15 up.05 ahead.2"), (1.35f, "Chest x-5, Head x5 z5, Reach* amount1 right-.15 up.05 ahead.2"));

    /// <summary>
    /// Middle positions to which the clips add the swing. WaveHandWithBrush alternates two versions
    /// of Paint: nine keys 0.24 s apart reach 8 * 0.24 = 1.92 s, its whole length, and because nine
    /// is odd it ends in the pose it began with and can be repeated without a jump. Dig and Lift,
    /// or HammerUp and HammerDown, are the two ends of one stroke and should be changed as a pair.
    /// </summary>
    static readonly Pose
        Paint = GripRight + "Hips ahead.01 x3, Chest x-4 y45, Head x-6 y35, UpperArmRight z30 x-72, LowerArmRight z10 x-14",
        Sweep = Grips + "Hips up-.014 x5, Chest x9, Head x6, ReachRight amount1 right-.16 up.08 ahead.2, ReachLeft amount1 right.12 up-.08 ahead.21",
        Dig = Grips + "Hips up-.05 x18 ahead-.02 squash.05, Spine x8, Chest x12 y8, Head x-8, ReachRight amount1 right-.17 up.12 ahead.22, "
            + "ReachLeft amount1 right.04 up.0 ahead.24",
        Lift = Grips + "Hips up.008, Chest x-6 y-22, Head x4 y-8, ReachRight amount1 right-.1 up.02 ahead.2, ReachLeft amount1 right.2 up.1 ahead.22",
        HammerUp = Grips + "Hips up.018 squash-.07, Chest x-12, Head x-6, Reach* amount1 right-.2 up.34 ahead.12",
        HammerDown = Grips + "Hips up-.05 x16 squash.08, Chest x14, Head x-6, Reach* amount1 right-.18 up.05 ahead.26";

    /// <summary>The whole body moves along with the tool.</summary>
    public static readonly Clip
        // It goes on and on while he is carried over the sky, so his arm doesn't return in between.
        WaveHandWithBrush = new Clip("WaveHandWithBrush", 1.92f).Again(0, 0.24f, 9, Paint + "UpperArmRight z24, HandRight z20, Chest z-6 y-4, Head z6, UpperArmLeft z20",
            Paint + "UpperArmRight z-20, HandRight z-26, Chest z6 y5, Head z-6, UpperArmLeft z34"),
        UseHandleBrush = Act("UseHandleBrush", 2, "", (0.18f, Sweep * 0.6f)).Again(0.36f, 0.24f, 6, Sweep + "Reach* ahead.05 right.0, ReachRight right-.06, "
            + "ReachLeft right-.06, Chest y-12 z3, Hips y-4", Sweep + "Reach* ahead-.03, ReachRight right.06, ReachLeft right.06, Chest y14 z-3, Hips y4"),
        UseHandleBrushFinal = Act("UseHandleBrushFinal", 2.2f, "Pride", (0.18f, Sweep * 0.6f)).Again(0.34f, 0.2f, 4, Sweep + "Chest y-14, ReachRight right-.06, "
            + "ReachLeft right-.06", Sweep + "Chest y16, ReachRight right.06, ReachLeft right.06")
            .Key(1.25f, Stand + "Hips up.012 squash-.04, Chest x-9, Head x-8, ReachLeft amount1 right.06 up-.02 ahead.18, "
                + "FaceRight amount1 right.08 up.2 ahead-.02").Key(1.7f, Stand + "Chest x-8, Head x-6 z8, ReachLeft amount1 right.06 up-.02 ahead.18, "
                + "FaceRight amount1 right.16 up.18 ahead-.04"),
        DigWithShovel = Act("DigWithShovel", 1.9f, "", (0.14f, "Chest x-5, Hips up.008"), (0.44f, Dig), (0.58f, Dig + "Hips up-.01, Reach* up-.03"),
            (0.95f, Lift), (1.1f, Lift + "Chest y-8, ReachLeft ahead.04"), (1.5f, "Hips up-.008, Chest x3")).Heard(0.48f, Sounds.Rustle, 0.35f).Event(0.5f, "Dig"),
        DigWithShovelFast = DigWithShovel.Last("DigWithShovelFast", 1.05f),
        HitGround = Act("HitGround", 1.7f, "Anger", (0.14f, HammerDown * 0.2f), (0.4f, HammerUp), (0.5f, HammerDown), (0.64f, HammerUp * 0.5f),
            (0.84f, HammerUp), (0.94f, HammerDown), (1.1f, HammerDown * 0.8f), (1.4f, "Hips up.01, Chest x-5, Head x-4"))
            .Heard(0.5f, Sounds.Thud_1, 0.4f).Heard(0.94f, Sounds.Thud_2, 0.4f);

    /// <summary>
    /// The right arm stretched forward. The button, finger, far take, slide and cart clips all
    /// start from it, so a change here reaches every one of them and their mirrored versions.
    /// </summary>
    static readonly Pose Press = "Hips ahead.016 x4, Chest y-10 x5, Head x2, UpperArmRight z4 x-72, LowerArmRight x-10, UpperArmLeft x16";

    /// <summary>Towards a thing to which the game leads the hand.</summary>
    public static readonly Clip
        PushButtonRight = Aimed("AimedPushButtonRight", Press), PushButtonLeft = PushButtonRight.Mirror("AimedPushButtonLeft"),
        IndexFingerRight = Aimed("AimedIndexFingerRight", Press), IndexFingerLeft = IndexFingerRight.Mirror("AimedIndexFingerLeft"),
        FarTakeRight = Aimed("AimedFarTakeRight", Press + "Hips ahead.02 x8, Chest x8 y-6, StepLeft ahead-.03 up.03 x30, Head x-10"),
        FarTakeLeft = FarTakeRight.Mirror("AimedFarTakeLeft"),
        PushScreen = Aimed("AimedPushScreen", "Hips ahead.02 x8, Chest x6, Head x-8, Reach* amount1 right-.1 up.16 ahead.26, Hand* x-36, StepRight ahead-.05"),
        SlideRight = Slide("AimedSlideRight"), SlideLeft = Slide("AimedSlideRight").Mirror("AimedSlideLeft"),
        PullCart = Act("AimedPullCart", 1.6f, "", (0.3f, Press + "Hips up-.02"), (0.6f, Press + "Hips ahead-.035 up-.03 x-12, Chest x-8, Head x6"),
            (0.85f, Press + "Hips ahead-.025 up-.02 x-9"), (1.1f, Press + "Hips ahead-.04 up-.03 x-13, Chest x-9, Head x8")),
        FakeTake = FakeTakeTwoHands.Last("AimedFakeTakeTwoHands", 1.5f),
        HideAndShowItem = Act("AimedHideAndShowItem", 2, "Interest", (0.2f, "Chest y5, UpperArmRight x-30"),
            (0.5f, "Chest y18 x-3, Head y-12 z-7, UpperArm* x52 z4, LowerArm* x-40"), (1, "Chest y14 x-4, Head y-10 z8, UpperArm* x52 z4, LowerArm* x-40"),
            (1.3f, Talks.Offer + "Chest x-5, Head x-4 z5"), (1.65f, Talks.Offer + "Chest x-4, Head z8"));

    /// <summary>
    /// The beats are written for 1.6 s, whatever length is asked for, and Last then brings the clip
    /// to that length. Handing seconds straight to Act would not work for the fast version: its
    /// beats run up to 1.25 s, but it lasts only 1 s.
    /// </summary>
    static Clip Toss(string name, float seconds) => Act(name, 1.6f, "Joy", (0.12f, "Hips up.008, Chest x-4"), (0.45f, LowBoth), (0.62f, HighBoth),
        (0.86f, HighBoth + "Hips up-.012"), (1.25f, "Hips up-.01, Head x-14")).Heard(0.5f, Sounds.Throw).Last(name, seconds);

    /// <summary>
    /// The factor -0.15 makes him first draw back a little the opposite way: Press with
    /// UpperArmRight x-72 gives x10.8 at 0.16 s. The reach is full at 0.5 s, pushes slightly
    /// further at 0.6 s and is still at 90% at 0.85 s, so the hand stays at its target for about a
    /// third of a second.
    /// </summary>
    static Clip Aimed(string name, Pose reach) => Act(name, 1.3f, "", (0.16f, reach * -0.15f), (0.5f, reach), (0.6f, reach + "Hips ahead.008, Chest x2"),
        (0.85f, reach * 0.9f), (1.08f, "Hips up.006, Head x-3"));

    /// <summary>
    /// Wipes across with the arm from z-20 to z34 while the chest turns against it from y14 to
    /// y-14. The last pose is almost the same as the one before, so the hand rests for 0.2 s before
    /// it comes back.
    /// </summary>
    static Clip Slide(string name) => Act(name, 1.4f, "", (0.3f, Press + "UpperArmRight z-20, Chest y14, Head y-4"),
        (0.75f, Press + "UpperArmRight z34, Chest y-14, Head y10"), (0.95f, Press + "UpperArmRight z36, Chest y-14, Head y10"));

    /// <summary>
    /// The beats are 0.15 s apart from 0.68 s on, and the closing pose follows at 0.68 + 0.15 *
    /// beats + 0.1. That must stay below seconds: 8 beats give 1.98 of 2.8 s, 4 give 1.38 of 1.9 s,
    /// and 7 give 1.83 of 2.6 s.
    /// </summary>
    static Clip Rain(string name, float seconds, int beats, Pose low)
    {
        // Only the raised pose gets low, not Gather, so in SquatCastRain he goes down while his
        // arms fly up.
        var up = Release + low;
        // The second pose of each pair also lowers the hips by .006, so the body bobs along with
        // the hands. The closing key replaces low and Release with Stand, which brings him up
        // again before the end.
        return Act(name, seconds, "Joy", (0.16f, Gather * 0.4f), (0.42f, Gather)).Again(0.68f, 0.15f, beats, up + Wiggle, up + Wiggle.Mirror + "Hips up-.006")
            .Key(0.68f + 0.15f * beats + 0.1f, Stand + "Chest x5, Head x-6, UpperArm* z30 x-20").Lag(0.02f, "LowerArm*", "Hand*");
    }
}
