namespace Game.Play.Kit;

/// <summary>Knows over which slot a dragged thing is.</summary>
public interface ICollisionDetector
{
    SceneObject ObjectLink { get; }
    /// <summary>Detectors of the same kind don't notice each other.</summary>
    int Type { get; }
    /// <summary>The nearest slot that it touches.</summary>
    SceneObject? GetCollision();
}

/// <summary>Something can be put there.</summary>
public interface ISlot;

/// <summary>Notices slots whose colliders touch its own, which has to be a trigger with a body.</summary>
public sealed class CollisionDetector_default : Component, ICollisionDetector
{
    /// <summary>In the order in which they were touched.</summary>
    readonly List<SceneObject> collisions = [];

    public int colType { get; set; }
    public int Type => colType;
    public bool ignoreSameType { get; set; } = true;
    public SceneObject ObjectLink => Object;

    public override void OnStart()
    {
        var (touch, body) = (Object.Get<Collider>(), Object.Get<Body>());
        if (touch is null) Log.Error("EduDraggableMover: can't find Collider component");
        if (body is null) Log.Error("EduDraggableMover: can't find Rigidbody component");
        if (touch is null || body is null) Log.Error("EduCollisionDetector: not all components attached to object");
    }

    /// <summary>A new round begins: what it touches now doesn't count.</summary>
    public void Forget() => collisions.Clear();

    public override void OnTriggerStart(Collider other)
    {
        Log.Info($"Enter in {other.Object.Name}");
        if (IsSlot(other)) collisions.Add(other.Object);
    }

    public override void OnTriggerEnd(Collider other)
    {
        Log.Info($"Exit in {other.Object.Name}");
        if (IsSlot(other)) collisions.Remove(other.Object);
    }

    bool IsSlot(Collider other) => other.Object.Get<ISlot>() is not null && !(ignoreSameType && other.Object.Get<ICollisionDetector>()?.Type == Type);

    public SceneObject? GetCollision()
    {
        // At the same distance the latest one counts.
        SceneObject? nearest = collisions.Count > 0 ? collisions[^1] : null;
        foreach (var slot in collisions)
            if (Vector3.Distance(slot.Position, Object.Position) < Vector3.Distance(nearest!.Position, Object.Position)) nearest = slot;
        return nearest;
    }
}
