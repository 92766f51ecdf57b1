using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Clips for running, flying and rhythm games.</summary>
public static class Racing
{
    static readonly Pose Whirl = "Hips x14 ahead.03, Chest x10, Head x-20";

    /// <summary>He stumbles, waves his arms for balance and runs on.</summary>
    public static readonly Clip
        Stumble = new Clip("RunnerStumble", 0.95f)
            .Key(0, Lean).Key(0.1f, Stand + Whirl + "StepRight ahead-.12 up.06 x60, UpperArmRight z40 x-60, UpperArmLeft z-40 x60")
            .Key(0.26f, Stand + Whirl + "Hips x6, StepRight ahead.1 up.05, StepLeft ahead-.1 x40, UpperArmRight z70 x40, UpperArmLeft z-70 x-40")
            .Key(0.42f, Stand + Whirl + "StepLeft ahead.1 up.05, StepRight ahead-.08 x40, UpperArmRight z40 x-50, UpperArmLeft z-40 x50")
            .Key(0.64f, Stand + "Hips x-6 ahead-.015, Chest x-6, UpperArm* z26").Key(0.95f, Stand)
            .Event(0, "Feel", "Surprise").Event(0.4f, "StopMove").Event(0.85f, "Feel", "None"),
        Fall = Sides.FallGetUp.Last("ScrollerFall", 1.7f).Event(0.4f, "StopMove"),
        FallBack = Carried.HardLanding.Last("RunnerFallBack", 1.5f).Event(0.4f, "StopMove"),
        Miss = new Clip("PlatformMiss", 0.8f).Key(0, Stand + "UpperArm* z50").Key(0.16f, Stand + "Hips squash.05, Head x26, UpperArm* z20")
            .Key(0.5f, Stand + "Hips squash-.05 up.01, Head x-4, UpperArm* z30 x-20, LowerArm* x-40 z30, Step* up.03")
            .Key(0.8f, Stand + "Hips squash-.1, Head x-14, UpperArm* z110 y-14").Event(0.1f, "Feel", "Surprise").Event(0.5f, "Feel", "Fear"),
        Prepare = Act("RhythmGamePrepareFallDown", 1, "Surprise", (0.25f, Whirl + "UpperArmRight z50 x-40, UpperArmLeft z-50 x40"),
            (0.5f, Whirl + "UpperArmRight z50 x40, UpperArmLeft z-50 x-40"), (0.75f, Whirl + "Hips x8, UpperArm* z70"));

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
        Breath = new Clip("StickBreak", 0.8f).Key(0, Stand + Flute).Key(0.3f, Stand + Flute + "FaceRight up-.1 ahead.03, FaceLeft up-.1 ahead.03, "
            + "Chest x-8 size1.05, Head x-6").Key(0.8f, Stand + Flute);

    static Pose Flute => Grips + "Chest x-3, Head x4, FaceRight amount1 right.04 up-.05 ahead.05, FaceLeft amount1 right-.03 up-.1 ahead.07";

    static Clip Note(int note)
    {
        var (high, side) = ((note - 4.5f) / 3.5f, note % 2 == 0 ? 1 : -1);
        var blow = Stand + Flute + FormattableString.Invariant($"Head x{-13 * high:0.#} z{6 * side}, Chest x{-6 * high:0.#} z{3 * side}, Hips up{0.012f * high:0.###} right{-0.012f * side:0.###}, FaceLeft up{0.012f * side:0.###}");
        return new Clip($"StickNote{note}", 0.6f).Key(0, Stand + Flute).Key(0.14f, blow).Key(0.38f, blow).Key(0.6f, Stand + Flute);
    }
}
