namespace Places.Games.Arcade.Shared;

public enum ScrollerGameObstaclePartEnum { None, Forward, Up, Back }

/// <summary>Stands beside a trigger before, above or behind an obstacle, and says which one it is.</summary>
public sealed class ScrollerGameObstaclePart : Component
{
    public ScrollerGameObstaclePartEnum PartType { get; set; }
    public ScrollerGameObstacle BaseObstacle { get; set; } = null!;
}
