using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Clips for running, flying and rhythm games.</summary>
public static class Racing
{
    static readonly Pose Whirl = "Hips x14 ahead.03, Chest x10, Head x-20";

    static readonly Pose
        Ahead = "StepRight ahead.12 up.13 x-12, StepLeft ahead-.13 up.05 x62", Behind = "StepLeft ahead.12 up.13 x-12, StepRight ahead-.13 up.05 x62",
        Airborne = Stand + "Hips x8 up.01, Chest x-4, Head x-8", WingsUp = "UpperArm* z104 y-10, LowerArm* z22, Hand* z-14, Hips squash.03", WingsDown = "UpperArm* z34, LowerArm* z10, Hand* z26, Hips up.03 squash-.06";

    /// <summary>He can hardly wait to run.</summary>
    public static readonly Clip Ready = new Clip("RunnerStand", 0.84f, loop: true)
        .Key(0, Stand + "Hips up-.018 squash.04 x4, Head x-3, UpperArm* z6 x-14, LowerArm* x-30").Key(0.21f, Stand + "Hips up.012 squash-.03 right.008, StepLeft up.018 x14, UpperArm* z10 x-14, LowerArm* x-30")
        .Key(0.42f, Stand + "Hips up-.018 squash.04 x4, Head x-3, UpperArm* z6 x-14, LowerArm* x-30").Key(0.63f, Stand + "Hips up.012 squash-.03 right-.008, StepRight up.018 x14, UpperArm* z10 x-14, LowerArm* x-30");

    /// <summary>He runs on the spot while the world moves two metres a second. In the air his feet run on, and he flaps his arms to stay up a little longer.</summary>
    public static readonly Clip
        Run = Ways.Run.Last("", 0.45f).With("RunnerRun", "Head x-3, UpperArm* z6"),
        Fast = Ways.Run.Last("", 0.3f).With("RunnerFast", "Hips x4, Head x-6, UpperArm* z10"),
        /// <summary>One metre a second, there and back.</summary>
        Slow = Ways.Walk.Last("", 0.4f).With("RunnerSlow", "Hips x3, Head x-3, LowerArm* x-20"),
        Back = Ways.Walk.Last("", 0.4f).Backwards("").With("RunnerBack", "Hips x-5, Chest x3, Head x6 y14, UpperArm* z18").Event(0, "Step").Event(0.2f, "Step"),
        /// <summary>The world has stopped, and he gets his breath back.</summary>
        Spot = new Clip("RunnerSpot", 0.9f, loop: true).Key(0, Stand + "Hips x5 up-.014 squash.035, Chest x7, Head x-8, UpperArm* z14 x-8, LowerArm* x-20")
            .Key(0.45f, Stand + "Hips x2 up.004 squash-.03, Chest x-3, Head x4, UpperArm* z24, LowerArm* x-10").Lag(0.04f, "Head", "LowerArm*"),
        Jump = new Clip("RunnerJump", 0.2f).Key(0, Lean + "Hips up-.05 squash.1, StepRight ahead.06, StepLeft ahead-.1 up.05 x40, UpperArm* x44")
            .Key(0.2f, Stretched + Ahead + "UpperArm* z30", Ease.QuadOut).Heard(0, Sounds.Jump),
        Fly = new Clip("RunnerFly", 0.72f)
            .Key(0, Stretched + Ahead + "UpperArm* z30").Key(0.12f, Airborne + Ahead + WingsDown).Key(0.24f, Airborne + Behind + WingsUp).Key(0.36f, Airborne + Behind + WingsDown)
            .Key(0.48f, Airborne + Ahead + WingsUp).Key(0.6f, Airborne + Ahead + WingsDown).Key(0.72f, Airborne + Behind + WingsUp)
            .Lag(0.03f, "LowerArm*", "Hand*").Event(0, "Feel", "Joy"),
        Descend = new Clip("RunnerLand", 0.6f)
            .Key(0, Airborne + Behind + WingsUp).Key(0.12f, Airborne + Behind + WingsDown).Key(0.24f, Airborne + Ahead + WingsUp).Key(0.42f, Stand + WingsUp + "Head x16, Chest x4, Step* up-.01 ahead.04 x-14")
            .Key(0.52f, Stand + "Head x12, UpperArm* z70, Hips squash-.05, StepRight ahead.07, StepLeft ahead-.06 up.05 x30")
            .Key(0.6f, Lean + "Hips up-.05 squash.1, StepRight ahead.06, StepLeft ahead-.1 up.06 x40, UpperArm* z24", Ease.QuadOut)
            .Lag(0.03f, "LowerArm*", "Hand*").Event(0.55f, "Feel", "None").Event(0.57f, "Landed");

    /// <summary>He stumbles, waves his arms for balance and runs on.</summary>
    public static readonly Clip
        Stumble = new Clip("RunnerStumble", 0.95f)
            .Key(0, Lean).Key(0.1f, Stand + Whirl + "StepRight ahead-.12 up.06 x60, UpperArmRight z40 x-60, UpperArmLeft z-40 x60")
            .Key(0.26f, Stand + Whirl + "Hips x6, StepRight ahead.1 up.05, StepLeft ahead-.1 x40, UpperArmRight z70 x40, UpperArmLeft z-70 x-40")
            .Key(0.42f, Stand + Whirl + "StepLeft ahead.1 up.05, StepRight ahead-.08 x40, UpperArmRight z40 x-50, UpperArmLeft z-40 x50")
            .Key(0.64f, Stand + "Hips x-6 ahead-.015, Chest x-6, UpperArm* z26").Key(0.95f, Stand)
            .Event(0, "Feel", "Surprise").Event(0.4f, "StopMove").Event(0.85f, "Feel", "None"),
        /// <summary>His foot stays behind. He dives over whatever it was, slides on his belly, looks up and shakes his head.</summary>
        Fall = new Clip("ScrollerFall", 2.05f)
            .Key(0, Lean + "StepRight ahead-.1 up.04 x40, StepLeft ahead-.14 up.02 x50, Hips x16, UpperArm* x-40 z40")
            .Key(0.1f, Stand + "Root x24 up.16, Step* ahead-.12 up.05 x60, Chest x-6, Head x-14, UpperArmRight x-130 z30, UpperArmLeft x60 z50")
            .Key(0.22f, Stand + "Root x56 up.42 ahead-.12, Step* ahead-.04 up.06 x70, Chest x-8, Head x-30, UpperArmRight x40 z60, UpperArmLeft x-130 z30", Ease.QuadOut)
            .Key(0.36f, Stand + "Root x92 up.34 ahead-.26, Step* up.04 x80 right.04, Head x-34, UpperArm* z96 x-10")
            .Key(0.47f, Sides.Flat + "Root up-.02, Hips squash.16, Head x22", Ease.QuadIn).Key(0.58f, Sides.Flat + "Root up.06, Head x-4, Step* up.05").Key(0.68f, Sides.Flat + "Head x14")
            .Key(0.95f, Sides.Flat + "Head x-6 y-16 z4").Key(1.1f, Sides.Flat + "Head x-8 y-22 z-6")
            .Key(1.26f, Sides.Flat * 0.6f + Stand * 0.4f + "Root amount.4 up.1, Head x-4, UpperArm* z-40 x-30, Step* up.06")
            .Key(1.4f, Crouch + "Hips up.005 x14, Head x-10 z6, UpperArm* x-120 z10, LowerArm* x10")
            .Keys(1.56f, 0.09f, Stand + "Root y34, Head y26 x6, Chest y-5, UpperArm* z16", Stand + "Root y44, Head y-26 x6, Chest y5", Stand + "Root y44, Head y20 x4", Stand + "Root y44, Head y-8").Key(2.05f, Stand)
            .Lag(0.03f, "LowerArm*", "Hand*")
            .Event(0, "Feel", "Surprise").Heard(0.46f, Sounds.Thud_2, 0.4f).Event(0.46f, "Bump").Event(0.5f, "Feel", "Tiredness").Event(0.85f, "StopMove").Event(1.5f, "Feel", "Surprise").Event(1.95f, "Feel", "None"),
        /// <summary>He rolls over, sits up, shakes himself so that it rustles, and stands.</summary>
        Roll = Leaps.Tumble(new Clip("RunnerRoll", 1.8f)
            .Key(0, Lean + "StepRight ahead-.1 up.04 x40, Hips x16, UpperArm* x-40 z40").Key(0.14f, Leaps.Ball).Key(0.9f, Leaps.Ball), 0.08f, 0.94f, 360, 0.42f)
            .Key(1.02f, Crouch + "Hips up-.03 squash.12, UpperArm* z20")
            .Keys(1.14f, 0.08f, Crouch + "Root y20, Head y22, UpperArm* z30", Crouch + "Root y-20, Head y-22, UpperArm* z30", Crouch + "Root y16, Head y16, UpperArm* z26")
            .Key(1.52f, Stretched).Key(1.8f, Stand)
            .Event(0, "Feel", "Surprise").Heard(0.3f, Sounds.Thud_2, 0.3f).Event(0.95f, "StopMove").Event(1.14f, "Rustle").Event(1.3f, "Feel", "None"),
        FallBack = Carried.HardLanding.Last("RunnerFallBack", 1.5f).Event(0.4f, "StopMove"),
        Miss = new Clip("PlatformMiss", 0.8f).Key(0, Stand + "UpperArm* z50").Key(0.16f, Stand + "Hips squash.05, Head x26, UpperArm* z20")
            .Key(0.5f, Stand + "Hips squash-.05 up.01, Head x-4, UpperArm* z30 x-20, LowerArm* x-40 z30, Step* up.03")
            .Key(0.8f, Stand + "Hips squash-.1, Head x-14, UpperArm* z110 y-14").Event(0.1f, "Feel", "Surprise").Event(0.5f, "Feel", "Fear");

    static readonly Pose Soaring = Fists + "Hips x62 up.1, Spine x4, Chest x-8, Head x-48, Step* ahead-.2 up.16 x70";

    /// <summary>He flies with one fist ahead.</summary>
    public static readonly Clip
        FlyFast = new Clip("MoveFlyFast", 0.9f, loop: true)
            .Key(0, Soaring + "Reach* amount1, ReachRight right-.1 up.4 ahead.02, ReachLeft right-.1 up-.08 ahead-.08, Hips z4")
            .Key(0.45f, Soaring + "Reach* amount1, ReachRight right-.1 up.42 ahead.02, ReachLeft right-.1 up-.08 ahead-.08, Hips z-4 up.015, Step* up.02"),
        Hover = new Clip("FlyHeroHover", 1.2f, loop: true)
            .Key(0, Stand + "Hips x10 up.02, Head x-8, UpperArm* z46, LowerArm* z10, Hand* z-20, Step* up.03 ahead-.04 x36, StepRight up.03 ahead.03")
            .Key(0.6f, Stand + "Hips x10, Head x-8, UpperArm* z30, Hand* z20, Step* up.04 ahead-.03 x34, StepRight up.04 ahead.03");

    /// <summary>Eight notes on the flute. A higher note lifts his chin more.</summary>
    public static readonly Clip
        Note1 = Note(1), Note2 = Note(2), Note3 = Note(3), Note4 = Note(4), Note5 = Note(5), Note6 = Note(6), Note7 = Note(7), Note8 = Note(8),
        FluteRest = new Clip("StickRest", 0.8f).Key(0, Stand + Flute).Key(0.3f, Stand + Flute + "FaceRight up-.1 ahead.03, FaceLeft up-.1 ahead.03, Chest x-8 size1.05, Head x-6").Key(0.8f, Stand + Flute),
        // His mouth is free for a moment, and one sees how much air goes in.
        Breath = new Clip("StickBreak", 0.8f).Key(0, Stand + Flute).Key(0.28f, Stand + Flute + "FaceRight up-.17 ahead.06, FaceLeft up-.17 ahead.06, "
            + "Hips squash-.05, Chest x-12 size1.12, Head x-16", Ease.QuadOut).Key(0.42f, Stand + Flute + "FaceRight up-.16 ahead.06, FaceLeft up-.16 ahead.06, "
            + "Hips squash-.04, Chest x-11 size1.12, Head x-14").Key(0.8f, Stand + Flute).Event(0.08f, "Mouth", "O").Event(0.45f, "Mouth", "Rest");

    static Pose Flute => Grips + "Chest x-3, Head x4, FaceRight amount1 right.04 up-.05 ahead.05, FaceLeft amount1 right-.03 up-.1 ahead.07";

    static Clip Note(int note)
    {
        var (high, side) = ((note - 4.5f) / 3.5f, note % 2 == 0 ? 1 : -1);
        var blow = Stand + Flute + FormattableString.Invariant($"Head x{-13 * high:0.#} z{6 * side}, Chest x{-6 * high:0.#} z{3 * side}, Hips up{0.012f * high:0.###} right{-0.012f * side:0.###}, FaceLeft up{0.012f * side:0.###}");
        return new Clip($"StickNote{note}", 0.6f).Key(0, Stand + Flute).Key(0.14f, blow).Key(0.38f, blow).Key(0.6f, Stand + Flute);
    }
}
