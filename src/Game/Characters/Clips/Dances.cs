/*
 * Builds the clips for dancing, stamping, knee bends, kicks and a waving hop while the class is
 * being initialized. Static fields are filled from top to bottom, so a pose kept in a field has to
 * stand above the clips that read it, while a property such as Turning may stand below. Poses are
 * offsets that are joined with +, weakened with * and swapped to the other side with Mirror. Clips
 * that are keyed directly write Stand into their poses, but the beats handed to Act leave it out.
 * The Feel events are answered by FaceCues, which changes the face.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Dances, kicks and other motions of the whole body.</summary>
public static class Dances
{
    /// <summary>
    /// Seconds per beat. Dancing gives its length, keys and events as multiples of it, so a new
    /// value moves them together: 9 beats last 3.6 s, and the laugh at beat 6.5 comes at 2.6 s. Its
    /// lag of 0.03 is in plain seconds and stays as it is.
    /// </summary>
    const float Beat = 0.4f;

    /// <summary>
    /// Offsets to which Dancing adds Stand. Up falls on beats 1, 2 and 3 and Down on the halves
    /// around them, so he bobs in time; through the twist, from beat 4 to 6, he stays low. Disco
    /// and Twist are written for one side, and Mirror supplies the other.
    /// </summary>
    static readonly Pose
        Down = "Hips up-.028 squash.055", Up = "Hips up.012 squash-.035",
        Disco = "Hips right.026 z5 y-8, Chest z-8 y10, Head z8 y8, UpperArmRight z98 y-20, LowerArmRight z12, UpperArmLeft z14 x-20, LowerArmLeft x-40, "
            + "StepLeft up.012 x26",
        Roll = "Chest x4, Head x-2, UpperArm* z10 x-40, LowerArm* x-70",
        Twist = "Hips y22 z3, Chest y-24, Head y4 z6, UpperArmRight x-36 z12, UpperArmLeft x30 z-12, LowerArm* x-54, StepRight y18, StepLeft y18";

    /// <summary>He points up to both sides, does the twist and turns around once.</summary>
    public static readonly Clip Dancing = new Clip("Dancing", Beat * 9)
        .Key(0, Stand)
        .Key(Beat * 0.5f, Stand + Down)
        .Key(Beat, Stand + Up + Disco).Key(Beat * 1.5f, Stand + Down + Roll).Key(Beat * 2, Stand + Up + Disco.Mirror).Key(Beat * 2.5f, Stand + Down + Roll)
        .Key(Beat * 3, Stand + Up + Disco).Key(Beat * 3.5f, Stand + Down + Roll)
        .Keys(Beat * 4, Beat / 2, Stand + Down + Twist, Stand + Down + Twist.Mirror, Stand + Down + Twist + "Hips up-.018",
            Stand + Down + Twist.Mirror + "Hips up-.026", Stand + Down + Twist + "Hips up-.014")
        .Key(Beat * 6.5f, Stand + Up + "UpperArm* z40 x-20, Head y-20, Step* x24 up.01").Key(Beat * 7.2f, Stand + Up + "UpperArm* z66, Head y-16, Step* x24 up.01")
        .Key(Beat * 7.8f, Stand + "Hips right.02 z6 up-.02 squash.05, Chest z-6, Head z9 x-6, UpperArmRight z118 y-24, UpperArmLeft z20 x10, "
            + "StepLeft right-.06 x14", Ease.BackOut)
        .Key(Beat * 8.5f, Stand + "Hips right.014 z4, Chest z-4, Head z6 x-3, UpperArmRight z90 y-24, UpperArmLeft z14")
        .Key(Beat * 9, Stand)
        .Touch(Beat * 6.3f, "Root y0").Touch(Beat * 7.7f, "Root y-360", Ease.SineBoth).Touch(Beat * 9, "Root y-360")
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Joy").Event(Beat * 6.5f, "Feel", "Laughter").Event(Beat * 8.9f, "Feel", "None")
        .Event(Beat, "Step").Event(Beat * 2, "Step").Event(Beat * 3, "Step").Event(Beat * 4, "Step").Event(Beat * 7.8f, "Landed").HeardOnce(Beat * 6.5f, "Twirl");

    /// <summary>Two turns on his toes with his arms out.</summary>
    public static readonly Clip DanceRotate = new Clip("DanceRotate", 2.4f)
        .Key(0, Stand).Key(0.26f, Stand + "Hips up-.03 squash.05 y16, Chest y14, UpperArmRight x30, UpperArmLeft x-40, Head x4")
        .Key(0.5f, Turning).Key(1.5f, Turning + "Head z-6")
        .Key(1.74f, Stand + "Hips up-.035 squash.06 z4, Chest z-5, UpperArm* z46, Head z6").Key(2, Stand + "Hips up.01 z-2, Chest z4, UpperArm* z20, Head z-4")
        .Key(2.4f, Stand)
        .Touch(0.24f, "Root y0").Touch(1.66f, "Root y-720", Ease.SineBoth).Touch(2.4f, "Root y-720")
        .Event(0.1f, "Feel", "Joy").Event(2.3f, "Feel", "None").HeardOnce(0.4f, "Twirl");

    /// <summary>
    /// Has to stay a property: DanceRotate above reads it while the static fields are still being
    /// filled, and a field down here would have no value yet. The pose is held from 0.5 to 1.5 s
    /// while Root turns by 720 degrees, which is two turns. Root is keyed at -720 again at the end,
    /// so he doesn't spin back.
    /// </summary>
    static Pose Turning => Stand + "Hips up.02 squash-.06, Step* x30 up.012, StepRight up.05 ahead.03, Chest x-4, Head x-7 z6, UpperArm* z100 y-28, LowerArm* z30";

    /// <summary>
    /// The last swaying pose takes only Led * 0.8f, so the offered hand is already on its way back
    /// at 1.15 + 3 * 0.3 = 2.05 s, before Stand is reached at 2.8 s.
    /// </summary>
    static readonly Pose Led = "ReachRight amount1 right.06 up.18 ahead.2, HandRight x20";

    /// <summary>He bows, offers his hand and sways.</summary>
    public static readonly Clip DanceGiveHand = new Clip("DanceGiveHand", 2.8f)
        .Key(0, Stand).Key(0.4f, Stand + Led + "Hips x12 ahead-.03, Chest x9, Head x-4 z5, UpperArmLeft x44 z4, StepRight ahead.04")
        .Key(0.8f, Stand + Led + "Hips x12 ahead-.03, Chest x10, Head x-8 z7, UpperArmLeft x44 z4, StepRight ahead.04")
        .Keys(1.15f, 0.3f, Stand + Led + "Hips right.024 z5, Chest z-6, Head z8, StepLeft up.014 x20", Stand + Led + "Hips right-.024 z-5, Chest z6, Head z-8, "
            + "StepRight up.014 x20", Stand + Led + "Hips right.024 z5, Chest z-6, Head z8, StepLeft up.014 x20",
            Stand + Led * 0.8f + "Hips right-.018 z-4, Chest z4, Head z-5").Key(2.8f, Stand)
        .Event(0.1f, "Feel", "Shyness").Event(1.1f, "Feel", "Joy").Event(2.7f, "Feel", "None");

    /// <summary>
    /// Stamp lifts the right foot, and Stamp.Mirror the left. Trampling puts a lowered pose without
    /// Stamp after each of them, at 0.4, 0.64, 0.88 and 1.12 s, and sends Landed at the same four
    /// times, so keys and events must be moved together.
    /// </summary>
    static readonly Pose Cross = Fists + "UpperArm* z4 x14, LowerArm* x-60, Hand* x-20, Chest x6, Head x8",
    Stamp = "StepRight up.075 ahead.02 x-8, Hips z-4 up.012 squash-.03, Chest z5, Head z-6 x-6";

    /// <summary>He stamps his feet in anger.</summary>
    public static readonly Clip Trampling = Act("Trampling", 2, "Anger", (0.16f, Cross * 0.6f), (0.3f, Cross + Stamp), (0.4f, Cross + "Hips up-.02 squash.05"),
        (0.54f, Cross + Stamp.Mirror), (0.64f, Cross + "Hips up-.02 squash.05"),
        (0.78f, Cross + Stamp), (0.88f, Cross + "Hips up-.02 squash.05"), (1.02f, Cross + Stamp.Mirror), (1.12f, Cross + "Hips up-.02 squash.05"),
        (1.4f, Cross + "Chest x-2, Head x-6 y14"), (1.7f, Cross * 0.5f + "Head y16"))
        .Event(0.4f, "Landed").Event(0.64f, "Landed").Event(0.88f, "Landed").Event(1.12f, "Landed");

    /// <summary>
    /// The lowest point, reached at 0.5 and 1.2 s. Hips, spine and chest lean forward by 14, 6 and
    /// 4 degrees, and Head x-12 takes part of that back, so he doesn't stare at the ground.
    /// </summary>
    static readonly Pose Knees = "Hips up-.085 ahead-.035 x14 squash.09, Spine x6, Chest x4, Head x-12, UpperArm* z10 x-72, LowerArm* x6";

    /// <summary>Two knee bends.</summary>
    public static readonly Clip Squat = Act("Squat", 2, "Pride", (0.16f, "Hips up.012, Chest x-5, UpperArm* x-20"), (0.5f, Knees),
        (0.8f, "Hips up.014 squash-.04, Chest x-5, Head x-4, UpperArm* z14"), (1.2f, Knees),
        (1.5f, "Hips up.014 squash-.04, Chest x-5, Head x-4 z5, UpperArm* z14"));

    /// <summary>
    /// The right leg drawn back before the kick. KickAim holds it and Kick begins with it, so a
    /// change here keeps the two clips fitting together.
    /// </summary>
    static readonly Pose Back = "Hips ahead.01 x8 y-10, Chest x-4 y12, Head x10, StepRight ahead-.12 up.07 x56, UpperArmLeft x-46 z8, UpperArmRight x40 z16";

    /// <summary>
    /// Sways between two versions of Back, the second at 0.6 s, half of the loop. It sends no None
    /// for the face: Kick does that at 1 s, or FaceCues ends the feeling once 5 s pass without a
    /// new one.
    /// </summary>
    public static readonly Clip KickAim = new Clip("KickAim", 1.2f, loop: true).Key(0, Stand + Back + "Head z4")
        .Key(0.6f, Stand + Back + "StepRight ahead-.02 up.012, Hips up-.01, Head z-4").Event(0, "Feel", "Interest");
    /// <summary>
    /// Starts from 70% of Back and not from Stand, so the leg doesn't jump when this follows
    /// KickAim. The action event at 0.32 s and the thud at 0.3 s come just before the leg is
    /// stretched at 0.34 s; whoever moves that key must move them too. After "Stand +" the halves
    /// of a split string are added one by one, not joined as text first, so each half must hold
    /// whole entries.
    /// </summary>
    public static readonly Clip Kick = new Clip("Kick", 1.05f)
        .Key(0, Stand + Back * 0.7f).Key(0.2f, Stand + Back + "Hips up-.014 squash.03")
        .Key(0.34f, Stand + "Hips x-16 ahead.02 y12, Chest x8 y-14, Head x8, StepRight ahead.19 up.13 x-40, StepLeft x16 up.006, UpperArmLeft x44 z14, "
            + "UpperArmRight x-46 z20", Ease.QuadIn)
        .Key(0.5f, Stand + "Hips x-14 ahead.015 y10, Chest x6 y-10, Head x4, StepRight ahead.17 up.15 x-46, StepLeft x18 up.008, UpperArmLeft x36 z20, "
            + "UpperArmRight x-36 z24")
        .Key(0.74f, Stand + "Hips up-.016 squash.03 x5, Chest x4, UpperArm* z20, StepRight ahead.03").Key(1.05f, Stand)
        .Event(0.32f, "ActionOnceTargetReached").Heard(0.3f, Sounds.Thud_2, 0.35f).Event(0.4f, "Feel", "Joy").Event(1, "Feel", "None");

    /// <summary>He bounces and waves.</summary>
    public static readonly Clip BouncingAndWavingRight = Bounce(), BouncingAndWavingLeft = BouncingAndWavingRight.Mirror("BouncingAndWavingLeft");

    /// <summary>
    /// Makes the right-handed clip. The left-handed one is mirrored from the result, so both keep
    /// the same timing.
    /// </summary>
    static Clip Bounce()
    {
        // Shared by both poses of a hop: the upper arm stays raised, and the forearm and hand do
        // the waving.
        var wave = Stand + "Chest x-4, Head x-6 z7, UpperArmRight z88 y-20, LowerArmRight z40 twist50, HandRight twist40, UpperArmLeft z12";
        // Self is keyed at 0 until 0.18 s, so he stays on the ground while he crouches for the
        // first hop.
        var clip = new Clip("BouncingAndWavingRight", 2.1f).Key(0, Stand).Key(0.14f, Crouch * 0.5f).Touch(0.18f, "Self up0");
        // Four hops fit in. A fifth would put its last key at 1.8 + 0.32 = 2.12 s, behind the end
        // of the clip at 2.1 s.
        for (var i = 0; i < 4; i++)
        {
            // The hops begin at 0.2, 0.6, 1.0 and 1.4 s.
            var at = 0.2f + i * 0.4f;
            // In the first hop Self is highest at 0.34 s, lands with the Step event at 0.48 s and
            // is held down until 0.56 s. The low, squashed pose at 0.52 s falls into that rest, so
            // his knees give way only after he has landed.
            clip.Key(at + 0.1f, wave + "Step* up.03 x26, Hips squash-.06, LowerArmRight z14")
                .Key(at + 0.32f, wave + "Hips up-.034 squash.08, LowerArmRight z-66, HandRight z-26, Head x6")
                .Touch(at + 0.14f, "Self up.1", Ease.QuadOut).Touch(at + 0.28f, "Self up0", Ease.QuadIn).Touch(at + 0.36f, "Self up0").Event(at + 0.28f, "Step");
        }
        // The last hop is over at 1.76 s, which leaves 0.34 s for the way back to Stand. The None
        // at 2 s clears the joy before the clip ends.
        return clip.Key(2.1f, Stand).Lag(0.03f, "LowerArmRight", "HandRight").Event(0, "Feel", "Joy").Event(2, "Feel", "None");
    }
}
