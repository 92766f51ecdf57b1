using Game.Input.Dragging;

namespace Places.Games.Drawing.Shared;

/// <summary>
/// Fingers burst the bubbles that float over the picture. A finger that begins with a bubble doesn't paint until it is lifted; one that was painting already isn't disturbed.
/// </summary>
public sealed class DrawingGameBubblesController : Component
{
    readonly Dictionary<int, SceneObject> touches = [];
    bool waitingDrawingBlock, isAlreadyDrawing;

    public IPaintedByFingers Canvas { get; set; } = null!;
    /// <summary>Each finger gets a copy of it, which the bubbles hit. It is switched off itself.</summary>
    public SceneObject figure { get; set; } = null!;
    public Speaker? audioSource { get; set; }
    public IReadOnlyList<Sound> deathSound { get; set; } = [];
    public bool IsBlocking { get; private set; }

    public override void OnFrame()
    {
        var down = false;
        foreach (var finger in Hands.Fingers)
        {
            down |= finger.Down;
            if (finger.Down) Follow(finger);
            else if (touches.Remove(finger.Id, out var gone))
            {
                gone.Destroy();
                Unblock();
            }
        }
        isAlreadyDrawing = down && !IsBlocking && (isAlreadyDrawing || waitingDrawingBlock);
        waitingDrawingBlock = down;
    }

    void Follow(Finger finger)
    {
        if (!touches.TryGetValue(finger.Id, out var shape))
        {
            touches[finger.Id] = shape = figure.Clone(figure.Parent);
            shape.Get<DrawingGameParticlesCollisionChecker>()!.ParticleCollision += Burst;
            shape.Active = true;
        }
        if (ServiceLocator.Resolve<ICoordinatesGetter>() is { } world) shape.Position = world.GetCoordinates(DragPlane.Through(figure.Position), DragPlane.WholeScreen, finger.Position);
    }

    void Burst()
    {
        if (!isAlreadyDrawing && !IsBlocking)
        {
            Log.Info("BubbleMode: disable draw");
            Canvas.TakesFingers = false;
            IsBlocking = true;
        }
        if (deathSound.Count > 0) audioSource?.PlayOnce(World.Looks.Of(deathSound));
    }

    /// <summary>Also when the game had switched the fingers off because bubbles came.</summary>
    void Unblock()
    {
        if (Canvas.TakesFingers) return;
        Log.Info("BubbleMode: enable draw");
        Canvas.TakesFingers = true;
        IsBlocking = false;
    }
}

/// <summary>Tells when a particle hits its object.</summary>
public sealed class DrawingGameParticlesCollisionChecker : Component, IParticleHit
{
    public Signal ParticleCollision { get; set; } = new();

    void IParticleHit.OnParticleHit(ParticleHit hit) => ParticleCollision.Send();
}
