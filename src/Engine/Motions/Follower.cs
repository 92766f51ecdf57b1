namespace Engine.Motions;

/// <summary>Follows another thing with a little delay, like a balloon on a string or a duckling behind its mother.</summary>
public sealed class Follower : Component
{
    Vector3 speed;
    Vector3? offset;

    public SceneObject? Leader { get; set; }
    /// <summary>Its place relative to the leader, along the axes of the world. Without a value it keeps the distance that it has at the start.</summary>
    public Vector3? Offset { get; set; }
    /// <summary>About how many seconds it is behind.</summary>
    public float Lag { get; set; } = 0.25f;

    public override void OnLateFrame()
    {
        if (Leader.Alive() is not { } leader) return;
        var offset = Offset ?? (this.offset ??= Object.Position - leader.Position);
        Object.Position = Calc.SmoothDamp(Object.Position, leader.Position + offset, ref speed, Lag, Clock.Delta);
    }
}
