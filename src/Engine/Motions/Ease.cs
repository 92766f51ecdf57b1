namespace Engine.Motions;

/// <summary>
/// How the speed of a motion changes. In: it starts slowly. Out: it ends slowly. Both: it is slow at both ends.
/// Back goes a little too far and returns, Elastic swings like a rubber band, Bounce falls like a ball.
/// </summary>
public enum Ease
{
    Linear,
    SineIn, SineOut, SineBoth,
    QuadIn, QuadOut, QuadBoth,
    CubicIn, CubicOut, CubicBoth,
    QuartIn, QuartOut, QuartBoth,
    QuintIn, QuintOut, QuintBoth,
    ExpoIn, ExpoOut, ExpoBoth,
    CircleIn, CircleOut, CircleBoth,
    BackIn, BackOut, BackBoth,
    ElasticIn, ElasticOut, ElasticBoth,
    BounceIn, BounceOut, BounceBoth,
}

public static class Eases
{
    const int Families = 10;

    /// <summary>
    /// How much of the way is done after this share of the time. It is exactly 0 at 0 and 1 at 1; in between, Back and Elastic go beyond that range.
    /// </summary>
    public static float At(this Ease ease, float time)
    {
        if (time <= 0) return 0;
        if (time >= 1) return 1;
        if (ease == Ease.Linear) return time;
        // The enum lists In, Out and Both of each kind in a row. Only In is written out; the other two are made from it.
        var (family, side) = Math.DivRem((int)ease - 1, 3);
        if (family >= Families) return time;
        return side switch
        {
            0 => In(family, time),
            1 => 1 - In(family, 1 - time),
            _ => time < 0.5f ? In(family, time * 2) / 2 : 1 - In(family, 2 - time * 2) / 2,
        };
    }

    static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * t - 10),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * (2.70158f * t - 1.70158f),
        8 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * t - 10) * MathF.Sin((t * 10 - 10.75f) * MathF.Tau / 3),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t)
    {
        const float steep = 7.5625f, part = 2.75f;
        return t switch
        {
            < 1 / part => steep * t * t,
            < 2 / part => steep * (t -= 1.5f / part) * t + 0.75f,
            < 2.5f / part => steep * (t -= 2.25f / part) * t + 0.9375f,
            _ => steep * (t -= 2.625f / part) * t + 0.984375f,
        };
    }
}
