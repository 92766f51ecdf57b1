using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Unplayed;

/// <summary>An older piece of the way up: its platforms are those that somebody has put below it.</summary>
public sealed class ZoraraDadiGameLevelGenerator : ZoraraDadiGameLevel
{
    public Template? PlatformSimple { get; set; }
    public Template? PlatformMoving { get; set; }
    public Template? PlatformBad { get; set; }
    public float difficulty { get; set; } = 1;
    public float minRanfe { get; set; } = 0.2f;
    public float maxRange { get; set; } = 1.6f;

    public void GenerateLevel(float height) { }
}

/// <summary>For a climber who tells himself that he was caught.</summary>
public sealed class ZoraraDadiGameBotCollider : Component
{
    public Signal OnCollideWithPlayer { get; set; } = new();
}
