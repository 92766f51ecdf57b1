namespace Engine.Animation;

static class AnimatorRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
