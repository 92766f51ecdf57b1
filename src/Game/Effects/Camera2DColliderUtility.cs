namespace Game.Effects;

/// <summary>For a camera that shows flat things from an angle: says how far before it they are, so that fingers find them.</summary>
public sealed class Camera2DColliderUtility : Component
{
    public SceneObject? Anchor { get; set; }

    public float GetDepth() => Anchor.Alive() is { } anchor ? Vector3.Distance(Object.Position, anchor.Position) : 6.2f;
}
