namespace Game.Effects;

/// <summary>
/// The curves for the game's own effects: <c>EasingFunctions.Elastic.Out(k)</c> for a progress k from 0 to 1. Only the slow start of each kind is written out;
/// the others mirror it. Values aren't limited to 0 to 1. Tweens use <see cref="Ease"/> instead, whose elastic swing is shorter.
/// </summary>
public static class EasingFunctions
{
    public static float Linear(float k) => k;

    public static class Quadratic
    {
        public static float In(float k) => k * k;
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    public static class Cubic
    {
        public static float In(float k) => k * k * k;
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    public static class Quartic
    {
        public static float In(float k) => k * k * k * k;
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    public static class Quintic
    {
        public static float In(float k) => k * k * k * k * k;
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    public static class Sinusoidal
    {
        public static float In(float k) => 1 - MathF.Cos(k * MathF.PI / 2);
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    public static class Exponential
    {
        public static float In(float k) => k == 0 ? 0 : MathF.Pow(1024, k - 1);
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    public static class Circular
    {
        public static float In(float k) => 1 - MathF.Sqrt(1 - k * k);
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;
    }

    /// <summary>Out goes a quarter too far and swings back.</summary>
    public static class Elastic
    {
        const float Period = 0.4f;

        public static float In(float k) => k is 0 or 1 ? k : Swing(k);
        public static float Out(float k) => 1 - In(1 - k);
        /// <summary>At both ends the value is off by half a thousandth.</summary>
        public static float InOut(float k) => k < 0.5f ? Swing(2 * k) / 2 : 1 - Swing(2 - 2 * k) / 2;

        static float Swing(float k) => -MathF.Pow(1024, k - 1) * MathF.Sin((k - 1 - Period / 4) * MathF.Tau / Period);
    }

    /// <summary>In first goes back a little, Out goes a tenth too far.</summary>
    public static class Back
    {
        const float Run = 1.70158f, RunOfBoth = 2.5949094f;

        public static float In(float k) => Swing(k, Run);
        public static float Out(float k) => 1 - In(1 - k);
        public static float InOut(float k) => k < 0.5f ? Swing(2 * k, RunOfBoth) / 2 : 1 - Swing(2 - 2 * k, RunOfBoth) / 2;

        static float Swing(float k, float run) => k * k * ((run + 1) * k - run);
    }

    public static class Bounce
    {
        public static float In(float k) => 1 - Out(1 - k);
        public static float InOut(float k) => k < 0.5f ? In(2 * k) / 2 : 1 - In(2 - 2 * k) / 2;

        public static float Out(float k)
        {
            const float steep = 7.5625f, part = 2.75f;
            return k switch
            {
                < 1 / part => steep * k * k,
                < 2 / part => steep * (k -= 1.5f / part) * k + 0.75f,
                < 2.5f / part => steep * (k -= 2.25f / part) * k + 0.9375f,
                _ => steep * (k -= 2.625f / part) * k + 0.984375f
            };
        }
    }
}
