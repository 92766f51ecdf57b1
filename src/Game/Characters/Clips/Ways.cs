/*
 * Defines the looping walk and run, the three parts of a jump, and Hop, which holds a whole jump
 * in one clip. Walk and Run list four poses for Steps and carry him forward with a "Travel" touch.
 * JumpStart ends in the very pose in which JumpFly begins, and JumpFly ends close to the start of
 * JumpEnd, so an edit at one seam needs the same edit on the other side. Those three contain no
 * height of their own, while Hop lifts him with "Self" touches.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Walking, running and jumping. One round of a walk is two steps; "Travel" says how far they carry him.</summary>
public static class Ways
{
    /// <summary>
    /// The poses cover the step in which the left foot swings, from ahead-.1 to ahead.085; the last
    /// one leads into the mirrored first, where that foot stands at .1. Travel runs linearly over
    /// the whole round, because easing would make him surge in each loop: .4 in 0.62 seconds is
    /// about .65 a second, against 2.1 for Run. The length, the last Travel touch and the second
    /// "Step" at half time, 0.31, depend on each other and must change together.
    /// </summary>
    public static readonly Clip Walk = new Clip("Walk", 0.62f, loop: true)
        .Steps(
            Stand + "StepRight ahead.1 up.005 x-22, StepLeft ahead-.1 up.012 x28, Hips up-.012 y-9 x4, Chest y14, Head y-5, UpperArmRight x34, "
                + "UpperArmLeft x-34, LowerArmLeft x-22",
            Stand + "StepRight ahead.05, StepLeft ahead-.09 up.04 x46, Hips up-.032 right.008 y-6 x6 squash.07, Chest y9 x3, Head x4, UpperArmRight x26, "
                + "UpperArmLeft x-26, LowerArmLeft x-14",
            Stand + "StepLeft ahead.01 up.065 x18, Hips up.006 right.016 z3 x3, Chest z-4, Head z-2",
            Stand + "StepRight ahead-.05 x8, StepLeft ahead.085 up.05 x-14, Hips up.024 right.01 y5 z1 squash-.06, Chest y-8 x-2, Head y3 x-3, "
                + "UpperArmRight x-18, UpperArmLeft x18")
        .Touch(0, "Travel ahead0").Touch(0.62f, "Travel ahead.4", Ease.Linear)
        .Lag(0.02f, "Chest", "Head").Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0, "Step").Event(0.31f, "Step");

    /// <summary>Both feet leave the ground between the steps; the arms row.</summary>
    public static readonly Clip Run = new Clip("Run", 0.42f, loop: true)
        .Steps(
            Lean + "StepRight ahead.09 up.005 x-10, StepLeft ahead-.15 up.1 x70, Hips up-.03 y-12 squash.09, Chest y18 x4, Head y-7 x5, UpperArmRight x55, "
                + "UpperArmLeft x-50",
            Lean + "StepRight ahead-.03 x6, StepLeft ahead-.04 up.12 x40, Hips up-.02 right.01 squash.04, Chest y4",
            Lean + "StepRight ahead-.14 up.012 x46, StepLeft ahead.08 up.11 x-6, Hips up.03 y8 squash-.1, Chest y-14 x-3, Head y6 x-4, UpperArmRight x-40, "
                + "UpperArmLeft x45",
            Lean + "StepRight ahead-.17 up.07 x72, StepLeft ahead.14 up.06 x-24, Hips up.055 y12 squash-.07, Chest y-18, Head y7, UpperArmRight x-50, UpperArmLeft x55")
        .Touch(0, "Travel ahead0").Touch(0.42f, "Travel ahead.9", Ease.Linear)
        .Lag(0.015f, "Chest", "Head").Lag(0.02f, "LowerArm*", "Hand*")
        .Event(0, "Step").Event(0.21f, "Step");

    /// <summary>He crouches and takes off. The event marks the moment in which his feet leave the ground.</summary>
    public static readonly Clip JumpStart = new Clip("JumpStart", 0.34f)
        .Key(0, Stand)
        .Key(0.2f, Crouch, Ease.QuadOut)
        .Key(0.34f, Stretched + "Step* up.01 x38", Ease.QuadIn)
        .Lag(0.02f, "Head").Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0.34f, "Jump");

    /// <summary>In the air he stretches first, then draws in his legs and then reaches for the ground.</summary>
    public static readonly Clip JumpFly = new Clip("JumpFly", 0.5f)
        .Key(0, Stretched + "Step* up.01 x38")
        .Key(0.2f, Stand + "Step* up.075 ahead.02 x20, Hips up.01, Chest x-4, Head x-4, UpperArm* z88 y-14, LowerArm* z30")
        .Key(0.5f, Stand + "Step* up-.01 ahead.02 x-14, Hips up.02 squash-.08, Chest x4, Head x14, UpperArm* z84 y-8, LowerArm* z20")
        .Lag(0.03f, "LowerArm*", "Hand*");

    /// <summary>
    /// The landing swings out in shrinking waves: deep in Land at 0.09, above the standing height
    /// with up.018 at 0.27, a little below it with up-.01 at 0.42, and at rest at 0.62. The short
    /// way to Land gives the impact its weight. Head and arms lag behind, the arms more. It raises
    /// no "Landed" event, unlike Hop.
    /// </summary>
    public static readonly Clip JumpEnd = new Clip("JumpEnd", 0.62f)
        .Key(0, Stand + "Hips up.01 squash-.06, UpperArm* z80 y-8, Head x12")
        .Key(0.09f, Land, Ease.QuadOut)
        .Key(0.27f, Stand + "Hips up.018 squash-.07, Chest x-4, Head x-5, UpperArm* z18")
        .Key(0.42f, Stand + "Hips up-.01 squash.025, UpperArm* z-3")
        .Key(0.62f, Stand)
        .Lag(0.03f, "Head").Lag(0.04f, "UpperArm*", "LowerArm*", "Hand*");

    /// <summary>A jump on the spot, for joy.</summary>
    public static readonly Clip Hop = new Clip("Hop", 1.3f)
        .Key(0, Stand)
        .Key(0.22f, Crouch, Ease.QuadOut)
        .Key(0.34f, Stretched + "Step* x36", Ease.QuadIn)
        .Key(0.56f, Stand + "Step* up.07 x24, Chest x-6, Head x-8, UpperArm* z92 y-14, LowerArm* z34")
        .Key(0.78f, Stand + "Hips up.01 squash-.08, Head x12, UpperArm* z84 y-8, LowerArm* z20")
        .Key(0.86f, Land, Ease.QuadOut)
        .Key(1.04f, Stand + "Hips up.015 squash-.06, Head x-4, UpperArm* z14")
        .Key(1.3f, Stand)
        .Touch(0, "Self up0").Touch(0.34f, "Self up0").Touch(0.56f, "Self up.26", Ease.QuadOut).Touch(0.78f, "Self up0", Ease.QuadIn)
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Heard(0.34f, Sounds.Jump, 0.2f).Event(0.78f, "Landed")
        .Event(0.3f, "Feel", "Joy").Event(1.2f, "Feel", "None");
}
