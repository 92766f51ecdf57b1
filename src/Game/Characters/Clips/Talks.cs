/*
 * Builds the clips a friend plays while talking, and the small motions in between, as static
 * fields filled once in the order they are written. Most clips are a list of beats, each a time in
 * seconds and a pose written as text, which Talk passes to Act and then finishes with a lag on the
 * arms. The beats give only the change from the standing pose, so Stand is named nowhere here.
 * Many start from Offer or OfferBoth and add small offsets, so one change to Offer moves a whole
 * family of gestures, including LookAtHandRight in Words. ZuriTalkInteruption2 has no beats of its
 * own and follows ZuriTalkInteruption1.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Gestures while he speaks. Each ends in the pose in which it began, so that they can follow each other in any order.</summary>
public static class Talks
{
    /// <summary>A forearm in front of him, and the palm up: "look, this".</summary>
    public static readonly Pose Offer = "UpperArmRight z14 x-24, LowerArmRight x-58 z34 twist40, HandRight z12 twist40";
    /// <summary>
    /// Adding the mirror image gives both arms the offered palm, for gestures such as
    /// TalkInterrupt2 and ZuriTalkInteruption3. Static fields are set in the order of the text, so
    /// this must stay below Offer, which it reads, and above the clips that read it. Offsets
    /// written after it add to its angles: Offer bends the forearm by x-58, and the beat with
    /// LowerArm* x20 in TalkInterrupt2 opens it to x-38. The star stands for both sides, so one
    /// entry moves both arms and the hands stay symmetrical.
    /// </summary>
    static readonly Pose OfferBoth = Offer + Offer.Mirror;

    /// <summary>One hand beats twice, and the head nods along.</summary>
    public static readonly Clip TalkInterrupt1 = Talk("TalkInterrupt1", 1.7f,
        (0.14f, "Chest y6 x-2, Head y-4 x-4, UpperArmRight z6"), (0.32f, Offer + "Chest y-6 x3, Head x8 z3, LowerArmRight x10"),
        (0.5f, Offer + "Chest y-5, Head x-2 z3, LowerArmRight x-18"),
        (0.64f, Offer + "Chest y-6 x4, Head x9 z4, LowerArmRight x12"), (1.1f, Offer + "Chest y-4, Head x-3 z5, LowerArmRight x-6, HandRight z10"));

    /// <summary>He opens both hands wide.</summary>
    public static readonly Clip TalkInterrupt2 = Talk("TalkInterrupt2", 1.8f,
        (0.2f, "Hips up-.01, Chest x6, Head x8, Reach* amount.9 right-.14 up.03 ahead.17"),
        (0.5f, OfferBoth + "Hips up.01, Chest x-7, Head x-8 z4, UpperArm* z34, LowerArm* x20"),
        (0.78f, OfferBoth + "Chest x-5, Head x-4 z-5, UpperArm* z28, LowerArm* x10"), (1.2f, OfferBoth + "Chest x-5, Head x-6 z-2, UpperArm* z31, LowerArm* x16"));

    /// <summary>He points at himself and then at the listener.</summary>
    public static readonly Clip TalkInterrupt3 = Talk("TalkInterrupt3", 2,
        (0.16f, "Chest x-3, Head x-4 z-3, UpperArmRight z8"), (0.38f, "Chest x4 z-3, Head x8 z-8, ReachRight amount1 right-.19 up.05 ahead.2"),
        (0.8f, "Chest x2 z-3, Head x5 z-7, ReachRight amount1 right-.19 up.05 ahead.2"),
        (1.08f, Offer + "Hips ahead.012, Chest y-8 x4, Head x-2 z5, UpperArmRight x-26, LowerArmRight x22"),
        (1.5f, Offer + "Hips ahead.01, Chest y-7 x3, Head x3 z7, UpperArmRight x-22, LowerArmRight x20"));

    /// <summary>He shows something with the right hand and then with the left.</summary>
    public static readonly Clip TalkInterrupt4 = Talk("TalkInterrupt4", 2,
        (0.3f, Offer + "Hips right.01 z-2, Chest z-5 y-8, Head z-9 y-8, UpperArmRight z10"),
        (0.7f, Offer + "Hips right.01 z-2, Chest z-4 y-8, Head z-7 y-6 x4, UpperArmRight z8, LowerArmRight x10"),
        (1.05f, Offer.Mirror + "Hips right-.01 z2, Chest z5 y8, Head z9 y8, UpperArmLeft z-10"),
        (1.5f, Offer.Mirror + "Hips right-.01 z2, Chest z4 y8, Head z7 y6 x4, UpperArmLeft z-8, LowerArmLeft x10"));

    /// <summary>One hand draws circles in the air.</summary>
    public static readonly Clip TalkInterrupt5 = Talk("TalkInterrupt5", 1.9f,
        (0.25f, Offer + "Head z-6 x-6, LowerArmRight x-14, Chest z-2"), (0.42f, Offer + "Head z-2, LowerArmRight x-4 z-24, HandRight z-20"),
        (0.59f, Offer + "Head z4, LowerArmRight x16, Chest z2"), (0.76f, Offer + "Head z0 x-4, LowerArmRight x4 z20, HandRight z20"),
        (0.93f, Offer + "Head z-5 x-6, LowerArmRight x-14, Chest z-2"), (1.1f, Offer + "Head z-2, LowerArmRight x-4 z-24, HandRight z-20"),
        (1.3f, Offer + "Head z5 x6, LowerArmRight x18, Chest x4"));

    /// <summary>Small motions between the gestures.</summary>
    public static readonly Clip
        IdleInterrupt1 = Talk("IdleInterrupt1", 2.2f, (0.3f, "Hips right.012 z2, Chest y-12, Head y-26 x-4 z5"),
            (0.95f, "Hips right.012 z2, Chest y-13, Head y-30 z6"), (1.3f, "Head y-6 x6"), (1.7f, "Hips right-.01, Head y14 z-4, Chest y4")),
        IdleInterrupt2 = Talk("IdleInterrupt2", 2, (0.3f, "Hips up.014, Step* x12 up.006, Chest x-5, Head x-4, UpperArm* x16 z-2"),
            (0.6f, "Hips up-.012, Chest x3, Head x5, UpperArm* x-14"),
            (0.9f, "Hips up.014, Step* x12 up.006, Chest x-5, Head x-4, UpperArm* x16 z-2"), (1.2f, "Hips up-.012, Chest x3, Head x5, UpperArm* x-14"),
            (1.55f, "Head z5, UpperArm* x4")),
        IdleInterrupt3 = Talk("IdleInterrupt3", 2.2f, (0.35f, "Chest x3, Head x14 z3, Reach* amount1 right-.175 up.04 ahead.17"),
            (0.6f, "Chest x3, Head x14 z-4, Reach* amount1 right-.175 up.04 ahead.17, ReachRight up.02, ReachLeft up-.02"),
            (0.85f, "Chest x3, Head x12 z4, Reach* amount1 right-.175 up.04 ahead.17, ReachRight up-.02, ReachLeft up.02"),
            (1.1f, "Chest x3, Head x13 z-3, Reach* amount1 right-.175 up.04 ahead.17, ReachRight up.02, ReachLeft up-.02"), (1.6f, "Head x-5 z-3")),
        IdleInterrupt4 = Talk("IdleInterrupt4", 2, (0.25f, "Chest x-7 z3, Head x-14 z6"), (0.9f, "Chest x-8 z-3, Head x-18 z-7 y10"), (1.35f, "Chest x2, Head x6")),
        IdleInterrupt5 = Talk("IdleInterrupt5", 2.1f, (0.25f, "Hips z3 right.016, StepLeft up.01 x20, Chest z-4, Head z-3 x14 y14"),
            (0.5f, "Hips z3 right.016, StepLeft up.012 x24 y24, Chest z-4, Head z-3 x15 y16"),
            (0.8f, "Hips z3 right.016, StepLeft up.012 x24 y-24, Chest z-4, Head z-3 x15 y14"),
            (1.1f, "Hips z3 right.016, StepLeft up.012 x24 y24, Chest z-4, Head z-3 x14 y16"), (1.5f, "Hips z1, Head x-3 z3"));

    /// <summary>Zuri's own gestures, which come from the wrist.</summary>
    public static readonly Clip
        ZuriTalkInteruption1 = Talk("ZuriTalkInteruption1", 1.7f, (0.3f, Offer + "Hips right.014 z3, Chest z-5, Head z7 x-4, HandRight z-34"),
            (0.55f, Offer + "Hips right.014 z3, Chest z-5, Head z9, HandRight z26"), (1.1f, Offer + "Hips right.014 z3, Chest z-5, Head z6 x4, HandRight z10")),
        ZuriTalkInteruption2 = ZuriTalkInteruption1.Mirror("ZuriTalkInteruption2"),
        ZuriTalkInteruption3 = Talk("ZuriTalkInteruption3", 1.9f, (0.25f, "Chest x4, Head x10, Reach* amount1 right-.15 up.06 ahead.16"),
            (0.6f, OfferBoth + "Chest x-6 z4, Head x-8 z8, UpperArm* z16, Hand* z-24"),
            (0.85f, OfferBoth + "Chest x-5 z4, Head x-4 z9, UpperArm* z18, Hand* z22"),
            (1.3f, OfferBoth + "Chest x-5 z3, Head x-2 z5, UpperArm* z14, Hand* z10")),
        ZuriTalkInteruption4 = Talk("ZuriTalkInteruption4", 1.9f, (0.35f, "Hips right-.014 z-3, Chest z5, Head z-12 x5, "
            + "FaceRight amount1 right.07 up-.02 ahead.0"),
            (0.95f, "Hips right-.014 z-3, Chest z5, Head z-14 x2 y6, FaceRight amount1 right.07 up-.02 ahead.0"), (1.3f, Offer + "Head z5 x-6, HandRight z20")),
        ZuriTalkInteruption5 = Talk("ZuriTalkInteruption5", 1.8f, (0.3f, "Hips z4 right.02 y8, Chest z-7 y-10, Head z5 y-4, UpperArm* z26 x14, "
            + "LowerArm* z-84 x-12, Hand* z-20"), (0.7f, "Hips z4 right.02 y8, Chest z-7 y-10, Head z-4 y4 x-6, UpperArm* z26 x14, LowerArm* z-84 x-12, "
            + "Hand* z-20"), (1.2f, "Hips z4 right.02 y6, Chest z-6 y-8, Head z6 x4, UpperArm* z26 x14, LowerArm* z-84 x-12, Hand* z-20")),
        ZuriTalkInteruption6 = Talk("ZuriTalkInteruption6", 1.7f, (0.22f, "Head y-12 x-4, Chest y-5"),
            (0.42f, Offer + "Chest y8 x2, Head y14 x4, UpperArmRight z30, HandRight z40"),
            (0.62f, Offer + "Chest y6, Head y10 z5, UpperArmRight z40 x10, HandRight z-30"), (1.1f, Offer + "Chest y2, Head z6, UpperArmRight z14"));

    /// <summary>
    /// Wraps Act for the gestures of this class and adds the same lag to forearms and hands, so
    /// that the wrists trail the upper arms and a change here reaches all of them. The times in
    /// beats are seconds from the start of the clip, not fractions, so a new length doesn't stretch
    /// the beats with it. Each list rises in time, and its last beat lies 0.45 to 0.65 seconds
    /// before the end: TalkInterrupt1 lasts 1.7 and has its last beat at 1.1. That rest is needed
    /// for an unhurried way back to the starting pose. A plain string in a beat is converted to a
    /// Pose.
    /// </summary>
    static Clip Talk(string name, float seconds, params ReadOnlySpan<(float At, Pose Pose)> beats) => Act(name, seconds, "", beats).Lag(0.03f, "LowerArm*", "Hand*");
}
