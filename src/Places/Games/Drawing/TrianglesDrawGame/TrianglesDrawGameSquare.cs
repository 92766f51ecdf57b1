namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>
/// A square of eight panes. They are counted clockwise from the upper right, two for each quarter: the one at the corner, then the one at the middle.
/// </summary>
public sealed class TrianglesDrawGameSquare : Component
{
    public const float Size = 0.507f;
    const float Half = Size / 2;

    static readonly Vector3[] Corners = [new(Half, Half, 0), new(Half, -Half, 0), new(-Half, -Half, 0), new(-Half, Half, 0)];

    int stages;

    /// <summary>Places of the corners, and the panes.</summary>
    public IReadOnlyList<Vector3> angles => Corners;
    public IReadOnlyList<TrianglesDrawGameSingleTriangle> parts { get; private set; } = [];
    public int index { get; set; }

    public static readonly Template Template = new("Square", static () =>
    {
        var square = new SceneObject("Square");
        square.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(Size, Size, 0.02f), true));
        square.Add<InteractableObject>();
        return square.Add<TrianglesDrawGameSquare>(s => s.parts = [.. Enumerable.Range(0, 8).Select(i => Pane(square, i))]).Object;
    });

    static TrianglesDrawGameSingleTriangle Pane(SceneObject square, int number)
    {
        var (quarter, atCorner) = (number / 2, number % 2 == 0);
        var pane = new SceneObject($"Pane{number}", square)
        {
            // The drawing has its right angle at the lower left and turns about its middle.
            LocalPosition = Corners[quarter] * (atCorner ? 2 : 1) / 3, LocalAngles = new(0, 0, (atCorner ? 180 : 0) - quarter * 90)
        };
        var picture = Media.Find<Picture>(Pictures.GlassPane)!;
        var size = new Vector3(Half / picture.Size.X);
        Sprite Glass(string name, int order) => new SceneObject(name, pane) { LocalScale = size }.Add<Sprite>(s => (s.Picture, s.Order) = (picture, order));
        var (glass, paint) = (Glass("Glass", 0), Glass("Paint", 1));
        var bump = paint.Object.Add<TrianglesGameBumpEffect>();
        return pane.Add<TrianglesDrawGameSingleTriangle>(t => (t.Pane, t.SecondTriangle, t.BumpEffect) = (glass, paint, bump));
    }

    /// <summary>The number of the pane under a point of the world.</summary>
    public int GetTriangleByPosition(Vector3 point)
    {
        var p = Object.ToLocal(point);
        var quarter = p.X > 0 ? p.Y > 0 ? 0 : 1 : p.Y < 0 ? 2 : 3;
        return quarter * 2 + (Vector3.Distance(p, Corners[quarter]) < p.Length() ? 0 : 1);
    }

    /// <returns>False when the pane is blocked or has that colour.</returns>
    public bool ColorTriangle(int number, TrianglesDrawGameColorInfo color) => !parts[number].Blocked && parts[number].SetColorDynamic(color, true);

    public void LoadFromSchemeForGameRound(IReadOnlyList<TrianglesDrawGameColorInfo> palette, TrianglesDrawGameSquareColorScheme scheme)
    {
        stages++;
        for (var i = 0; i < scheme.triangles.Count; i++)
        {
            var pane = scheme.triangles[i];
            parts[i].SetColorInstant(palette[pane.changed ? 0 : pane.colorIndex], false);
            parts[i].Blocked = !pane.changed;
        }
    }

    public void LoadFromSchemeForEditor(IReadOnlyList<TrianglesDrawGameColorInfo> palette, TrianglesDrawGameSquareColorScheme scheme)
    {
        for (var i = 0; i < scheme.triangles.Count; i++) if (scheme.triangles[i].changed) parts[i].SetColorInstant(palette[scheme.triangles[i].colorIndex], true);
    }

    public TrianglesDrawGameSquareColorScheme GetColorScheme() => new(GetTrianglesInfo());

    public List<TrianglesDrawGameSingleTriangleInfo> GetTrianglesInfo() => [.. parts.Select((pane, i) =>
    {
        var info = pane.GetInfo();
        (info.squareIndex, info.triangleIndex) = (index, i);
        return info;
    })];

    public IEnumerable<TrianglesDrawGameSingleTriangle> GetUnchangedTriangles() => parts.Where(pane => !pane.IsChanged() && !pane.Blocked);

    public void Clear()
    {
        foreach (var pane in parts) pane.Clear();
    }

    public void RestoreColors()
    {
        foreach (var pane in parts) pane.RestoreColor();
    }

    /// <summary>The panes fall out of their lead.</summary>
    /// <param name="keepColored">Painted ones stay.</param>
    public void BreakSquare(bool keepColored)
    {
        Object.Get<Collider>()!.Enabled = false;
        foreach (var pane in parts) if (!keepColored || !pane.IsPainted) pane.Fall();
    }

    /// <summary>The panes appear or disappear in a random order.</summary>
    /// <param name="fromOpposite">First all of them are the other way round.</param>
    public void ShowTriangles(float time, bool show, bool fromOpposite)
    {
        foreach (var pane in parts)
        {
            if (fromOpposite) pane.Object.Active = !show;
            After(World.Looks.Float(0, time), () => pane.Object.Active = show);
        }
    }

    public void CompleteImage(float time, TrianglesDrawGameColorInfo color)
    {
        // The child may finish this stage meanwhile, and the next one has a colour of its own.
        var now = stages;
        foreach (var pane in parts) if (!pane.Blocked) After(World.Looks.Float(0, time), () => { if (stages == now) pane.SetColorDynamic(color, true); });
    }

    /// <summary>What was painted can't be painted any more.</summary>
    public void FixParts()
    {
        foreach (var pane in parts) if (pane.IsChanged() && pane.IsPainted) pane.Blocked = true;
    }

    public void ResetParts()
    {
        foreach (var pane in parts) pane.SetUnchanged();
    }
}
