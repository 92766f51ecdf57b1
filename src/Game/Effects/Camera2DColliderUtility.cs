namespace Game.Effects;

/// <summary>Beside a camera that sees flat things from an angle: how deep before it they lie, so that fingers find them.</summary>
public sealed class Camera2DColliderUtility : Component
{
    public SceneObject? Anchor { get; set; }

    public float GetDepth() => Anchor.Alive() is { } anchor ? Vector3.Distance(Object.Position, anchor.Position) : 6.2f;
}
