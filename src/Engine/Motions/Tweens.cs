namespace Engine.Motions;

/// <summary>Runs all tweens once a frame, in the order in which they began. So when two of them change the same value, the later one wins.</summary>
public static class Tweens
{
    static readonly List<Tween> Row = [];

    /// <summary>The number of tweens that run or wait for their begin.</summary>
    public static int Count => Row.Count(t => t.Running);

    internal static void Add(Tween tween) => Row.Add(tween);

    internal static void Run()
    {
        // A tween that is added meanwhile is shown at its start in this frame, and ends in a later one at the earliest.
        var kept = 0;
        for (var i = 0; i < Row.Count; i++)
        {
            var tween = Row[i];
            if (tween.Running && tween.BeginsLate)
            {
                Row.Add(tween);
                continue;
            }
            if (!tween.Step()) continue;
            Row[kept++] = tween;
        }
        Row.RemoveRange(kept, Row.Count - kept);
    }

    internal static void Stop(SceneObject target)
    {
        foreach (var tween in Row) if (ReferenceEquals(tween.Target, target)) tween.Stop();
    }

    internal static void Clear() => Row.Clear();
}
