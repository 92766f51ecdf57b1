using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Clips for a friend who sticks in the floor or in a wall, or sits in a box.</summary>
public static class Stuck
{
    static readonly Pose
        /// <summary>Hands flat on the ground to either side.</summary>
        In = "UpperArm* z20 x-6, LowerArm* z-20, Hand* z40, Chest x3, Head x-4",
        Push = "UpperArm* z-6 x10, LowerArm* z6, Shoulder* z6, Chest x10 squash-.03, Head x14, Hips up.02";

    public static readonly Clip FloorStuck = new Clip("FloorStuck", 3.2f, loop: true)
        .Key(0, In + "Chest y-10, Head y-26 x4").Key(0.9f, In + "Chest y-10, Head y-28 z5").Key(1.3f, In + "Head x12").Key(1.7f, In + "Chest y10, Head y26 x4")
        .Key(2.6f, In + "Chest y10, Head y28 z-5").Key(2.9f, In + "Head x-12")
        .Event(0, "Feel", "Surprise").Event(1.3f, "Feel", "Interest");

    /// <summary>He pushes himself up with both hands and slips back.</summary>
    public static readonly Clip FloorTryEscape = new Clip("FloorTryEscape", 2.2f)
        .Key(0, In).Key(0.2f, In + "Hips up-.03 squash.05, Head x10")
        .Keys(0.5f, 0.1f, Push + "Chest z5, Head z-5", Push + "Chest z-5, Head z5, Hips up.012", Push + "Chest z5, Head z-5, Hips up.02",
            Push + "Chest z-5, Head z5, Hips up.03", Push + "Chest z4, Head z-5, Hips up.036")
        .Key(1.06f, In + "Hips up-.04 squash.1, Head x-10, UpperArm* z30", Ease.QuadIn).Key(1.3f, In + "Hips up.01 squash-.04, Head x12, Chest x8")
        .Key(1.7f, In + "Chest x12, Head x20, UpperArm* z-6").Key(2.2f, In)
        .Event(0.2f, "Feel", "Anger").Event(1.05f, "Feel", "Surprise").Event(1.5f, "Feel", "Tiredness").Event(2.1f, "Feel", "None")
        .Cries(0.25f, "ActionIdleInsideFloor/Stuck");

    public static readonly Clip FloorLookBehind = new Clip("FloorLookBehind", 2.8f, loop: true)
        .Key(0, In).Key(0.4f, In + "Spine y18, Chest y22 x-4, Head y40 x6, UpperArmRight x30, UpperArmLeft x-30")
        .Key(1, In + "Spine y18, Chest y24 x-4, Head y44 x14, UpperArmRight x30, UpperArmLeft x-30")
        .Key(1.5f, In + "Head x6").Key(1.9f, In + "Spine y-18, Chest y-22 x-4, Head y-40 x6, UpperArmLeft x30, UpperArmRight x-30")
        .Key(2.4f, In + "Spine y-18, Chest y-24 x-4, Head y-44 x14, UpperArmLeft x30, UpperArmRight x-30")
        .Event(0, "Feel", "Interest");

    static readonly Pose Pulled = "Hips squash-.1, Spine squash-.06, Chest x-6, Head x-10, UpperArm* z96 y-16, LowerArm* z14, Hand* z10";

    /// <summary>He gets long and thin towards the finger that pulls him.</summary>
    public static readonly Clip
        FloorPulled = Pull("FloorPulled", Pulled), FloorPulledUp = Pull("FloorPulledUp", Pulled + "Hips squash-.14 up.03, Head x-6, UpperArm* z14"),
        FloorPulledDown = Pull("FloorPulledDown", Pulled + "Hips squash.2 up-.04, Head x20, UpperArm* z-40"),
        FloorPulledLeft = Pull("FloorPulledLeft", Pulled + "Hips z-18, Spine z-12, Chest z-12, Head z-8"), FloorPulledRight = FloorPulledLeft.Mirror("FloorPulledRight");

    /// <summary>He sinks into the floor.</summary>
    public static readonly Clip
        FloorSink = new Clip("FloorSink", 0.45f).Key(0, Stand).Key(0.14f, Stand + "Hips up-.03 squash.05, Head x24, UpperArm* z14")
            .Key(0.45f, Stand + "Hips squash-.09, Head x-14, UpperArm* z110 y-14, LowerArm* z10").Event(0, "Feel", "Surprise")
            .Cries(0.2f, "ActionFallInsideFloor/Falling"),
        FloorLand = new Clip("FloorLand", 0.7f).Key(0, In + "Hips squash-.05, UpperArm* z70").Key(0.1f, In + "Hips squash.14 up-.03, Head x10, UpperArm* z14",
            Ease.QuadOut).Key(0.3f, In + "Hips squash-.05 up.012, Head x-8").Key(0.7f, In).Event(0, "Feel", "Fear").Event(0.3f, "Feel", "Surprise")
            .Cries(0.05f, "ActionFallInsideFloor/Landed").Shows(0, EffectName.FallInsideFloor),
        FloorFall = new Clip("FloorFall", 0.4f, loop: true)
            .Key(0, Narrow + "UpperArmRight x-14, Head z4").Key(0.2f, Narrow + "UpperArmLeft x-14, Head z-4").Event(0, "Feel", "Fear"),
        FloorLandBack = Ways.JumpEnd.Last("FloorLandBack", 0.7f).Event(0.05f, "Feel", "Joy").Event(0.65f, "Feel", "None");

    /// <summary>Thin, with his arms up, to fit into the hole.</summary>
    static Pose Narrow => "Hips squash-.12, Spine squash-.04, Chest x-3, Head x-16, UpperArm* z118 y-14, LowerArm* z10, Step* right-.02 x30 up.01";

    static readonly Pose
        Cork = "Hips squash-.14 up.02, Spine squash-.05, Chest x-7, Head x-14, UpperArm* z-18 x18, LowerArm* z-8, Hand* z20, Step* right-.02 x44",
        InAir = "Hips squash.05, Chest x4, UpperArm* z58 y-12, LowerArm* z22";

    /// <summary>He pops out of the floor, flies up, looks down in surprise and falls.</summary>
    public static readonly Clip
        FloorPop = new Clip("FloorPop", 0.38f).Key(0, In).Key(0.18f, In + "Hips squash.14 up-.04, Head x12, UpperArm* z12", Ease.QuadOut)
            .Key(0.3f, Cork, Ease.QuadIn).Key(0.38f, Cork).Event(0, "Feel", "Surprise").Event(0.2f, "Feel", "Joy"),
        FloorFlyUp = new Clip("FloorFlyUp", 0.36f, loop: true).Key(0, Cork + "StepRight up.03, Hips y6").Key(0.18f, Cork + "StepLeft up.03, Hips y-6").Event(0, "Feel", "Joy"),
        FloorFlyTurn = new Clip("FloorFlyTurn", 0.6f).Key(0, Cork).Key(0.12f, InAir + "Head x-4, Step* up.07 x10")
            .Key(0.26f, InAir + "Head x22, StepRight up.1 ahead.07, StepLeft up.03 ahead-.06").Key(0.38f, InAir + "Head x20 z5, StepLeft up.1 ahead.07, StepRight up.03 ahead-.06")
            .Key(0.5f, InAir + "Head x-6, StepRight up.1 ahead.07, StepLeft up.03 ahead-.06").Key(0.6f, Carried.Flailing + "Hips squash-.04").Event(0.2f, "Feel", "Surprise"),
        FloorFlyDown = Carried.Fall.With("FloorFlyDown", "Head x10, Step* up-.03");

    static readonly Pose Flat = "Hips ahead.04 x-4 deep.8 wide1.08, Chest deep.82 wide1.06 x-4, Head x-4 deep.85, UpperArm* z80 y16, LowerArm* z12, "
        + "Step* right.05 x20 up.03";

    /// <summary>He runs into a wall, sticks in it and gets out again.</summary>
    public static readonly Clip
        RushPlugIn = new Clip("RushPlugIn", 0.5f).Key(0, Lean).Key(0.06f, Flat + "Hips squash.06", Ease.QuadIn).Key(0.2f, Flat + "Hips squash-.03")
            .Key(0.5f, Flat).Heard(0.04f, Sounds.Thud_1, 0.45f).Event(0.02f, "Feel", "Fear").Shows(0.04f, EffectName.ExplosionOverHead),
        RushPlugged = new Clip("RushPlugged", 1.2f, loop: true).Key(0, Flat + "StepRight up.05 x14, UpperArmLeft z-14, Hips z2").Key(0.3f, Flat)
            .Key(0.6f, Flat + "StepLeft up.05 x14, UpperArmRight z-14, Hips z-2").Key(0.9f, Flat),
        RushPlugOut = new Clip("RushPlugOut", 1.1f).Key(0, Flat).Key(0.25f, Flat + "Hips x14 ahead-.05, Chest x10, UpperArm* z-10")
            .Key(0.36f, Stand + "Hips ahead-.04 x-16 squash-.05, Chest x-6, Head x10, UpperArm* z50 x-30, StepRight ahead-.06", Ease.QuadIn)
            .Key(0.6f, Stand + "Hips z4, Head z12 x5, UpperArm* z20").Key(0.8f, Stand + "Hips z-3, Head z-10, UpperArm* z12").Key(1.1f, Stand)
            .Event(0.36f, "Feel", "Surprise").Heard(0.33f, Sounds.Pop_1, 0.4f).Event(0.5f, "Feel", "Tiredness").Event(1, "Feel", "None");

    /// <summary>He looks out of a box and jumps out of it.</summary>
    public static readonly Clip
        BoxLook = Peeks.PeekInBottom.Last("BoxLook", 1.4f), BoxSit = Peeks.PeekBottom.Last("BoxSit", 2.8f),
        BoxJump = new Clip("BoxJump", 0.9f).Key(0, Stand + "Root up-.4, Head x10, Hips squash.06").Key(0.2f, Stand + "Root up-.46, Hips squash.12, Head x14")
            .Key(0.36f, Stretched + "Step* x30", Ease.QuadIn).Key(0.9f, Stand)
            .Event(0.28f, "Jump").Event(0.2f, "Feel", "Joy").Event(0.85f, "Feel", "None");

    static Clip Pull(string name, Pose pose) => new Clip(name, 0.8f, loop: true).Key(0, pose + "Chest z2, UpperArmRight z8")
        .Key(0.4f, pose + "Chest z-2, UpperArmLeft z-8").Event(0, "Feel", "Laughter");
}
