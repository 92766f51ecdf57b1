using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Noses that tickle, heads that spin.</summary>
public static class Ailments
{
    static readonly Pose
        Rising = Stand + "Hips up.014 squash-.05 x-5, Chest x-10 size1.03, Head x-16, UpperArm* z16 x8, LowerArm* z20 x-20",
        Burst = Stand + "Hips up-.055 ahead-.035 x18 squash.1, Spine x12, Chest x16, Head x20, UpperArm* x52 z6, LowerArm* x-8, Step* up.03 x-20";

    /// <summary>It comes, it goes away, it comes back, and then it blows him off his feet.</summary>
    public static readonly Clip Sneeze = new Clip("Sneeze", 2.7f)
        .Key(0, Stand)
        .Key(0.3f, Rising * 0.5f + Stand * 0.5f)
        .Key(0.48f, Stand + "Chest x1, Head x-3 z5")
        .Key(0.8f, Rising * 0.9f)
        .Key(0.94f, Rising * 0.8f + "Head x3 z3")
        .Key(1.24f, Rising + "Hips up.008 squash-.03, Head x-5, Chest x-4")
        .Key(1.34f, Burst, Ease.QuadIn)
        .Key(1.44f, Burst + "Hips up.02, Head x-5, Step* up-.03 x20")
        .Key(1.66f, Stand + "Hips up.012 squash-.05 z3, Chest x-5, Head x-8 z-5, UpperArm* z20")
        .Key(1.86f, Stand + "Hips z-3, Head z6 x4, UpperArm* z8")
        // And a finger under the nose, to be sure.
        .Key(2.08f, Stand + "FaceRight amount1 up.03 ahead.01, Head x3 z3, Chest x3").Key(2.2f, Stand + "FaceRight amount1 up.03 right-.03 ahead.01, Head x3 y-6")
        .Key(2.32f, Stand + "FaceRight amount1 up.03 right.03 ahead.01, Head x3 y6")
        .Key(2.7f, Stand)
        .Touch(1.3f, "Self up0").Touch(1.38f, "Self up.05", Ease.QuadOut).Touch(1.48f, "Self up0", Ease.QuadIn)
        .Event(0.1f, "Feel", "Surprise").Event(0.7f, "Mouth", "A").Event(1.22f, "Feel", "Laughter").Event(1.32f, "Mouth", "U").Event(1.5f, "Mouth", "Rest")
        .Event(1.6f, "Feel", "Surprise").Event(2, "Feel", "Shyness").Event(2.6f, "Feel", "None").Event(1.48f, "Landed");

    /// <summary>A small one, into the elbow.</summary>
    public static readonly Clip Apchoe = new Clip("Apchoe", 1.7f)
        .Key(0, Stand)
        .Key(0.4f, Rising * 0.8f)
        .Key(0.56f, Rising + "FaceRight amount.5 right-.04 up.01")
        .Key(0.66f, Stand + "FaceRight amount1 right-.07 up.01 ahead.02, Hips up-.03 x10 squash.06, Chest x12 y-8, Head x16 y-4", Ease.QuadIn)
        .Key(0.8f, Stand + "FaceRight amount1 right-.07 up.01 ahead.02, Hips up-.012 x5, Chest x9 y-8, Head x9 y-4")
        .Key(1.1f, Stand + "Hips up.008 squash-.03, Head x-5 z4, UpperArmRight z14")
        .Key(1.3f, Stand + "Head x3 z-3")
        .Key(1.7f, Stand)
        .Event(0.1f, "Feel", "Surprise").Event(0.55f, "Feel", "Laughter").Event(0.95f, "Feel", "Shyness").Event(1.6f, "Feel", "None");

    static readonly Pose Nosing = Stand + "Hips ahead.012 x6, Chest x6, Head x-12, UpperArm* x12 z6";

    /// <summary>What smells so good here?</summary>
    public static readonly Clip Sniff = new Clip("Sniff", 2)
        .Key(0, Stand)
        .Keys(0.3f, 0.14f, Nosing + "Head y-14", Nosing + "Head y-16 x-7, Chest size1.02", Nosing + "Head y-14", Nosing + "Head y-16 x-7, Chest size1.02")
        .Keys(1, 0.14f, Nosing + "Head y14", Nosing + "Head y16 x-7, Chest size1.02", Nosing + "Head y14", Nosing + "Head y16 x-8, Chest size1.03")
        .Key(1.66f, Stand + "Hips up.006, Chest x-5, Head x-8")
        .Key(2, Stand)
        .Event(0.1f, "Feel", "Interest").Event(1.5f, "Feel", "Joy").Event(1.9f, "Feel", "None");

    static readonly Pose
        Reel = Stand + "Hips right.028 z7, Chest z7 x5, Head z12 x5, UpperArmRight z22, UpperArmLeft z36, StepLeft up.022 right-.012",
        ReelOver = Stand + "Hips ahead.02 x6, Chest x9, Head x16, UpperArm* z34 x-14",
        ReelBack = Stand + "Hips ahead-.02 x-5, Chest x-7, Head x-12, UpperArm* z34 x10";

    /// <summary>The world turns, and he with it.</summary>
    public static readonly Clip Dizzy = new Clip("Dizzy", 2.6f)
        .Key(0, Stand)
        .Keys(0.3f, 0.26f, Reel, ReelOver, Reel.Mirror, ReelBack, Reel, ReelOver, Reel.Mirror)
        .Keys(2.04f, 0.08f, Stand + "Head y18", Stand + "Head y-18", Stand + "Head y12")
        .Key(2.6f, Stand)
        .Lag(0.05f, "Chest", "Head").Lag(0.08f, "LowerArm*", "Hand*")
        .Event(0.05f, "Feel", "Tiredness").Event(0.3f, "Step").Event(0.82f, "Step").Event(1.34f, "Step").Event(2, "Feel", "Surprise").Event(2.5f, "Feel", "None");
}
