namespace Places.Games.Drawing.FacesGame;

/// <summary>A tray that carries a friend out of his door and back.</summary>
public sealed class Platform : Component
{
    public SceneObject Rider { get; set; } = null!;
    public Sprite Tray { get; set; } = null!;
    public Vector3 Start { get; set; }
    public Vector3 End { get; set; }

    public override void OnFrame()
    {
        Rider.Position = Object.Position;
        Tray.Order = Object.Position.Z > WeatherHouse.Front ? WeatherHouse.Behind : WeatherHouse.Before;
    }
}
