namespace Places.House.Bathroom;

/// <summary>Rains as long as it is held. It makes wet what is below it.</summary>
public sealed class ShowerController : CleaningTool
{
    const float PointRadius = 0.1f, Enough = 0.95f, GestureSeconds = 3;

    readonly HashSet<SceneObject> washedPoints = [];
    Animator animator = null!;
    ParticleSource emitter = null!;
    Speaker? emitterAudio;
    Routine? gestures;
    bool isComplete;

    public SceneObject LeftRestriction { get; set; } = null!;
    public SceneObject RightRestriction { get; set; } = null!;
    public SceneObject DownRestriction { get; set; } = null!;
    public List<SceneObject> points { get; set; } = [];
    /// <summary>On only while water runs.</summary>
    public Collider trigger { get; set; } = null!;
    /// <summary>What is seen in the water until everything was reached.</summary>
    public List<SceneObject> InnerParticles { get; set; } = [];
    public Sound? HintSound { get; set; }
    /// <summary>The zones of the body.</summary>
    public List<ShowerColliderController> Colliders { get; set; } = [];

    protected override IReadOnlyList<string> Lines => SoapController.SnortLines;
    protected override float SecondsBetweenLines => 2;

    public override bool IsDragging
    {
        get => base.IsDragging;
        set => base.IsDragging = IsWatering = value;
    }

    public bool IsWatering
    {
        get;
        set
        {
            if (field == value) return;
            trigger.Enabled = field = value;
            if (value)
            {
                emitter.Play();
                emitterAudio?.Play();
            }
            else
            {
                emitter.Stop();
                emitterAudio?.Stop();
            }
        }
    }

    public ShowerController() => maximumDragSpeed = 40;

    public override void OnWake()
    {
        base.OnWake();
        (animator, emitter) = (Object.Get<Animator>()!, Object.GetBelow<ParticleSource>(sleeping: true)!);
        emitterAudio = emitter.Object.Get<Speaker>();
    }

    public override float GetProgress()
    {
        if (isComplete) return 1;
        var sum = 0f;
        foreach (var zone in Colliders) sum += zone.GetPercent();
        return Colliders.Count == 0 ? 0 : MathF.Min(sum / (Enough * Colliders.Count), 1);
    }

    /// <summary>The washing is over, whatever the zones hold.</summary>
    public void SetComplete(bool complete) => isComplete = complete;

    /// <summary>Makes it ready for the next wash.</summary>
    public void Restart()
    {
        isComplete = false;
        washedPoints.Clear();
        Stop();
        foreach (var part in InnerParticles) part.Active = true;
    }

    /// <summary>The zones go back to their beginning.</summary>
    public void Stop()
    {
        foreach (var zone in Colliders) zone.Restart();
    }

    protected override void SwitchOn()
    {
        base.SwitchOn();
        isComplete = false;
    }

    protected override void SwitchOff()
    {
        base.SwitchOff();
        HideInner();
    }

    void HideInner()
    {
        foreach (var part in InnerParticles) part.Active = false;
    }

    protected override Plane DragPlane() => Planes.Through(Object.Position, Object.Position + Vector3.UnitY, Object.Position + CameraRight);

    protected override Vector3 Limit(Vector3 target) => target with
    {
        X = Math.Clamp(target.X, LeftRestriction.Position.X, RightRestriction.Position.X), Y = MathF.Max(target.Y, DownRestriction.Position.Y)
    };

    protected override bool Contact()
    {
        var contact = Reach(points, washedPoints, PointRadius);
        if (washedPoints.Count == points.Count) HideInner();
        Character.WetLevel = GetProgress();
        return contact;
    }

    protected override void BeginRubbing() => gestures = StartRoutine(Gestures());

    protected override void EndRubbing()
    {
        gestures?.Stop();
        base.EndRubbing();
    }

    IEnumerator<Wait> Gestures()
    {
        while (true)
        {
            Rub(GestureTypeEnum.Toweling);
            yield return Wait.Seconds(GestureSeconds);
            Rub(GestureTypeEnum.TouchBelly);
            yield return Wait.Seconds(GestureSeconds);
        }
    }

    protected override void Hint()
    {
        animator.Fire("Interact2");
        Source.PlayOnce(HintSound);
    }
}
