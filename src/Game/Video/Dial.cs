namespace Game.Video;

/// <summary>A value that a film changes. It is also right after a jump.</summary>
public sealed class Dial(float now, Action<float>? show)
{
    readonly List<(float At, float Value, Ease Ease)> keys = [(0, now, Ease.Linear)];

    public float Now { get; private set; } = now;

    /// <summary>What it will be after everything that was told so far.</summary>
    public float Last => keys[^1].Value;

    /// <summary>From this second on it goes to the value.</summary>
    public Dial To(float at, float value, float seconds = 0.3f, Ease ease = Ease.SineBoth)
    {
        if (at >= keys[^1].At) keys.Add((at, keys[^1].Value, Ease.Linear));
        else
        {
            // A new wish ends the old ones.
            while (keys.Count > 2 && keys[^2].At > at) keys.RemoveAt(keys.Count - 1);
            keys[^1] = (at, Between(keys[^2], keys[^1], at), keys[^1].Ease);
        }
        keys.Add((at + seconds, value, ease));
        return this;
    }

    internal void Join(Timeline film) => film.Value(0, Curve.Straight(0, keys[^1].At, keys[^1].At), time =>
    {
        var next = 1;
        while (next < keys.Count && keys[next].At <= time) next++;
        Now = next == keys.Count ? keys[^1].Value : Between(keys[next - 1], keys[next], time);
        show?.Invoke(Now);
    });

    static float Between((float At, float Value, Ease Ease) a, (float At, float Value, Ease Ease) b, float time) =>
        b.At <= a.At ? b.Value : a.Value + (b.Value - a.Value) * b.Ease.At((time - a.At) / (b.At - a.At));
}
