namespace Game.Input.Dragging;

/// <summary>
/// A ball with weight that can be picked up and thrown, and is heard when it lands on the "Ground" layer. It needs a <see cref="Body"/>, a collider, an
/// <see cref="InteractableObject"/> and an <see cref="ActiveObjectAnimationController"/>.
/// </summary>
public sealed class DraggableBallController : Component, INodeActivated
{
    /// <summary>Metres a second: softer landings are silent, harder ones no louder.</summary>
    const float Softest = 0.5f, Hardest = 4;

    static readonly int Ground = Layers.Named("Ground");

    InteractableObject? interactableObject;
    bool ignoreFirstCollision = true, dragged;

    public Speaker? audioSource { get; set; }
    public Sound? GrabSound { get; set; }
    public Sound? ReleaseSound { get; set; }
    public Sound? LandSound { get; set; }
    /// <summary>How far away it is dragged; by itself as far as it is.</summary>
    public SceneObject? DragAnchor { get; set; }
    /// <summary>True: it can be picked up. False: it also falls out of the hand that holds it.</summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            if (!value) LetGo();
        }
    }
    /// <summary>In seconds of the game.</summary>
    public double lastLandTime { get; private set; }

    ActiveObjectAnimationController runner => Object.Get<ActiveObjectAnimationController>()!;

    // At the start too: by then all parts of the ball are there, in whatever order they came.
    public override void OnStart() => Listen();
    public override void OnEnabled() => Listen();

    void Listen()
    {
        Leave();
        interactableObject = Object.Get<InteractableObject>();
        if (interactableObject is not null) interactableObject.OnInteractableInput += OnInteract;
    }

    void Leave()
    {
        if (interactableObject is not null) interactableObject.OnInteractableInput -= OnInteract;
    }

    public override void OnDisabled()
    {
        Leave();
        if (this.Alive() is not null) LetGo();
        // It will be put down somewhere, not dropped.
        ignoreFirstCollision = true;
    }

    /// <summary>0 changes over, and makes it solid; 1 lets it be taken, 2 does not.</summary>
    public void Init(float num)
    {
        IsActive = num switch { 1 => true, 2 => false, _ => !IsActive };
        if (num == 0) Object.Get<Collider>()?.Enabled = true;
        Release();
    }

    void OnInteract(InputType input, InteractableObject target)
    {
        if (IsActive && input == InputType.StartDrag)
        {
            dragged = true;
            Statistics.SendEvent(StatEvent.ClickOnInteractableObj, new() { ["House"] = "ball" });
            _ = new ActionDragSimple(runner, angleToCamera: 180, anchor: DragAnchor);
            Play(GrabSound, 1);
        }
        if (input == InputType.StopDrag) LetGo();
    }

    void LetGo()
    {
        if (!dragged) return;
        dragged = false;
        Release();
        Play(ReleaseSound, 1);
    }

    void Release() => _ = new ActionIdle(runner);

    void Play(Sound? sound, float volume) => audioSource.Alive()?.PlayOnce(sound, volume);

    public override void OnContactStart(Contact collision)
    {
        if (collision.Other.Object.Layer != Ground || audioSource.Alive() is null || LandSound is null) return;
        if (ignoreFirstCollision)
        {
            ignoreFirstCollision = false;
            return;
        }
        Play(LandSound, Calc.InverseLerp(Softest, Hardest, collision.Speed.Length()));
        lastLandTime = Clock.Now;
        // A hand that bumps it on the floor keeps it, and a script that lets it fly up from the floor isn't disturbed.
        if (!runner.HasActiveAction<ActionDragSimple>() && Object.Get<Body>() is not { Kind: BodyKind.Kinematic }) Release();
    }
}
