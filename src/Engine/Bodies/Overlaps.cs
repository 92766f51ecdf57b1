namespace Engine.Bodies;

/// <summary>Finds the overlaps that no simulation finds: those with triggers, and those between solid things that don't fall.</summary>
static class Overlaps<T> where T : Collider
{
    static readonly List<T> Feelers = [], Movers = [];

    public static void Find(List<T> all)
    {
        foreach (var collider in all)
        {
            collider.Look();
            if (collider.Moved) Movers.Add(collider);
            if (collider.Trigger || collider is { Carrier: not null, Falls: false }) Feelers.Add(collider);
        }
        // When neither of two colliders has moved, nothing changes between them.
        foreach (var feeler in Feelers)
            foreach (var other in feeler.Moved ? all : Movers)
                if (feeler.Box.Touches(other.Box)) Compare(feeler, other);
        Clear();
    }

    static void Compare(T a, T b)
    {
        var trigger = a.Trigger || b.Trigger;
        if (ReferenceEquals(a, b) || a.Away || b.Away || !trigger && b.Falls || !Layers.Meets(a.Object.Layer, b.Object.Layer)) return;
        // At least one of them must have a body, and not both the same one. On the interface nothing has weight, so there it doesn't matter.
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
