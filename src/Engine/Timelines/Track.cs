namespace Engine.Timelines;

/// <summary>A value at a time; the ease says how it is reached from the key before.</summary>
public readonly record struct Key3(float At, Vector3 Value, Ease Ease = Ease.SineBoth);

/// <summary>One line of a <see cref="Timeline"/>.</summary>
abstract class Track
{
    public virtual float Start => 0;
    public abstract float Length { get; }

    /// <summary>Makes things look as they do at this time.</summary>
    public virtual void Show(float time) { }

    /// <summary>The play comes from one time to another, both included for the first stretch, later only the second.</summary>
    public virtual void Pass(float from, float to, bool first) { }

    /// <summary>The play halts, goes on or jumps.</summary>
    public virtual void Hold(bool on) { }
    public virtual void Jump(float time, bool playing) { }
}

/// <summary>Three numbers of an object, from key to key.</summary>
sealed class KeyTrack(SceneObject target, Key3[] keys, Action<SceneObject, Vector3> write) : Track
{
    public override float Length => keys.Length == 0 ? 0 : keys[^1].At;

    public override void Show(float time)
    {
        if (target == null || keys.Length == 0) return;
        var next = Array.FindIndex(keys, k => k.At > time);
        if (next <= 0) { write(target, next == 0 ? keys[0].Value : keys[^1].Value); return; }
        var (a, b) = (keys[next - 1], keys[next]);
        write(target, a.Value + (b.Value - a.Value) * b.Ease.At((time - a.At) / (b.At - a.At)));
    }
}

sealed class ActiveTrack(SceneObject target, (float At, bool Active)[] keys) : Track
{
    public override float Length => keys.Length == 0 ? 0 : keys[^1].At;

    public override void Show(float time)
    {
        if (target == null) return;
        var last = Array.FindLastIndex(keys, k => k.At <= time);
        if (last >= 0) target.Active = keys[last].Active;
    }
}

sealed class ValueTrack(float start, Curve curve, Action<float> each) : Track
{
    public override float Length => start + curve.Length;
    public override void Show(float time) => each(curve.At(time - start));
}

sealed class CallTrack(float at, Action call) : Track
{
    public override float Start => at;
    public override float Length => at;
    public override void Pass(float from, float to, bool first) { if (at <= to && (at > from || first && at == from)) call(); }
}
