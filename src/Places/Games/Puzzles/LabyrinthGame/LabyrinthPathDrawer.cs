namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>Lays a dotted line from the runner along a path. The dots appear one after the other, and the runner eats them.</summary>
public sealed class LabyrinthPathDrawer : Component
{
    /// <summary>From the far end of the path to the runner.</summary>
    public List<SceneObject> Elements { get; } = [];
    SceneObject? character;
    int visibleBallsCount;
    float timeFromLastBallShow, timeFromLastBallShowMax = 0.03f;

    public Template ElementInstance { get; set; } = null!;
    /// <summary>How far one dot is from the next, and how near the runner must come to eat it.</summary>
    public float ElementStep { get; set; } = 0.095f;

    /// <summary>Called for each dot that the runner has reached, with its place.</summary>
    public Action<Vector3>? Eaten { get; set; }

    /// <param name="path">The cells in the order in which he passes them.</param>
    /// <param name="maxTime">Seconds from dot to dot.</param>
    public void DrawPath(IReadOnlyList<LabyrinthCell> path, SceneObject character, bool withExit, float maxTime)
    {
        (this.character, timeFromLastBallShowMax) = (character, maxTime);
        Clear();
        if (path.Count == 0) return;
        var points = path.Reverse().Select(cell => cell.pos).Append(character.Position).ToList();
        var before = points[0];
        if (withExit)
        {
            // Only three dots lead out through the gate.
            var outwards = Calc.Normal(points[0] - points[1]);
            before = points[1];
            for (var i = 3; i > 0; i--) Put(before + outwards * i * ElementStep);
        }
        var carry = 0f;
        foreach (var point in points.Skip(withExit ? 2 : 1))
        {
            var (way, length) = (Calc.Normal(point - before), Vector3.Distance(point, before));
            var count = Math.Max(0, (int)MathF.Floor((length - carry) / ElementStep));
            for (var i = 0; i < count; i++) Put(before + way * (carry + ElementStep * i));
            carry = length - carry - ElementStep * count;
            before = point;
        }
        for (var i = 0; i < Elements.Count; i++) Elements[^(i + 1)].Get<LabyrinthPathPoint>()!.offset = i % 2;
        Refresh();
    }

    void Put(Vector3 place)
    {
        var dot = ElementInstance.Create(Object);
        (dot.Position, dot.Active) = (place, false);
        Elements.Add(dot);
    }

    public void Cancel()
    {
        Clear();
        visibleBallsCount = 0;
    }

    void Clear()
    {
        foreach (var dot in Elements) dot.Destroy();
        Elements.Clear();
    }

    public override void OnFrame()
    {
        Refresh();
        // They keep their pace whatever the length of a frame, or a quick finger would leave them behind.
        for (timeFromLastBallShow -= Clock.Delta; timeFromLastBallShow <= 0; timeFromLastBallShow += timeFromLastBallShowMax)
            if (visibleBallsCount < Elements.Count) visibleBallsCount++;
    }

    public void Refresh()
    {
        if (Elements.Count > 0 && character.Alive() is { } runner && ((Elements[^1].Position - runner.Position) with { Y = 0 }).Length() < ElementStep)
        {
            Eaten?.Invoke(Elements[^1].Position);
            Elements[^1].Destroy();
            Elements.RemoveAt(Elements.Count - 1);
        }
        visibleBallsCount = Math.Min(visibleBallsCount, Elements.Count);
        RefreshVisibleDots();
    }

    public void RefreshVisibleDots()
    {
        for (var i = 0; i < Elements.Count; i++) Elements[^(i + 1)].Active = i < visibleBallsCount;
    }
}

/// <summary>Bobs up and down, each second dot against the others.</summary>
public sealed class LabyrinthPathPoint : Component
{
    Vector3 startPos;

    public float offset { get; set; }
    public float delta { get; set; } = 0.2f;

    public override void OnStart() => startPos = Object.Position;

    public override void OnFrame()
    {
        var time = ((float)Clock.Now + offset) % 2;
        Object.Position = startPos + new Vector3(0, delta * (time < 1 ? time : 2 - time), 0);
    }
}
