namespace Places.Games.Vehicles.Shared.Town;

/// <summary>A town with its roads and cars, and the way through it.</summary>
public sealed class CarsGameLevel : Component
{
    /// <summary>A car that doesn't reach the goal stops so far before the middle of its last tile.</summary>
    const float StopsBefore = 0.5f;

    /// <summary>How many cards the child gets.</summary>
    public int CommandsCount { get; set; } = 7;
    /// <summary>The way to the goal. The car begins with the first direction by itself; the others are the cards.</summary>
    public IReadOnlyList<CarsGameDirection> RightRoute { get; set; } = [];
    public SceneObject? LevelElementsParent { get; set; }
    public List<SceneObject> LevelElements { get; set; } = [];
    public List<SceneObject> RoadElements { get; private set; } = [];
    public SceneObject PlayerCar { get; set; } = null!;
    public SceneObject? EnemyCar { get; set; }
    public IReadOnlyList<CarsGameDirection> EnemyCarRoute { get; set; } = [];
    /// <summary>Is switched on when the car has arrived.</summary>
    public SceneObject? EndGameEffect { get; set; }
    public SceneObject? Finish { get; set; }
    /// <summary>Who drives the child's car.</summary>
    public CharacterBehaviorController? Character { get; set; }
    /// <summary>Where the camera stands for the whole town, for the beginning, and behind the car.</summary>
    public SceneObject? StaticCamera { get; set; }
    public SceneObject? IntroCamera { get; set; }
    public SceneObject? FollowCamera { get; set; }
    /// <summary>From the middle of the road to the middle of a lane.</summary>
    public float borderSize { get; set; } = 0.135f;

    /// <summary>Joins the roads and finds the goal.</summary>
    public void Init()
    {
        Dictionary<(int X, int Y), CarsGameLevelElementRoad> grid = [];
        RoadElements = [];
        foreach (var element in LevelElements)
        {
            if (element.Get<CarsGameLevelElementRoad>() is not { } road) continue;
            grid[(road.x, road.y)] = road;
            RoadElements.Add(element);
        }
        foreach (var ((x, y), road) in grid)
            road.Init(grid.GetValueOrDefault((x - 1, y)), grid.GetValueOrDefault((x, y + 1)), grid.GetValueOrDefault((x + 1, y)), grid.GetValueOrDefault((x, y - 1)));
        if (Finish is null || GetClosestRoadElement(Finish.Position) is not { } goal) return;
        goal.IsFinish = true;
        Finish.Position = goal.Object.Position with { Y = Finish.Position.Y };
    }

    public CarsGameLevelElementRoad? GetClosestRoadElement(Vector3 pos) => RoadElements.MinBy(road => Vector3.Distance(road.Position, pos))?.Get<CarsGameLevelElementRoad>();

    public static CarsGameLevelElementRoad GetNextTurnElement(CarsGameLevelElementRoad currentPosition, CarsGameDirection direction) => currentPosition.GetNextTurnElement(direction);

    public static bool OppositeDirections(CarsGameDirection dir1, CarsGameDirection dir2) => (dir1, dir2) is
        (CarsGameDirection.Down, CarsGameDirection.Up) or (CarsGameDirection.Up, CarsGameDirection.Down) or (CarsGameDirection.Right, CarsGameDirection.Left) or (CarsGameDirection.Left, CarsGameDirection.Right);

    /// <summary>The steps of a drive. Nobody stops at the goal by himself: more cards lead on from there.</summary>
    /// <param name="leftSided">The lane on which the car drives.</param>
    public List<CarAction> CreatePath(CarsGameLevelElementRoad startPoint, IReadOnlyList<CarsGameDirection> scheme, bool leftSided)
    {
        List<CarsGameLevelElementRoad> tiles = [startPoint];
        List<CarAction> steps = [];
        foreach (var command in scheme)
        {
            var next = tiles[^1].GetNextTurnElement(command);
            var error = next == tiles[^1];
            // Who stands at the goal and drives against a wall hasn't arrived.
            steps.Add(new() { direction = command, road = next, error = error, finish = next.IsFinish && !error });
            tiles.Add(next);
            if (error) break;
        }
        for (var i = 0; i < steps.Count; i++)
        {
            var (from, to, next) = (tiles[i], tiles[i + 1], i + 1 < steps.Count ? steps[i + 1] : null);
            var lane = borderSize * (leftSided ? 1 : -1);
            if (next is not null && OppositeDirections(steps[i].direction, next.direction)) lane = -lane;
            var aside = KeepLane(Vector3.Zero, from, to, lane);
            // At a corner the car is on both lanes, the one that it leaves and the one that it enters.
            if (next is { error: false }) aside = KeepLane(aside, to, tiles[i + 2], lane);
            if (next is null && !steps[i].finish)
            {
                if (from.x == to.x) aside.Z += to.y > from.y ? -StopsBefore : StopsBefore;
                if (from.y == to.y) aside.X += to.x > from.x ? -StopsBefore : StopsBefore;
            }
            steps[i].target = to.Object.Position + aside;
        }
        return steps;
    }

    static Vector3 KeepLane(Vector3 aside, CarsGameLevelElementRoad from, CarsGameLevelElementRoad to, float lane)
    {
        if (from.x == to.x) aside.X = to.y <= from.y ? lane : -lane;
        if (from.y == to.y) aside.Z = to.x <= from.x ? -lane : lane;
        return aside;
    }

    /// <summary>All rows of at most so many cards that lead from here to the goal.</summary>
    public static IEnumerable<IReadOnlyList<CarsGameDirection>> FindWays(CarsGameLevelElementRoad from, int cards)
    {
        foreach (var direction in from.neightborsDict.Keys)
        {
            var next = from.GetNextTurnElement(direction);
            if (next.IsFinish) yield return [direction];
            else if (cards > 1) foreach (var rest in FindWays(next, cards - 1)) yield return [direction, .. rest];
        }
    }

    /// <summary>The turns and ends on the way that these cards describe.</summary>
    public List<CarsGameRouteElement> CreateHintPath(CarsGameLevelElementRoad startPoint, IReadOnlyList<CarsGameDirection> scheme)
    {
        List<CarsGameRouteElement> points = [];
        var road = startPoint;
        for (var i = 0; i < scheme.Count; i++)
        {
            var next = road.GetNextTurnElement(scheme[i]);
            if (next == road)
            {
                if (points.Count > 0) points[^1].Broken = true;
                break;
            }
            points.Add(new() { Position = next.Object.Position, Direction = i + 1 < scheme.Count ? scheme[i + 1] : CarsGameDirection.None, Finish = next.IsFinish });
            road = next;
        }
        return points;
    }
}
