namespace Engine.Motions;

static class Tweens
{
    internal static void Run() { }
    internal static void Clear() { }
}
