using Game.Play.Kit;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The water: it is drawn over the car from left to right, and the rinsed part stays clean behind it.</summary>
public sealed class WashGame_washer : Component
{
    Collider col = null!;
    EduDraggableMover mover = null!;
    InputService? input;
    Routine? sounding;
    bool moveToRightComplete;

    /// <summary>The car is rinsed, and the water is gone.</summary>
    public Signal OnWashComplete { get; set; } = new();

    /// <summary>It can be drawn so far to each side.</summary>
    public SceneObject rightBorder { get; set; } = null!;
    public SceneObject leftBorder { get; set; } = null!;
    public SceneObject dragAnchor { get; set; } = null!;
    /// <summary>The window that uncovers the rinsed car.</summary>
    public SceneObject mask { get; set; } = null!;
    /// <summary>The x in the world at which it waits for the finger, and the one at which the car is rinsed.</summary>
    public float leftCompleteLine { get; set; } = -2;
    public float rightCompleteLine { get; set; } = 2;

    /// <summary>It rains while a finger holds it.</summary>
    public ParticleSource rain { get; set; } = null!;
    public Speaker source { get; set; } = null!;
    public Sound? startDragWashClip { get; set; }
    public Sound? stopDragWashClip { get; set; }
    /// <summary>Running water.</summary>
    public Sound? activeLoopClip { get; set; }
    /// <summary>Heard while nobody holds it.</summary>
    public Sound? disapledLoopClip { get; set; }
    public Sound? showClip { get; set; }

    /// <summary>The car is rinsed, and it flies home, still raining.</summary>
    public bool Leaves => moveToRightComplete;
    /// <summary>The x where it is out of the picture, also on the widest screen.</summary>
    float Away => Camera.Main is { } eye ? MathF.Min(-5, eye.FromView(eye.ToView(Object.Position) with { X = 0 }).X - 1) : -5;
    /// <summary>It is in the picture.</summary>
    public bool Playing { get; private set; }

    public override void OnWake()
    {
        (col, mover) = (Object.Get<Collider>()!, Object.Get<EduDraggableMover>()!);
        col.Enabled = false;
        input = ServiceLocator.Resolve<InputService>();
        mover.Init(dragAnchor, EduDragType.Vertical, xMinAnchor: leftBorder, xMaxAnchor: rightBorder, yMinAnchor: Object, yMaxAnchor: Object);
    }

    public override void OnStart() => Object.Position = Object.Position with { X = Away };
    public override void OnDestroyed() => Ignore();

    public void Show() => StartRoutine(ShowRoutine());

    public IEnumerator<Wait> ShowRoutine()
    {
        Playing = true;
        source.PlayOnce(showClip);
        Object.MoveX(leftCompleteLine).Ease(Ease.SineOut);
        yield return Wait.Seconds(1);
        input?.OnMouseDown += EnableInteractive;
        input?.OnMouseUp += DisableInteractive;
        Play(disapledLoopClip);
    }

    public void EnableInteractive()
    {
        col.Enabled = true;
        mover.StartMove();
        rain.Play();
        if (sounding is null) sounding = StartRoutine(Sound());
    }

    public void DisableInteractive()
    {
        Disable();
        if (sounding is null) return;
        sounding.Stop();
        sounding = null;
        Play(disapledLoopClip);
        source.PlayOnce(stopDragWashClip);
    }

    public void Disable()
    {
        col.Enabled = false;
        mover.StopMove();
        rain.Stop();
    }

    public override void OnStep()
    {
        if (moveToRightComplete) return;
        var x = Object.Position.X;
        if (mask.Position.X < x) mask.Position = mask.Position with { X = x };
        if (x < rightCompleteLine) return;
        Log.Info("WashGame: move to right complete");
        moveToRightComplete = true;
        mover.StopMove();
        col.Enabled = false;
        Ignore();
        mask.MoveBy(new(3, 0, 0));
        StartRoutine(HideRoutine());
    }

    IEnumerator<Wait> HideRoutine()
    {
        Object.MoveX(Away).Ease(Ease.SineIn);
        yield return Wait.Seconds(1);
        sounding?.Stop();
        source.Stop();
        rain.Stop();
        Playing = false;
        OnWashComplete.Send();
    }

    void Ignore()
    {
        input?.OnMouseDown -= EnableInteractive;
        input?.OnMouseUp -= DisableInteractive;
    }

    IEnumerator<Wait> Sound()
    {
        source.PlayOnce(startDragWashClip);
        yield return Wait.Seconds(MathF.Max(0, (startDragWashClip?.Length ?? 0) - 0.1f));
        Play(activeLoopClip);
    }

    void Play(Sound? loop)
    {
        (source.Sound, source.Loop) = (loop, true);
        source.Play();
    }
}
