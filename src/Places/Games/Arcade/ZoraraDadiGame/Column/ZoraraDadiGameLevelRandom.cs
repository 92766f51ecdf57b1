namespace Places.Games.Arcade.ZoraraDadiGame.Column;

/// <summary>A piece of the way that is laid out by chance: platforms, prizes on some of them, and what is in the way.</summary>
public sealed class ZoraraDadiGameLevelRandom : ZoraraDadiGameLevel
{
    const int Tries = 5;
    const float Apart = 0.5f;

    readonly List<SceneObject> platforms = [], staticPlatforms = [];

    public Template Platform { get; set; } = null!;
    /// <summary>Throws up higher.</summary>
    public Template BonusPlatform { get; set; } = null!;
    public Template PlatformMoving { get; set; } = null!;
    /// <summary>Breaks.</summary>
    public Template PlatformBad { get; set; } = null!;
    public Template Prize { get; set; } = null!;
    public Template Obstacle { get; set; } = null!;

    public float xMin { get; set; }
    public float xMax { get; set; }
    public int prizesCount { get; set; } = 5;

    public void Generate(ZoraraDadiGameLevelRandomInfo info, float height, ZoraraDadiPigs pigs)
    {
        PutPlatforms(info, (int)(height / ((info.yMin + info.yMax) / 2)));
        List<SceneObject> free = [.. staticPlatforms];
        for (var i = 0; i < prizesCount && free.Count > 0; i++)
        {
            var platform = World.Luck.Of(free);
            free.Remove(platform);
            Prize.Create(platform).Position = platform.GetBelow<ZoraraDadiGamePlatform>()!.SpawnPlace.Position;
        }
        if (pigs == ZoraraDadiPigs.Pigs) PutObstacles(info, free);
        PutBadPlatforms(info);
    }

    void PutPlatforms(ZoraraDadiGameLevelRandomInfo info, int count)
    {
        for (var i = 0; i < count; i++)
        {
            Height += World.Luck.Float(info.yMin, info.yMax);
            var (x, draw) = (World.Luck.Float(xMin, xMax), World.Luck.Float());
            if (draw < 1 - info.movingPlatformProbability - info.bonusPlatformProbability || i == count - 1) staticPlatforms.Add(Put(Platform, x, Height));
            else if (draw < 1 - info.movingPlatformProbability) Put(BonusPlatform, x, Height);
            else Put(PlatformMoving, 0, Height);
        }
    }

    SceneObject Put(Template template, float x, float y)
    {
        var thing = template.Create(Object);
        thing.LocalPosition = new(x, y, 0);
        platforms.Add(thing);
        return thing;
    }

    /// <summary>They keep to the other side of the way than the platform beside them.</summary>
    void PutObstacles(ZoraraDadiGameLevelRandomInfo info, List<SceneObject> free)
    {
        for (var n = 0; free.Count > 1 && info.obstacleProbability * free.Count > n; n++)
            for (var attempt = 0; attempt < Tries; attempt++)
            {
                var beside = free[World.Luck.Int(0, free.Count - 1)];
                var (at, before) = (beside.LocalPosition.Flat(), platforms.IndexOf(beside) - 1);
                var place = at with { X = at.X < 0 ? World.Luck.Float(0.3f * xMax, xMax) : World.Luck.Float(xMin, 0.3f * xMin) };
                if (Vector2.Distance(place, at) < Apart || before >= 0 && Vector2.Distance(place, platforms[before].LocalPosition.Flat()) < Apart) continue;
                Put(Obstacle, place.X, place.Y);
                free.Remove(beside);
                break;
            }
    }

    void PutBadPlatforms(ZoraraDadiGameLevelRandomInfo info)
    {
        List<SceneObject> below = [.. platforms.SkipLast(1)];
        for (var n = 0; below.Count > 1 && info.badPlatformProbability * below.Count > n; n++)
        {
            var at = World.Luck.Int(0, below.Count - 1);
            Put(PlatformBad, World.Luck.Float(xMin, xMax), Calc.Lerp(below[at].LocalPosition.Y, below[at + 1].LocalPosition.Y, World.Luck.Float(0.3f, 0.7f)));
            below.RemoveAt(at);
        }
    }
}
