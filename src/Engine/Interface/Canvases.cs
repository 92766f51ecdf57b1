namespace Engine.Interface;

/// <summary>All canvases and what is on them, from the lowest to the topmost.</summary>
static class Canvases
{
    sealed record Layer(Canvas Canvas, Sheet Sheet);

    static readonly List<Layer> Rows = [];
    static int version = -1;

    static Canvases() => Passes.Join(Moment.Interface, typeof(Canvases), static painter => Draw(painter));

    /// <summary>Reads the objects below the canvases again when something was added, removed or moved there.</summary>
    public static void Read()
    {
        if (version == Visuals.Version) return;
        version = Visuals.Version;
        foreach (var row in Rows) row.Sheet.Read(row.Canvas.Object);
    }

    public static void Add(Canvas canvas)
    {
        Rows.Add(new(canvas, new()));
        Sort();
    }

    public static void Remove(Canvas canvas)
    {
        Rows.RemoveAll(r => ReferenceEquals(r.Canvas, canvas));
        Visuals.Rearranged();
    }

    public static void Sort()
    {
        Rows.Sort(static (a, b) => a.Canvas.Order != b.Canvas.Order ? a.Canvas.Order.CompareTo(b.Canvas.Order) : a.Canvas.Serial.CompareTo(b.Canvas.Serial));
        Visuals.Rearranged();
    }

    public static SceneObject? Find(Vector3 screen, SceneObject? except, Camera? camera = null)
    {
        for (var i = Rows.Count - 1; i >= 0; i--)
            if (ReferenceEquals(Rows[i].Canvas.Camera, camera) && Rows[i].Sheet.Find(screen, except) is { } found) return found;
        return null;
    }

    public static IEnumerable<Element> Elements => Rows.SelectMany(static r => r.Sheet.Elements);

    /// <summary>Draws this canvas, or all canvases that lie over the cameras.</summary>
    public static void Draw(Painter painter, Canvas? canvas = null)
    {
        Read();
        foreach (var row in Rows)
            if (canvas is null ? row.Canvas.Camera is null : ReferenceEquals(row.Canvas, canvas)) row.Sheet.Draw(painter);
    }
}

/// <summary>Draws a canvas that hangs before a camera, as one of the things that the camera shows.</summary>
sealed class HungCanvas : Visual
{
    Canvas Canvas => (Canvas)Object.Placer!;

    public override Bounds LocalBounds => Bounds.Around(default, Canvas.Size.Deep());

    internal override void Draw(Painter painter)
    {
        if (!ReferenceEquals(painter.Camera, Canvas.Camera)) return;
        painter.Batch.Inside(MaskUse.None);
        Canvases.Draw(painter, Canvas);
    }
}
