namespace Engine.Timelines;

public static class TimelineRunner
{
    internal static readonly List<Timeline> Live = [];

    internal static void Run()
    {
        for (var i = 0; i < Live.Count; i++) Live[i].Advance(Clock.Delta);
    }

    internal static void Clear() => Live.Clear();
}
