using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>In the air without having wanted it: on a finger, on the way down, and down.</summary>
public static class Carried
{
    /// <summary>Held by the scruff: shoulders up, toes down.</summary>
    static readonly Pose Hung = "Hips up.03 squash-.07, Chest x-4, Head x-2, UpperArm* z34 x-14, LowerArm* z36 x-14, Step* up.01 ahead.01 x34",
        KickRight = "StepRight up.05 ahead.07 x-10, StepLeft up.02 ahead-.06 x24, Hips y6 z2, Chest y-8 z-3, Head z5, UpperArmRight z12, UpperArmLeft z8",
        Trailing = Hung + "UpperArmRight z26 y-10, UpperArmLeft z14, Head z10, Chest z5, StepLeft right-.05, StepRight right-.03",
        Flailing = "Hips squash-.08, Chest x-6, Head x-6, UpperArm* z84 y-18, LowerArm* z20, Step* up.06 x20";

    public static readonly Clip Drag = Swim("Drag", Hung, "Joy");
    public static readonly Clip DragLeft = Swim("DragLeft", Trailing + "Root z-30 right-.2 up.04", "Joy");
    public static readonly Clip DragRight = DragLeft.Mirror("DragRight");
    /// <summary>Up it goes, and he grows long.</summary>
    public static readonly Clip DragUp = Swim("DragUp", Hung + "Hips squash-.09 up.02, UpperArm* z-40 x10, LowerArm* z-30, Head x14, Step* up-.01 x20", "Surprise");
    /// <summary>The belly is in a hurry, and all else comes after.</summary>
    public static readonly Clip DragDown = Swim("DragDown", Hung + "Hips squash.1, UpperArm* z52 y-10, LowerArm* z-16, Head x-12, Step* up.07 right.03 x-20", "Laughter");

    public static readonly Clip Fall = new Clip("Fall", 0.44f, loop: true)
        .Key(0, Flailing + "StepRight up.05 ahead.06, UpperArmRight x-24 z16, UpperArmLeft x20 z-16, Chest z4 y6, Head z-4")
        .Key(0.22f, Flailing + "StepLeft up.05 ahead.06, UpperArmLeft x-24 z16, UpperArmRight x20 z-16, Chest z-4 y-6, Head z4")
        .Event(0, "Feel", "Surprise");

    /// <summary>Down with a bump, flat as a pancake; then the stars have to be shaken off.</summary>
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
        .Event(0, "Feel", "Fear").Heard(0.02f, Sounds.Thud_1, 0.4f).Heard(0.22f, Sounds.Boing_3, 0.2f).Event(0.4f, "Feel", "Tiredness")
        .Event(1.4f, "Feel", "Surprise").Event(1.8f, "Feel", "None");

    /// <summary>On his belly, all four away from him.</summary>
    static readonly Pose Flat = "Root amount1 x84 up.1 ahead-.3, Hips x-6 squash.05, Chest x-8, Head x-34, UpperArm* z70 x-16, LowerArm* z30, Step* up-.02 right.05 x50";

    /// <summary>Flat on the belly. One eye, both eyes, and up: the head is heavy and goes its own ways.</summary>
    public static readonly Clip FallGetUp = new Clip("FallGetUp", 2.5f)
        .Key(0, Flat + "Root up.05, Hips squash.12")
        .Key(0.1f, Flat + "Root up-.02, Hips squash.14, Head x20", Ease.QuadOut)
        .Key(0.24f, Flat + "Root up.03, Head x-4")
        .Key(0.36f, Flat)
        .Key(0.7f, Flat + "Head x-10 z8 y10")
        .Key(1.05f, Crouch + "Hips up.005 x14, Head x-10 z6, UpperArm* x-120 z10, LowerArm* x10")
        .Key(1.3f, Crouch * 0.4f + "Hips z5 right.014, Chest z6 x6, Head z12 x8, UpperArm* x-10 z16")
        .Key(1.52f, Stand + "Hips z-5 right-.014, Chest z-7 x4, Head z-14 x10, UpperArm* z26")
        .Key(1.74f, Stand + "Hips z4 right.01, Chest z5 x2, Head z12 x4, UpperArm* z20")
        .Keys(1.92f, 0.09f, Stand + "Head y26 x6, Chest y-5", Stand + "Head y-26 x6, Chest y5", Stand + "Head y18 x2")
        .Key(2.24f, Stand + "Hips up.012 squash-.05, Head x-5, UpperArm* z12")
        .Key(2.5f, Stand)
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Fear").Heard(0.04f, Sounds.Thud_2, 0.4f).Event(0.5f, "Feel", "Tiredness").Event(1.9f, "Feel", "Surprise").Event(2.2f, "Feel", "None");

    /// <summary>The arms go up as the ground goes away to that side.</summary>
    public static readonly Clip FallSlideLeft = new Clip("FallSlideLeft", 0.3f)
        .Key(0, Stand)
        .Key(0.3f, Flailing + "Root z14, Chest z-16, Head z-14, UpperArmRight z20, UpperArmLeft z-30", Ease.QuadIn)
        .Event(0, "Feel", "Surprise");
    public static readonly Clip FallSlideRight = FallSlideLeft.Mirror("FallSlideRight");

    /// <summary>A drop that is no more than a hop for somebody with good knees.</summary>
    public static readonly Clip JumpEndSoft = new Clip("JumpEndSoft", 0.34f)
        .Key(0, Stand + "Hips squash-.03, UpperArm* z40, Head x6")
        .Key(0.09f, Land * 0.45f + Stand * 0.5f, Ease.QuadOut)
        .Key(0.34f, Stand)
        .Event(0.02f, "Feel", "None");

    /// <summary>Legs pedal and arms row, as if air were water.</summary>
    static Clip Swim(string name, Pose pose, string feeling) => new Clip(name, 0.9f, loop: true)
        .Key(0, pose + KickRight).Key(0.45f, pose + KickRight.Mirror)
        .Lag(0.06f, "LowerArm*", "Hand*")
        .Event(0, "Feel", feeling);
}
