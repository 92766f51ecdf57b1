namespace Engine.Motions;

public static class Tweens
{
    internal static void Run() { }
    internal static void Clear() { }
}
