/*
 * Builds one loud laugh and three stifled ones. The shaking comes from Keys, which alternates a
 * high and a low version of a pose at a short, even step. LaughLoud is written out by itself,
 * while the giggles share the timing in Giggle and differ in pose, name and feeling.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>When something is funny, and when one would rather not show it.</summary>
public static class Laughs
{
    /// <summary>
    /// The low versions sink and squash the body a little, which makes the shaking. OverLow, KneeUp
    /// and KneeDown build on Over and must come after it. From KneeUp to KneeDown the left hand
    /// drops from .12 to -.1; LaughLoud reaches KneeDown at 1.58 and 1.82, where the Clap events
    /// are.
    /// </summary>
    static readonly Pose
        Breath = Stand + "Hips up.012 squash-.04, Chest x-6 size1.03, Head x-4, UpperArm* z8",
        Back = Stand + Touched.Hold + "Hips up.008 squash-.035 x-5, Chest x-9, Head x-18",
        BackLow = Stand + Touched.Hold + "Hips up-.012 squash.05 x-3, Chest x-4, Head x-10",
        Over = Stand + Touched.Hold + "Hips up-.04 ahead-.02 x13 squash.05, Spine x7, Chest x11, Head x-2",
        OverLow = Over + "Hips up-.014 squash.04, Head x9",
        KneeUp = Over + "ReachLeft right-.05 up.12 ahead.02, Chest z4, Head x-8",
        KneeDown = Over + "ReachLeft right.05 up-.1 ahead.03, Chest z-6, Head x8";

    /// <summary>It throws him back, it doubles him up, and one knee gets a slap for it.</summary>
    public static readonly Clip LaughLoud = new Clip("LaughLoud", 2.9f)
        .Key(0, Stand)
        .Key(0.16f, Breath)
        .Keys(0.32f, 0.09f, Back, BackLow, Back, BackLow, Back, BackLow, Back)
        .Keys(1.04f, 0.1f, Over, OverLow, Over, OverLow)
        .Key(1.48f, KneeUp).Key(1.58f, KneeDown, Ease.QuadIn).Key(1.72f, KneeUp).Key(1.82f, KneeDown, Ease.QuadIn)
        .Key(2.08f, Stand + "Hips up.012 squash-.05, Chest x-6, Head x-5 z-5, FaceRight amount1 right.06 up.12")
        .Key(2.36f, Stand + "Hips up-.008, Chest x2, Head x3 z5, FaceRight amount1 right.12 up.11 ahead-.02")
        .Key(2.6f, Stand + "Hips up.006, Head x-3, UpperArmRight z10")
        .Key(2.9f, Stand)
        .Event(0.02f, "Feel", "Joy").Event(0.28f, "Feel", "Laughter").Event(2.1f, "Feel", "Joy").Event(2.8f, "Feel", "None")
        .Event(1.58f, "Clap").Event(1.82f, "Clap");

    /// <summary>
    /// OneHand and TwoHands contain Stand, but Up and Down do not: they are added on top of a
    /// hidden pose, and the stance must not count twice.
    /// </summary>
    static readonly Pose
        OneHand = Stand + "FaceRight amount1 up.07 right-.01, Chest x6 z4, Head x9 z7, UpperArmLeft z-4 x-6",
        TwoHands = Stand + "Face* amount1 up.07 right.02, Chest x7, Head x10",
        Up = "Hips up.006 squash-.02, Chest x-2, Head x-3, Shoulder* z5", Down = "Hips up-.006 squash.025, Chest x2, Head x3 z2";

    /// <summary>One hand keeps it in, nearly.</summary>
    public static readonly Clip GigleOneHand = Giggle("GigleOneHand", OneHand, "Joy");
    public static readonly Clip GigleTwoHands = Giggle("GigleTwoHands", TwoHands, "Joy");
    /// <summary>
    /// The added text bends him further, the head from x10 to 16, and tilts it aside. No eyes are
    /// keyed here; apart from the pose, only the feeling differs.
    /// </summary>
    public static readonly Clip GigleTwoHandsClosedEyes = Giggle("GigleTwoHandsClosedEyes", TwoHands + "Chest x3 z-4, Head x6 z-8", "Laughter");

    /// <summary>
    /// The pose passed as hidden must already include Stand. Since the key at 0.34 is Up, the run
    /// starts with Down and shakes seven times from 0.44 to 0.95. For the look around, hidden *
    /// 0.9f loosens the whole pose, hands included, and Shyness comes at 1.15, just before the head
    /// turns.
    /// </summary>
    static Clip Giggle(string name, Pose hidden, string feeling) => new Clip(name, 1.9f)
        .Key(0, Stand)
        .Key(0.14f, Stand + "Hips up.008 squash-.03, Head x-8, UpperArm* z6")
        .Key(0.34f, hidden + Up)
        .Keys(0.44f, 0.085f, hidden + Down, hidden + Up, hidden + Down, hidden + Up, hidden + Down, hidden + Up, hidden + Down)
        // A look whether anybody has seen it.
        .Key(1.2f, hidden * 0.9f + "Head x-8 y16").Key(1.42f, hidden * 0.9f + "Head x-7 y14 z-3")
        .Key(1.66f, Stand + "Hips up-.006, Head x4, UpperArm* z6")
        .Key(1.9f, Stand)
        .Event(0.05f, "Feel", feeling).Event(1.15f, "Feel", "Shyness").Event(1.75f, "Feel", "None");
}
