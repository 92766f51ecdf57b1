namespace Engine.Motions;

/// <summary>Keeps to another thing with a little delay, as a balloon on a string or a duckling behind its mother.</summary>
public sealed class Follower : Component
{
    Vector3 _speed;
    Vector3? _offset;

    public SceneObject? Leader { get; set; }
    /// <summary>From the leader, along the axes of the world; the distance at the start when none is given.</summary>
    public Vector3? Offset { get; set; }
    /// <summary>About the seconds by which it lags behind.</summary>
    public float Lag { get; set; } = 0.25f;

    public override void OnLateFrame()
    {
        if (Leader.Alive() is not { } leader) return;
        var offset = Offset ?? (_offset ??= Object.Position - leader.Position);
        Object.Position = Calc.SmoothDamp(Object.Position, leader.Position + offset, ref _speed, Lag, Clock.Delta);
    }
}
