namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>The sea draws back when the road comes near, and returns.</summary>
sealed class Tide : Component
{
    public BeachView View { get; set; } = null!;

    public override void OnStart() => Move(1);
    public override void OnFrame() => Move(MathF.Min(1, Clock.Delta * 1.5f));

    void Move(float share) => Object.Position = Object.Position with { Z = Calc.Lerp(Object.Position.Z, View.Shore, share) };
}

/// <summary>A thing on the sand that hops aside when a towel or the tray comes near.</summary>
sealed class MakesWayOnSand : Component
{
    const float Distance = 1.55f, Hop = 0.45f;

    Tween? hop;

    public BeachView View { get; set; } = null!;

    public override void OnFrame()
    {
        if (hop is { Running: true } || !View.InTheWay(Object.Position, Distance)) return;
        var here = Object.Position;
        var there = Enumerable.Range(1, 60).Select(i => here + new Vector3(MathF.Sin(i * 2.4f), 0, MathF.Cos(i * 2.4f)) * (i * 0.16f)).FirstOrDefault(place => !View.InTheWay(place, Distance), here);
        hop = Object.Value(0, 1, Hop, share => Object.Position = Vector3.Lerp(here, there, share) + new Vector3(0, 2.4f * share * (1 - share), 0));
    }
}
