namespace Engine.Drawing;

/// <summary>When a pass is called. The first two come for each camera, <see cref="Interface"/> once for each picture.</summary>
enum Moment
{
    /// <summary>After the solid things and before the transparent ones.</summary>
    AfterSolid,
    /// <summary>After everything the camera sees: for glow and other effects on the whole picture.</summary>
    AfterWorld,
    /// <summary>After all cameras. There x and y are screen pixels, (0, 0) is bottom left, and later things cover earlier ones. There is no camera.</summary>
    Interface,
}

/// <summary>
/// Lets other code draw at a certain moment, for effects on the whole screen or an interface. Join in <c>Attach</c> and leave in <c>Detach</c>:
/// <code>Passes.Join(Moment.Interface, this, Draw, order: 3);</code>
/// </summary>
static class Passes
{
    readonly record struct Pass(object Owner, Action<Painter> Draw, int Order);

    static readonly List<Pass>[] Rows = [[], [], []];

    /// <summary>Adds a pass. Lower orders draw first; with equal orders the one that joined earlier draws first.</summary>
    public static void Join(Moment moment, object owner, Action<Painter> draw, int order = 0)
    {
        var row = Rows[(int)moment];
        var at = row.FindIndex(p => p.Order > order);
        row.Insert(at < 0 ? row.Count : at, new(owner, draw, order));
    }

    /// <summary>Removes all passes of this owner.</summary>
    public static void Leave(object owner)
    {
        foreach (var row in Rows) row.RemoveAll(p => ReferenceEquals(p.Owner, owner));
    }

    internal static void Run(Moment moment, Painter painter)
    {
        var row = Rows[(int)moment];
        for (var i = 0; i < row.Count; i++)
        {
            var pass = row[i];
            try { pass.Draw(painter); }
            catch (Exception e) { Calls.Failed(pass.Owner, e); }
            painter.Batch.Flush();
        }
    }
}
