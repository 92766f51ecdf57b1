using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Clips for a friend who looks down from a height.</summary>
public static class Brink
{
    static readonly Pose
        /// <summary>Bent over the edge, with the arms behind him for balance.</summary>
        Over = "Hips ahead.022 x15, Chest x13, Head x16, UpperArm* x32 z8",
        Waving = "Hips ahead.016 x12, Chest x10 z5, Head x14 z6, UpperArmLeft x34 z-12, UpperArmRight z74 x-34, LowerArmRight z26 twist40, HandRight twist40",
        Calling = "Hips ahead.016 x12, Chest x11, Head x12, UpperArm* x10 z10",
        Beckoning = "Hips ahead.012 x10 squash.03, Chest x8 y-6, Head x12 z8, UpperArmLeft x24, UpperArmRight z24 x-66, LowerArmRight x-20 z14 twist40";

    public static readonly Clip LookDown = Act("LookDown", 2.2f, "Interest", (0.2f, "Hips ahead-.01, Chest x-4"),
        (0.6f, Over + "Hips x-1, Chest x-1, Head x-2"), (1, Over + "Chest y8, Head y12"), (1.4f, Over + "Chest y-8, Head y-12"),
        (1.75f, "Hips ahead-.014, Chest x-7, Head x-3, UpperArm* z20"));

    /// <summary>He waves down with his whole arm.</summary>
    public static readonly Clip LookDownWaving = Act("LookDownWaving", 2.6f, "Joy", (0.2f, "Hips ahead-.01, Chest x-4"), (0.5f, Over))
        .Again(0.75f, 0.17f, 8, Waving + "UpperArmRight z16, Chest z2", Waving + "UpperArmRight z-22, LowerArmRight z-40, Head z-4")
        .Key(2.2f, Stand + "Hips ahead-.01, Chest x-5, Head x-2, UpperArm* z10").Lag(0.03f, "LowerArmRight", "HandRight");

    /// <summary>He calls through his hands and then beckons with one of them.</summary>
    public static readonly Clip LookDownInvite = Act("LookDownInvite", 3, "Joy", (0.2f, "Hips ahead-.01, Chest x-6, Head x-6"),
        (0.5f, Calling + "Face* amount1 right.06 up.03 ahead.02"), (0.68f, Calling + "Hips up.01, Chest x5, Head x4, Face* amount1 right.06 up.03 ahead.02"),
        (0.86f, Calling + "Face* amount1 right.06 up.03 ahead.02"), (1.02f, Calling + "Hips up.01, Chest x5, Head x4, Face* amount1 right.06 up.03 ahead.02"))
        .Again(1.3f, 0.2f, 6, Beckoning, Beckoning + "UpperArmRight x-16, LowerArmRight x-70, Chest x-5, Head x-8")
        .Key(2.65f, Stand + "Chest x-4, Head x-5 z5").Lag(0.03f, "HandRight")
        .Event(0.5f, "Mouth", "A").Event(1.15f, "Mouth", "Rest");
}
