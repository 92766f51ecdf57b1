namespace Places.Garden.Building;

/// <summary>Knows what is held at the house.</summary>
public sealed class BuildHouseGameHouseCollider : Component
{
    public List<SceneObject> CollidingObjects { get; } = [];

    public override void OnTriggerStart(Collider other)
    {
        if (!CollidingObjects.Contains(other.Object)) CollidingObjects.Add(other.Object);
    }

    public override void OnTriggerEnd(Collider other) => CollidingObjects.Remove(other.Object);
}
