using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>
/// Leaps in time with a tune. He is seen from behind, so feelers, arms and tail act, and now and then a look over the shoulder. Each clip lasts a second, and the game stretches it to whole beats:
/// at its end he lands, or the next one takes over at the same height.
/// </summary>
public static class Leaping
{
    const float Low = 0.42f, Far = 0.8f, Top = 1.15f;

    static readonly Pose
        Land = Stances.Land + "Root up0", Off = Stretched + "Step* up.01 x38",
        Stride = "StepRight ahead.13 up.1 x-14, StepLeft ahead-.13 up.06 x60", Tuck = "Step* up.1 ahead.03 x20, UpperArm* z60, LowerArm* x-40",
        WingsUp = "UpperArm* z108 y-10, LowerArm* z20, Hand* z-14, Hips squash.03", WingsDown = "UpperArm* z38, LowerArm* z10, Hand* z24, Hips squash-.05",
        Glide = Stand + "Hips x20, Chest x-6, Head x-16, Step* up.04 ahead-.08 x44, Tail1 x-12";

    static string Up(float height) => FormattableString.Invariant($"Root up{height:0.###}");

    public static readonly Clip
        RhythmIdle = new Clip("RhythmIdle", 1, loop: true).Key(0, Stand + "Hips up-.014 squash.04, Head z4, Tail1 y14").Key(0.25f, Stand + "Hips up.008 squash-.03 right.01, Chest z-2")
            .Key(0.5f, Stand + "Hips up-.014 squash.04, Head z-4, Tail1 y-14").Key(0.75f, Stand + "Hips up.008 squash-.03 right-.01, Chest z2").Lag(0.05f, "Head", "Tail1"),
        RhythmShortJumpRight = Leap("RhythmShortJumpRight", Low, Stride, WingsUp), RhythmShortJumpLeft = RhythmShortJumpRight.Mirror("RhythmShortJumpLeft"),
        /// <summary>On the way he looks back: did you see that?</summary>
        RhythmLongJumpRight = Leap("RhythmLongJumpRight", Far, Stride, WingsUp, "Head y62 x-4, Chest y22"), RhythmLongJumpLeft = RhythmLongJumpRight.Mirror("RhythmLongJumpLeft");

    static Clip Leap(string name, float height, Pose legs, Pose arms, Pose? back = null) => new Clip(name, 1)
        .Key(0, Land).Key(0.1f, Off + Up(height * 0.36f), Ease.QuadOut).Key(0.26f, Stand + legs + WingsDown + Up(height * 0.77f)).Key(0.5f, Stand + legs + arms + (back ?? "Head x-4") + Up(height))
        .Key(0.74f, Stand + "Step* ahead.05 up.02 x-12" + WingsDown + (back is { } b ? b * 0.5f : "Head x4") + Up(height * 0.77f)).Key(0.93f, Stand + "Step* ahead.05 x-16, UpperArm* z84, Head x16" + Up(height * 0.22f))
        .Key(1, Land, Ease.QuadIn).Lag(0.02f, "LowerArm*", "Hand*", "Tail1").Heard(0.04f, Sounds.Jump, 0.35f);

    /// <summary>He stretches on the way up, curls up, turns over once, and spreads his arms when the beat comes. If there is time he turns over again and again.</summary>
    public static readonly Clip
        RhythmSaltoStartRight = Leaps.Tumble(new Clip("RhythmSaltoStartRight", 1).Key(0, Stances.Land).Key(0.12f, Off, Ease.QuadOut).Key(0.28f, Stretched).Key(0.4f, Leaps.Ball).Key(0.72f, Leaps.Ball)
            .Key(0.88f, Stand + WingsUp).Key(1, Glide + WingsUp).Touch(0, Up(0)).Touch(0.12f, Up(0.2f)), 0.28f, 0.82f, 360, Leaps.Middle, 0.58f, Top).Heard(0.04f, Sounds.Jump, 0.45f).Event(0.1f, "Feel", "Joy"),
        RhythmSaltoStartLeft = RhythmSaltoStartRight.Mirror("RhythmSaltoStartLeft"),
        RhythmSaltoCycle = new Clip("RhythmSaltoCycle", 1, loop: true).Key(0, Stand + Tuck + Up(Top)).Key(0.33f, Stand + Tuck + Up(Top + 0.1f) + "Root x120").Key(0.66f, Stand + Tuck + Up(Top + 0.1f) + "Root x240")
            .Key(1, Stand + Tuck + Up(Top) + "Root x360"),
        RhythmSaltoEnd = Sink("RhythmSaltoEnd"),
        /// <summary>When the way is far he flaps his arms like a young bird.</summary>
        RhythmFlyStartRight = Rise("RhythmFlyStartRight", WingsUp), RhythmFlyStartLeft = RhythmFlyStartRight.Mirror("RhythmFlyStartLeft"),
        RhythmFlyCycle = new Clip("RhythmFlyCycle", 1, loop: true).Key(0, Glide + WingsUp + Up(Top)).Key(0.25f, Glide + WingsDown + Up(Top + 0.05f) + "Root z3").Key(0.5f, Glide + WingsUp + Up(Top))
            .Key(0.75f, Glide + WingsDown + Up(Top + 0.05f) + "Root z-3").Lag(0.03f, "LowerArm*", "Hand*"),
        RhythmFlyEnd = Sink("RhythmFlyEnd");

    static Clip Rise(string name, Pose top) => new Clip(name, 1).Key(0, Land).Key(0.12f, Off + Up(0.25f), Ease.QuadOut).Key(0.5f, Stand + Stride + WingsDown + Up(Top * 0.8f)).Key(1, Stand + top + Up(Top), Ease.SineOut)
        .Lag(0.02f, "LowerArm*", "Hand*").Heard(0.04f, Sounds.Jump, 0.45f).Event(0.1f, "Feel", "Joy");

    static Clip Sink(string name) => new Clip(name, 1).Key(0, Glide + WingsUp + Up(Top)).Key(0.3f, Stand + WingsUp + "Head x10" + Up(Top * 0.86f)).Key(0.75f, Stand + WingsUp + "Step* ahead.05 x-12, Head x18" + Up(Top * 0.4f))
        .Key(1, Land, Ease.QuadIn).Lag(0.02f, "LowerArm*", "Hand*").Event(0.9f, "Feel", "None");

    /// <summary>Nothing there. He runs on in the air, stops, looks down, looks at the child, and drops.</summary>
    public static readonly Clip
        RhythmGamePrepareFallDown = new Clip("RhythmGamePrepareFallDown", 1)
            .Keys(0, 0.06f, Lean + "StepRight ahead.1, StepLeft ahead-.12 up.1 x60", Lean + "StepRight ahead-.12 up.1 x60, StepLeft ahead.1", Lean + "StepRight ahead.1, StepLeft ahead-.12 up.1 x60",
                Lean + "StepRight ahead-.12 up.1 x60, StepLeft ahead.1", Lean + "StepRight ahead.1, StepLeft ahead-.12 up.1 x60", Lean + "StepRight ahead-.12 up.1 x60, StepLeft ahead.1")
            .Key(0.4f, Stand).Key(0.48f, Stand + "Head x38, Chest x10").Key(0.58f, Stand + "Head x38, Chest x10").Key(0.7f, Stand + "Root y150, Head y20 x-6, UpperArm* z30 x-10, Hand* z30")
            .Key(0.9f, Stand + "Root y150, Head y20 x-6 z8, UpperArm* z44 x-10, Hand* z40").Key(1, Stretched + "Root y150 up-.1, UpperArm* z130", Ease.QuadIn)
            .Event(0.36f, "Feel", "Surprise").Event(0.68f, "Feel", "Interest"),
        RhythmFall = new Clip("RhythmFall", 0.5f, loop: true).Key(0, Stretched + "Root y150, UpperArm* z130, StepRight up.06 x30").Key(0.25f, Stretched + "Root y150, UpperArm* z150, StepLeft up.06 x30").Event(0, "Feel", "Fear"),
        RhythmFallForward = new Clip("RhythmFallForward", 1).Key(0, Lean).Key(0.2f, Lean + "Root x40, UpperArm* x-80 z30").Key(0.5f, Stretched + "Root x110, UpperArm* x-140").Key(1, Stretched + "Root x180, UpperArm* x-150")
            .Event(0, "Feel", "Surprise");
}
