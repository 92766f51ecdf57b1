/*
 * Builds two clips of three jumps each. The keys shape the body, while the Touch entries on Self
 * lift it off the ground: each jump has a start, a top and a landing, with QuadOut slowing the
 * rise and QuadIn speeding up the fall as gravity would. The high jump of JoyJump leaves at 0.75,
 * reaches .34 at 0.98 and lands at 1.21, so keys, lift and the Landed event must be shifted
 * together. Crouch comes before a jump and Land after it, scaled down for the small ones. Before
 * the high landing Hooray's feet go from up.08 to .01 and from x30 to 0, so that he comes down on
 * flat feet.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Jumps for joy.</summary>
public static class Joys
{
    /// <summary>Both arms thrown up, chest out.</summary>
    static readonly Pose Hooray = Stand + "Step* up.08 ahead.02 x30, Hips up.015 squash-.05, Chest x-9, Head x-12, UpperArm* z106 y-16, LowerArm* z26";

    /// <summary>Two small jumps and a high one.</summary>
    public static readonly Clip JoyJump = new Clip("JoyJump", 1.9f)
        .Key(0, Stand)
        .Key(0.12f, Crouch * 0.55f + "UpperArm* z6 x-30, LowerArm* z60", Ease.QuadOut)
        .Key(0.24f, Stand + "Step* up.03 x26, Chest x-3, Head z7 x-4, UpperArm* z26 x-16, LowerArm* z86")
        .Key(0.36f, Land * 0.6f + "Head z3, UpperArm* z-8 x-26, LowerArm* z60")
        .Key(0.48f, Stand + "Step* up.03 x26, Chest x-3, Head z-7 x-4, UpperArm* z26 x-16, LowerArm* z86")
        .Key(0.62f, Crouch + "Hips up-.012", Ease.QuadOut)
        .Key(0.76f, Stretched + "Step* x36, UpperArm* z50", Ease.QuadIn)
        .Key(0.98f, Hooray)
        .Key(1.2f, Hooray + "Step* up-.07 x-30, Head x18, UpperArm* z-20")
        .Key(1.29f, Land, Ease.QuadOut)
        .Key(1.47f, Stand + "Hips up.015 squash-.06, Head x-5 z4, UpperArm* z26")
        .Key(1.66f, Stand + "Hips up-.008 squash.02, Head z-2, UpperArm* z-2")
        .Key(1.9f, Stand)
        .Touch(0.14f, "Self up0").Touch(0.24f, "Self up.07", Ease.QuadOut).Touch(0.35f, "Self up0", Ease.QuadIn)
        .Touch(0.38f, "Self up0").Touch(0.48f, "Self up.07", Ease.QuadOut).Touch(0.59f, "Self up0", Ease.QuadIn)
        .Touch(0.75f, "Self up0").Touch(0.98f, "Self up.34", Ease.QuadOut).Touch(1.21f, "Self up0", Ease.QuadIn)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0.02f, "Feel", "Joy").Event(0.7f, "Feel", "Laughter").Event(1.35f, "Feel", "Joy").Event(1.8f, "Feel", "None")
        .Event(0.35f, "Step").Event(0.59f, "Step").Heard(0.75f, Sounds.Jump, 0.2f).Event(1.21f, "Landed");

    /// <summary>
    /// Only the arms, chest and head, without Stand, so that they can be scaled or laid over Land
    /// and Crouch, as in Crouch * 0.7f + Apart * 0.6f. JoyJumpWithClap reaches Together at 0.42,
    /// 0.86 and 1.36, just after the tops of the jumps at 0.4, 0.84 and 1.35, and the Clap events
    /// carry the times of those keys. In between, Apart opens the hands again during the landing.
    /// For the last and highest jump Reach* up.08 is added to both, so the clap itself rises from
    /// .13 to .21 and the hands still meet at the same width.
    /// </summary>
    static readonly Pose
        Apart = "Reach* amount1 right-.07 up.17 ahead.17, Hand* z20, Chest x-6, Head x-8",
        Together = "Reach* amount1 right-.198 up.13 ahead.2, Hand* z20, Chest x3, Head x3";

    /// <summary>He jumps from one foot to the other and claps at the top of each.</summary>
    public static readonly Clip JoyJumpWithClap = new Clip("JoyJumpWithClap", 2.1f)
        .Key(0, Stand)
        .Key(0.16f, Crouch * 0.7f + Apart * 0.6f, Ease.QuadOut)
        .Key(0.3f, Stand + Apart + "Hips up.01 squash-.07 z5, StepRight up.03 x20, StepLeft up.01 x30, Head z8")
        .Key(0.42f, Stand + Together + "Hips z6, StepRight up.08 right.04 x20, StepLeft up.03 x30, Head z10", Ease.QuadIn)
        .Key(0.58f, Land * 0.55f + Apart + "Hips z3, StepRight up.03 right.03, Head z4")
        .Key(0.74f, Stand + Apart + "Hips up.01 squash-.07 z-5, StepLeft up.03 x20, StepRight up.01 x30, Head z-8")
        .Key(0.86f, Stand + Together + "Hips z-6, StepLeft up.08 right-.04 x20, StepRight up.03 x30, Head z-10", Ease.QuadIn)
        .Key(1.02f, Land * 0.55f + Apart + "Hips z-3, StepLeft up.03 right-.03, Head z-4")
        .Key(1.2f, Stand + Apart + "Hips up.02 squash-.1, Step* x34, Reach* up.08")
        .Key(1.36f, Stand + Together + "Step* up.07 x30, Reach* up.08, Head x-10", Ease.QuadIn)
        .Key(1.58f, Land + "UpperArm* z6", Ease.QuadOut)
        .Key(1.78f, Stand + "Hips up.014 squash-.05, Head x-4, UpperArm* z12")
        .Key(2.1f, Stand)
        .Touch(0.22f, "Self up0").Touch(0.4f, "Self up.12", Ease.QuadOut).Touch(0.56f, "Self up0", Ease.QuadIn)
        .Touch(0.66f, "Self up0").Touch(0.84f, "Self up.12", Ease.QuadOut).Touch(1, "Self up0", Ease.QuadIn)
        .Touch(1.14f, "Self up0").Touch(1.35f, "Self up.2", Ease.QuadOut).Touch(1.54f, "Self up0", Ease.QuadIn)
        .Event(0.05f, "Feel", "Laughter").Event(1.6f, "Feel", "Joy").Event(2, "Feel", "None")
        .Event(0.42f, "Clap").Event(0.56f, "Step").Event(0.86f, "Clap").Event(1, "Step").Event(1.36f, "Clap").Event(1.54f, "Landed");
}
