namespace Engine.Timelines;

/// <summary>A value at a time. The ease belongs to the way from the key before.</summary>
public readonly record struct Key3(float At, Vector3 Value, Ease Ease = Ease.SineBoth);

/// <summary>One line of a <see cref="Timeline"/>.</summary>
abstract class Track
{
    public virtual float Start => 0;
    public abstract float Length { get; }

    /// <summary>Shows how things are at this time.</summary>
    public virtual void Show(float time) { }

    /// <summary>Called when time moves on. What happens exactly at "from" counts only for the first piece of time; otherwise it has already happened.</summary>
    public virtual void Pass(float from, float to, bool first) { }

    /// <summary>Called when the timeline pauses, goes on or jumps.</summary>
    public virtual void Hold(bool on) { }
    public virtual void Jump(float time, bool playing) { }

    /// <summary>Copies the track for a clone of the timeline. The function returns the clone of a thing, or the thing itself when it wasn't cloned.</summary>
    public abstract Track Copy(Func<object, object> inCopy);
}

/// <summary>Changes a vector of an object from key to key.</summary>
sealed class KeyTrack(SceneObject target, Key3[] keys, Action<SceneObject, Vector3> write) : Track
{
    public override float Length => keys.Length == 0 ? 0 : keys[^1].At;

    public override void Show(float time)
    {
        if (target == null || keys.Length == 0) return;
        var next = 0;
        while (next < keys.Length && keys[next].At <= time) next++;
        if (next == 0 || next == keys.Length) { write(target, keys[Math.Max(0, next - 1)].Value); return; }
        var (a, b) = (keys[next - 1], keys[next]);
        write(target, a.Value + (b.Value - a.Value) * b.Ease.At((time - a.At) / (b.At - a.At)));
    }

    public override Track Copy(Func<object, object> inCopy) => new KeyTrack((SceneObject)inCopy(target), keys, write);
}

sealed class ActiveTrack(SceneObject target, (float At, bool Active)[] keys) : Track
{
    public override float Length => keys.Length == 0 ? 0 : keys[^1].At;

    public override void Show(float time)
    {
        if (target == null) return;
        var last = keys.Length - 1;
        while (last >= 0 && keys[last].At > time) last--;
        if (last >= 0) target.Active = keys[last].Active;
    }

    public override Track Copy(Func<object, object> inCopy) => new ActiveTrack((SceneObject)inCopy(target), keys);
}

sealed class ValueTrack(float start, Curve curve, Action<float> each) : Track
{
    public override float Length => start + curve.Length;
    public override void Show(float time) => each(curve.At(time - start));
    public override Track Copy(Func<object, object> inCopy) => new ValueTrack(start, curve, Cloning.Along(each, inCopy));
}

sealed class CallTrack(float at, Action call) : Track
{
    public override float Start => at;
    public override float Length => at;
    public override void Pass(float from, float to, bool first) { if (at <= to && (at > from || first && at == from)) call(); }
    public override Track Copy(Func<object, object> inCopy) => new CallTrack(at, Cloning.Along(call, inCopy));
}

/// <summary>Makes the latest of its calls, also after a jump.</summary>
sealed class StateTrack((float At, Action Begin)[] keys) : Track
{
    int shown = -1;

    public override float Length => keys.Length == 0 ? 0 : keys[^1].At;

    public override void Show(float time)
    {
        var latest = keys.Length - 1;
        while (latest >= 0 && keys[latest].At > time) latest--;
        if (latest == shown) return;
        shown = latest;
        if (latest >= 0) keys[latest].Begin();
    }

    public override void Jump(float time, bool playing) => shown = -1;
    public override Track Copy(Func<object, object> inCopy) => new StateTrack(Array.ConvertAll(keys, key => key with { Begin = Cloning.Along(key.Begin, inCopy) }));
}

/// <summary>Plays a state of an animator from its beginning. After a jump it continues at the right place.</summary>
sealed class ActTrack(float at, Animator animator, string state, int layer) : Track
{
    public override float Start => at;
    public override float Length => at + (animator.Alive()?.LengthOf(state, layer) ?? 0);

    public override void Pass(float from, float to, bool first)
    {
        if (at <= to && (at > from || first && at == from)) Begin(to - at);
    }

    public override void Jump(float time, bool playing)
    {
        if (playing && time > at && time < Length) Begin(time - at);
    }

    void Begin(float seconds)
    {
        if (animator.Alive() is { } actor) actor.Play(state, seconds / MathF.Max(1e-6f, actor.LengthOf(state, layer)), layer);
    }

    public override Track Copy(Func<object, object> inCopy) => new ActTrack(at, (Animator)inCopy(animator), state, layer);
}
