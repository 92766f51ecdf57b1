namespace Engine.Bodies;

/// <summary>Finds who overlaps whom where no simulation does: with triggers, and among solid things of which none falls.</summary>
static class Overlaps<T> where T : Collider
{
    static readonly List<T> Feelers = [], Movers = [];

    public static void Find(List<T> all)
    {
        Feelers.Clear();
        Movers.Clear();
        foreach (var collider in all)
        {
            collider.Look();
            if (collider.Moved) Movers.Add(collider);
            if (collider.Trigger || collider is { Carrier: not null, Falls: false }) Feelers.Add(collider);
        }
        // Two that both stay where they are go on as before.
        foreach (var feeler in Feelers)
            foreach (var other in feeler.Moved ? all : Movers)
                if (feeler.Box.Touches(other.Box)) Compare(feeler, other);
    }

    static void Compare(T a, T b)
    {
        var trigger = a.Trigger || b.Trigger;
        if (ReferenceEquals(a, b) || a.Away || b.Away || !trigger && b.Falls || !Layers.Meets(a.Object.Layer, b.Object.Layer)) return;
        // One of the two must have a body, not the same, except on the interface, where nothing has weight.
        if (a.OnInterface != b.OnInterface || !a.OnInterface && ReferenceEquals(a.Carrier, b.Carrier)) return;
        if (Touches.Marked(a, b)) return;
        if (a.Near(b, trigger ? 0 : Touches.Gap / 2)) Touches.Mark(a, b, trigger, (Vector3.Max(a.Box.Min, b.Box.Min) + Vector3.Min(a.Box.Max, b.Box.Max)) / 2);
    }

    public static void Clear()
    {
        Feelers.Clear();
        Movers.Clear();
    }
}
