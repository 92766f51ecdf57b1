using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>What hands say. All begin and end at ease, so that they fit over standing as well as sitting.</summary>
public static class Greetings
{
    static readonly Pose
        // The elbow stays low and ahead: arms are short and the head is big.
        ArmUp = Stand + "Hips right-.012 z-3, Chest z7 x-4, Head z9 x-4, UpperArmRight z76 y-20, LowerArmRight z46 twist50, HandRight twist40, UpperArmLeft z8",
        WaveOut = ArmUp + "LowerArmRight z-36, HandRight z-24, Chest z1.5, Head z3",
        WaveIn = ArmUp + "LowerArmRight z18, HandRight z22, Chest z-1.5, Head z-1";

    public static readonly Clip Wave = new Clip("Wave", 1.9f)
        .Key(0, Stand)
        .Key(0.16f, Stand + "Hips up-.014 z1.5, Chest z-5 x4, Head x7 z-4, UpperArmRight z-6 x10, LowerArmRight x-26")
        .Key(0.4f, ArmUp + "Hips up.012 squash-.04, UpperArmRight z10", Ease.SineBoth)
        .Keys(0.56f, 0.15f, WaveOut, WaveIn, WaveOut, WaveIn, WaveOut, WaveIn)
        .Key(1.62f, Stand + "Hips up-.006, Head x4 z3, UpperArmRight z-8 x6")
        .Key(1.9f, Stand)
        .Lag(0.035f, "LowerArmRight", "HandRight")
        .Event(0.25f, "Feel", "Joy").Event(1.7f, "Feel", "None");

    static readonly Pose
        Apart = Stand + "Reach* amount1 right-.085 up.1 ahead.17, Hand* z20, Chest x-5, Head x-6, Hips up.008",
        Together = Stand + "Reach* amount1 right-.198 up.085 ahead.2, Hand* z20, Chest x5, Head x5, Hips up-.016 squash.035";

    public static readonly Clip Clap = new Clip("Clap", 1.75f)
        .Key(0, Stand)
        .Key(0.2f, Apart + "Reach* right.05 up.04, Hips up.01")
        .Key(0.3f, Together, Ease.QuadIn).Key(0.44f, Apart + "Head z5")
        .Key(0.54f, Together + "Head z3", Ease.QuadIn).Key(0.68f, Apart + "Head z-5")
        .Key(0.78f, Together + "Head z-3", Ease.QuadIn).Key(0.92f, Apart + "Head z5")
        .Key(1.02f, Together + "Head z3", Ease.QuadIn).Key(1.18f, Apart + "Reach* right.05 up.05, Hips up.02 squash-.05")
        .Key(1.75f, Stand)
        .Event(0.1f, "Feel", "Laughter").Event(1.5f, "Feel", "None")
        .Event(0.3f, "Clap").Event(0.54f, "Clap").Event(0.78f, "Clap").Event(1.02f, "Clap");

    /// <summary>The game puts "Aim*" where the hand shall point; the body goes along.</summary>
    public static readonly Clip PointStart = new Clip("PointStart", 0.42f)
        .Key(0, Stand)
        .Key(0.14f, Stand + "Hips up-.012 ahead-.01, Chest x-6 y8, Head x4, UpperArmRight x22, LowerArmRight x-40")
        .Key(0.42f, Pointing, Ease.BackOut)
        .Event(0.1f, "Feel", "Interest");

    public static readonly Clip Point = new Clip("Point", 1.6f, loop: true)
        .Key(0, Pointing).Key(0.8f, Pointing + "Hips up-.006, Chest x1, Head z3");

    public static readonly Clip PointStartLeft = PointStart.Mirror("PointStartLeft"), PointLeft = Point.Mirror("PointLeft");

    static Pose Pointing => Stand + "AimRight amount1, Hips ahead.012 x3, Chest x3 y-8, Head x-3, UpperArmLeft x14 z4, HandRight z6";
}
