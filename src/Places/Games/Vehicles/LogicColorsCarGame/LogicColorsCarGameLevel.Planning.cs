namespace Places.Games.Vehicles.LogicColorsCarGame;

// Which towels are offered next, and where the one in the child's hand fits.
public sealed partial class LogicColorsCarGameLevel
{
    static readonly (int X, int Y)[] Ways = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    List<SceneObject> elementTargets = [];
    List<int> freeColorIndexes = [];

    public Template ElementTargetTemplate { get; set; } = null!;
    IEnumerable<LogicColorsCarGameLevelElementTarget> Targets => elementTargets.Select(static target => target.Get<LogicColorsCarGameLevelElementTarget>()!);

    /// <summary>False when the road has run into itself at both ends.</summary>
    public bool CanGrow => elementTargets.Count > 0;

    /// <summary>Plans a towel for each end of the road. An end that has no room for one is left out.</summary>
    void FindNextPlaces()
    {
        foreach (var target in elementTargets) target.Destroy();
        elementTargets = [];
        freeColorIndexes = [.. Enumerable.Range(0, LevelColors.Count).Except(Ends.Select(static end => end.ColorIndex))];
        foreach (var end in Ends.ToList())
        {
            if (FreeSides(end).Count == 0) continue;
            var pairs =
                from first in Ways
                let near = (X: end.x + first.X, Y: end.y + first.Y)
                where IsEmpty(near.X, near.Y) && Ways.Count(way => !IsEmpty(near.X + way.X, near.Y + way.Y)) <= 1
                from second in Ways
                let far = (X: near.X + second.X, Y: near.Y + second.Y)
                where IsEmpty(far.X, far.Y) && Ways.All(way => IsEmpty(far.X + way.X, far.Y + way.Y))
                select (near, far);
            var (chosen, beyond) = World.Luck.Of([.. pairs]);
            CreateElementTarget(chosen, beyond, end);
        }
    }

    void CreateElementTarget((int X, int Y) first, (int X, int Y) second, LogicColorsCarGameLevelSingleSquare end)
    {
        var (low, high) = first.X < second.X || first.Y < second.Y ? (first, second) : (second, first);
        var target = ElementTargetTemplate.Create(Object);
        var yaw = low.Y == high.Y ? 0 : -90;
        (target.Position, target.Angles) = (end.Object.Position + new Vector3(low.X - end.x, 0, low.Y - end.y) * elementSize, new(0, yaw, 0));
        var free = World.Luck.Of(freeColorIndexes);
        LogicColorsCarGameLevelElementSquareInfo matching = new(end.ColorIndex, LevelColors[end.ColorIndex]), other = new(free, LevelColors[free]);
        var plan = target.Get<LogicColorsCarGameLevelElementTarget>()!;
        (plan.Square, plan.Info) = (end, new() { angle = yaw, Squares = low == first ? [matching, other] : [other, matching] });
        plan.SetVisible(false);
        elementTargets.Add(target);
    }

    /// <summary>The next towels to choose from: one for each end of the road, and others that fit nowhere.</summary>
    public List<LogicColorsCarGameLevelElementInfo> GenerateNextElements(int count)
    {
        List<LogicColorsCarGameLevelElementInfo> plans = [.. Targets.Take(count).Select(static target => target.Info!)];
        while (plans.Count < count)
            plans.Add(new() { angle = World.Luck.Float(0, 1) > 0.5f ? 0 : -90, Squares = [AnyFree(), AnyFree()] });
        World.Luck.Shuffle(plans);
        return plans;

        LogicColorsCarGameLevelElementSquareInfo AnyFree()
        {
            var index = World.Luck.Of(freeColorIndexes);
            return new(index, LevelColors[index]);
        }
    }

    /// <summary>Remembers which of the offered towels was made for which end.</summary>
    public void AddElementToHint(LogicColorsCarGameLevelElement tile) => Targets.LastOrDefault(target => target.Info == tile.Info)?.Element = tile;

    public void ShowHint(LogicColorsCarGameLevelElement tile, bool show)
    {
        foreach (var target in Targets) if (target.Info == tile.Info) target.SetVisible(show);
    }

    /// <summary>Tells where the towel would lie at this side of an end of the road, and turns it so that equal colours meet. Nothing when it doesn't fit there.</summary>
    /// <param name="side">The middle of the cell beside the end.</param>
    public LogicColorsCarGameLevelElementTarget? FindPossiblePosition(LogicColorsCarGameLevelElement? draggedTile, LogicColorsCarGameLevelSingleSquare? end, Vector3 side)
    {
        if (draggedTile is null || end is null || !draggedTile.Has(end.ColorIndex) || Targets.LastOrDefault(target => target.Square == end) is not { } target) return null;
        if (!CheckLogicPosition(end, GetSecondCellOffset(side, end))) return null;
        target.Object.Position = side with { Y = end.Object.Position.Y };
        target.Object.Angles = new(0, GetRotation(side, end), 0);
        if (draggedTile.Elements[0].ColorIndex != end.ColorIndex) draggedTile.SwapColors();
        return target;
    }

    /// <summary>The middles of the cells beside an end from which a towel can lead on.</summary>
    public List<Vector3> FreeSides(LogicColorsCarGameLevelSingleSquare end) =>
        [.. Ways.Select(way => end.Object.Position + new Vector3(way.X, 0, way.Y) * elementSize).Where(side => CheckLogicPosition(end, GetSecondCellOffset(side, end)))];

    static (int X, int Y) Away(Vector3 side, LogicColorsCarGameLevelSingleSquare end)
    {
        var way = side - end.Object.Position;
        return ((int)MathF.Round(way.X), (int)MathF.Round(way.Z));
    }

    /// <summary>From the end to the farther half of a towel that begins at this side.</summary>
    static (int X, int Y) GetSecondCellOffset(Vector3 side, LogicColorsCarGameLevelSingleSquare end) =>
        Away(side, end) is var (x, y) && Math.Abs(x) + Math.Abs(y) == 1 ? (2 * x, 2 * y) : default;

    /// <summary>Whether nothing lies on that cell or around it.</summary>
    bool CheckLogicPosition(LogicColorsCarGameLevelSingleSquare end, (int X, int Y) offset)
    {
        for (var x = -1; x <= 1; x++)
            for (var y = -1; y <= 1; y++)
                if (!IsEmpty(end.x + offset.X + x, end.y + offset.Y + y)) return false;
        return true;
    }

    static float GetRotation(Vector3 side, LogicColorsCarGameLevelSingleSquare end) => Away(side, end) switch
    {
        (-1, 0) => 180,
        (0, -1) => 90,
        (0, 1) => 270,
        _ => 0
    };
}
