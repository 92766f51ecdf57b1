using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Clips for jumps and falls to another edge of the screen. The game turns and moves him.</summary>
public static class Sides
{
    /// <summary>He stretches his feet towards the new ground.</summary>
    static readonly Pose Reaching = Stand + "Hips x-10 squash-.04, Spine x6, Chest x8, Head x6, Step* up.08 ahead.13 right.03 x-40, UpperArm* z78 y-14 x-10, LowerArm* z18";

    public static readonly Clip
        JumpOnWallStart = Ways.JumpStart.With("JumpOnWallStart", "Chest x-3, Head x-8"),
        /// <summary>The quarter turn of the action lasts as long as this clip.</summary>
        JumpOnWallMiddle = new Clip("JumpOnWallMiddle", 0.5f)
            .Key(0, Stretched + "Step* up.01 x38").Key(0.16f, Reaching * 0.7f + Stand * 0.3f + "Step* up.05").Key(0.34f, Reaching).Key(0.5f, Reaching + "Step* up-.06, Hips squash-.05")
            .Lag(0.03f, "LowerArm*", "Hand*").Event(0, "Feel", "Surprise").Heard(0.02f, Sounds.Whoosh_1, 0.2f),
        /// <summary>He lands on the wall, sways, and is proud of himself.</summary>
        JumpOnWallEnd = new Clip("JumpOnWallEnd", 1.3f)
            .Key(0, Stand + "Hips up.01 squash-.06, UpperArm* z76 y-10, Head x10").Key(0.09f, Land + "Step* right.02", Ease.QuadOut)
            .Key(0.28f, Wobble).Key(0.46f, Wobble.Mirror).Key(0.62f, Wobble * 0.6f + Stand * 0.4f).Key(0.78f, Stand + "Head x20, UpperArm* z34")
            .Key(0.94f, Stand + "Hips up.014 squash-.05, Chest x-5, Head x-8, UpperArm* z24").Key(1.3f, Stand)
            .Lag(0.025f, "LowerArm*", "Hand*")
            .Event(0.06f, "Landed").Event(0.1f, "Feel", "Fear").Event(0.84f, "Feel", "Pride").Event(1.2f, "Feel", "None");

    static Pose Wobble => Stand + "Hips right.03 z7, Chest z-12 x4, Head z-8, UpperArmRight z90 x-20, UpperArmLeft z-34 x20, StepLeft up.03 right-.04 x10";

    /// <summary>He loses his balance to one side.</summary>
    public static readonly Clip FallSlideLeft = new Clip("FallSlideLeft", 0.3f)
        .Key(0, Stand)
        .Key(0.3f, Carried.Flailing + "Root z14, Chest z-16, Head z-14, UpperArmRight z20, UpperArmLeft z-30", Ease.QuadIn)
        .Event(0, "Feel", "Surprise").Cries(0.1f, "Falling");
    public static readonly Clip FallSlideRight = FallSlideLeft.Mirror("FallSlideRight");

    /// <summary>He tips over and waves his arms.</summary>
    public static readonly Clip FallStartLeft = new Clip("FallStartLeft", 0.6f)
        .Key(0, Carried.Flailing + "Root z14, Chest z-16, Head z-14, UpperArmRight z20, UpperArmLeft z-30")
        .Key(0.15f, Over + "UpperArmRight x-70, UpperArmLeft x70, StepRight up.07 ahead.07").Key(0.3f, Over + "UpperArmRight z-60 x20, UpperArmLeft z40 x-20, StepLeft up.07 ahead.07")
        .Key(0.45f, Over + "UpperArmRight x60, UpperArmLeft x-60, StepRight up.07 ahead.07").Key(0.6f, Diving)
        .Event(0, "Feel", "Surprise").Heard(0.05f, Sounds.Whoosh_2, 0.2f);
    public static readonly Clip FallStartRight = FallStartLeft.Mirror("FallStartRight");

    /// <summary>He falls belly down with his arms and legs spread out.</summary>
    public static readonly Clip FallFree = new Clip("FallFree", 0.36f, loop: true)
        .Key(0, Diving + "UpperArmRight z8, UpperArmLeft z8, StepRight up.03, Head z4").Key(0.18f, Diving + "UpperArmRight z-8, UpperArmLeft z-8, StepLeft up.03, Head z-4")
        .Lag(0.03f, "Hand*").Event(0, "Feel", "Fear");

    static Pose Over => Carried.Flailing + "Root z8, Hips z-6, Chest z-8 x6, Head z-10 x-8, Step* ahead-.01";
    static Pose Diving => "Root x56 up.12 ahead-.16, Hips x-6, Chest x-10, Head x-36, UpperArm* z62 x-14, LowerArm* z26, Step* right.05 up.02 x40";

    /// <summary>He has leaned too far over the edge: he hangs there for a moment and then falls.</summary>
    public static readonly Clip FallFromPeek = new Clip("FallFromPeek", 0.5f)
        .Key(0, Stand + "Hips squash-.04, UpperArm* z60, Head x4").Key(0.12f, Stand + "Hips squash.05, Head x22, UpperArm* z30 x-10, Step* up.03")
        .Key(0.28f, Stand + "Hips squash.05, Head x-4, UpperArm* z26 x-14, LowerArm* z34, Step* up.03").Key(0.5f, Carried.Flailing + "Hips squash-.06, Head x-8")
        .Event(0, "Feel", "Surprise").Event(0.26f, "Feel", "Fear").Cries(0.05f, "Falling");
    public static readonly Clip FallFromPeekFree = FallFree.With("FallFromPeekFree", Pose.Rest);

    /// <summary>He lies on his belly with his arms and legs spread out.</summary>
    internal static readonly Pose Flat = "Root amount1 x84 up.1 ahead-.3, Hips x-6 squash.05, Chest x-8, Head x-34, UpperArm* z70 x-16, LowerArm* z30, Step* up-.02 right.05 x50";

    /// <summary>He lies flat on his belly, gets up slowly and shakes his dizzy head.</summary>
    public static readonly Clip FallGetUp = new Clip("FallGetUp", 2.5f)
        .Key(0, Flat + "Root up.05, Hips squash.12")
        .Key(0.1f, Flat + "Root up-.02, Hips squash.14, Head x20", Ease.QuadOut)
        .Key(0.24f, Flat + "Root up.03, Head x-4")
        .Key(0.36f, Flat)
        .Key(0.7f, Flat + "Head x-10 z8 y10")
        // First the hands lift him, then the feet find room below him.
        .Key(0.88f, Flat * 0.6f + Stand * 0.4f + "Root amount.4 up.1, Head x-4, UpperArm* z-40 x-30, Step* up.06")
        .Key(1.05f, Crouch + "Hips up.005 x14, Head x-10 z6, UpperArm* x-120 z10, LowerArm* x10")
        .Key(1.3f, Crouch * 0.4f + "Hips z5 right.014, Chest z6 x6, Head z12 x8, UpperArm* x-10 z16")
        .Key(1.52f, Stand + "Hips z-5 right-.014, Chest z-7 x4, Head z-14 x10, UpperArm* z26")
        .Key(1.74f, Stand + "Hips z4 right.01, Chest z5 x2, Head z12 x4, UpperArm* z20")
        .Keys(1.92f, 0.09f, Stand + "Head y26 x6, Chest y-5", Stand + "Head y-26 x6, Chest y5", Stand + "Head y18 x2")
        .Key(2.24f, Stand + "Hips up.012 squash-.05, Head x-5, UpperArm* z12")
        .Key(2.5f, Stand)
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Fear").Heard(0.04f, Sounds.Thud_2, 0.4f).Event(0.5f, "Feel", "Tiredness").Event(1.9f, "Feel", "Surprise").Event(2.2f, "Feel", "None")
        .CriesInTurn(0.07f, "Landed").Shows(0.04f, EffectName.FallOnStage);
}
