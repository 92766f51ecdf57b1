namespace Engine.Core;

/// <summary>
/// An event for scenes and games. When a listener fails, that is logged; when a listener's object is destroyed, it is removed; the others are still called.
/// <see cref="Send"/> calls everybody who listens at that moment, once for each time he was added. Objects that a listener creates belong to his own scene.
/// A component offers one as <c>public Signal&lt;Touch&gt; Clicked { get; set; } = new();</c>. It needs the "set" because <c>+=</c> writes the property.
/// </summary>
public sealed class Signal<T> : ICloneOf
{
    readonly record struct Ear(Delegate Call, Component? Wired);
    Ear[] ears = [];

    public static Signal<T> operator +(Signal<T> signal, Action<T> hear) { signal.Add(hear); return signal; }
    public static Signal<T> operator -(Signal<T> signal, Action<T> hear) { signal.Drop(hear); return signal; }

    /// <summary>Destroyed listeners go here, too: an event that nobody raises would keep their scenes in memory.</summary>
    internal void Add(Delegate hear) => ears = [.. Array.FindAll(ears, Lives), new(hear, null)];

    static bool Lives(Ear ear) => (ear.Wired ?? ear.Call.Target) is not Living { Gone: true };

    internal void Drop(Delegate hear)
    {
        var at = Array.FindLastIndex(ears, e => e.Call.Equals(hear));
        if (at >= 0) ears = [.. ears[..at], .. ears[(at + 1)..]];
    }

    /// <summary>Adds a listener that is kept when the object is cloned; the clone's signal then calls the clone's target.</summary>
    public void Wire<C>(C target, Action<C, T> call) where C : Component =>
        ears = [.. Array.FindAll(ears, Lives), new((Action<Component, T>)((c, value) => call((C)c, value)), target)];

    public void Clear() => ears = [];

    public void Send(T value)
    {
        var dead = false;
        foreach (var ear in ears)
        {
            var target = ear.Wired ?? ear.Call.Target;
            if (target is Living { Gone: true }) { dead = true; continue; }
            var before = Calls.Owner;
            Calls.Owner = target as Component ?? before;
            try
            {
                if (ear.Wired is not null) ((Action<Component, T>)ear.Call)(ear.Wired, value);
                else if (ear.Call is Action<T> hear) hear(value);
                else ((Action)ear.Call)();
            }
            catch (Exception e) { Calls.Failed(Calls.Owner ?? target, e); }
            finally { Calls.Owner = before; }
        }
        if (dead) ears = Array.FindAll(ears, Lives);
    }

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy) =>
        ears = [.. ((Signal<T>)original).ears.Where(e => e.Wired is not null).Select(e => e with { Wired = (Component)inCopy(e.Wired!) })];
}

/// <summary>An event without a value.</summary>
public sealed class Signal : ICloneOf
{
    readonly Signal<bool> inner = new();

    public static Signal operator +(Signal signal, Action hear) { signal.inner.Add(hear); return signal; }
    public static Signal operator -(Signal signal, Action hear) { signal.inner.Drop(hear); return signal; }

    public void Clear() => inner.Clear();
    public void Send() => inner.Send(true);

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy) => ((ICloneOf)inner).TakeFrom(((Signal)original).inner, inCopy);

    /// <summary>
    /// Calls one listener in the same safe way as a signal does, for events that need an order of their own. Objects that it creates belong to its own scene.
    /// </summary>
    public static void Tell<A, B>(Action<A, B> hear, A first, B second)
    {
        if (hear.Target is Living { Gone: true }) return;
        var before = Calls.Owner;
        Calls.Owner = hear.Target as Component ?? before;
        try { hear(first, second); }
        catch (Exception e) { Calls.Failed(Calls.Owner ?? hear.Target, e); }
        finally { Calls.Owner = before; }
    }
}

/// <summary>For values that a clone must neither share with its original nor lose.</summary>
interface ICloneOf
{
    void TakeFrom(object original, Func<object, object> inCopy);
}
