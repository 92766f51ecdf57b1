using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>What one says without a word: no idea, here we are, that's enough.</summary>
public static class Answers
{
    // The palms look up, the elbows stay at the sides.
    static readonly Pose
        Open = Stand + "Shoulder* z14, UpperArm* z20 x-16, LowerArm* z52 x-18 twist70, Hand* z16",
        Shrugged = Open + "Hips up-.01, Chest x-4, Neck up-.018";

    public static readonly Clip DontKnow = Shrug("DontKnow", "Head z13 x-4", "Head z-9 x-2");
    /// <summary>For somebody whose head is busy with something else.</summary>
    public static readonly Clip DontKnowNoHeadMotion = Shrug("DontKnowNoHeadMotion", "Chest z3", "Chest z-2");

    static Clip Shrug(string name, Pose first, Pose then) => new Clip(name, 1.75f)
        .Key(0, Stand)
        .Key(0.16f, Stand + "Hips up-.014 squash.03, Chest x5, Head x7, UpperArm* z-4")
        .Key(0.4f, Shrugged + "Hips up.018 squash-.05, Shoulder* z6, Neck up-.006" + first)
        .Key(0.58f, Shrugged + first * 0.9f)
        .Key(0.95f, Shrugged + first + "Hips right.006").Key(1.2f, Shrugged * 0.96f + then)
        .Key(1.42f, Stand + "Hips up-.012 squash.025, Chest x4, Head x5, UpperArm* z4")
        .Key(1.75f, Stand)
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0.1f, "Feel", "Interest").Event(1.5f, "Feel", "None");

    /// <summary>All this, and more: the arms open as wide as they go.</summary>
    public static readonly Clip HandBreeding = new Clip("HandBreeding", 1.8f)
        .Key(0, Stand)
        .Key(0.2f, Stand + "Hips up-.018 squash.04, Chest x8, Head x8, Reach* amount.8 right-.13 up.04 ahead.17")
        .Key(0.5f, Stand + "Hips up.014 squash-.05, Chest x-9, Head x-10 z5, UpperArm* z62 x-10, LowerArm* z22 twist60, Hand* z10", Ease.BackOut)
        .Key(1.15f, Stand + "Hips up.004, Chest x-6 z-2, Head x-6 z-5, UpperArm* z56 x-12, LowerArm* z26 twist60, Hand* z14")
        .Key(1.45f, Stand + "Hips up-.01, Head x4, UpperArm* z8")
        .Key(1.8f, Stand)
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0.2f, "Feel", "Joy").Event(1.6f, "Feel", "None");

    static readonly Pose Akimbo = Stand + "Shoulder* z8, UpperArm* z36 x8, LowerArm* z-104 x10, Hand* z-20, Chest x-6, Head x-5";

    /// <summary>Hands at the hips, chin up: who has done this, and wasn't it well done?</summary>
    public static readonly Clip HandsToSides = new Clip("HandsToSides", 2.2f)
        .Key(0, Stand)
        .Key(0.18f, Stand + "Hips up-.014, Chest x6, Head x8, UpperArm* z28")
        .Key(0.42f, Akimbo + "Hips up.016 squash-.05, Head x-6", Ease.QuadOut)
        .Key(0.62f, Akimbo + "Hips right.01 z2").Key(1, Akimbo + "Hips right.012 z3, Chest z-3 size1.02, Head z7 y-12")
        .Key(1.5f, Akimbo + "Hips right-.012 z-3, Chest z3 size1.02, Head z-7 y12")
        .Key(1.86f, Stand + "Head x5, UpperArm* z14")
        .Key(2.2f, Stand)
        .Event(0.2f, "Feel", "Pride").Event(2, "Feel", "None");

    static readonly Pose Fists = Stand + "Shoulder* z10, Reach* amount1 right-.1 up.07 ahead.15, Fingers* z-60, Chest x5, Head x8, Hips up-.012 squash.03";

    /// <summary>Small, red and very determined.</summary>
    public static readonly Clip FistsClenched = new Clip("FistsClenched", 1.7f)
        .Key(0, Stand)
        .Key(0.18f, Stand + "Hips up.012 squash-.04, Chest x-7, Head x-8, UpperArm* z20")
        .Key(0.36f, Fists, Ease.QuadOut)
        .Keys(0.46f, 0.06f, Fists + "Reach* up.012, Head y3", Fists + "Reach* up-.008, Head y-3", Fists + "Reach* up.012, Head y3", Fists + "Reach* up-.008, Head y-3",
            Fists + "Reach* up.012, Head y3", Fists + "Reach* up-.008, Head y-3", Fists + "Reach* up.012, Head y3", Fists + "Reach* up-.008, Head y-3")
        .Key(1.06f, Fists + "Reach* up-.06 right.03 ahead-.04, Head x-10, Chest x-6")
        .Key(1.34f, Stand + "Hips up-.01 squash.03, Chest x6, Head x9")
        .Key(1.7f, Stand)
        .Event(0.15f, "Feel", "Anger").Event(1.4f, "Feel", "None");

    /// <summary>Oh no. How could I.</summary>
    public static readonly Clip Facepalm = new Clip("Facepalm", 2.2f)
        .Key(0, Stand)
        .Key(0.24f, Stand + "Hips up.01 squash-.04, Chest x-6, Head x-12 z-4, UpperArmRight z50 x-14, LowerArmRight z50")
        .Key(0.38f, Stand + "FaceRight amount1 right.0 up.23, Head x16 z5, Chest x8, Hips up-.01 squash.03", Ease.QuadIn)
        .Key(0.5f, Stand + "FaceRight amount1 right.0 up.225, Head x11 z5, Chest x7")
        .Keys(0.9f, 0.2f, Stand + "FaceRight amount1 right.0 up.22, Head x13 y10 z4, Chest x8", Stand + "FaceRight amount1 right.0 up.22, Head x13 y-10 z4, Chest x8",
            Stand + "FaceRight amount1 right.0 up.21, Head x13 y8 z4, Chest x8")
        .Key(1.62f, Stand + "FaceRight amount1 right.01 up.02 ahead.01, Head x7 z4, Chest x7, Hips up-.012")
        .Key(1.86f, Stand + "Hips up-.012, Chest x6, Head x8")
        .Key(2.2f, Stand)
        .Event(0.05f, "Feel", "Surprise").Event(0.34f, "Feel", "Sadness").Event(0.38f, "Clap").Event(1.6f, "Feel", "Shyness").Event(2.1f, "Feel", "None");
}
