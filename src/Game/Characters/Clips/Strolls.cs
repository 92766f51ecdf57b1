using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>The plain walks of friends who don't walk like the others.</summary>
public static class Strolls
{
    /// <summary>A heavy walk, with the belly over each foot in turn.</summary>
    public static readonly Clip Waddle = new Clip("Waddle", 0.84f, loop: true)
        .Steps(
            Wide + "StepRight ahead.085 up.005 x-16, StepLeft ahead-.085 up.012 x24, Hips up-.014 y-8 x-2, Chest y10, Head y-4 x3, UpperArmRight x20, UpperArmLeft x-20",
            Wide + "StepRight ahead.042, StepLeft ahead-.075 up.035 x38, Hips up-.036 right.02 y-5 z-6 squash.075, Chest y6 z4, Head x5 z4, UpperArmRight x14, "
                + "UpperArmLeft x-14",
            Wide + "StepLeft ahead.01 up.06 x16, Hips up.002 right.028 z-9, Chest z6, Head z6",
            Wide + "StepRight ahead-.042 x8, StepLeft ahead.075 up.045 x-12, Hips up.014 right.014 y5 z-4 squash-.045, Chest y-7 z3, Head y3 x-3 z2, "
                + "UpperArmRight x-14, UpperArmLeft x14")
        .Touch(0, "Travel ahead0").Touch(0.84f, "Travel ahead.34", Ease.Linear)
        .Lag(0.03f, "Chest", "Head").Lag(0.04f, "LowerArm*", "Hand*")
        .Event(0, "Step").Event(0.42f, "Step");

    static Pose Wide => Stand + "Step* right.012, Hips x-3, Chest x2, UpperArm* z10 x4, Hand* z10";

    /// <summary>A hopping walk for short legs.</summary>
    public static readonly Clip Bobbing = new Clip("Bobbing", 0.48f, loop: true)
        .Steps(
            Stand + "StepRight ahead.085 up.004 x-8, StepLeft ahead-.08 up.04 x40, Hips up-.03 squash.11 y-7, Chest y9 x3, Head x4, UpperArm* z4, "
                + "UpperArmRight x30, UpperArmLeft x-30",
            Stand + "StepRight ahead.03, StepLeft ahead-.03 up.08 x30, Hips up.002 squash-.02 y-2, Chest x-2, UpperArm* z12, UpperArmRight x12, UpperArmLeft x-12",
            Stand + "StepRight ahead-.03 up.045 x30, StepLeft ahead.04 up.1 x4, Hips up.06 squash-.1 z2, Head x-5 z3, UpperArm* z26, LowerArm* z14",
            Stand + "StepRight ahead-.07 up.055 x40, StepLeft ahead.085 up.055 x-12, Hips up.04 squash-.055 y5, Chest y-6, Head x-2 z2, UpperArm* z22, "
                + "UpperArmRight x-18, UpperArmLeft x18")
        .Touch(0, "Travel ahead0").Touch(0.48f, "Travel ahead.44", Ease.Linear)
        .Lag(0.02f, "LowerArm*", "Hand*")
        .Event(0, "Step").Event(0.24f, "Step");

    /// <summary>A light walk with one foot exactly before the other.</summary>
    public static readonly Clip Prance = new Clip("Prance", 0.56f, loop: true)
        .Steps(
            Line + "StepRight ahead.1 right-.03 up.005 x-14, StepLeft ahead-.1 right.03 up.014 x34, Hips up-.006 y-12, Chest y15, Head y-4, UpperArmRight x26, "
                + "UpperArmLeft x-26",
            Line + "StepRight ahead.05 right-.03, StepLeft ahead-.085 right.02 up.05 x50, Hips up-.02 right.014 z4 y-8 squash.04, Chest y9 z-5, Head z2, "
                + "UpperArmRight x18, UpperArmLeft x-18",
            Line + "StepRight right-.03, StepLeft ahead.015 up.085 x24, Hips up.012 right.02 z5, Chest z-6, Head z2 x-2",
            Line + "StepRight ahead-.05 right-.03 x12, StepLeft ahead.095 right.02 up.05 x-8, Hips up.026 right.01 z2 y7 squash-.05, Chest y-9 z-2, "
                + "Head y3 x-3, UpperArmRight x-16, UpperArmLeft x16")
        .Touch(0, "Travel ahead0").Touch(0.56f, "Travel ahead.4", Ease.Linear)
        .Lag(0.02f, "Chest", "Head").Lag(0.035f, "LowerArm*", "Hand*")
        .Event(0, "Step").Event(0.28f, "Step");

    static Pose Line => Stand + "Chest x-4, Head x3, UpperArm* z9, Hand* z26";
}
