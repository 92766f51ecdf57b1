namespace Places.House.Bathroom;

/// <summary>Where the soap passes, foam appears and the dirt fades.</summary>
public sealed class SoapController : CleaningTool
{
    const float ClusterRadius = 0.22f, PointRadius = 0.1f;

    static readonly string[] Snorts =
    [
        Voices.House_Bathroom_Zimble_fyrkanie, Voices.House_Bathroom_Zimble_fyrkanie_2, Voices.House_Bathroom_Zimble_fyrkanie_3, Voices.House_Bathroom_Zimble_fyrkanie_4,
        Voices.House_Bathroom_Zimble_fyrkanie_5, Voices.House_Bathroom_Zimble_fyrkanie_6
    ];

    readonly HashSet<SceneObject> washedPoints = [];
    Animator animator = null!;
    float activeTime, realProgress;

    public SceneObject LeftRestriction { get; set; } = null!;
    public SceneObject RightRestriction { get; set; } = null!;
    public SceneObject DownRestriction { get; set; } = null!;
    public List<SoapClusterController> soapClusters { get; set; } = [];
    /// <summary>The places of the body that have to be reached, all but two.</summary>
    public List<SceneObject> points { get; set; } = [];
    public SceneObject dragAnchor { get; set; } = null!;
    public SceneObject dragAnchor2 { get; set; } = null!;
    /// <summary>The ripples around it while it floats.</summary>
    public SceneObject waterCircles { get; set; } = null!;
    public ParticleSource Particle { get; set; } = null!;
    /// <summary>Seconds of rubbing that it takes at least.</summary>
    public float activeTimeMax { get; set; } = 5;
    public float progressSpeed { get; set; } = 0.5f;
    /// <summary>How dirty he was when the wash began.</summary>
    public float StartDirt { get; set; }

    /// <summary>What friends say under the soap and under the shower.</summary>
    internal static IReadOnlyList<string> SnortLines => Snorts;
    protected override IReadOnlyList<string> Lines => Snorts;
    protected override float SecondsBetweenLines => 2;

    public override void OnWake()
    {
        base.OnWake();
        animator = Object.Get<Animator>()!;
    }

    public override float GetProgress() => realProgress;

    /// <summary>Makes it ready for the next wash.</summary>
    public void Restart()
    {
        washedPoints.Clear();
        (activeTime, realProgress) = (0, 0);
        waterCircles.Active = true;
        TakeFoamAway();
    }

    public void TakeFoamAway()
    {
        foreach (var cluster in soapClusters) cluster.Restart();
    }

    protected override void SwitchOn()
    {
        base.SwitchOn();
        (realProgress, StartDirt) = (0, Character.DirtyLevel);
    }

    protected override Plane DragPlane() => Planes.Through(dragAnchor.Position, dragAnchor2.Position, dragAnchor.Position + CameraRight);

    protected override void StartDrag()
    {
        waterCircles.Active = false;
        base.StartDrag();
        animator.Fire("Stop");
    }

    protected override Vector3 Limit(Vector3 target) => target with
    {
        X = Math.Clamp(target.X, LeftRestriction.Position.X, RightRestriction.Position.X), Y = MathF.Max(target.Y, DownRestriction.Position.Y)
    };

    protected override bool Contact()
    {
        var here = OnPlane(Object.Position);
        foreach (var cluster in soapClusters)
            if (!cluster.IsShown && Vector3.Distance(OnPlane(cluster.Object.Position), here) < ClusterRadius) cluster.Unhide();
        var contact = false;
        foreach (var point in points)
        {
            if (Vector3.Distance(OnPlane(point.Position), here) >= PointRadius) continue;
            washedPoints.Add(point);
            contact = true;
        }
        if (contact)
        {
            activeTime += Clock.Delta;
            if (!Particle.Emitting) Particle.Play();
        }
        else if (Particle.Emitting) Particle.Stop();
        Character.DirtyLevel = StartDirt * (1 - realProgress);
        return contact;
    }

    protected override void Rest()
    {
        base.Rest();
        if (Particle.Emitting) Particle.Stop();
    }

    protected override void Hint() => animator.Fire("Interact2");

    public override void OnFrame()
    {
        base.OnFrame();
        var target = MathF.Min(washedPoints.Count / (float)Math.Max(1, points.Count - 2), MathF.Min(activeTime, activeTimeMax) / activeTimeMax);
        if (target > realProgress) realProgress = MathF.Min(target, realProgress + progressSpeed * Clock.Delta);
    }
}
