namespace Places.Games.Learning.LettersGame;

/// <summary>The letter in the snow: tracks of blue ice between banks of snow. The line that the child writes now is the brightest, and arrows in it show the way.</summary>
public sealed class IceTrack : Component
{
    // Shares of the picture's width, as the lines themselves.
    const float Bank = 0.038f, ArrowGap = 0.085f;

    static readonly Color Shade = Color.Of("#A9C4EA"), Snow = Color.Of("#FFFFFF"), Ice = Color.Of("#8CC6EC"), Bright = Color.Of("#4FB0F5"), Arrow = Color.Of("#FFFFFFC8");

    readonly List<SceneObject> parts = [];
    readonly List<Line> ices = [], arrows = [];
    LettersGameUnit? shown;

    public LettersGameController Game { get; set; } = null!;

    public override void OnWake() => Game.OnPicture += Changed;

    void Changed(LettersGameController game)
    {
        if (game.Unit != shown) Lay(shown = game.Unit);
        foreach (var arrow in arrows) arrow.Object.Destroy();
        arrows.Clear();
        for (var i = 0; i < ices.Count; i++) (ices[i].Tint, ices[i].Order) = i == game.currentRound - 1 && !game.IsWritten ? (Bright, 4) : (Ice, 3);
        if (game.Waiting is { } line) Point(line.Way());
    }

    void Lay(LettersGameUnit unit)
    {
        foreach (var part in parts) part.Destroy();
        parts.Clear();
        ices.Clear();
        var wide = LetterStrokes.Width;
        foreach (var line in unit.Lines)
        {
            var way = line.Way();
            var parts = Math.Max(4, (int)(way.Length / 0.015f));
            var points = Enumerable.Range(0, parts + 1).Select(i => Place(way.At(way.Length * i / parts))).ToList();
            Put(points, Shade, wide + Bank + 0.012f, 1).Object.LocalPosition = new(0, -0.008f, 0);
            Put(points, Snow, wide + Bank, 2);
            ices.Add(Put(points, Ice, wide - 0.001f, 3));
        }
    }

    /// <summary>Small arrows that the child slides over.</summary>
    void Point(Rail way)
    {
        var count = Math.Max(1, (int)(way.Length / ArrowGap));
        List<Vector3> tips = [];
        for (var i = 0; i < count; i++)
        {
            var at = way.Length * (i + 0.5f) / count;
            var (tip, along) = (way.At(at), way.DirectionAt(at));
            // Where a line comes back over itself, two arrows would contradict each other.
            if (tips.Exists(other => (other - tip).Length() < ArrowGap * 0.7f)) continue;
            tips.Add(tip);
            var aside = new Vector3(-along.Y, along.X, 0);
            arrows.Add(Put([Place(tip - along * 0.024f + aside * 0.021f), Place(tip), Place(tip - along * 0.024f - aside * 0.021f)], Arrow, 0.011f, 5));
        }
    }

    static Vector3 Place(Vector3 at) => at - new Vector3(0.5f, 0.5f, 0);

    Line Put(List<Vector3> points, Color color, float width, int order)
    {
        var part = new SceneObject("Track", Object);
        parts.Add(part);
        return part.Add<Line>(l =>
        {
            l.Points = points;
            l.Own = true;
            l.Tint = color;
            l.Width = width * Object.WorldScale.X;
            l.Order = order;
        });
    }
}
