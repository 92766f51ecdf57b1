using Engine.Bodies;

namespace Engine.Core;

/// <summary>
/// A part that gives a <see cref="SceneObject"/> something to do. Override the hooks you need; an empty one costs nothing.
/// Order of a life: OnWake once, on the first activation, before the creating call returns; OnEnabled; OnStart before the first frame,
/// after the creating code has returned; then steps and frames; OnDisabled; OnDestroyed at the end of the frame.
/// </summary>
public abstract class Component : Living
{
    internal bool Awake, On, Started, ToldDestroyed;
    internal Hook Listed;
    internal long Serial;
    internal List<Routine>? Routines;

    public SceneObject Object { get; internal set; } = null!;

    /// <summary>Off: no steps, frames or touches; routines go on, they end with the object's activity.</summary>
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
    /// <summary>Each physics step, before the bodies move.</summary>
    public virtual void OnStep() { }
    public virtual void OnFrame() { }
    /// <summary>After animators and motions, before the picture.</summary>
    public virtual void OnLateFrame() { }
    public virtual void OnDisabled() { }
    public virtual void OnDestroyed() { }
    public virtual void OnAppPause(bool paused) { }
    public virtual void OnAppFocus(bool focused) { }
    public virtual void OnDebugDraw() { }

    /// <summary>Two solid colliders begin to touch, one of them on this object or on its body; every start has its end.</summary>
    public virtual void OnContactStart(Contact contact) { }
    public virtual void OnContactEnd(Contact contact) { }
    /// <summary>Another collider comes into a trigger, or the trigger over the other; told to both sides, and every start has its end.</summary>
    public virtual void OnTriggerStart(Collider other) { }
    public virtual void OnTriggerEnd(Collider other) { }

    /// <summary>It has just been put on its object, before its settings; even in a builder, where nothing wakes yet.</summary>
    internal virtual void Join() { }
    /// <summary>The engine's own side of switching on and off; game code can't forget to pass it on.</summary>
    internal virtual void Attach() { }
    internal virtual void Detach() { }

    /// <summary>Runs the first part at once; ends when the object is switched off or destroyed. On an inactive object nothing starts.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Timetable.Start(this, steps);

    public void StopRoutines()
    {
        if (Routines is null) return;
        foreach (var routine in Routines.ToArray()) routine.Stop();
    }

    /// <summary>Calls later, and again each <paramref name="every"/> seconds when given; ends only with the object's life.</summary>
    public Delayed After(float seconds, Action call, float every = 0) => Timetable.Later(this, seconds, call, every);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";
}
