namespace Engine.Interface;

/// <summary>
/// Shows a list of hundreds of things in a <see cref="ScrollView"/>, but creates only the cells that can be seen: a cell that leaves at one end comes back
/// at the other end with another content. Put it on the same object as the scroll view.
/// <code>list.Make = () => card.Create(); list.Fill = (cell, i) => cell.Get&lt;Label&gt;()!.Text = names[i]; list.Count = names.Count;</code>
/// </summary>
public sealed class CellList : Component
{
    readonly List<(int Index, SceneObject Cell)> shown = [];
    readonly Stack<SceneObject> spare = [];
    bool stale = true;

    /// <summary>Creates a cell; it needs a <see cref="Box"/>.</summary>
    public Func<SceneObject>? Make { get; set; }
    /// <summary>Gives a cell the content for this place in the list.</summary>
    public Action<SceneObject, int>? Fill { get; set; }

    public int Count { get; set { field = Math.Max(0, value); stale = true; } }
    /// <summary>The length of a cell in the direction of scrolling, with its gap.</summary>
    public float CellSize { get; set { field = value; stale = true; } } = 100;
    /// <summary>Free space before the first and after the last cell.</summary>
    public float Inset { get; set { field = value; stale = true; } }

    /// <summary>The first and the last visible place in the list; -1 when there is none.</summary>
    public int First => shown.Count == 0 ? -1 : shown.Min(static s => s.Index);
    public int Last => shown.Count == 0 ? -1 : shown.Max(static s => s.Index);

    /// <summary>The cell that shows this place now, or null.</summary>
    public SceneObject? CellAt(int index)
    {
        foreach (var (at, cell) in shown) if (at == index) return cell;
        return null;
    }

    /// <summary>The place that a cell shows now, or -1.</summary>
    public int IndexOf(SceneObject? cell)
    {
        foreach (var (at, shown) in this.shown) if (ReferenceEquals(shown, cell)) return at;
        return -1;
    }

    ScrollView View => Object.Get<ScrollView>()!;
    bool Upright => View.Vertical;
    float Window => Upright ? ((Box)Object.Placer!).Height : ((Box)Object.Placer!).Width;
    float Offset => Upright ? View.Offset.Y : View.Offset.X;

    /// <summary>Fills all cells again and scrolls to this share of the list.</summary>
    public void Reload(float from = 0)
    {
        Clear();
        Lay();
        View.Scrolled = new(from);
        Turn();
    }

    /// <summary>Removes all cells until the next frame or <see cref="Reload"/>.</summary>
    public void Clear()
    {
        foreach (var (_, cell) in shown) Put(cell);
        shown.Clear();
        stale = true;
    }

    /// <summary>Scrolls until this place is the first visible one, as far as the end of the list allows. With 0 seconds it jumps there.</summary>
    public void GoTo(int index, float seconds = 0.4f, Ease ease = Ease.CubicOut)
    {
        Lay();
        var way = Math.Clamp(index * CellSize, 0, MathF.Max(0, Length - Window));
        View.GlideToOffset(Upright ? new(0, way) : new(way, 0), seconds, ease);
        if (seconds <= 0) Turn();
    }

    float Length => Count * CellSize + Inset * 2;

    /// <summary>After the scroll view has moved, before the picture.</summary>
    public override void OnLateFrame() => Turn();

    void Lay()
    {
        if (!stale || View.Content is not { } content) return;
        stale = false;
        var before = View.Offset;
        if (Upright) content.Height = Length;
        else content.Width = Length;
        View.Offset = Vector2.Min(before, Vector2.Max(Vector2.Zero, View.Room));
        // The visible places may have another content now.
        foreach (var (_, cell) in shown) Put(cell);
        shown.Clear();
    }

    void Turn()
    {
        if (Make is null || View.Content is not { } content) return;
        Lay();
        var from = Math.Max(0, (int)MathF.Floor((Offset - Inset) / CellSize));
        var to = Math.Min(Count - 1, (int)MathF.Floor((Offset - Inset + Window - 0.01f) / CellSize));
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            if (shown[i].Index >= from && shown[i].Index <= to) continue;
            Put(shown[i].Cell);
            shown.RemoveAt(i);
        }
        for (var index = from; index <= to; index++)
        {
            if (CellAt(index) is not null) continue;
            if (!spare.TryPop(out var cell))
            {
                cell = Make();
                cell.MoveUnder(content.Object, keepWorld: false);
            }
            shown.Add((index, cell));
            var along = Inset + (index + 0.5f) * CellSize;
            var box = (Box)cell.Placer!;
            box.AnchorMin = box.AnchorMax = Upright ? new(0.5f, 1) : new(0, 0.5f);
            box.Anchored = (Upright ? new(0, -along) : new Vector2(along, 0)) + (box.Pivot - new Vector2(0.5f)) * box.Size;
            Fill?.Invoke(cell, index);
            cell.Active = true;
        }
    }

    void Put(SceneObject cell)
    {
        cell.Active = false;
        spare.Push(cell);
    }
}
