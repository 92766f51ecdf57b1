namespace Game.Effects;

/// <summary>For a camera that shows flat things from an angle: tells their distance, so that touches find them.</summary>
public sealed class Camera2DColliderUtility : Component
{
    public SceneObject? Anchor { get; set; }

    public float GetDepth() => Anchor.Alive() is { } anchor ? Vector3.Distance(Object.Position, anchor.Position) : 6.2f;
}
