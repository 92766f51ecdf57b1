namespace Engine.Drawing;

/// <summary>All switched-on visuals in the order of the tree. The row is read anew from the tree only when somebody came or moved in it.</summary>
static class Visuals
{
    static readonly List<Visual> Row = [];
    static bool _stale, _holes;

    public static List<Visual> InTreeOrder()
    {
        if (_stale)
        {
            Row.Clear();
            foreach (var root in Scenes.Roots) root.Collect(Row, false);
            Row.RemoveAll(static v => !v.Attached);
        }
        else if (_holes) Row.RemoveAll(static v => !v.Attached);
        _stale = _holes = false;
        return Row;
    }

    public static void Came() => _stale = true;
    public static void Left() => _holes = true;
    /// <summary>Siblings have changed places.</summary>
    public static void Rearranged() => _stale = true;

    internal static void Clear()
    {
        Row.Clear();
        _stale = true;
    }
}
