namespace Engine.Interface;

/// <summary>
/// Arranges the boxes directly below its object in a row, a column or a grid. It does so before each picture when a box was added, removed or
/// resized. Between these moments boxes can be moved freely, and <see cref="Arrange"/> puts all of them back at once.
/// </summary>
public sealed class Grid : Component
{
    readonly List<Box> boxes = [];
    int seen;

    /// <summary>The number of boxes side by side; 0 puts all into one row, 1 into one column.</summary>
    public int Columns { get; set; }
    public Vector2 Gap { get; set; } = new(20);
    /// <summary>Where the whole arrangement lies in the box: (0, 1) is the upper left corner.</summary>
    public Vector2 Align { get; set; } = new(0.5f);
    /// <summary>Gives its own box the size of the arrangement.</summary>
    public bool Hugs { get; set; }
    /// <summary>Free space at the edges.</summary>
    public Vector2 Margin { get; set; }

    internal override void Join()
    {
        if (Object.Placer is not Box) Object.Add<Box>();
    }

    public override void OnWake() => Arrange();

    public override void OnLateFrame()
    {
        if (Read() != seen) Arrange();
    }

    int Read()
    {
        boxes.Clear();
        var sum = new HashCode();
        sum.Add(((Box)Object.Placer!).Size);
        sum.Add((Columns, Gap, Align, Margin));
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (Object.Children[i] is not { Active: true, Gone: false, Placer: Box box }) continue;
            boxes.Add(box);
            sum.Add(box);
            sum.Add(box.Size);
        }
        return sum.ToHashCode();
    }

    public void Arrange()
    {
        Read();
        var columns = Columns > 0 ? Math.Min(Columns, Math.Max(1, boxes.Count)) : Math.Max(1, boxes.Count);
        var rows = (boxes.Count + columns - 1) / columns;
        Span<float> wide = stackalloc float[columns], high = stackalloc float[rows];
        for (var i = 0; i < boxes.Count; i++)
        {
            wide[i % columns] = MathF.Max(wide[i % columns], boxes[i].Width);
            high[i / columns] = MathF.Max(high[i / columns], boxes[i].Height);
        }
        var size = new Vector2(Sum(wide) + Gap.X * (columns - 1), Sum(high) + Gap.Y * Math.Max(0, rows - 1));
        var own = (Box)Object.Placer!;
        if (Hugs) own.Size = size + Margin * 2;
        var room = own.Size - Margin * 2;
        // Measured from the upper left corner.
        var (x, y) = (Margin.X + (room.X - size.X) * Align.X, -Margin.Y - (room.Y - size.Y) * (1 - Align.Y));
        var left = x;
        for (var i = 0; i < boxes.Count; i++)
        {
            var (box, column, row) = (boxes[i], i % columns, i / columns);
            if (column == 0 && row > 0) (x, y) = (left, y - high[row - 1] - Gap.Y);
            box.AnchorMin = box.AnchorMax = new(0, 1);
            box.Anchored = new Vector2(x + wide[column] / 2, y - high[row] / 2) + (box.Pivot - new Vector2(0.5f)) * box.Size;
            x += wide[column] + Gap.X;
        }
        seen = Read();

        static float Sum(Span<float> row)
        {
            var sum = 0f;
            foreach (var part in row) sum += part;
            return sum;
        }
    }
}
