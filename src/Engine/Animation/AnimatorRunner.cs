namespace Engine.Animation;

/// <summary>Runs all animators that are switched on.</summary>
static class AnimatorRunner
{
    internal static readonly Crew<Animator> Live = new(static animator => animator.Advance());

    internal static void Run() => Live.Run();
    internal static void Clear() => Live.Clear();
}
