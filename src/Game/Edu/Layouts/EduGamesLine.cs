using Game.Input.Dragging;

namespace Game.Edu.Layouts;

/// <summary>A piece of the line that a child draws. It hangs on one thing and follows the finger until it is tied to a second one.</summary>
public sealed class EduGamesLine : Component
{
    const float Thin = 0.16f, Thick = 0.26f, TouchWidth = 0.1f;

    readonly List<SceneObject> reached = [];
    ICoordinatesGetter? coordinatesGetter;
    Line line = null!;
    BoxShape? col;

    /// <summary>What it is tied to.</summary>
    public List<SceneObject> ConnectedObjects { get; } = [];
    /// <summary>It touches something. A finger that trembles at an edge touches it many times, but that is told once.</summary>
    public event Action<SceneObject>? OnCollision;

    public static EduGamesLine Put(SceneObject board, Color color)
    {
        var piece = new SceneObject("Line", board);
        piece.Add<Line>(l => (l.Tint, l.Glow, l.Width, l.Order) = (color, 0.35f, Thin * board.WorldScale.X, SlotMaker.Things - 3));
        return piece.Add<EduGamesLine>();
    }

    public override void OnWake() => (coordinatesGetter, line) = (ServiceLocator.Resolve<ICoordinatesGetter>(), Object.Get<Line>()!);

    public void AddTarget(SceneObject target)
    {
        ConnectedObjects.Add(target);
        if (ConnectedObjects.Count == 1)
        {
            Follow();
            return;
        }
        line.Width = Thick * Object.WorldScale.X;
        Draw(target.Position);
        col?.Object.Destroy();
    }

    public override void OnStep()
    {
        if (ConnectedObjects.Count == 1) Follow();
    }

    void Follow()
    {
        if (coordinatesGetter is null) return;
        var start = ConnectedObjects[0].Position;
        var finger = coordinatesGetter.GetCoordinates(Planes.Through(start, start + Object.Right, start + Object.Up), DragPlane.WholeScreen);
        Draw(finger);
        Touch(Object.ToLocal(start), Object.ToLocal(finger));
    }

    void Draw(Vector3 end)
    {
        line.Points.Clear();
        line.Points.Add(ConnectedObjects[0].Position);
        line.Points.Add(end);
    }

    /// <summary>Puts a thin box along the line, which notices what the line crosses.</summary>
    void Touch(Vector3 start, Vector3 end)
    {
        if (col is null)
        {
            var touch = new SceneObject("Collider", Object);
            col = touch.Add<BoxShape>(b => (b.Trigger, b.Pickable) = (true, false));
            touch.Add<Body>(b => b.Kind = BodyKind.Kinematic);
            touch.Add<EduGamesLineInside>().CollisionEnter += FireCollisionEnter;
        }
        var way = end - start;
        (col.Object.LocalPosition, col.Object.LocalAngles) = ((start + end) / 2, new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))));
        col.Size = new(MathF.Max(way.Length(), TouchWidth), TouchWidth, SlotMaker.Thick);
    }

    public void FireCollisionEnter(SceneObject thing)
    {
        if (ConnectedObjects.Count > 1 || reached.Contains(thing)) return;
        reached.Add(thing);
        OnCollision?.Invoke(thing);
    }
}

/// <summary>Tells what comes into its box.</summary>
public sealed class EduGamesLineInside : Component
{
    public event Action<SceneObject>? CollisionEnter;

    public override void OnTriggerStart(Collider other) => CollisionEnter?.Invoke(other.Object);
}
