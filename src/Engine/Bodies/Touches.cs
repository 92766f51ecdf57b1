using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>
/// Who touches whom. After each step the pairs are compared with those before: who is new is told, who has parted too.
/// What parts them at once, such as switching a collider off, ends it inside that call. So starts and ends always balance.
/// </summary>
static class Touches
{
    /// <summary>Resting things tremble a little; a gap of this width is not a parting.</summary>
    const float Gap = 0.02f;

    static readonly Dictionary<(long, long), Pair> Live = [];
    static readonly Dictionary<ulong, Piece> Pieces = [];
    static readonly List<Pair> Fresh = [], Parted = [];
    static readonly List<Collider> Feelers = [], Movers = [];
    static long _step;

    /// <summary>Objects that touch others and were moved by the game since their touches were last looked at.</summary>
    public static readonly List<SceneObject> Shaken = [];
    /// <summary>While above 0 nobody parts: the simulation moves things, or one is on its way to another parent.</summary>
    public static int Patience;

    public static void Know(Piece piece) => Pieces.Add(piece.ShapeId, piece);
    public static void Forget(Piece piece) => Pieces.Remove(piece.ShapeId);

    public static void Update()
    {
        _step++;
        FindHits();
        FindOverlaps();
        Shaken.Clear();
        foreach (var pair in Live.Values) if (pair.Seen != _step && !pair.Held && !Lasts(pair)) Parted.Add(pair);
        EndParted();
        if (Fresh.Count > 1) Fresh.Sort(static (a, b) => (a.A.Serial, a.B.Serial).CompareTo((b.A.Serial, b.B.Serial)));
        for (var i = 0; i < Fresh.Count; i++) if (!Fresh[i].Over) Fresh[i].Start();
        Fresh.Clear();
    }

    /// <summary>The simulation knows what has hit a falling thing, also when it has bounced off within the step.</summary>
    static void FindHits()
    {
        var data = BodyWorld.Native.RawData;
        Find(data.ActiveContacts);
        Find(data.InactiveContacts);

        static void Find(Span<ContactData> contacts)
        {
            foreach (ref var contact in contacts)
            {
                if (contact.UsageMask == 0 || !Pieces.TryGetValue(contact.Key.Key1, out var a) || !Pieces.TryGetValue(contact.Key.Key2, out var b)) continue;
                Mark(a.Collider, b.Collider, false, contact.Body1.Data.Position + contact.Contact0.RelativePosition1);
            }
        }
    }

    /// <summary>Triggers, and solid things of which none falls, are not the simulation's business.</summary>
    static void FindOverlaps()
    {
        Feelers.Clear();
        Movers.Clear();
        foreach (var collider in BodyWorld.Colliders)
        {
            collider.Look();
            if (collider.Moved) Movers.Add(collider);
            if (collider.Trigger || collider.Chunk is { Body: not null, Dynamic: false }) Feelers.Add(collider);
        }
        // Two that both stay where they are go on as before.
        foreach (var feeler in Feelers)
            foreach (var other in feeler.Moved ? BodyWorld.Colliders : Movers)
                if (feeler.Box.Touches(other.Box)) Compare(feeler, other);
    }

    static void Compare(Collider a, Collider b)
    {
        var trigger = a.Trigger || b.Trigger;
        if (ReferenceEquals(a, b) || a.Chunk == b.Chunk || !BodyWorld.Meets(a.Object.Layer, b.Object.Layer)) return;
        if (a.Chunk?.Body is null && b.Chunk?.Body is null) return;
        if (!trigger && b.Chunk is { Dynamic: true }) return;
        if (Live.TryGetValue(Key(a, b), out var known) && known.Seen == _step) return;
        if (Near(a, b, trigger ? 0 : Gap / 2)) Mark(a, b, trigger, (Vector3.Max(a.Box.Min, b.Box.Min) + Vector3.Min(a.Box.Max, b.Box.Max)) / 2);
    }

    static bool Lasts(Pair pair)
    {
        var (a, b) = (pair.A, pair.B);
        return !a.Moved && !b.Moved || !pair.Trigger && Near(a, b, Gap);
    }

    static bool Near(Collider a, Collider b, float gap)
    {
        Form one = a.Form, two = b.Form;
        if (NarrowPhase.Overlap(one, two, JQuaternion.Identity, JVector.Zero)) return true;
        return gap > 0 && NarrowPhase.Distance(one, two, JQuaternion.Identity, JVector.Zero, out _, out _, out _, out var distance) && distance <= gap;
    }

    static void Mark(Collider a, Collider b, bool trigger, Vector3 point)
    {
        if (a.Serial > b.Serial) (a, b) = (b, a);
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(Live, (a.Serial, b.Serial), out var known);
        a.Object.Touching = b.Object.Touching = true;
        if (!known) Fresh.Add(pair = new(a, b, trigger, (b.Chunk?.SpeedBefore ?? default) - (a.Chunk?.SpeedBefore ?? default), point));
        pair!.Seen = _step;
    }

    static (long, long) Key(Collider a, Collider b) => a.Serial < b.Serial ? (a.Serial, b.Serial) : (b.Serial, a.Serial);

    // ---- ends inside a call ----

    public static void End(Collider collider) => End(pair => ReferenceEquals(pair.A, collider) || ReferenceEquals(pair.B, collider));

    /// <summary>What it still touches afterwards is told anew.</summary>
    public static void End(Chunk chunk)
    {
        foreach (var collider in BodyWorld.Colliders) if (collider.Chunk == chunk) collider.Forget();
        End(pair => pair.A.Chunk == chunk || pair.B.Chunk == chunk);
    }

    static void End(Predicate<Pair> which)
    {
        if (Live.Count == 0) return;
        foreach (var pair in Live.Values.Where(t => which(t)).ToArray()) End(pair);
    }

    /// <summary>Who was put somewhere else ends his touches inside that call; who only creeps away does so in the next step.</summary>
    public static void PartShaken()
    {
        if (Patience > 0 || Shaken.Count == 0) return;
        foreach (var o in Shaken) o.Touching = false;
        foreach (var pair in Live.Values)
        {
            if (!Shaken.Contains(pair.A.Object) && !Shaken.Contains(pair.B.Object)) continue;
            var (a, b) = (pair.A.Bounds, pair.B.Bounds);
            if (pair.Held || b.Touches(new(a.Min - new Vector3(Gap), a.Max + new Vector3(Gap)))) pair.A.Object.Touching = pair.B.Object.Touching = true;
            else Parted.Add(pair);
        }
        Shaken.Clear();
        EndParted();
    }

    static void EndParted()
    {
        if (Parted.Count == 0) return;
        // Who hears of an end may end others.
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
        Pieces.Clear();
        Fresh.Clear();
        Parted.Clear();
        Feelers.Clear();
        Movers.Clear();
        Shaken.Clear();
        Patience = 0;
    }
}
