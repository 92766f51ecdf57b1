namespace Places.Games.Arcade.ZoraraDadiGame.Column;

/// <summary>A piece of the way up.</summary>
public class ZoraraDadiGameLevel : Component
{
    /// <summary>The next piece begins so much higher.</summary>
    public float Height { get; set; }

    /// <summary>Its platforms, the lowest one first.</summary>
    public List<ZoraraDadiGamePlatform> GetPlatformsList() =>
        [.. Object.Children.Select(static child => child.Get<ZoraraDadiGamePlatform>() ?? child.GetBelow<ZoraraDadiGamePlatform>()).OfType<ZoraraDadiGamePlatform>().OrderBy(static platform => platform.Object.Position.Y)];
}
