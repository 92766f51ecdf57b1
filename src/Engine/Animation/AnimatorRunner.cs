namespace Engine.Animation;

/// <summary>All switched-on animators, in the order in which they were switched on.</summary>
public static class AnimatorRunner
{
    static readonly List<Animator?> Row = [];

    internal static void Add(Animator animator) => Row.Add(animator);

    // The place stays empty until the next run: this may be called from inside one.
    internal static void Drop(Animator animator)
    {
        var at = Row.IndexOf(animator);
        if (at >= 0) Row[at] = null;
    }

    internal static void Run()
    {
        Row.RemoveAll(static a => a is null);
        // Who joins on the way has his turn in the next frame.
        for (int i = 0, count = Row.Count; i < count; i++)
            if (Row[i] is { } animator) Calls.Guard(animator, static a => ((Animator)a).Advance());
    }

    internal static void Clear() => Row.Clear();
}
