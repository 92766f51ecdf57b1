using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>The middle part of jumps, in the air. The game moves him; these clips only show how he flies.</summary>
public static class Leaps
{
    /// <summary>The height of the middle of a curled body, around which it turns.</summary>
    internal const float Middle = 0.42f;

    internal static readonly Pose Ball = Stand + "Hips squash.04 x10, Spine x10, Chest x14, Head x22, Step* up.13 ahead.09 x-10, UpperArm* z-4 x-50, LowerArm* x-70";

    public static readonly Clip
        Salto = Somersault("JumpSalto", 0.62f), SaltoFast = Somersault("JumpSaltoFast", 0.4f),
        Forward = Ways.JumpFly.With("JumpForward", "Hips x8, Head x-8, StepRight ahead.07, StepLeft ahead-.06 up.02"),
        Backward = Ways.JumpFly.With("JumpBackward", "Hips x-10, Chest x-3, Head x12, Step* ahead.05"),
        Left = Ways.JumpFly.With("JumpLeft", "Root z14, Chest z-5, Head z-10, StepRight right.05 up.02"), Right = Left.Mirror("JumpRight"),
        HardFall = Ways.JumpFly.With("JumpForwardWithHardFall", "Hips x12, Chest x4, Head x-14, UpperArmRight x-30, UpperArmLeft x20"),
        /// <summary>With his knees up, to land on his bottom.</summary>
        SitDown = Ways.JumpFly.With("JumpForwardWithSitDown", "Hips x-10, Chest x5, Step* ahead.12 up.02 x-34"), SittingDown = SitDown.With("JumpSittingDown", Pose.Rest);

    /// <summary>Somersaults during a fall.</summary>
    public static readonly Clip FallSalto = Tumble(new Clip("FallSalto", 0.7f, loop: true).Key(0, Ball).Key(0.35f, Ball + "Step* up.02, Head x4"), 0, 0.7f, 360, Middle)
        .Event(0, "Feel", "Laughter");

    /// <summary>He stretches, curls up, turns over once and reaches for the ground with his feet.</summary>
    static Clip Somersault(string name, float seconds) => Tumble(new Clip(name, seconds)
        .Key(0, Stretched + "Step* up.01 x38").Key(seconds * 0.24f, Ball).Key(seconds * 0.7f, Ball)
        .Key(seconds, Stand + "Step* up-.01 ahead.02 x-14, Hips up.02 squash-.06, Chest x4, Head x12, UpperArm* z84 y-8, LowerArm* z20"), seconds * 0.06f,
            seconds * 0.94f, 360, Middle).Heard(0.02f, Sounds.Whoosh_1);

    /// <summary>Turns the whole body forward around a point at this height instead of around the feet. Meanwhile he can rise, slower and slower.</summary>
    public static Clip Tumble(Clip clip, float from, float till, float degrees, float middle, float low = 0, float high = 0)
    {
        const int parts = 20;
        for (var i = 0; i <= parts; i++)
        {
            var (angle, left) = (degrees * i / parts, 1 - (float)i / parts);
            var (sin, cos) = MathF.SinCos(angle * Calc.ToRadians);
            clip.Touch(from + (till - from) * i / parts,
                FormattableString.Invariant($"Root x{angle:0.#} up{Calc.Lerp(high, low, left * left) + middle * (1 - cos):0.####} ahead{-middle * sin:0.####}"), Ease.Linear);
        }
        return clip;
    }
}
