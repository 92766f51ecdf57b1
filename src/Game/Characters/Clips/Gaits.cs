/*
 * Makes special walks and runs in two ways: by giving Ways.Walk or Ways.Run a new length and
 * laying another posture over it, or by keying the poses directly, as Sneak, Skip and Brake do.
 * Where Travel is keyed here, it must fit the feet. In Sneak they stand .08 ahead and .08 behind,
 * so a step covers .16, and the two steps of a loop make the ahead.32 of its Travel. It grows
 * linearly, so his speed stays even. Changing the stride without Travel would make the feet slide.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>The special ways of walking and running. Each moves him as far as his feet step, so that they don't slide.</summary>
public static class Gaits
{
    /// <summary>
    /// These share the steps of Ways.Walk and differ in length and posture; a shorter loop means
    /// quicker steps, 0.5 s for FastWalk against 0.86 s for SlowWalk. Back plays the walk backwards
    /// and adds its own Step events at 0 and 0.36 s. The second is half of its 0.72 s, so a new
    /// length needs a new time there.
    /// </summary>
    public static readonly Clip
        FastWalk = Ways.Walk.Last("", 0.5f).With("MoveFastWalk", "Hips x6, Chest x3, Head x-8, LowerArm* x-44"),
        SlowWalk = Ways.Walk.Last("", 0.86f).With("MoveSlowWalk", "Hips up-.006, Chest x4, Head x6, UpperArm* z-2"),
        /// <summary>With both hands behind his back.</summary>
        HandsBack = Ways.Walk.Last("", 0.76f).With("MoveWalkHandsBack", "Hips x-3, Chest x-6, Head x8, Reach* amount1 right-.17 up-.06 ahead-.2"),
        Back = Ways.Walk.Last("", 0.72f).Backwards("").With("MoveWalkBack", "Hips x-4, Chest x3, Head x6 y14, UpperArm* z14").Event(0, "Step").Event(0.36f, "Step");

    /// <summary>He pulls something heavy behind him with one hand.</summary>
    public static readonly Clip
        PullRight = Ways.Walk.Last("", 0.9f).With("MovePullRight", "Hips x14 up-.012, Chest x8 y16, Head x-16 y-10, "
            + "ReachRight amount1 right-.06 up-.02 ahead-.22, UpperArmLeft x-16"),
        PullLeft = PullRight.Mirror("MovePullLeft");

    /// <summary>With both arms stretched out behind him.</summary>
    public static readonly Clip FastRun = Ways.Run.Last("", 0.36f).With("MoveFastRun", "Hips x9, Chest x5, Head x-14, Reach* amount1 right.05 up.1 ahead-.24");

    /// <summary>He sneaks on his toes.</summary>
    public static readonly Clip Sneak = new Clip("MoveSneak", 1.2f, loop: true)
        .Steps(
            Low + "StepRight ahead.08 up.012 x16, StepLeft ahead-.08 up.012 x34, Hips up-.01 y-7, Chest y10, Head y-8",
            Low + "StepRight ahead.04 up.01 x14, StepLeft ahead-.06 up.05 x30, Hips up-.022 right.012 squash.03 y-4, Chest y6, Head y-14",
            Low + "StepRight up.01 x14, StepLeft ahead.02 up.1 x4, Hips up.016 right.016 z3, Chest z-4, Head y4, UpperArmLeft x-14",
            Low + "StepRight ahead-.04 up.01 x18, StepLeft ahead.085 up.05 x-2, Hips up.012 right.012 z2 y4, Chest y-6, Head y10, UpperArmLeft x-20")
        .Touch(0, "Travel ahead0").Touch(1.2f, "Travel ahead.32", Ease.Linear)
        .Lag(0.03f, "Chest", "Head")
        .Event(0, "Feel", "Interest");

    /// <summary>
    /// The crouch under all four poses of Sneak, which add the feet and the sway. It has to stay a
    /// property, because Sneak above reads it before a field here would be filled. Head x-20 works
    /// against the forward lean of hips, spine and chest, 12 + 6 + 7 degrees, so he still looks
    /// ahead.
    /// </summary>
    static Pose Low => "Hips up-.03 x12 squash.03, Spine x6, Chest x7, Head x-20, UpperArm* z-4 x-30, LowerArm* x-72 z-6, Hand* x44";

    /// <summary>He skips: each step ends in a hop.</summary>
    public static readonly Clip Skip = new Clip("MoveSkip", 0.8f, loop: true)
        .Steps(
            Stand + "StepRight ahead.1 up.004 x-12, StepLeft ahead-.1 up.03 x40, Hips up-.028 squash.07 y-8, Chest y14 x3, Head y-5 x4, UpperArmRight x40, "
                + "UpperArmLeft x-44 z10",
            Stand + "StepRight ahead.02 up.004 x4, StepLeft ahead.02 up.08 x24, Hips up.004 squash-.02 y2, Chest y-2, Head z3, UpperArmRight x10, UpperArmLeft x-10 z14",
            Stand + "StepRight ahead-.05 up.075 x44, StepLeft ahead.07 up.15 x-6, Hips up.075 squash-.08 y8 z3, Chest y-13 x-4, Head y5 x-6 z5, "
                + "UpperArmRight x-52 z16, UpperArmLeft x46 z14",
            Stand + "StepRight ahead-.09 up.05 x46, StepLeft ahead.1 up.075 x-14, Hips up.05 squash-.05 y8, Chest y-12 x-2, Head y5, UpperArmRight x-46 z10, "
                + "UpperArmLeft x42 z10")
        .Touch(0, "Travel ahead0").Touch(0.8f, "Travel ahead.6", Ease.Linear)
        .Lag(0.02f, "Chest", "Head").Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Joy").Event(0, "Step").Event(0.4f, "Step");

    /// <summary>His legs run already while he is still in the same place.</summary>
    public static readonly Clip
        Spin = Ways.Run.Last("", 0.24f).With("RushFluterPrepare", "Hips x-20 ahead-.03, Chest x-4, Head x14, UpperArm* x-30 z10"),
        SpinLeft = Spin.Mirror("RushFluterPrepareLeft"),
        Flutter = Ways.Run.Last("", 0.3f).With("RushFluter", "Hips x10, Head x-8, UpperArm* z60, LowerArm* x50");

    /// <summary>
    /// Both run at the same pace of 0.34 s per loop, so switching between them doesn't change the
    /// rhythm of his legs. IntoWall turns chest and head to one side, and its mirrored version to
    /// the other, so the one to play depends on which side he should look to.
    /// </summary>
    public static readonly Clip
        Rush = Ways.Run.Last("", 0.34f).With("Rush", "Hips x5, Chest x3, Head x-8, UpperArm* x-10 z6"),
        /// <summary>He looks at the child, not at the wall.</summary>
        IntoWall = Ways.Run.Last("", 0.34f).With("RushIntoWall", "Hips x4, Chest y10, Head x-6 y34 z5"), IntoWallLeft = IntoWall.Mirror("RushIntoWallLeft");

    /// <summary>He brakes with his heels, and his body leans back.</summary>
    public static readonly Clip Brake = new Clip("RushBrake", 0.95f)
        .Key(0, Skid * 0.3f + Stand * 0.7f).Key(0.12f, Skid, Ease.QuadOut).Key(0.36f, Skid + "Hips x4 up-.006, UpperArm* z10")
        .Key(0.54f, Stand + "Hips ahead.02 x12, Chest x10, Head x-12, UpperArm* z34 x20, Step* x22 up.01")
        .Key(0.72f, Stand + "Hips ahead-.01 x-4, Chest x-5, Head x-4, UpperArm* z14").Key(0.95f, Stand)
        .Event(0, "Feel", "Surprise").Event(0.9f, "Feel", "None");

    /// <summary>
    /// A property, as Brake above reads it during initialization. Brake begins with 0.3 of it and
    /// 0.7 of Stand, weights that add up to 1, so the hips lean back by about 7 of the 24 degrees
    /// before the full skid at 0.12 s. StepLeft comes after Step* to set the left foot apart from
    /// the right; otherwise both heels would stand side by side.
    /// </summary>
    static Pose Skid => "Hips up-.045 ahead-.07 x-24 squash.05, Chest x10, Head x14, Step* ahead.07 x-30 up.01, StepLeft ahead.03, UpperArm* z44 x-30, LowerArm* z14";
}
