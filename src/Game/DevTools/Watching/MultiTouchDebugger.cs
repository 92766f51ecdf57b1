namespace Game.DevTools.Watching;

/// <summary>Puts a mark under each finger, on an upright plane that faces the camera.</summary>
public sealed class MultiTouchDebugger : Component
{
    readonly Dictionary<int, SceneObject?> touches = [];
    Plane plane;
    InputService? inputService;
    MultiTouchService? multiTouchService;

    public static MultiTouchDebugger? Instance { get; private set; }

    /// <summary>Makes a mark.</summary>
    public Template? DebugGO { get; set; }
    /// <summary>The plane goes through it.</summary>
    public SceneObject DebugPlaneAnchor { get; set; } = null!;

    public SceneObject? GetDebugGO() => DebugGO?.Create();

    public override void OnWake()
    {
        Instance = this;
        (inputService, multiTouchService) = (ServiceLocator.Resolve<InputService>(), ServiceLocator.Resolve<MultiTouchService>());
        multiTouchService?.TouchMoved += Follow;
        multiTouchService?.TouchDestroyed += Lose;
    }

    public override void OnDestroyed()
    {
        multiTouchService?.TouchMoved -= Follow;
        multiTouchService?.TouchDestroyed -= Lose;
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    public override void OnStart()
    {
        var anchor = DebugPlaneAnchor.Position;
        plane = Planes.Through(anchor, anchor + Vector3.UnitY, anchor + (Camera.Main?.Object.Right ?? Vector3.UnitX));
    }

    /// <summary>Fingers may go without a word, when something else takes the screen.</summary>
    public override void OnFrame()
    {
        foreach (var finger in touches.Keys.ToArray()) if (!IsDown(finger)) Lose(finger);
    }

    static bool IsDown(int finger)
    {
        foreach (var touch in Hands.Fingers) if (touch.Id == finger && touch.Down) return true;
        return false;
    }

    public Vector3 GetCoordinates(Finger touch) => inputService?.GetCoordinates(plane, new(0, 0, 1, 1), touch.Position) ?? default;

    void Follow(Finger touch)
    {
        if (!touches.TryGetValue(touch.Id, out var mark)) touches[touch.Id] = mark = GetDebugGO();
        mark.Alive()?.Position = GetCoordinates(touch);
    }

    void Lose(Finger touch) => Lose(touch.Id);

    void Lose(int finger)
    {
        if (touches.Remove(finger, out var mark)) mark.Alive()?.Destroy();
    }
}
