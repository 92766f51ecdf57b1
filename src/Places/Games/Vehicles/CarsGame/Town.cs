using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>
/// A town as it is drawn in Towns.txt: a letter for each tile, and below it who waits for the postman, the hour, and the way.
/// <see cref="TownBuilder"/> makes it into something to see.
/// </summary>
public sealed record Town(IReadOnlyList<string> Rows, string Resident, float Hour, IReadOnlyList<CarsGameDirection> Way, IReadOnlyList<CarsGameDirection> OtherWay)
{
    /// <summary>Where the postman starts, where the other car starts, and the goal, all three roads; and the door of who waits.</summary>
    public const char Start = 'S', OtherStart = 'E', Goal = 'G', Door = 'D';
    /// <summary>A road, a stretch that makes fast, and a puddle.</summary>
    const string Roads = "#+~SEG";

    public int Width => Rows.Max(row => row.Length);
    public int Height => Rows.Count;

    /// <summary>What stands there; beyond the edge there is lawn. The lowest row is the nearest.</summary>
    public char this[int x, int y] => y >= 0 && y < Height && x >= 0 && x < Rows[Height - 1 - y].Length ? Rows[Height - 1 - y][x] : '.';
    public bool IsRoad(int x, int y) => Roads.Contains(this[x, y]);

    public IEnumerable<(int X, int Y, char Sign)> Tiles => from y in Enumerable.Range(0, Height) from x in Enumerable.Range(0, Width) select (x, y, this[x, y]);

    /// <summary>All towns of the file whose way leads to its goal.</summary>
    public static List<Town> ReadAll(string text)
    {
        List<Town> towns = [];
        foreach (var part in text.ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
        {
            var lines = part.Split('\n').Select(line => line.Trim()).Where(line => line.Length > 0 && !line.StartsWith("//", StringComparison.Ordinal)).ToList();
            if (lines.Count == 0) continue;
            var town = Read(lines);
            if (town.Problem() is { } problem) Log.Warning($"Towns: {town.Resident} gets no mail, because {problem}");
            else towns.Add(town);
        }
        return towns;
    }

    static Town Read(List<string> lines)
    {
        var words = lines.Where(line => line.Contains(':')).Select(line => line.Split(':', 2)).ToDictionary(pair => pair[0].Trim(), pair => pair[1].Trim(), StringComparer.Ordinal);
        return new([.. lines.Where(line => !line.Contains(':')).Select(line => line.Replace(" ", ""))], words.GetValueOrDefault("door", ""),
            float.TryParse(words.GetValueOrDefault("hour"), System.Globalization.CultureInfo.InvariantCulture, out var hour) ? hour : 12, Cards("way"), Cards("other"));

        CarsGameDirection[] Cards(string name) => [.. words.GetValueOrDefault(name, "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => Enum.TryParse<CarsGameDirection>(word, true, out var way) ? way : default)];
    }

    /// <summary>What keeps the postman from arriving; null when he can.</summary>
    string? Problem()
    {
        if (Tiles.Count(tile => tile.Sign == Start) != 1 || Tiles.Count(tile => tile.Sign == Goal) != 1) return $"the town needs one {Start} and one {Goal}";
        if (!Tiles.Any(tile => tile.Sign == Goal && this[tile.X, tile.Y + 1] == Door)) return $"there is no {Door} above the {Goal}";
        if (OtherWay.Count > 0 != Tiles.Any(tile => tile.Sign == OtherStart)) return $"another car needs an {OtherStart} and its way";
        if (Way.Count < 2) return "its way needs a first direction and at least one card";
        var trial = new SceneObject("Trial");
        try
        {
            var level = PutRoads(trial);
            level.Init();
            var start = level.GetClosestRoadElement(Place(Start))!;
            if (level.CreatePath(start, Way, true) is not [.., { finish: true }]) return "the way misses the goal";
            return OtherWay.Count > 0 && Meeting(level, start) ? "the cars meet" : null;
        }
        finally { trial.DestroyNow(); }
    }

    /// <summary>Whether the two cars come too near to each other when both drive as they should.</summary>
    bool Meeting(CarsGameLevel level, CarsGameLevelElementRoad start)
    {
        const float near = 0.5f, step = 0.05f;
        var other = level.GetClosestRoadElement(Place(OtherStart))!;
        var (mine, his) = (Drive(level.CreatePath(start, Way, true), start), Drive(level.CreatePath(other, OtherWay, false), other));
        return mine.Zip(his).Any(pair => Vector3.Distance(pair.First, pair.Second) < near);

        static IEnumerable<Vector3> Drive(List<CarAction> steps, CarsGameLevelElementRoad from)
        {
            var at = from.Object.Position;
            foreach (var target in steps.Where(s => !s.error).Select(s => s.target))
                while (!Calc.Near(at, target)) yield return at = Calc.MoveTowards(at, target, step);
            // He stays where he has arrived.
            for (var i = 0; i < 1000; i++) yield return at;
        }
    }

    /// <summary>The middle of the town is at (0, 0, 0).</summary>
    public Vector3 Place(float x, float y) => new(x - (Width - 1) / 2f, 0, y - (Height - 1) / 2f);

    public Vector3 Place(char sign)
    {
        foreach (var (x, y, there) in Tiles) if (there == sign) return Place(x, y);
        return default;
    }

    /// <summary>The roads and the way, without anything to see.</summary>
    public CarsGameLevel PutRoads(SceneObject all)
    {
        var tiles = new SceneObject("Tiles", all);
        List<SceneObject> roads = [];
        foreach (var (x, y, _) in Tiles)
        {
            if (!IsRoad(x, y)) continue;
            var tile = new SceneObject($"Road {x} {y}", tiles) { LocalPosition = Place(x, y) };
            tile.Add<CarsGameLevelElementRoad>(road => (road.x, road.y) = (x, y));
            roads.Add(tile);
        }
        var finish = new SceneObject("Finish", all) { LocalPosition = Place(Goal) };
        return all.Add<CarsGameLevel>(level =>
        {
            (level.LevelElementsParent, level.LevelElements, level.Finish) = (tiles, roads, finish);
            (level.RightRoute, level.CommandsCount, level.EnemyCarRoute) = (Way, Way.Count - 1, OtherWay);
        });
    }
}
