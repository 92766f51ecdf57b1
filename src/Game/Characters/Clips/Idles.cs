/*
 * Builds the clips for standing still and for passing the time. Breathe holds only small offsets
 * without a stance, since it is laid over other clips; the rest start from Stances.Stand, which is
 * written in full because this class has a clip of its own called Stand. Looping clips have no key
 * at their end, as the last stretch leads back to the first key, while the others begin and end in
 * the plain stance. TailChase turns the root by -1080, three whole turns, and so ends facing the
 * way it began; any other total must also be a multiple of 360.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Standing about, and what he does when he is bored.</summary>
public static class Idles
{
    /// <summary>Added to every other clip: breathing, and small motions of the ears.</summary>
    public static readonly Clip Breathe = new Clip("Breathe", 11.2f, loop: true)
        .Wave("Chest size1.012 x-1.2, Spine squash-.012, Head x.8, UpperArm* z1.5", 4)
        .Lag(0.18f, "Chest", "Head")
        .Touch(3.9f, "EarRight x0 z0").Touch(3.96f, "EarRight x-14 z-12").Touch(4.05f, "EarRight x7 z5").Touch(4.11f, "EarRight x-9 z-8").Touch(4.25f, "EarRight x0 z0")
        .Touch(8.7f, "EarLeft x0 z0").Touch(8.76f, "EarLeft x-16 z14").Touch(8.9f, "EarLeft x6 z-4").Touch(9.05f, "EarLeft x0 z0");

    /// <summary>The weight goes from one foot to the other.</summary>
    public static readonly Clip Stand = new Clip("Stand", 5.6f, loop: true)
        .Key(0, Stances.Stand + "Hips right.014 z2.5, Chest z-3.5 y4, Head z-2 y-6")
        .Key(2.2f, Stances.Stand + "Hips right.012 z2, Chest z-3 y2, Head z2 y8")
        .Key(2.8f, Stances.Stand + "Hips right-.014 z-2.5, Chest z3.5 y-4, Head z2 y6")
        .Key(5, Stances.Stand + "Hips right-.012 z-2, Chest z3 y-2, Head z-2 y-8")
        .Lag(0.09f, "Chest", "Head");

    /// <summary>He rocks on his feet with his hands behind his back.</summary>
    public static readonly Clip Rocking = new Clip("IdleOther", 4.8f, loop: true)
        .Key(0, Behind + "Hips ahead.012 x4, Chest x2, Head x-4 y-7").Key(1.2f, Behind + "Hips ahead-.012 x-4, Chest x2, Head x4 y-4, Step* x-5 up.004")
        .Key(2.4f, Behind + "Hips ahead.012 x4, Chest x2, Head x-4 y8").Key(3.6f, Behind + "Hips ahead-.012 x-4, Chest x2, Head x4 y9, Step* x-5 up.004")
        .Lag(0.09f, "Chest", "Head");

    /// <summary>
    /// Rocking above reads this while the static fields are filled, so it is a property and not a
    /// field. The negative ahead puts both hands behind the body, and the star mirrors the inward
    /// move so that they meet near the middle. Rocking then shifts only the hips, chest, head and
    /// feet.
    /// </summary>
    static Pose Behind => Stances.Stand + "Reach* amount1 right-.16 up-.06 ahead-.2, Chest x-4";

    /// <summary>He stands like this while he speaks, with his hands ready for a gesture.</summary>
    public static readonly Clip Telling = new Clip("IdleSpeak", 3.2f, loop: true)
        .Key(0, Ready + "Hips right.01 z2, Chest z-3 y4, Head z-4 y-3 x3").Key(0.8f, Ready + "Hips right.006 z1, Chest z-1, Head z2 x-4, LowerArmRight x-12")
        .Key(1.6f, Ready + "Hips right-.01 z-2, Chest z3 y-4, Head z4 y3 x3").Key(2.4f, Ready + "Hips right-.006 z-1, Chest z1, Head z-2 x-4, LowerArmLeft x-12")
        .Lag(0.07f, "Chest", "Head");

    /// <summary>
    /// Also a property because its reader, Telling, comes first. The forearms are already bent by
    /// x-36; Telling bends the right one to -48 at 0.8 and the left one at 2.4, so the hands take
    /// turns while the weight changes sides.
    /// </summary>
    static Pose Ready => Stances.Stand + "UpperArm* x-8 z5, LowerArm* x-36 z8, Chest x2";

    /// <summary>
    /// The turn is shared out: hips 6, chest 18 and head 42, so that he does not twist the neck
    /// alone. Each side is held, from 0.55 to 1.35 and from 1.85 to 2.7, and drifts by a few units
    /// meanwhile to stay alive. Between the sides the head dips to x14 on its way across. The arms
    /// swing against each other and swap when the turn changes sides.
    /// </summary>
    public static readonly Clip LookAround = new Clip("LookAround", 3.4f)
        .Key(0, Stances.Stand)
        .Key(0.22f, Stances.Stand + "Head y6 x6, Hips up-.006")
        .Key(0.55f, Stances.Stand + "Hips y-6 right-.012, Chest y-18 x-4, Head y-42 x-8 z6, UpperArmLeft x10, UpperArmRight x-12")
        .Key(1.35f, Stances.Stand + "Hips y-6 right-.012, Chest y-19 x-3, Head y-45 x-4 z8, UpperArmLeft x10, UpperArmRight x-12")
        .Key(1.55f, Stances.Stand + "Chest x4, Head y-8 x14")
        .Key(1.85f, Stances.Stand + "Hips y6 right.012, Chest y18 x-4, Head y42 x-8 z-6, UpperArmRight x10, UpperArmLeft x-12")
        .Key(2.7f, Stances.Stand + "Hips y6 right.012, Chest y19 x-3, Head y45 x-4 z-8, UpperArmRight x10, UpperArmLeft x-12")
        .Key(3.05f, Stances.Stand + "Head y-4 x5")
        .Key(3.4f, Stances.Stand)
        .Lag(0.05f, "Chest", "UpperArm*", "LowerArm*");

    /// <summary>
    /// The hand is placed relative to the face, beside, above and behind it, and the head tilts by
    /// z-14. As a field it has to stay above Scratch.
    /// </summary>
    static readonly Pose
        ToHead = Stances.Stand + "Hips right.014 z3, Chest z-6, Head z-14 x8, FaceRight amount1 right.12 up.26 ahead-.1, UpperArmLeft z10";

    /// <summary>
    /// The seven strokes run from 0.62 to 1.22 at a step of 0.1. They only shift FaceRight, from
    /// up.26 to .23 or .28, so the hand rubs over .05 while the arm follows. The last stroke is
    /// held for a moment before he lifts the head at 1.55 and lets the arm go.
    /// </summary>
    public static readonly Clip Scratch = new Clip("Scratch", 2.3f)
        .Key(0, Stances.Stand)
        .Key(0.2f, Stances.Stand + "Head z6 x-4, Chest z3, UpperArmRight x8")
        .Key(0.5f, ToHead)
        .Keys(0.62f, 0.1f, ToHead + "FaceRight up-.03 right.015, Head z2", ToHead + "FaceRight up.02", ToHead + "FaceRight up-.03 right.015, Head z2",
            ToHead + "FaceRight up.02", ToHead + "FaceRight up-.03 right.015, Head z2", ToHead + "FaceRight up.02", ToHead + "FaceRight up-.03 right.015, Head z2")
        .Key(1.55f, ToHead + "Head x-10 z4, FaceRight up.03")
        .Key(1.9f, Stances.Stand + "Head x6 z3, Hips up-.01")
        .Key(2.3f, Stances.Stand);

    /// <summary>He chases his own tail.</summary>
    public static readonly Clip TailChase = new Clip("TailChase", 3.1f)
        .Key(0, Stances.Stand)
        .Key(0.3f, Stances.Stand + "Chest y-24 x6, Head y-48 x16, Hips y-8, Tail1 y20")
        .Key(0.75f, Stances.Stand + "Chest y-24 x6, Head y-50 x18, Hips y-8, Tail1 y-20")
        .Key(0.95f, Crouch + "Chest y-16, Head y-34 x20")
        .Key(2.25f, Stances.Stand + "Hips x10, Chest y-26 x8, Head y-46 x14, UpperArmLeft x-40 z20, UpperArmRight x-60 z10")
        .Key(2.5f, Stances.Stand + "Hips up-.02 z-5, Chest z6 y10, Head z10 y6, UpperArm* z30")
        .Key(2.75f, Stances.Stand + "Hips z4, Chest z-5 y-4, Head z-8 y-4, UpperArm* z14")
        .Key(3.1f, Stances.Stand)
        .Touch(0.95f, "Root y0").Touch(2.35f, "Root y-1080", Ease.SineBoth).Touch(3.1f, "Root y-1080");
}
