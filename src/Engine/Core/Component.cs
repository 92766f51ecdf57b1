using Engine.Bodies;

namespace Engine.Core;

/// <summary>
/// A part that gives a <see cref="SceneObject"/> something to do. Override the hooks you need; the others cost nothing.
/// They are called in this order: OnWake once, when the object becomes active for the first time, before the call that created it returns; OnEnabled; OnStart
/// before the first frame, after the code that created it has returned; then steps and frames; OnDisabled; OnDestroyed at the end of the frame.
/// </summary>
public abstract class Component : Living
{
    internal bool Awake, On, Started, Leaving, ToldDestroyed;
    internal Hook Listed;
    internal long Serial;
    internal List<Routine>? Routines;

    public SceneObject Object { get; internal set; } = null!;

    /// <summary>When it is off, it gets no steps, frames or touches. Its routines go on; they end when the object is switched off.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Object is null || !Object.ActiveInTree) return;
            if (value) Lives.Rouse([this]);
            else Lives.Rest([this]);
        }
    } = true;

    public virtual void OnWake() { }
    public virtual void OnEnabled() { }
    public virtual void OnStart() { }
    /// <summary>Called before each step of the physics.</summary>
    public virtual void OnStep() { }
    public virtual void OnFrame() { }
    /// <summary>Called after animators and motions, just before the picture is drawn.</summary>
    public virtual void OnLateFrame() { }
    public virtual void OnDisabled() { }
    public virtual void OnDestroyed() { }
    public virtual void OnAppPause(bool paused) { }
    public virtual void OnAppFocus(bool focused) { }
    public virtual void OnDebugDraw() { }

    /// <summary>Two solid colliders begin to touch, and one of them belongs to this object or its body. Each start is followed by one end.</summary>
    public virtual void OnContactStart(Contact contact) { }
    public virtual void OnContactEnd(Contact contact) { }
    /// <summary>Another collider enters a trigger. Both sides are told, the trigger and the one that enters. Each start is followed by one end.</summary>
    public virtual void OnTriggerStart(Collider other) { }
    public virtual void OnTriggerEnd(Collider other) { }

    /// <summary>Called when it was just put on its object, before its settings are applied, and also inside a builder, where nothing wakes yet.</summary>
    internal virtual void Join() { }
    /// <summary>For the engine's own components, when they are switched on and off. A game class that overrides the public hooks can't break them.</summary>
    internal virtual void Attach() { }
    internal virtual void Detach() { }

    /// <summary>
    /// Starts a routine and runs its first part at once. It ends when the object is switched off or destroyed. On an inactive object nothing starts.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Timetable.Start(this, steps);

    public void StopRoutines()
    {
        if (Routines is null) return;
        foreach (var routine in Routines.ToArray()) routine.Stop();
    }

    /// <summary>Calls back later, and then again every so many seconds if <paramref name="every"/> is given. Only destroying the object ends it.</summary>
    public Delayed After(float seconds, Action call, float every = 0) => Timetable.Later(this, seconds, call, every);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";
}
