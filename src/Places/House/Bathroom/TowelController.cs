namespace Places.House.Bathroom;

/// <summary>Hangs on its hook, and dries whatever it rubs.</summary>
public sealed class TowelController : CleaningTool
{
    const float PointRadius = 0.18f;

    readonly HashSet<SceneObject> driedPoints = [];
    float activeTime, realProgress;
    bool characterWaterDropsStopped;

    public SceneObject DragAnchor { get; set; } = null!;
    /// <summary>On its hook.</summary>
    public SceneObject TowelOriginal { get; set; } = null!;
    /// <summary>The hook without it.</summary>
    public SceneObject TowelOriginalLeft { get; set; } = null!;
    /// <summary>In the child's hand.</summary>
    public SceneObject DraggingTowel { get; set; } = null!;
    public SceneObject LowPoint { get; set; } = null!;
    public List<SceneObject> points { get; set; } = [];
    /// <summary>Seconds of rubbing that it takes at least.</summary>
    public float activeTimeMax { get; set; } = 3;
    public float progressSpeed { get; set; } = 0.5f;

    protected override IReadOnlyList<string> Lines { get; } = [Voices.House_Bathroom_Zimble_urchanie];
    protected override float SecondsBetweenLines => 3;

    public override float GetProgress() => realProgress;

    /// <summary>Makes it ready for the next wash.</summary>
    public void Restart()
    {
        driedPoints.Clear();
        (activeTime, realProgress, characterWaterDropsStopped) = (0, 0, false);
    }

    protected override void SwitchOn()
    {
        Hint();
        base.SwitchOn();
    }

    protected override void SwitchOff()
    {
        base.SwitchOff();
        Source.Stop();
        StopDrops();
    }

    void StopDrops() => Character.Object.Get<WetCharacterController>()?.Init(0);

    protected override Plane DragPlane() => Planes.Through(DragAnchor.Position, DragAnchor.Position + Vector3.UnitY, DragAnchor.Position + CameraRight);

    protected override void StartDrag()
    {
        base.StartDrag();
        Hang(false);
    }

    void Hang(bool hangs) => (TowelOriginal.Active, TowelOriginalLeft.Active, DraggingTowel.Active) = (hangs, !hangs, !hangs);

    protected override void LetGo()
    {
        base.LetGo();
        Source.Stop();
    }

    protected override Vector3 Limit(Vector3 target) => target with { Y = MathF.Max(target.Y, LowPoint.Position.Y) };

    protected override bool Contact()
    {
        var contact = Reach(points, driedPoints, PointRadius);
        if (!characterWaterDropsStopped && driedPoints.Count == points.Count)
        {
            characterWaterDropsStopped = true;
            StopDrops();
        }
        if (contact) activeTime += Clock.Delta;
        Character.WetLevel = 1 - realProgress;
        return contact;
    }

    protected override void BeginRubbing()
    {
        base.BeginRubbing();
        Look(null);
    }

    protected override void EndRubbing()
    {
        base.EndRubbing();
        Look(CameraTransformService.MainCameraTransform);
    }

    void Look(SceneObject? at) => _ = new ActionLookAt(Who, at, enableHead: false, enableEyes: false, enableEyelids: false);

    protected override void Hint() => TowelOriginal.Get<Animator>()?.Fire("Animate");

    public override void OnFrame()
    {
        base.OnFrame();
        if (Parked && DraggingTowel.Active) Hang(true);
        var target = MathF.Min(driedPoints.Count / (float)Math.Max(1, points.Count), MathF.Min(activeTime, activeTimeMax) / activeTimeMax);
        if (target > realProgress) realProgress = MathF.Min(target, realProgress + progressSpeed * Clock.Delta);
    }
}
