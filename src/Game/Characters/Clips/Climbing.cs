using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Bouncing from leaf to leaf. The game moves him; these clips show what he does with his arms and legs meanwhile.</summary>
public static class Climbing
{
    static readonly Pose
        Reaching = Stretched + "Chest x3, Head x8, Step* up.02 x40",
        Floating = Stand + "Hips up.01, Chest x-4, Head x-2, UpperArm* z74 y-10, LowerArm* z26, Hand* z14, Step* up.1 ahead.05 x6",
        Sinking = Stand + "Hips squash-.05, Chest x5, Head x16, UpperArm* z104 y-8, LowerArm* z24, Hand* z24, StepRight right.03 up-.01 x-12, StepLeft right-.03 up-.01 x-12";

    public static readonly Clip
        Start = new Clip("PlatformStart", 0.42f).Key(0, Stand).Key(0.26f, Crouch, Ease.QuadOut).Key(0.42f, Reaching, Ease.QuadIn).Lag(0.02f, "Head").Lag(0.03f, "LowerArm*", "Hand*").Event(0.2f, "Feel", "Joy"),
        // Up he kicks like a frog, at the top he hangs in the air for a moment, and down he steers with his arms.
        Up = Loop("PlatformUp", 0.6f, Reaching + "StepRight up.05 x60", Reaching + "StepLeft up.05 x60"),
        Top = Loop("PlatformTop", 0.6f, Floating + "UpperArm* z8, Head z4", Floating + "UpperArm* z-8, Head z-4"),
        Down = Loop("PlatformDown", 0.6f, Sinking + "UpperArm* z14 x-10", Sinking + "UpperArm* z-16 x10"),
        Idle = Loop("PlatformIdle", 1.6f, Stand, Stand + "Hips up-.008 squash.02, Chest x-2, UpperArm* z4, Head x-3 z3"),
        Fall = Loop("PlatformFall", 0.36f, Sinking + "UpperArmRight z30 x50, UpperArmLeft z-20 x-50, StepRight ahead.08, StepLeft ahead-.08", Sinking + "UpperArmRight z-20 x-50, UpperArmLeft z30 x50, StepRight ahead-.08, StepLeft ahead.08");

    public static readonly Clip
        Salto = Leaps.Salto.Last("PlatformSalto1", 0.5f),
        /// <summary>He whirls once around himself like a dancer.</summary>
        Whirl = new Clip("PlatformSalto2", 0.5f).Key(0, Reaching + "Root y0").Key(0.14f, Stand + "Hips up.02, UpperArm* z10 x-60, LowerArm* x-90, Step* up.06 x30, Root y90")
            .Key(0.36f, Stand + "Hips up.02, UpperArm* z10 x-60, LowerArm* x-90, Step* up.06 x30, Root y270").Key(0.5f, Floating + "Root y360").Heard(0.02f, Sounds.Whoosh_1);

    static Clip Loop(string name, float seconds, Pose one, Pose other) => new Clip(name, seconds, loop: true).Key(0, one).Key(seconds / 2, other).Key(seconds, one);
}
