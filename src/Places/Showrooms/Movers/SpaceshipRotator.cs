namespace Places.Showrooms.Movers;

/// <summary>Spins and bobs for ever, as parked spaceships do.</summary>
public sealed class SpaceshipRotator : Component
{
    /// <summary>Seconds of a turn.</summary>
    public float cycleTime { get; set; } = 6;
    public float angle { get; set; } = 360;
    /// <summary>How far it bobs at most, up or down. Each ship has its own way.</summary>
    public float yOffcet { get; set; } = 1;

    public override void OnStart()
    {
        Object.TurnBy(new(0, angle, 0), cycleTime).Ease(Ease.Linear).Loop();
        Object.MoveBy(new(0, World.Luck.Float(-yOffcet, yOffcet), 0), cycleTime * 0.5f).Ease(Ease.SineBoth).Loop(back: true);
    }
}
