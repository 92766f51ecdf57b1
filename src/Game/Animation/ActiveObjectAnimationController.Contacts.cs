using Game.Characters.Walls;

namespace Game.Animation;

/// <summary>Keeps track of what the object touches. The edges of the screen and the ground are stored here; all other contacts are passed to the actions.</summary>
public partial class ActiveObjectAnimationController
{
    static readonly int Ground = Layers.Named("Ground");

    readonly List<SceneObject> activeCollisions = [];
    readonly List<FrustumSide> frustumSidesContacts = [];
    readonly List<Collider> activeTriggers = [];

    public Action<Collider>? TriggerEnter { get; set; }
    public Action<Collider>? TriggerExit { get; set; }

    public IReadOnlyList<Collider> ActiveTriggers => activeTriggers;
    public IReadOnlyList<SceneObject> ActiveCollisions => activeCollisions;
    /// <summary>The sides of the screen that it touches now; the ground is the bottom.</summary>
    public IReadOnlyList<FrustumSide> FrustumSidesContacts => frustumSidesContacts;
    /// <summary>The last thing it ran into and still touches, unless ground or wall came later.</summary>
    public SceneObject? LastCollisionObject { get; private set; }

    public override void OnTriggerStart(Collider other)
    {
        TriggerEnter?.Invoke(other);
        activeTriggers.Add(other);
    }

    public override void OnTriggerEnd(Collider other)
    {
        TriggerExit?.Invoke(other);
        activeTriggers.Remove(other);
    }

    public override void OnContactStart(Contact collision)
    {
        var other = collision.Other.Object;
        if (!activeCollisions.Contains(other)) activeCollisions.Add(other);
        var (wall, ground) = (other.Get<FrustumWall>(), other.Layer == Ground);
        if (wall is not null) Touch(wall.side);
        if (ground) Touch(FrustumSide.Bottom);
        LastCollisionObject = wall is null && !ground ? other : null;
        if (LastCollisionObject is null) return;
        foreach (var action in activeActions) Guard(action, collision, static (a, hit) => a.OnCollisionEnter(hit));
    }

    public override void OnContactEnd(Contact collision)
    {
        var other = collision.Other.Object;
        activeCollisions.Remove(other);
        for (var i = frustumSidesContacts.Count - 1; i >= 0; i--) if (!Touches(frustumSidesContacts[i])) frustumSidesContacts.RemoveAt(i);
        if (ReferenceEquals(other, LastCollisionObject)) LastCollisionObject = null;
        foreach (var action in activeActions) Guard(action, collision, static (a, hit) => a.OnCollisionExit(hit));
    }

    void Touch(FrustumSide side)
    {
        if (!frustumSidesContacts.Contains(side)) frustumSidesContacts.Add(side);
    }

    /// <summary>While he stands on the ground, the other edges that he has touched are kept too.</summary>
    bool Touches(FrustumSide side)
    {
        foreach (var other in activeCollisions) if (other.Layer == Ground || other.Get<FrustumWall>() is { } wall && wall.side == side) return true;
        return false;
    }
}
