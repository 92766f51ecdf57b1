namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>The sea draws back when the road comes near, and returns.</summary>
sealed class Tide : Component
{
    public BeachView View { get; set; } = null!;

    public override void OnStart() => Move(1);
    public override void OnFrame() => Move(MathF.Min(1, Clock.Delta * 1.5f));

    void Move(float share) => Object.Position = Object.Position with { Z = Calc.Lerp(Object.Position.Z, View.Shore, share) };
}
