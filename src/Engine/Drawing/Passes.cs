namespace Engine.Drawing;

/// <summary>When a pass is called. The first three come for each camera, <see cref="Interface"/> once for each picture.</summary>
enum Moment
{
    /// <summary>The camera's picture is empty: skies and backgrounds.</summary>
    Backdrop,
    /// <summary>Solid things stand there with their depth; nothing see-through has been drawn.</summary>
    AfterSolid,
    /// <summary>All the camera sees is drawn: glow and other effects on the whole picture.</summary>
    AfterWorld,
    /// <summary>After all cameras: x and y are screen pixels, (0, 0) bottom left, later things cover earlier ones. There is no camera.</summary>
    Interface,
}

/// <summary>
/// Whoever draws a whole-screen effect or the interface joins here when it is switched on (<c>Attach</c>) and leaves in <c>Detach</c>:
/// <code>Passes.Join(Moment.Interface, this, Draw, order: 3);</code>
/// </summary>
static class Passes
{
    readonly record struct Pass(object Owner, Action<Painter> Draw, int Order);

    static readonly List<Pass>[] Rows = [[], [], [], []];

    /// <summary>Lower orders draw first; of two equal ones the earlier joined.</summary>
    public static void Join(Moment moment, object owner, Action<Painter> draw, int order = 0)
    {
        var row = Rows[(int)moment];
        var at = row.FindIndex(p => p.Order > order);
        row.Insert(at < 0 ? row.Count : at, new(owner, draw, order));
    }

    /// <summary>Takes all passes of the owner away.</summary>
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
