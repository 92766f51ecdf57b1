namespace Engine.Animation;

public static class AnimatorRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
