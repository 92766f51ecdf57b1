namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>Honks when it is pressed.</summary>
public sealed class HornBulb : Component, IPress
{
    public CarFigure? Car { get; set; }

    // Larger than the picture, for small fingers.
    public override void OnWake() => Object.Add<BoxShape>(b => b.Size = new(1.2f, 1.25f, 0.02f));

    public void OnPress(Touch touch) => Car?.Honk();
    public void OnRelease(Touch touch) { }
}
