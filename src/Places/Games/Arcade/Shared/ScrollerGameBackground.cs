namespace Places.Games.Arcade.Shared;

/// <summary>
/// A world that comes towards somebody who runs on the spot: strips of scenery, things to jump over, things to collect, and at the end what he runs for.
/// The game says how far he gets: <c>Background.Move(new(speed * Clock.Delta, 0, 0));</c>
/// </summary>
public sealed partial class ScrollerGameBackground : Component
{
    /// <summary>A prize this near to an obstacle hangs higher, so that one gets it by jumping.</summary>
    const float NearObstacle = 1.5f, Raise = 0.4f;
    const int FirstPrizes = 6;

    float rangeToNextObstacle, rangeFromLastObstacle = 100, rangeToNextPrize, passedRange;
    bool spawnRandomObstacles, waitingForDestination, wasReached, firstSpawned;
    SceneObject? destination;

    public List<ScrollerGameBackgroundElement> BackgroundElements { get; set; } = [];
    /// <summary>Where the destination counts as reached.</summary>
    public SceneObject destinationPlace { get; set; } = null!;
    /// <summary>What can wait at the end: the first is a strawberry, the second Zuri. <see cref="DestinationType"/> chooses.</summary>
    public List<Template> DestinationOriginals { get; set; } = [];
    public List<ScrollerGameObstacleInfo> ObstacleOriginals { get; set; } = [];
    public List<ScrollerGameObstacleInfo> PrizesOriginals { get; set; } = [];
    public SceneObject ObstaclesSpawnPoint { get; set; } = null!;
    public SceneObject PrizesSpawnPoint { get; set; } = null!;

    /// <summary>Metres from one obstacle to the next, and from one prize to the next.</summary>
    public float ObstaclesSpawnRangeMin { get; set; }
    public float ObstaclesSpawnRangeMax { get; set; }
    public float PrizesSpawnRangeMin { get; set; }
    public float PrizesSpawnRangeMax { get; set; }

    public ScrollerGameTargetType DestinationType { get; set; }
    public bool prizesEnabled { get; set; }
    /// <summary>The one who runs.</summary>
    public SceneObject? character { get; set; }

    /// <summary>Metres before an obstacle at which it is time to jump.</summary>
    public float jumpObstacleReactionRange { get; set; } = 4;
    /// <summary>Metres at the beginning without anything on them.</summary>
    public float spawnPauseRange { get; set; } = 10;
    /// <summary>What is farther from the middle than this is removed.</summary>
    public float obstaclesRemoveRange { get; set; } = 12;

    /// <summary>Called once for each obstacle as soon as it is time to jump over it.</summary>
    public Action? OnNeedJump { get; set; }

    /// <summary>All that comes along, the oldest first.</summary>
    public List<SceneObject> Obstacles { get; } = [];

    /// <summary>The nearest one ahead that can still trip him.</summary>
    public SceneObject? NextObstacle => Obstacles.Find(thing => thing.Get<ScrollerGameObstacle>() is { AlreadyJumped: false, IsDestination: false } && thing.Position.X > character!.Position.X);

    public float GetPassedRange() => passedRange;
    public SceneObject? GetDestination() => destination;
    /// <summary>Instead of the next obstacle comes what he runs for, and after it nothing.</summary>
    public void PlaceDestination() => waitingForDestination = true;
    public void RemoveObstacle(ScrollerGameObstacle obstacle) => Obstacles.Remove(obstacle.Object);

    public override void OnStart()
    {
        (passedRange, rangeToNextPrize) = (0, 0.3f);
        rangeToNextObstacle = World.Luck.Float(ObstaclesSpawnRangeMin, ObstaclesSpawnRangeMax);
        // A world without prizes has a single obstacle, at its beginning.
        spawnRandomObstacles = !Calc.Near(PrizesSpawnRangeMax, 0);
    }

    public override void OnDestroyed()
    {
        foreach (var thing in Obstacles) thing.Alive()?.Destroy();
    }

    public void Move(Vector3 distance)
    {
        passedRange += distance.X;
        rangeToNextObstacle -= distance.X;
        rangeFromLastObstacle += distance.X;
        rangeToNextPrize -= distance.X;
        foreach (var strip in BackgroundElements) strip.Move(distance.X);
        for (var i = Obstacles.Count - 1; i >= 0; i--)
        {
            if (Obstacles[i].Alive() is { } thing)
            {
                thing.Position -= distance;
                if (MathF.Abs(thing.Position.X - Object.Position.X) <= obstaclesRemoveRange) continue;
                thing.Destroy();
            }
            Obstacles.RemoveAt(i);
        }
        if (spawnPauseRange > 0) spawnPauseRange -= MathF.Abs(distance.X);
        else Spawn();
        CheckObstaclesNeedJump();
    }

    void Spawn()
    {
        if (!firstSpawned)
        {
            firstSpawned = true;
            SpawnFirstPrizes();
        }
        if (rangeToNextObstacle <= 0 && destination is null)
        {
            if (waitingForDestination) SpawnDestination();
            else if (spawnRandomObstacles) SpawnObstacle();
        }
        if (prizesEnabled && rangeToNextPrize <= 0 && destination is null && !waitingForDestination) SpawnPrize(0);
    }

    public void SpawnFirstPrizes()
    {
        SpawnObstacle();
        for (var i = 0; i < FirstPrizes; i++) SpawnPrize(-PrizesSpawnRangeMin * i);
    }

    public void SpawnObstacle()
    {
        rangeToNextObstacle = World.Luck.Float(ObstaclesSpawnRangeMin, ObstaclesSpawnRangeMax);
        if (ObstacleOriginals.Count == 0) return;
        rangeFromLastObstacle = 0;
        Put(ScrollerGameObstacleInfo.Choose(ObstacleOriginals), ObstaclesSpawnPoint.Position).GetBelow<ShowOutlineEffect>()?.ShowOutilne(Color.White, 0);
    }

    public void SpawnPrize(float xOffset)
    {
        if (PrizesOriginals.Count > 0)
        {
            var raise = Raise * MathF.Max(0, NearObstacle - GetRangeToClosestObstacle(xOffset));
            Put(ScrollerGameObstacleInfo.Choose(PrizesOriginals), PrizesSpawnPoint.Position + new Vector3(xOffset, raise, 0));
        }
        rangeToNextPrize = World.Luck.Float(PrizesSpawnRangeMin, PrizesSpawnRangeMax);
    }

    public void SpawnDestination()
    {
        if (DestinationOriginals.Count == 0) return;
        var index = DestinationType switch
        {
            ScrollerGameTargetType.Strawberry => 0,
            ScrollerGameTargetType.Zuri => 1,
            _ => World.Luck.Int(0, DestinationOriginals.Count)
        };
        destination = Put(DestinationOriginals[Math.Min(index, DestinationOriginals.Count - 1)], ObstaclesSpawnPoint.Position);
        if (index == 1) LetLookAt(character);
    }

    SceneObject Put(Template template, Vector3 place)
    {
        var thing = template.Create(Object);
        thing.Position = place;
        Obstacles.Add(thing);
        return thing;
    }

    void LetLookAt(SceneObject? target)
    {
        if (destination?.GetBelow<CharacterAnimationController>() is { } friend) _ = new ActionLookAt(friend, target);
    }

    /// <param name="xOffset">A place before or behind the one where things appear.</param>
    public float GetRangeToClosestObstacle(float xOffset)
    {
        var next = MathF.Abs(rangeToNextObstacle + xOffset);
        return xOffset >= 0 ? MathF.Min(next, MathF.Abs(rangeFromLastObstacle)) : next;
    }

    /// <summary>True from the moment at which the one who runs is there.</summary>
    public bool DestinationIsReached()
    {
        if (wasReached) return true;
        if (destination is null || destination.Position.X > destinationPlace.Position.X + 0.5f) return false;
        LetLookAt(Camera.Main?.Object);
        return wasReached = true;
    }

    bool IsNear(SceneObject thing) => character is not null && thing.Position.X - character.Position.X < jumpObstacleReactionRange;

    public void CheckObstaclesNeedJump()
    {
        if (OnNeedJump is null) return;
        foreach (var thing in Obstacles)
        {
            if (thing.Get<ScrollerGameObstacle>() is not { AlreadyJumped: false, InformedJump: false, IsDestination: false } obstacle || !IsNear(thing)) continue;
            obstacle.InformedJump = true;
            OnNeedJump();
        }
    }

    /// <summary>To be called when he jumps: all that is near enough, or behind him, can't trip him any more.</summary>
    public void CharacterJump()
    {
        foreach (var thing in Obstacles) if (IsNear(thing)) thing.Get<ScrollerGameObstacle>()?.CharacterJumpBefore();
    }
}
