namespace Engine.Animation;

static class TimelineRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
