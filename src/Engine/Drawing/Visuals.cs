using Engine.Interface;

namespace Engine.Drawing;

/// <summary>
/// All switched-on visuals of the world, in the order of the tree. The tree is read again only when something was added or moved in it.
/// Visuals on a canvas are not here: the canvas draws them.
/// </summary>
static class Visuals
{
    static readonly List<Visual> Row = [];
    static bool stale, holes;

    public static List<Visual> InTreeOrder()
    {
        if (stale)
        {
            Row.Clear();
            foreach (var root in Scenes.Roots) Read(root);
        }
        else if (holes) Row.RemoveAll(static v => !v.Attached);
        stale = holes = false;
        return Row;
    }

    static void Read(SceneObject thing)
    {
        if (thing.Gone || !thing.ActiveInTree) return;
        var canvas = thing.Placer is Canvas;
        foreach (var part in thing.Parts) if (part is Visual { Attached: true } visual && (!canvas || visual is HungCanvas)) Row.Add(visual);
        if (canvas) return;
        for (var i = 0; i < thing.Children.Count; i++) Read(thing.Children[i]);
    }

    /// <summary>Changes whenever the list does, for code that keeps a list of its own.</summary>
    public static int Version { get; private set; }

    public static void Came() => Rearranged();
    public static void Left() { holes = true; Version++; }
    /// <summary>Siblings have changed places.</summary>
    public static void Rearranged() { stale = true; Version++; }
}
