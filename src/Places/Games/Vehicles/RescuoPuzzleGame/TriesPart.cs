using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A finger on an attached part lets the car try it again.</summary>
sealed class TriesPart : Component, IPress
{
    public BareCar Car { get; set; } = null!;
    public CarPart Part { get; set; }
    public Bounds Around { get; set; }

    public override void OnWake() => Object.Add<BoxShape>(b => (b.Center, b.Size) = (Around.Center, new(Around.Size.X, MathF.Max(1, Around.Size.Y), 0.02f)));

    public void OnPress(Touch touch) => Car.Try(Part);
    public void OnRelease(Touch touch) { }
}
