namespace Game.Characters.Walls;

/// <summary>The marked places on the edges of the screen: where friends peek in, and the way along the edges from one to another.</summary>
public sealed class FrustumSidesService : ComponentService
{
    List<FrustumPoint> perimeterClockwise = [], perimeterCounterClockwise = [];

    // The ends of each edge; the second word names the end.
    public FrustumPoint bottomLeft { get; set; } = null!;
    public FrustumPoint bottomRight { get; set; } = null!;
    public FrustumPoint topLeft { get; set; } = null!;
    public FrustumPoint topRight { get; set; } = null!;
    public FrustumPoint leftBottom { get; set; } = null!;
    public FrustumPoint leftTop { get; set; } = null!;
    public FrustumPoint rightBottom { get; set; } = null!;
    public FrustumPoint rightTop { get; set; } = null!;

    // Where peeking ends before the edge does: buttons may lie beyond.
    public FrustumPoint? leftTopBorder { get; set; }
    public FrustumPoint? rightTopBorder { get; set; }
    public FrustumPoint? topLeftBorder { get; set; }
    public FrustumPoint? topRightBorder { get; set; }

    /// <summary>From which sides one may peek in.</summary>
    public bool EnableTop { get; set; } = true;
    public bool EnableBottom { get; set; } = true;
    public bool EnableLeft { get; set; } = true;
    public bool EnableRight { get; set; } = true;

    /// <summary>Marks the part of each edge where friends peek in: the shares at which it begins and ends, clockwise around the screen.</summary>
    /// <param name="depth">See <see cref="FrustumPoint.depth"/>.</param>
    public static FrustumSidesService Put(SceneObject all, Vector2 left, Vector2 top, Vector2 right, Vector2 bottom, float depth = 1)
    {
        return all.Add<FrustumSidesService>(s =>
        {
            (s.leftBottom, s.leftTop) = (Mark(FrustumSide.Left, left.X), Mark(FrustumSide.Left, left.Y));
            (s.topLeft, s.topRight) = (Mark(FrustumSide.Top, top.X), Mark(FrustumSide.Top, top.Y));
            (s.rightTop, s.rightBottom) = (Mark(FrustumSide.Right, right.X), Mark(FrustumSide.Right, right.Y));
            (s.bottomRight, s.bottomLeft) = (Mark(FrustumSide.Bottom, bottom.X), Mark(FrustumSide.Bottom, bottom.Y));
        });

        FrustumPoint Mark(FrustumSide side, float offset) => new SceneObject($"{side}", all).Add<FrustumPoint>(p => (p.frustumSide, p.offset, p.depth) = (side, offset, depth));
    }

    public override void OnWake()
    {
        base.OnWake();
        perimeterClockwise = [topRight, rightTop, rightBottom, bottomRight, bottomLeft, leftBottom, leftTop, topLeft];
        perimeterCounterClockwise = [.. Enumerable.Reverse(perimeterClockwise)];
    }

    /// <param name="offset">The share of the edge that is left out at both ends.</param>
    public Vector3 GetRandomPoint(FrustumSide side, float offset) => side switch
    {
        FrustumSide.Left => Between(leftBottom, leftTop, offset),
        FrustumSide.Top => Between(topLeft, topRight, offset),
        FrustumSide.Right => Between(rightBottom, rightTop, offset),
        FrustumSide.Bottom => Between(bottomLeft, bottomRight, offset),
        _ => Vector3.Zero
    };

    public Vector3 GetRandomPointForShowingOutOfScreen(FrustumSide side) => side switch
    {
        FrustumSide.Left => Between(leftBottom, leftTopBorder ?? leftTop),
        FrustumSide.Right => Between(rightBottom, rightTopBorder ?? rightTop),
        FrustumSide.Bottom => Between(bottomLeft, bottomRight),
        FrustumSide.Top when topRightBorder is null || World.Luck.Likely(0.5f) => Between(topLeft, topLeftBorder ?? topRight),
        FrustumSide.Top => Between(topRight, topRightBorder),
        _ => Vector3.Zero
    };

    static Vector3 Between(FrustumPoint start, FrustumPoint end, float offset = 0) =>
        Vector3.Lerp(start.Object.Position, end.Object.Position, Calc.Clamp01((1 - 2 * offset) * World.Luck.Float() + offset));

    /// <summary>The shorter way round.</summary>
    public List<FrustumPoint> GetFullPath(CharacterBehaviorController character, FrustumPoint target)
    {
        var side = character.Object.Get<CharacterAnimationController>()!.ScreenSide;
        var (clockwise, other) = (GetPath(target, side, true), GetPath(target, side, false));
        return GetPathLength(character.Object.Position, clockwise) < GetPathLength(character.Object.Position, other) ? clockwise : other;
    }

    /// <summary>All marks from one's own side to the first on the target's, and the target itself.</summary>
    public List<FrustumPoint> GetPath(FrustumPoint target, FrustumSide startSide, bool clockwise)
    {
        if (startSide == target.frustumSide) return [target];
        var path = new List<FrustumPoint>();
        var perimeter = clockwise ? perimeterClockwise : perimeterCounterClockwise;
        var from = GetClosestPoint(startSide, clockwise) is { } entry ? perimeter.IndexOf(entry) : -1;
        for (var i = 0; from >= 0 && i < perimeter.Count; i++)
        {
            path.Add(perimeter[(from + i) % perimeter.Count]);
            if (path[^1].frustumSide == target.frustumSide) break;
        }
        if (path.Count == 0 || path[^1] != target) path.Add(target);
        return path;
    }

    public float GetPathLength(Vector3 startPosition, List<FrustumPoint> path)
    {
        var length = 0f;
        foreach (var point in path)
        {
            length += Vector3.Distance(startPosition, point.Object.Position);
            startPosition = point.Object.Position;
        }
        return length;
    }

    /// <summary>Where who stands on this side joins the way.</summary>
    public FrustumPoint? GetClosestPoint(FrustumSide side, bool clockwise) => (side, clockwise) switch
    {
        (FrustumSide.Left, true) => leftTop,
        (FrustumSide.Left, false) => leftBottom,
        (FrustumSide.Top, true) => topRight,
        (FrustumSide.Top, false) => topLeft,
        (FrustumSide.Right, true) => rightBottom,
        (FrustumSide.Right, false) => rightTop,
        (FrustumSide.Bottom, true) => bottomLeft,
        (FrustumSide.Bottom, false) => bottomRight,
        _ => null
    };
}
