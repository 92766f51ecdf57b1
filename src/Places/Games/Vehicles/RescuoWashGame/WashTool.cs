using Game.Play.Kit;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>
/// A tool that works on the foam by touching it. It comes down into the picture, follows the finger wherever that presses, springs back when it is let go,
/// and leaves upwards when its work is done.
/// </summary>
public abstract class WashTool : Component
{
    /// <summary>It comes from so far above its place.</summary>
    public const float Descent = 2;
    const float Ascent = 6, ComingSeconds = 1, LeavingSeconds = 0.5f;

    InteractableObject interactable = null!;
    Collider col = null!;
    EduDraggableMover mover = null!;
    InputService? input;
    Vector3 startPos, baseScale;
    Routine? sounding;
    bool phaseComplete;

    public Speaker source { get; set; } = null!;
    /// <summary>With it the tool greets.</summary>
    public Sound? showClip { get; set; }

    /// <summary>Played one after the other while it works.</summary>
    protected abstract IReadOnlyList<Sound?> WorkClips { get; }
    protected virtual Ease Comes => Ease.SineOut;
    protected virtual Ease Goes => Ease.SineIn;

    /// <summary>The blob that it has just touched.</summary>
    protected abstract void Treat(WashGame_frothInstance blob);

    public override void OnWake()
    {
        interactable = Object.Get<InteractableObject>()!;
        (col, mover) = (interactable.Object.Get<Collider>()!, Object.Get<EduDraggableMover>()!);
        (interactable.Enabled, col.Enabled) = (false, false);
        input = ServiceLocator.Resolve<InputService>();
    }

    public override void OnDestroyed() => Ignore();

    public void Show() => StartRoutine(ShowRoutine());

    public IEnumerator<Wait> ShowRoutine()
    {
        source.PlayOnce(showClip);
        interactable.Enabled = true;
        (startPos, baseScale) = (Object.Position - new Vector3(0, Descent, 0), Object.LocalScale);
        Object.MoveBy(new(0, -Descent, 0), ComingSeconds).Ease(Comes);
        yield return Wait.Seconds(ComingSeconds);
        (Object.Position, Object.LocalScale) = (startPos, baseScale);
        if (input is null) yield break;
        input.OnMouseDown += EnableInteractive;
        input.OnMouseUp += DisableInteractive;
    }

    /// <summary>Any press on the screen picks it up.</summary>
    public virtual void EnableInteractive()
    {
        col.Enabled = true;
        mover.StartMove();
        Object.StopMotion();
        Object.LocalScale = baseScale * 1.1f;
        if (sounding is not { Running: true }) sounding = StartRoutine(Sound());
    }

    public virtual void DisableInteractive()
    {
        if (phaseComplete) return;
        Disable();
        // It hops on its place, so that the child sees what to take.
        Object.Punch(0.1f, 0.5f).Delay(2).Loop();
        Object.MoveTo(startPos, 0.5f).Ease(Ease.BackOut);
    }

    public virtual void Disable()
    {
        sounding?.Stop();
        col.Enabled = false;
        mover.StopMove();
        Object.StopMotion();
        Object.LocalScale = baseScale;
    }

    public void Hide()
    {
        phaseComplete = true;
        Ignore();
        Disable();
        Object.MoveBy(new(0, Ascent, 0), LeavingSeconds).Ease(Goes);
    }

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.Get<WashGame_frothInstance>() is { IsInteractive: true } blob) Treat(blob);
    }

    void Ignore()
    {
        input?.OnMouseDown -= EnableInteractive;
        input?.OnMouseUp -= DisableInteractive;
    }

    IEnumerator<Wait> Sound()
    {
        for (var i = 0; WorkClips.Count > 0; i = (i + 1) % WorkClips.Count)
        {
            source.PlayOnce(WorkClips[i]);
            yield return Wait.Seconds(MathF.Max(0.05f, WorkClips[i]?.Length ?? 0));
        }
    }
}
