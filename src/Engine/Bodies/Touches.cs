using System.Runtime.InteropServices;

namespace Engine.Bodies;

/// <summary>
/// Keeps track of who touches whom, for both kinds of colliders. After each step the pairs that touch are compared with those of the last step, and begins
/// and ends are reported. What ends a touch at once, such as switching a collider off, reports the end inside that call. So each begin gets its end.
/// </summary>
static class Touches
{
    /// <summary>Resting things tremble a little, so a gap of this width doesn't end a touch yet.</summary>
    public const float Gap = 0.02f;

    static readonly Dictionary<(long, long), Pair> Live = [];
    static readonly List<Pair> Fresh = [], Parted = [];
    static long step;

    /// <summary>Objects that touch others and were moved by the game since the last check.</summary>
    public static readonly List<SceneObject> Shaken = [];
    /// <summary>While this is above 0 no touch ends: the simulation is moving things, or an object is changing its parent.</summary>
    public static int Patience;

    // ---- a check of all colliders of one kind: Begin, Mark for each pair that touches, Finish ----

    public static void Begin() => step++;

    public static bool Marked(Collider a, Collider b) => Live.TryGetValue(Key(a, b), out var known) && known.Seen == step;

    public static void Mark(Collider a, Collider b, bool trigger, Vector3 point)
    {
        if (a.Serial > b.Serial) (a, b) = (b, a);
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(Live, (a.Serial, b.Serial), out var known);
        a.Object.Touching = b.Object.Touching = true;
        if (!known) Fresh.Add(pair = new(a, b, trigger, b.SpeedBefore - a.SpeedBefore, point));
        pair!.Seen = step;
    }

    public static void Finish<T>() where T : Collider
    {
        Shaken.Clear();
        foreach (var pair in Live.Values) if (pair.Seen != step && pair.A is T && !pair.Held && !Lasts(pair)) Parted.Add(pair);
        EndParted();
        if (Fresh.Count > 1) Fresh.Sort(static (a, b) => (a.A.Serial, a.B.Serial).CompareTo((b.A.Serial, b.B.Serial)));
        for (var i = 0; i < Fresh.Count; i++) if (!Fresh[i].Over) Fresh[i].Start();
        Fresh.Clear();
    }

    static bool Lasts(Pair pair) => !pair.A.Moved && !pair.B.Moved || !pair.Trigger && pair.A.Near(pair.B, Gap);

    static (long, long) Key(Collider a, Collider b) => a.Serial < b.Serial ? (a.Serial, b.Serial) : (b.Serial, a.Serial);

    // ---- ends inside a call ----

    public static void End(Collider collider) => End(pair => ReferenceEquals(pair.A, collider) || ReferenceEquals(pair.B, collider));

    public static void End(Predicate<Pair> which)
    {
        if (Live.Count == 0) return;
        foreach (var pair in Live.Values.Where(t => which(t)).ToArray()) End(pair);
    }

    /// <summary>A thing that was put somewhere else ends its touches inside that call; one that only moves away slowly ends them in the next step.</summary>
    public static void PartShaken()
    {
        if (Patience > 0 || Shaken.Count == 0) return;
        foreach (var o in Shaken) o.Touching = false;
        foreach (var pair in Live.Values)
        {
            if (!Shaken.Contains(pair.A.Object) && !Shaken.Contains(pair.B.Object)) continue;
            var near = pair.A.Reach;
            if (pair.Held || pair.B.Reach.Touches(new(near.Min - new Vector3(Gap), near.Max + new Vector3(Gap)))) pair.A.Object.Touching = pair.B.Object.Touching = true;
            else Parted.Add(pair);
        }
        Shaken.Clear();
        EndParted();
    }

    static void EndParted()
    {
        if (Parted.Count == 0) return;
        // A listener that is told about one end may end other touches.
        var parted = Parted.ToArray();
        Parted.Clear();
        foreach (var pair in parted) End(pair);
    }

    static void End(Pair pair)
    {
        if (pair.Over) return;
        Live.Remove(Key(pair.A, pair.B));
        pair.End();
    }

    // ---- by hand ----

    public static void Raise(Collider a, Collider b, Vector3 speed, Vector3 point)
    {
        if (Live.ContainsKey(Key(a, b))) return;
        var pair = Live[Key(a, b)] = new(a, b, a.Trigger || b.Trigger, speed, point) { Held = true };
        pair.Start();
    }

    public static void Part(Collider a, Collider b)
    {
        if (Live.TryGetValue(Key(a, b), out var pair)) End(pair);
    }

    public static void Clear()
    {
        Live.Clear();
        Fresh.Clear();
        Parted.Clear();
        Shaken.Clear();
        Patience = 0;
    }
}
