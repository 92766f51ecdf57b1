namespace Engine.Timelines;

/// <summary>Runs all switched-on timelines.</summary>
static class TimelineRunner
{
    internal static readonly Crew<Timeline> Live = new(static film => film.Advance(Clock.Delta));

    internal static void Run() => Live.Run();
    internal static void Clear() => Live.Clear();
}
