namespace Places.Games.Arcade.Shared;

/// <summary>Something that comes along the way. Of two kinds, the one with twice the weight comes twice as often.</summary>
public sealed record ScrollerGameObstacleInfo(Template Obstacle, float Weight = 1)
{
    public static Template Choose(IReadOnlyList<ScrollerGameObstacleInfo> infos)
    {
        var left = World.Luck.Float() * infos.Sum(info => info.Weight);
        foreach (var info in infos)
        {
            if (left < info.Weight) return info.Obstacle;
            left -= info.Weight;
        }
        return World.Luck.Of(infos).Obstacle;
    }
}
