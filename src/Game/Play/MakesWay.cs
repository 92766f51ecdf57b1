namespace Game.Play;

/// <summary>A flat world before the friends that lies behind them while the child carries one of them about. In the picture it keeps its place and its size.</summary>
public sealed class MakesWay : Component
{
    const float Far = 9;

    Vector3 near, size;

    public Camera Eye { get; set; } = null!;
    /// <summary>Its usual distance from the camera.</summary>
    public float Near { get; set; }
    public CharacterBehaviorController Friend { get; set; } = null!;

    public override void OnWake() => (near, size) = (Object.Position - Eye.Object.Position, Object.LocalScale);

    public override void OnFrame()
    {
        var times = Friend.State == CharacterStateEnum.Unavailable ? Far / Near : 1;
        if (Object.LocalScale != size * times) (Object.Position, Object.LocalScale) = (Eye.Object.Position + near * times, size * times);
    }
}
