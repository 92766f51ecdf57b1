using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.FlyHeroGame.Air;

/// <summary>A strip of scenery for a sky in which somebody really moves. The sky itself repeats it.</summary>
public sealed class FlyHeroGameBackgroundElement : ScrollerGameBackgroundElement
{
    /// <summary>Where its copies are put; without it they lie beside the element.</summary>
    public SceneObject? newParent { get; set; }

    public override void Init() { }
}

/// <summary>The copies of a strip.</summary>
sealed record FlyHeroGameBackgroundGroup(FlyHeroGameBackgroundElement BaseElement)
{
    /// <summary>From left to right.</summary>
    public List<SceneObject> Elements { get; } = [];
    /// <summary>How far he has flown past the strip, and where it has to be longer.</summary>
    public float xMin { get; set; }
    public float xMax { get; set; }
    public float xCur { get; set; }
}

/// <summary>
/// A sky without an end on both sides. The game tells how far he has flown: <c>Background.Move(way);</c> Strips of scenery follow him, each at its own pace,
/// and new pieces of sky with all that flies there appear ahead.
/// </summary>
public sealed partial class FlyHeroGameBackground : Component
{
    /// <summary>So many pieces away from him the sky sleeps.</summary>
    const int Far = 9;

    readonly List<FlyHeroGameBackgroundGroup> backgroundGroups = [];
    float obstaclesPatrolSpeed = 1, prizesPatrolSpeed = 1;
    int currentPosIndex;
    float currentX;

    public List<FlyHeroGameBackgroundElement> BackgroundElements { get; set; } = [];
    /// <summary>What a piece of sky can look like.</summary>
    public List<Template> levels { get; set; } = [];

    /// <summary>The pieces on both sides, each list from the middle outwards.</summary>
    public List<FlyHeroGameLevel> LevelsRight { get; } = [];
    public List<FlyHeroGameLevel> LevelsLeft { get; } = [];

    /// <summary>How fast things fly to and fro in the pieces that are still to come.</summary>
    public void SetBaseSpeed(float obstacleSpeed, float prizeSpeed) => (obstaclesPatrolSpeed, prizesPatrolSpeed) = (obstacleSpeed, prizeSpeed);

    public override void OnStart()
    {
        foreach (var element in BackgroundElements) backgroundGroups.Add(Repeat(element));
        BeginSpawning();
        AddLevel(LevelsRight, 0);
        AddLevel(LevelsLeft, 0);
    }

    static FlyHeroGameBackgroundGroup Repeat(FlyHeroGameBackgroundElement element)
    {
        var group = new FlyHeroGameBackgroundGroup(element);
        if (element.BaseObject is { } piece)
        {
            if (element.Width == 0 && element.SizeObject is { } size) element.Width = size.Bounds.Size.X;
            for (var i = -element.plusCount; i <= element.plusCount; i++)
            {
                var copy = piece.Clone(element.Object);
                copy.Position = piece.Position + new Vector3(element.Width * i, 0, 0);
                copy.MoveUnder(element.newParent ?? element.Object.Parent);
                group.Elements.Add(copy);
            }
            (group.xMin, group.xMax) = (piece.Position.X - element.Width * element.plusCount, piece.Position.X + element.Width * (element.plusCount - 1));
        }
        (element.newParent is null ? element.Object : element.BaseObject)?.Active = false;
        return group;
    }

    /// <summary>To be called in each step with the way that he has flown.</summary>
    public void Move(Vector3 distance)
    {
        foreach (var group in backgroundGroups) Move(group, distance.X);
        currentX += distance.X;
        if (LevelsRight[^1] is var right && currentX > right.Pos.X - right.Width) AddLevel(LevelsRight, right.Pos.X + right.Width);
        if (LevelsLeft[^1] is var left && currentX < left.Pos.X + left.Width) AddLevel(LevelsLeft, left.Pos.X);
        var (before, here) = (currentPosIndex, GetLevelByIndex(currentPosIndex)!);
        if (distance.X > 0 && currentX > here.Pos.X) currentPosIndex++;
        else if (distance.X < 0 && currentX < here.Pos.X + here.Width) currentPosIndex--;
        if (currentPosIndex != before) ActivateLevels(before);
    }

    static void Move(FlyHeroGameBackgroundGroup group, float distance)
    {
        var (strip, copies) = (group.BaseElement, group.Elements);
        if (copies.Count == 0) return;
        group.xCur -= distance * strip.Speed;
        foreach (var copy in copies) copy.Position += new Vector3(distance * (1 - strip.Speed), 0, 0);
        // The copy that is farthest behind him becomes the next one ahead.
        if (group.xCur > group.xMax - strip.Width) Shift(copies.Count - 1, 0, -1);
        else if (group.xCur < group.xMin) Shift(0, copies.Count - 1, 1);

        void Shift(int from, int to, int side)
        {
            var copy = copies[from];
            copy.Position = copy.Position with { X = copies[to].Position.X + side * strip.Width };
            copies.RemoveAt(from);
            copies.Insert(to, copy);
            group.xMin -= side * strip.Width;
            group.xMax -= side * strip.Width;
        }
    }

    /// <param name="heightLvl">All heights have the same pieces.</param>
    public Template GetNewLevel(int heightLvl)
    {
        Log.Info($"SGB: height lvl {heightLvl}");
        return World.Luck.Of(levels);
    }

    /// <param name="end">Where this side has ended until now.</param>
    void AddLevel(List<FlyHeroGameLevel> side, float end)
    {
        var kind = GetNewLevel(0);
        var thing = kind.Create(Object);
        var piece = thing.Get<FlyHeroGameLevel>()!;
        piece.index = levels.IndexOf(kind);
        piece.Pos = new(side == LevelsRight ? end : end - piece.Width, 0);
        thing.LocalPosition = new(piece.Pos, 0);
        piece.SetObstacleSpeed(obstaclesPatrolSpeed);
        piece.SetPrizeSpeed(prizesPatrolSpeed);
        side.Add(piece);
    }

    /// <summary>0 is the first piece on the right, -1 the first one on the left.</summary>
    public FlyHeroGameLevel? GetLevelByIndex(int index) => index >= 0 ? LevelsRight.ElementAtOrDefault(index) : LevelsLeft.ElementAtOrDefault(-index - 1);

    /// <summary>Wakes the pieces around this one, and lets those farther away sleep.</summary>
    public void ActivateLevels(int index)
    {
        for (var i = -Far; i <= Far; i++) GetLevelByIndex(index + i)?.Object.Active = Math.Abs(i) < Far;
    }

    /// <summary>The nearest star or other prize ahead of him, if one sees it.</summary>
    public FlyHeroGameObstacle? NextPrize(SceneObject flier)
    {
        const float seen = 5;
        FlyHeroGameObstacle? next = null;
        for (var i = -2; i <= 1; i++)
            foreach (var thing in GetLevelByIndex(currentPosIndex + i)?.Object.AllBelow<FlyHeroGameObstacle>() ?? [])
            {
                var ahead = thing.Object.Position.X - flier.Position.X;
                if (thing is { isPrize: true, collected: false } && ahead is > 0.2f and < seen && (next is null || thing.Object.Position.X < next.Object.Position.X)) next = thing;
            }
        return next;
    }
}
