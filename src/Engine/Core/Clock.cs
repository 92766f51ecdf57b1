namespace Engine.Core;

/// <summary>
/// The world's time in seconds. <see cref="Now"/> and <see cref="Delta"/> are multiplied by <see cref="Scale"/>, the "real" ones are not.
/// None of them reads the machine's clock: they count frames, so that the same input always gives the same pictures.
/// </summary>
public static class Clock
{
    public const float StepTime = 1 / 60f;

    public static double Now { get; private set; }
    public static double RealNow { get; private set; }
    public static float Delta { get; private set; }
    public static float RealDelta { get; private set; }
    public static long Frame { get; private set; }

    /// <summary>At 0 delays, bodies, motions and animators stand still; frames, input and delays in real time go on.</summary>
    public static float Scale { get; set => field = MathF.Max(0, value); } = 1;

    internal static void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        RealNow += RealDelta;
        Now += Delta;
    }

    internal static void Clear()
    {
        Now = 0;
        RealNow = 0;
        Delta = 0;
        RealDelta = 0;
        Frame = 0;
        Scale = 1;
    }
}
