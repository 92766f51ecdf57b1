using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Clips for a friend who is dragged, falls and lands.</summary>
public static class Carried
{
    /// <summary>He hangs with his shoulders up and his toes down.</summary>
    static readonly Pose Hung = "Hips up.03 squash-.07, Chest x-4, Head x-2, UpperArm* z34 x-14, LowerArm* z36 x-14, Step* up.01 ahead.01 x34",
        KickRight = "StepRight up.09 ahead.08 right.02 x-14, StepLeft up-.005 ahead-.06 x24, Hips y9 z4, Chest y-11 z-5, Head z7, UpperArmRight z20, UpperArmLeft z18",
        Trailing = Hung + "UpperArmRight z26 y-10, UpperArmLeft z14, Head z10, Chest z5, StepLeft right-.05, StepRight right-.03";

    /// <summary>In the air with his arms up.</summary>
    public static readonly Pose Flailing = "Hips squash-.08, Chest x-6, Head x-6, UpperArm* z84 y-18, LowerArm* z20, Step* up.06 x20";

    public static readonly Clip Drag = Swim("Drag", Hung, "Joy");
    public static readonly Clip DragLeft = Swim("DragLeft", Trailing + "Root z-30 right-.2 up.04", "Joy");
    public static readonly Clip DragRight = DragLeft.Mirror("DragRight");
    /// <summary>Dragged upwards he gets long.</summary>
    public static readonly Clip DragUp = Swim("DragUp", Hung + "Hips squash-.09 up.02, UpperArm* z-40 x10, LowerArm* z-30, Head x14, Step* up-.01 x20", "Surprise");
    /// <summary>Dragged downwards he gets short, and arms and legs trail behind.</summary>
    public static readonly Clip DragDown = Swim("DragDown", Hung + "Hips squash.1, UpperArm* z52 y-10, LowerArm* z-16, Head x-12, Step* up.07 right.03 x-20", "Laughter");

    public static readonly Clip Fall = new Clip("Fall", 0.44f, loop: true)
        .Key(0, Flailing + "StepRight up.05 ahead.06, UpperArmRight x-24 z16, UpperArmLeft x20 z-16, Chest z4 y6, Head z-4")
        .Key(0.22f, Flailing + "StepLeft up.05 ahead.06, UpperArmLeft x-24 z16, UpperArmRight x20 z-16, Chest z-4 y-6, Head z4")
        .Event(0, "Feel", "Surprise").Cries(0.1f, "Falling");

    /// <summary>He hits the ground, gets flat, sits dizzily for a moment and shakes his head.</summary>
    public static readonly Clip HardLanding = new Clip("HardLanding", 2.1f)
        .Key(0, Stand + "Hips squash-.08, UpperArm* z70 y-12, Head x10")
        .Key(0.07f, Land + "Hips up-.012 squash.16, Head squash.12 x10, Step* right.03, UpperArm* z26", Ease.QuadOut)
        .Key(0.2f, Land + "Hips up-.01 squash.13, Head squash.09 x8, Step* right.03, UpperArm* z22")
        .Key(0.42f, Rests.Seat + "Hips up.02 squash-.07, Head x-8 squash-.04, UpperArm* z24")
        .Key(0.56f, Rests.Seat + "Hips squash.07, Head x10, UpperArm* z4")
        .Key(0.78f, Rests.Seat + "Chest z5 x2, Head z14 x4").Key(0.96f, Rests.Seat + "Chest x6, Head z2 x16").Key(1.12f, Rests.Seat + "Chest z-5 x2, Head z-14 x4")
        .Key(1.28f, Rests.Seat + "Head x-6")
        .Key(1.46f, Crouch + "Hips up-.01, Head y24, UpperArm* x-70 z14").Key(1.56f, Crouch * 0.8f + "Hips up.01, Head y-24, UpperArm* x-60 z14")
        .Key(1.66f, Crouch * 0.5f + "Head y18, UpperArm* x-30 z10")
        .Key(1.84f, Stand + "Hips up.016 squash-.06, Head y-6 x-5, UpperArm* z16")
        .Key(2.1f, Stand)
        .Lag(0.025f, "Head", "LowerArm*", "Hand*")
        .Event(0.3f, "Whim").Event(0, "Feel", "Fear").Heard(0.02f, Sounds.Thud_1, 0.4f).Heard(0.22f, Sounds.Boing_3, 0.2f).Event(0.4f, "Feel", "Tiredness")
        .Event(1.4f, "Feel", "Surprise").Event(1.8f, "Feel", "None").CriesInTurn(0.05f, "Landed").Shows(0.6f, EffectName.FallOnStageStars);

    static readonly Pose
        Flattened = Land + "Hips up-.012 squash.16, Head squash.12 x10, Step* right.03, UpperArm* z26",
        Bounced = Stand + "Hips squash-.09, Step* up.03 x24, Chest x-5, Head x-6, UpperArm* z86 y-14, LowerArm* z24";

    /// <summary>He bounces up twice like rubber and laughs.</summary>
    public static readonly Clip HardLandingBounce = new Clip("HardLandingBounce", 2)
        .Key(0, Stand + "Hips squash-.08, UpperArm* z70 y-12, Head x10")
        .Key(0.07f, Flattened, Ease.QuadOut).Key(0.16f, Flattened * 0.9f)
        .Key(0.28f, Bounced).Key(0.46f, Bounced + "Head z8, Chest z4").Key(0.58f, Stand + "Step* x-8, Hips squash-.06, UpperArm* z70, Head x12")
        .Key(0.64f, Land, Ease.QuadOut)
        .Key(0.74f, Bounced * 0.7f + Stand * 0.3f + "Head z-8").Key(0.92f, Land * 0.6f + Stand * 0.3f)
        .Key(1.06f, Stand + "Hips up.012 squash-.05, Head x-4, UpperArm* z18")
        .Key(1.22f, Stand + Touched.Hold + "Chest x5, Head x18").Key(1.4f, Stand + Touched.Hold + "Chest x4, Head x16 z6")
        .Key(1.55f, Stand + "Hips up.01 squash-.04, Chest x-7, Head x-10 z-5, UpperArm* z12").Key(1.66f, Stand + "Hips up-.01, Chest x-3, Head x-4 z5, UpperArm* z8")
        .Key(2, Stand)
        .Touch(0.17f, "Self up0").Touch(0.39f, "Self up.24", Ease.QuadOut).Touch(0.6f, "Self up0", Ease.QuadIn)
        .Touch(0.68f, "Self up0").Touch(0.78f, "Self up.07", Ease.QuadOut).Touch(0.88f, "Self up0", Ease.QuadIn)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0.3f, "Whim").Event(0, "Feel", "Fear").Event(0.24f, "Feel", "Surprise").Event(1.4f, "Feel", "Laughter").Event(1.9f, "Feel", "None")
        .Heard(0.02f, Sounds.Thud_1, 0.4f).Heard(0.18f, Sounds.Boing_1, 0.25f).Event(0.6f, "Landed").Heard(0.68f, Sounds.Boing_2, 0.15f).CriesInTurn(0.05f, "Landed");

    static readonly Pose Rolled = Stand + "Root amount1 up.1, Tail1 x-50, Tail2 x-30, Hips squash.05 x14, Spine x14, Chest x16, Head x26, Step* up.1 ahead.1 x-14, UpperArm* z-6 x-52, LowerArm* x-70",
        Ended = Rests.Seat + "Step* right.05, UpperArm* z30 x10";

    /// <summary>He rolls over once and then sits there proudly.</summary>
    public static readonly Clip HardLandingRoll = Leaps.Tumble(new Clip("HardLandingRoll", 2.2f)
        .Key(0, Stand + "Hips squash-.08, UpperArm* z70 y-12, Head x10")
        .Key(0.07f, Flattened, Ease.QuadOut).Key(0.16f, Rolled).Key(0.54f, Rolled)
        .Key(0.68f, Ended + "Hips squash.12, Head x12").Key(0.82f, Ended + "Hips squash-.04 up.01, Head x-6")
        .Key(1.02f, Ended + "Head y-22 x4").Key(1.24f, Ended + "Head y22 x4").Key(1.4f, Ended + "Chest x-5, Head x-8, UpperArm* z30, LowerArm* z30")
        .Key(1.56f, Ended + "Chest x-5, Head x-7 z5, UpperArm* z26, LowerArm* z26")
        .Key(1.78f, Crouch + "UpperArm* x-70 z12").Key(1.95f, Stand + "Hips up.02 squash-.07, Head x-6, UpperArm* z14").Key(2.2f, Stand), 0.1f, 0.66f, 360, 0.2f)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0.3f, "Whim").Event(0, "Feel", "Fear").Event(0.68f, "Feel", "Surprise").Event(1.32f, "Feel", "Pride").Event(2.1f, "Feel", "None")
        .Heard(0.02f, Sounds.Thud_1, 0.35f).Heard(0.14f, Sounds.Whoosh_1, 0.2f).Heard(0.66f, Sounds.Thud_2, 0.3f).CriesInTurn(0.05f, "Landed");

    /// <summary>A soft landing.</summary>
    public static readonly Clip JumpEndSoft = new Clip("JumpEndSoft", 0.34f)
        .Key(0, Stand + "Hips squash-.03, UpperArm* z40, Head x6")
        .Key(0.09f, Land * 0.45f + Stand * 0.5f, Ease.QuadOut)
        .Key(0.34f, Stand)
        .Event(0.02f, "Feel", "None");

    /// <summary>Legs and arms move as if he swam in the air.</summary>
    static Clip Swim(string name, Pose pose, string feeling) => new Clip(name, 0.9f, loop: true)
        .Key(0, pose + KickRight).Key(0.45f, pose + KickRight.Mirror)
        .Lag(0.06f, "LowerArm*", "Hand*")
        .Event(0, "Feel", feeling).Cries(0.06f, "Lifted");
}
