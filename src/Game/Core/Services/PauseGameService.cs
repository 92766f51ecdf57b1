namespace Game.Core.Services;

/// <summary>Stops the world while something lies over it. Each kind of pause holds once; the last to end lets the clock run as before.</summary>
public static class PauseGameService
{
    static bool parent, offline;
    static float timeScale = 1;

    public static void PauseByParent() => Set(ref parent, true);
    public static void ResumeByParent() => Set(ref parent, false);
    public static void PauseByOffline() => Set(ref offline, true);
    public static void ResumeByOffline() => Set(ref offline, false);

    static void Set(ref bool reason, bool on)
    {
        if (reason == on) return;
        if (on && !(parent || offline)) timeScale = Clock.Scale;
        reason = on;
        Clock.Scale = parent || offline ? 0 : timeScale;
    }
}
