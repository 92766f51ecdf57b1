using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Sitting on the ground, and sleeping there.</summary>
public static class Rests
{
    public static readonly Pose Seat = "Hips up-.105 x-8, Spine x5, Chest x4, Head x-2, Step* ahead.165 up.025 right.03 x-58, UpperArm* z-12 x-16, "
        + "LowerArm* x-30 z-10, Tail1 x24";

    /// <summary>On the left side, knees drawn up, hands under the cheek. The head lies back and a little up, so that a child sees the sleeping face.</summary>
    static readonly Pose Curled = "Root amount1 z80 up.13 right.46, Hips x10 y8, Spine x5, Chest x3 y6, Head x-13 y12 z-6, StepRight ahead.1 up.07 x24, "
        + "StepLeft ahead.13 up.05 x24, "
            + "ReachRight amount1 right-.26 up.14 ahead.19, ReachLeft amount1 right.12 up.17 ahead.17, Tail1 x-30, Tail2 x-25";

    public static readonly Clip SitDown = new Clip("SitDown", 0.95f)
        .Key(0, Stand)
        .Key(0.2f, Stand + "Hips up.012 squash-.04, Chest x-4, Head x8, UpperArm* z14")
        .Key(0.46f, Stand + "Hips up-.08 ahead-.05 x22, Spine x12, Head x-18, Step* ahead.03 x-8, UpperArm* x-44 z10")
        .Key(0.6f, Seat + "Hips up-.012 squash.17, Chest x8, Head x14 squash.05, UpperArm* z36, Step* up.05 x-12", Ease.QuadIn)
        .Key(0.76f, Seat + "Hips up.012 squash-.05, Head x-5, UpperArm* z8, Step* up-.005")
        .Key(0.95f, Seat)
        .Lag(0.03f, "Head", "LowerArm*", "Hand*");

    /// <summary>He sits and wiggles his feet.</summary>
    public static readonly Clip Sit = new Clip("Sit", 3.6f, loop: true)
        .Key(0, Seat + "Chest z-2, Head z-4 y-8")
        .Key(1.1f, Seat + "Chest z2, Head z3 y-4, StepRight z16, StepLeft z4")
        .Key(1.5f, Seat + "Chest z2, Head z4 y4, StepRight z-10, StepLeft z10")
        .Key(1.9f, Seat + "Chest z2, Head z4 y8, StepRight z14, StepLeft z-14")
        .Key(2.4f, Seat + "Chest z1, Head z2 y8, StepRight z0, StepLeft z0");

    public static readonly Clip StandUp = new Clip("StandUp", 0.85f)
        .Key(0, Seat)
        .Key(0.2f, Seat + "Hips x-8, Spine x-4, Head x-4, UpperArm* x24, Step* ahead-.03")
        .Key(0.42f, Crouch + "Hips up-.01 ahead-.01, Step* ahead.02, UpperArm* x-70 z12", Ease.QuadBoth)
        .Key(0.6f, Stand + "Hips up.025 squash-.08, Chest x-5, Head x-7, UpperArm* z16")
        .Key(0.85f, Stand)
        .Lag(0.03f, "Head", "LowerArm*", "Hand*");

    public static readonly Clip Yawn = new Clip("Yawn", 2.4f)
        .Key(0, Stand)
        .Key(0.35f, Stand + "Hips up-.02, Chest x8, Head x14, UpperArm* x-10")
        .Key(0.95f, Stretched + "Hips up-.01, Head x-8 z6, Chest z4, UpperArm* z-4, LowerArm* z40")
        .Key(1.35f, Stretched + "Hips up-.005, Head x-10 z-4, Chest z-4, UpperArm* z2, LowerArm* z46")
        .Key(1.65f, Stand + "Hips up-.022 squash.05, Chest x8, Head x16, UpperArm* z-2")
        .Key(2, Stand + "Hips up-.01, Chest x4, Head x8 z4").Key(2.4f, Stand)
        .Lag(0.06f, "Head", "LowerArm*", "Hand*")
        .Event(0.1f, "Feel", "Tiredness").Event(0.55f, "Mouth", "O").Event(0.6f, "Feel", "Sleep").Event(1.5f, "Mouth", "Rest").Event(1.6f, "Feel", "Tiredness").Event(2.25f, "Feel", "None");

    /// <summary>He lets himself sink to the ground, too tired to stand.</summary>
    public static readonly Clip SlumpDown = new Clip("SlumpDown", 0.75f)
        .Key(0, Stand + "Hips up-.01, Chest x5, Head x10")
        .Key(0.4f, Seat + "Hips squash.13, Head x18, Chest x8, UpperArm* z20", Ease.QuadIn)
        .Key(0.56f, Seat + "Hips squash-.04, Head x6 z-4, Chest x2")
        .Key(0.75f, Seat + "Head x8, Chest x3")
        .Lag(0.03f, "Head", "LowerArm*", "Hand*");

    /// <summary>His head sinks, jerks up once more and sinks again. Then he lies down.</summary>
    public static readonly Clip NodOff = new Clip("NodOff", 3.3f)
        .Key(0, Seat + "Head x8, Chest x3")
        .Key(0.9f, Seat + "Head x30 z-4, Chest x9, Spine x4")
        .Key(1.02f, Seat + "Head x-8, Chest x-6, Hips up.008 squash-.05, UpperArm* z12", Ease.QuadOut)
        .Key(1.25f, Seat + "Head x-4, Chest x-2")
        .Key(2.1f, Seat + "Head x28 z10, Chest x8 z5, Spine z3")
        .Key(2.8f, Curled + "Root z8 up.0, Hips squash.05", Ease.QuadIn)
        .Key(2.95f, Curled + "Root z-4 up.012")
        .Key(3.3f, Curled)
        .Event(0.25f, "Feel", "Sleep").Event(0.96f, "Feel", "Surprise").Event(1.3f, "Feel", "Tiredness").Event(1.75f, "Feel", "Sleep");

    public static readonly Clip Sleep = new Clip("Sleep", 3.4f, loop: true)
        .Key(0, Curled)
        .Key(1.5f, Curled + "Spine squash-.05, Chest size1.06 x-3, Head x-4, Ear* x-4")
        .Key(1.8f, Curled + "Spine squash-.05, Chest size1.06 x-3, Head x-4")
        .Lag(0.15f, "Head").Event(0, "Feel", "Sleep");

    public static readonly Clip WakeUp = new Clip("WakeUp", 1.5f)
        .Key(0, Curled)
        .Key(0.25f, Curled + "Head x-14 z6")
        .Key(0.7f, Seat + "Chest x10, Head x16 z5", Ease.QuadBoth)
        .Key(0.95f, Seat + "Chest x4, Head x-4 z-6")
        .Key(1.2f, Crouch + "UpperArm* x-70 z12")
        .Key(1.36f, Stand + "Hips up.022 squash-.07, Head x-6, UpperArm* z14")
        .Key(1.5f, Stand)
        .Lag(0.03f, "Head")
        .Event(0.3f, "Feel", "Tiredness").Event(0.9f, "Feel", "None");
}
