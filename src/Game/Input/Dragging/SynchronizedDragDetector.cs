namespace Game.Input.Dragging;

/// <summary>
/// Moves a world by several fingers at once: tells in each physics step how far they have come together, smoothed over ten steps. Fingers that go apart
/// hold each other.
/// </summary>
public sealed class SynchronizedDragDetector : Component
{
    /// <summary>The number of a second finger that isn't there.</summary>
    const int Memory = 10, Imagined = 2;

    sealed class DragDetectorTouchInfo
    {
        public int fingerId;
        public Vector3 prevPosition, newPosition;
    }

    readonly List<DragDetectorTouchInfo> touches = [];
    readonly Queue<Vector3> lastMoves = new(Memory + 1);
    /// <summary>The finger beside which the imagined one goes along.</summary>
    int leader = -1;
    MultiTouchService? multiTouchService;
    InputService? inputService;
    Plane plane;

    public Camera camera { get; set; } = null!;
    /// <summary>A point of the plane on which the fingers move.</summary>
    public SceneObject anchor { get; set; } = null!;
    /// <summary>What can be touched to move it.</summary>
    public List<SceneObject> dragZones { get; set; } = [];

    public Signal<(Vector3 Movement, int Fingers)> MovedSynchronized { get; set; } = new();

    public override void OnStart()
    {
        (multiTouchService, inputService) = (ServiceLocator.Resolve<MultiTouchService>(), ServiceLocator.Resolve<InputService>());
        if (multiTouchService is not null)
        {
            multiTouchService.TouchDestroyed += OnTouchDestroyed;
            multiTouchService.TouchDetected += OnTouchDetected;
        }
        var point = anchor.Position;
        plane = Planes.Through(point, point + Vector3.UnitY, point + camera.Object.Right);
    }

    public override void OnDestroyed()
    {
        if (multiTouchService is null) return;
        multiTouchService.TouchDestroyed -= OnTouchDestroyed;
        multiTouchService.TouchDetected -= OnTouchDetected;
    }

    public void OnTouchDetected((Finger Touch, InteractableObject? Target) touched)
    {
        if (touched.Target is null || inputService is null) return;
        var place = inputService.GetCoordinates(plane, DragPlane.WholeScreen, touched.Touch.Position);
        var info = touches.Find(t => t.fingerId == touched.Touch.Id);
        if (info is null) touches.Add(info = new() { fingerId = touched.Touch.Id, prevPosition = place });
        info.newPosition = place;
    }

    public void OnTouchDestroyed(Finger touch)
    {
        touches.RemoveAll(t => t.fingerId == touch.Id || t.fingerId == Imagined && touch.Id == leader);
        if (touch.Id == leader) leader = -1;
    }

    /// <summary>As if a second finger went along, for who has only one.</summary>
    public void OnTouchDetectedSpecial((Finger Touch, InteractableObject? Target) touched)
    {
        OnTouchDetected(touched);
        leader = touched.Touch.Id;
        var second = touched.Touch with { Id = Imagined, Position = touched.Touch.Position - new Vector3(0.02f, 0, 0) };
        OnTouchDetected((second, dragZones[0].Get<InteractableObject>()));
    }

    public override void OnStep()
    {
        lastMoves.Enqueue(Together());
        if (lastMoves.Count > Memory) lastMoves.Dequeue();
        var sum = Vector3.Zero;
        foreach (var move in lastMoves) sum += move;
        MovedSynchronized.Send((sum / lastMoves.Count, touches.Count));
    }

    Vector3 Together()
    {
        var (sum, left, right) = (Vector3.Zero, false, false);
        foreach (var touch in touches)
        {
            var move = touch.newPosition - touch.prevPosition;
            touch.prevPosition = touch.newPosition;
            sum += move;
            (left, right) = (left || move.X < 0, right || move.X > 0);
        }
        return touches.Count == 0 || left && right ? default : sum / touches.Count;
    }
}
