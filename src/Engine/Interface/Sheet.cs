namespace Engine.Interface;

/// <summary>Everything visible on one canvas, in the order of the tree. It is drawn from the first to the last, and touches look for the last one first.</summary>
sealed class Sheet
{
    /// <summary>A visual, or an enclosure. An enclosure has two entries, one before and one after what is inside it.</summary>
    /// <param name="Part">What it is.</param>
    /// <param name="Around">The index of the innermost enclosure around it, or -1.</param>
    /// <param name="End">For the first entry of an enclosure: the index of its last one.</param>
    record struct Entry(Component Part, int Around, int End);

    readonly List<Entry> row = [];

    public void Read(SceneObject root)
    {
        row.Clear();
        Add(root, -1);
    }

    void Add(SceneObject thing, int around)
    {
        if (thing.Gone || !thing.ActiveInTree) return;
        var parts = thing.Parts;
        var first = row.Count;
        foreach (var part in parts)
            if (part is Enclosure { On: true })
            {
                row.Add(new(part, around, -1));
                around = row.Count - 1;
            }
        var inside = row.Count;
        foreach (var part in parts) if (part is Visual { On: true } and not HungCanvas) row.Add(new(part, around, -1));
        var children = thing.Children;
        for (var i = 0; i < children.Count; i++) Add(children[i], around);
        for (var i = inside - 1; i >= first; i--)
        {
            row[i] = row[i] with { End = row.Count };
            row.Add(new(row[i].Part, row[i].Around, -1));
        }
    }

    public void Draw(Painter painter)
    {
        for (var i = 0; i < row.Count; i++)
        {
            var entry = row[i];
            if (entry.Part is Enclosure enclosure)
            {
                if (entry.End < 0) enclosure.Close(painter);
                else if (!enclosure.Open(painter)) i = entry.End;
                continue;
            }
            var visual = (Visual)entry.Part;
            if (visual.Broken) continue;
            try { visual.Draw(painter); }
            catch (Exception e)
            {
                visual.Broken = true;
                Calls.Failed(visual, e);
            }
        }
    }

    /// <summary>The topmost element at this place that takes touches. Everything below <paramref name="except"/> is ignored.</summary>
    public SceneObject? Find(Vector3 screen, SceneObject? except)
    {
        for (var i = row.Count - 1; i >= 0; i--)
        {
            if (row[i].Part is not Element { TakesTouches: true, On: true, Gone: false } element || !element.Box.Contains(screen)) continue;
            var reached = true;
            for (var a = row[i].Around; reached && a >= 0; a = row[a].Around) reached = ((Enclosure)row[a].Part).Lets(screen);
            if (reached && !element.Object.IsBelow(except)) return element.Object;
        }
        return null;
    }

    /// <summary>All elements that take touches, whether something covers them or not.</summary>
    public IEnumerable<Element> Elements
    {
        get { foreach (var entry in row) if (entry.Part is Element { TakesTouches: true, On: true, Gone: false } element) yield return element; }
    }
}
