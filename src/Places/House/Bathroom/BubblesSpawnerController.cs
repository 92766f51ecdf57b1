namespace Places.House.Bathroom;

/// <summary>The wand: bubbles come out of it while it is held. Who is muddy has to wash first.</summary>
public sealed class BubblesSpawnerController : WashingTool, INodeActivated
{
    public SceneObject DragAnchor { get; set; } = null!;
    public SceneObject LowPoint { get; set; } = null!;
    public ParticleSource Particles { get; set; } = null!;
    public BathroomGameController GameController { get; set; } = null!;
    public Animator Animator { get; set; } = null!;

    public void Init(float num) { }

    protected override Plane DragPlane() => Planes.Through(DragAnchor.Position, DragAnchor.Position + Vector3.UnitY, DragAnchor.Position + CameraRight);

    protected override void Hear(InputType type)
    {
        if (GameController.GetDirtLevel() > 1) return;
        if (type == InputType.StartDrag) StartDrag();
        else if (type == InputType.StopDrag)
        {
            Log.Info("stop drag");
            StopDrag();
        }
    }

    protected override void StartDrag()
    {
        base.StartDrag();
        Animator.Set("IsAnimating", true);
        Object.GetBelow<ParticleSource>(sleeping: true)?.Object.Active = true;
    }

    public void StopDrag()
    {
        if (!IsDragging) return;
        IsDragging = false;
        Animator.Set("IsAnimating", false);
        GameController.StopBubblesGame();
    }

    protected override Vector3 Limit(Vector3 target) => target with { Y = MathF.Max(target.Y, LowPoint.Position.Y) };

    protected override void Use()
    {
        if (!Particles.Emitting) Particles.Play();
    }

    protected override void Rest()
    {
        if (Particles.Emitting) Particles.Stop();
    }

    protected override void Moved(Vector3 velocity) => Animator.Set("Speed", velocity.X * 2);
}
