using Game.Ui;

namespace Game.Unplayed;

/// <summary>A wheel that turns in steps, like a clock.</summary>
public sealed class RoundLoader : Component
{
    const float Step = 45, Every = 0.2f;

    float timer;

    public override void OnFrame()
    {
        if ((timer += Clock.Delta) < Every) return;
        timer = 0;
        Object.TurnBy(0, 0, -Step);
    }
}

/// <summary>A wheel that turns evenly.</summary>
public sealed class Spinner : Component
{
    /// <summary>Degrees per second around each axis.</summary>
    public Vector3 EulersPerSecond { get; set; }

    public override void OnFrame()
    {
        var turn = EulersPerSecond * Clock.Delta;
        Object.TurnBy(turn.X, turn.Y, turn.Z);
    }
}
