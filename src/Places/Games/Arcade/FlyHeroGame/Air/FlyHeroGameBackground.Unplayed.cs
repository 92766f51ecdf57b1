using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.FlyHeroGame.Air;

/// <summary>Things that can appear somewhere between two heights.</summary>
public sealed class FlyHeroGameSingleSpawningObject
{
    public List<Template> group { get; set; } = [];
    public SceneObject SpawningPlace1 { get; set; } = null!;
    public SceneObject SpawningPlace2 { get; set; } = null!;
}

/// <summary>Things that appear ahead of him again and again.</summary>
public sealed class FlyHeroGameSpawningObjectInfo
{
    public List<FlyHeroGameSingleSpawningObject> group { get; set; } = [];
    /// <summary>Units from one to the next.</summary>
    public float minRange { get; set; }
    public float maxRange { get; set; }
    public float currentRange { get; set; }
    public float nextSpawnRangeMax { get; set; }
    public float nextSpawnRangeMin { get; set; }
}

// What the sky can do and the flight doesn't need: things that appear one by one, pieces that depend on the height or on the ones before, and an end of the way.
public sealed partial class FlyHeroGameBackground
{
    public List<FlyHeroGameSpawningObjectInfo> SpawningObjects { get; set; } = [];
    /// <summary>How far ahead they appear.</summary>
    public float extraRange { get; set; } = 12;
    public int currentLvl { get; private set; }
    /// <summary>They vanish together with the sky.</summary>
    public List<ScrollerGameObstacle> Obstacles { get; set; } = [];
    /// <summary>Where the way ends, if a scene has put something there, and how near it has to come.</summary>
    public SceneObject? destination { get; set; }
    public SceneObject? destinationPlace { get; set; }

    public SceneObject? GetDestination() => destination.Alive();
    public bool DestinationIsReached() => destination.Alive() is { } end && destinationPlace.Alive() is { } place && end.Position.X <= place.Position.X + 0.5f;

    public override void OnDestroyed()
    {
        foreach (var obstacle in Obstacles) obstacle.Alive()?.Object.Destroy();
    }

    void BeginSpawning()
    {
        foreach (var info in SpawningObjects)
        {
            var first = info.nextSpawnRangeMax;
            (info.currentRange, info.nextSpawnRangeMax, info.nextSpawnRangeMin) = (first, 2 * first, -3 * first);
        }
    }

    public void UpdateSpawningObjects(Vector3 distance)
    {
        foreach (var info in SpawningObjects)
        {
            info.currentRange += distance.X;
            if (info.nextSpawnRangeMax <= info.currentRange)
            {
                info.nextSpawnRangeMax = info.currentRange + World.Luck.Float(info.minRange, info.maxRange);
                Spawn(info, extraRange);
            }
            if (info.currentRange > info.nextSpawnRangeMin) continue;
            info.nextSpawnRangeMin = info.currentRange - World.Luck.Float(info.minRange, info.maxRange);
            Spawn(info, -extraRange);
        }
    }

    void Spawn(FlyHeroGameSpawningObjectInfo info, float ahead)
    {
        var kind = World.Luck.Of(info.group);
        var (one, other) = (kind.SpawningPlace1.Position, kind.SpawningPlace2.Position);
        World.Luck.Of(kind.group).Create(Object).Position = new(Object.Position.X + info.currentRange + ahead, World.Luck.Float(MathF.Min(one.Y, other.Y), MathF.Max(one.Y, other.Y)), one.Z);
    }

    public void InitLevelsArray(List<Template>? levels)
    {
        if (levels is not null) this.levels = levels;
    }

    /// <summary>Below this height the pieces on the left lose their balloons.</summary>
    public void UpdateCurrentLevel(int level)
    {
        foreach (var piece in LevelsLeft) if (piece.HeightLvl < level) piece.DisableBalloons();
        currentLvl = level;
    }

    /// <summary>How welcome a kind of piece is after these: the last one doesn't come again at once.</summary>
    public static float GetLevelProbability(int index, IReadOnlyList<FlyHeroGameLevel> pieces) => pieces switch
    {
        [] => 1,
        [.., var last] when last.index == index => 0,
        [.., var second, _] when second.index == index => 0.25f,
        [.., var third, _, _] when third.index == index => 0.5f,
        _ => 1
    };
}
