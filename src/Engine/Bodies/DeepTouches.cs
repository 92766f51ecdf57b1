using Jitter2.Dynamics;

namespace Engine.Bodies;

/// <summary>Asks the simulation of the space who touches after a step.</summary>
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

    /// <summary>The simulation knows what has hit a falling thing, also when it has bounced off within the step.</summary>
    static void FindHits(Span<ContactData> contacts)
    {
        foreach (ref var contact in contacts)
        {
            if (contact.UsageMask == 0 || !Pieces.TryGetValue(contact.Key.Key1, out var a) || !Pieces.TryGetValue(contact.Key.Key2, out var b)) continue;
            Touches.Mark(a.Collider, b.Collider, false, contact.Body1.Data.Position + contact.Contact0.RelativePosition1);
        }
    }

    /// <summary>What it still touches afterwards is told anew.</summary>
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
