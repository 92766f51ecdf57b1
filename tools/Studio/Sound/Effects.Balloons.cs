namespace Studio.Sound;

static partial class Effects
{
    /// <summary>Rubber tears: a sharp crack, the air behind it, and what else was in the balloon.</summary>
    static Wave Burst(double up, params (double, float[])[] inside) => Mix(0.55, [
        (0, Air(5200 * up, 2300 * up, 0.022, 1)), (0.002, Slide(820 * up, 150 * up, 0.055, 1)), (0.006, Air(1900 * up, 600 * up, 0.09, 0.55)), (0.012, Knock(330 * up, 0.04)), .. inside]);

    /// <summary>A finger on tight rubber.</summary>
    static Wave Rub(double up) => Mix(0.42, [.. Enumerable.Range(0, 3).SelectMany(i => new[]
    {
        (i * 0.11, Slide((560 + i * 70) * up, (880 - i * 60) * up, 0.06, 0.5, 4)), (i * 0.11 + 0.05, Slide((820 - i * 50) * up, (600 + i * 30) * up, 0.05, 0.35, 4))
    })]);
}
