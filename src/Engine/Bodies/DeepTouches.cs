using Jitter2.Dynamics;

namespace Engine.Bodies;

/// <summary>Asks the simulation after each step which things in space touch.</summary>
static class DeepTouches
{
    static readonly Dictionary<ulong, Piece> Pieces = [];

    public static void Know(Piece piece) => Pieces.Add(piece.ShapeId, piece);
    public static void Forget(Piece piece) => Pieces.Remove(piece.ShapeId);

    public static void Update()
    {
        Touches.Begin();
        var data = BodyWorld.Native.RawData;
        FindHits(data.ActiveContacts);
        FindHits(data.InactiveContacts);
        Overlaps<DeepShape>.Find(BodyWorld.Colliders);
        Touches.Finish<DeepShape>();
    }

    /// <summary>The simulation knows what a falling thing has hit, even when it has already bounced off within the same step.</summary>
    static void FindHits(Span<ContactData> contacts)
    {
        foreach (ref var contact in contacts)
        {
            if (contact.UsageMask == 0 || !Pieces.TryGetValue(contact.Key.Key1, out var a) || !Pieces.TryGetValue(contact.Key.Key2, out var b)) continue;
            Touches.Mark(a.Collider, b.Collider, false, contact.Body1.Data.Position + contact.Contact0.RelativePosition1);
        }
    }

    /// <summary>Ends all touches of a chunk. What it still touches afterwards is reported as new.</summary>
    public static void End(Chunk chunk)
    {
        foreach (var collider in BodyWorld.Colliders) if (collider.Chunk == chunk) collider.Forget();
        Touches.End(pair => pair.A is DeepShape a && a.Chunk == chunk || pair.B is DeepShape b && b.Chunk == chunk);
    }

    public static void Clear()
    {
        Pieces.Clear();
        Overlaps<DeepShape>.Clear();
    }
}
