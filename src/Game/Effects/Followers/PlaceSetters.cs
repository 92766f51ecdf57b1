namespace Game.Effects.Followers;

/// <summary>The base of components that keep their object at a target's place, or on some of its axes.</summary>
public abstract class PlaceSetter : Component
{
    public SceneObject? Target { get; set; }

    /// <param name="own">Where the object is now.</param>
    protected abstract Vector3 Place(Vector3 target, Vector3 own);

    protected void Follow()
    {
        if (Target.Alive() is { } target) Object.Position = Place(target.Position, Object.Position);
    }

    public override void OnWake() => Follow();
    public override void OnStep() => Follow();
}

/// <summary>Follows a thing everywhere.</summary>
public sealed class FollowEffectSimple : PlaceSetter
{
    protected override Vector3 Place(Vector3 target, Vector3 own) => target;
}

/// <summary>Follows a thing on the ground and keeps its own height.</summary>
public sealed class FollowEffectXZ : PlaceSetter
{
    protected override Vector3 Place(Vector3 target, Vector3 own) => target with { Y = own.Y };
}

/// <summary>Stays above or below a thing, also when something else moves that thing in the same frame.</summary>
public sealed class XZPosSetter : PlaceSetter
{
    protected override Vector3 Place(Vector3 target, Vector3 own) => target with { Y = own.Y };
    public override void OnFrame() => Follow();
    public override void OnLateFrame() => Follow();
}

/// <summary>Stays as high as a thing, also when something else moves that thing in the same frame.</summary>
public sealed class YPosSetter : PlaceSetter
{
    protected override Vector3 Place(Vector3 target, Vector3 own) => own with { Y = target.Y };
    public override void OnFrame() => Follow();
    public override void OnLateFrame() => Follow();
}
