namespace Engine.Core;

/// <summary>
/// The world's time in seconds. <see cref="Now"/> and <see cref="Delta"/> follow <see cref="Scale"/>, the real ones do not;
/// neither ever looks at the machine's clock: they count the frames that were stepped, so the same hands give the same pictures.
/// </summary>
public static class Clock
{
    public const float StepTime = 1 / 60f;

    public static double Now { get; private set; }
    public static double RealNow { get; private set; }
    public static float Delta { get; private set; }
    public static float RealDelta { get; private set; }
    public static long Frame { get; private set; }

    /// <summary>0 freezes waits, bodies, motions and animators; frames, hands and real-time waits go on.</summary>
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
        (Now, RealNow, Delta, RealDelta, Frame, Scale) = (0, 0, 0, 0, 0, 1);
    }
}
