using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;
using NativeWorld = nkast.Aether.Physics2D.Dynamics.World;

namespace Engine.FlatBodies;

/// <summary>
/// Simulates everything that falls, rolls and touches in the plane of x and y. Each step is 1/60 s long, and the same input always gives the same result.
/// <code>
/// hill.Add&lt;FlatEdge&gt;();                              // follows the sprite shape on the same object
/// ball.Add&lt;FlatBall&gt;(b => b.Radius = 0.5f);
/// ball.Add&lt;FlatBody&gt;(b => b.Bounce = 0.6f);           // without a body a shape is a wall
/// star.Add&lt;FlatBall&gt;(b => b.Trigger = true);          // calls OnTriggerStart on both sides
/// </code>
/// </summary>
public static class FlatWorld
{
    internal static readonly List<FlatShape> Shapes = [];
    static readonly List<FlatChunk> Chunks = [];
    static readonly List<FlatBody> Bodies = [];
    static readonly List<FlatJoint> Joints = [];
    static NativeWorld? native;
    static NativeBody? ground;
    static bool regroup;

    /// <summary>The pull that makes things fall here; <see cref="BodyWorld"/> has its own. Changing it wakes all sleeping things.</summary>
    public static Vector2 Gravity
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (native is not null) native.Gravity = FlatForms.To(value);
            foreach (var body in Bodies) body.Chunk!.Wake();
        }
    } = EarthGravity;

    public static Vector2 EarthGravity => new(0, -9.81f);

    internal static NativeWorld Native
    {
        get
        {
            if (native is not null) return native;
            native = new(FlatForms.To(Gravity));
            native.ContactManager.PreSolve = FlatTouches.Judge;
            return native;
        }
    }

    /// <summary>The body that stands for the world, for joints that are attached to it.</summary>
    internal static NativeBody Ground => ground ??= Native.CreateBody();

    internal static void Step(float seconds)
    {
        if (Shapes.Count == 0 && Bodies.Count == 0)
        {
            // The library's lists still hold what has left, and with it whole scenes.
            (native, ground) = (null, null);
            return;
        }
        Gather();
        if (Bodies.Count > 0)
        {
            for (var i = 0; i < Chunks.Count; i++) Chunks[i].Follow(seconds);
            for (var i = 0; i < Joints.Count; i++) Joints[i].Follow();
            Native.Step(seconds);
            Touches.Patience++;
            for (var i = 0; i < Chunks.Count; i++) Chunks[i].Lead();
            Touches.Patience--;
            for (var i = Joints.Count - 1; i >= 0; i--) Joints[i].Lead();
        }
        FlatTouches.Update();
    }

    // ---- which shape belongs to which body ----

    internal static void Join(FlatShape shape)
    {
        shape.LiveIndex = Shapes.Count;
        Shapes.Add(shape);
        regroup = true;
    }

    internal static void Leave(FlatShape shape)
    {
        var last = Shapes[^1];
        Shapes[shape.LiveIndex] = last;
        last.LiveIndex = shape.LiveIndex;
        Shapes.RemoveAt(Shapes.Count - 1);
        Put(shape, null);
    }

    internal static FlatChunk Join(FlatBody body)
    {
        Bodies.Add(body);
        regroup = true;
        return Add(new FlatChunk(Native, body.Object, body));
    }

    internal static void Leave(FlatBody body)
    {
        Bodies.Remove(body);
        foreach (var shape in Shapes) if (shape.Chunk == body.Chunk) Put(shape, null);
        Remove(body.Chunk!);
        regroup = true;
    }

    internal static void Join(FlatJoint joint) => Joints.Add(joint);
    internal static void Leave(FlatJoint joint) => Joints.Remove(joint);

    /// <summary>To be called when an object has a new parent or a shape has become a trigger.</summary>
    internal static void Regroup() => regroup = true;

    /// <summary>Gives each shape to the nearest body above it.</summary>
    internal static void Gather()
    {
        if (!regroup) return;
        regroup = false;
        foreach (var shape in Shapes) shape.Arrive();
        // Without a body nothing can fall or be hit.
        if (Bodies.Count == 0) return;
        FlatEdge.Join(Shapes);
        foreach (var shape in Shapes)
        {
            if (shape.OnInterface) continue;
            FlatBody? owner = null;
            for (var up = shape.Object; up is not null && owner is null; up = up.Parent) owner = up.Get<FlatBody>() is { On: true } body ? body : null;
            var chunk = owner?.Chunk ?? (shape.Trigger ? null : shape.Chunk is { Body: null } own ? own : Add(new(Native, shape.Object, null)));
            if (chunk != shape.Chunk || shape.Trigger != shape.Piece is null) Put(shape, chunk);
        }
        foreach (var chunk in Chunks)
        {
            chunk.Depth = 0;
            for (var up = chunk.Object.Parent; up is not null; up = up.Parent) chunk.Depth++;
        }
        // This sort keeps the order of equal ones, so the same game always steps in the same order.
        var sorted = Chunks.OrderBy(c => c.Depth).ToArray();
        Chunks.Clear();
        Chunks.AddRange(sorted);
    }

    static void Put(FlatShape shape, FlatChunk? chunk)
    {
        if (shape.Chunk is { } old)
        {
            if (shape.Piece is { } piece) old.Drop(piece);
            if (old.Body is null) Remove(old);
        }
        (shape.Chunk, shape.Piece) = (chunk, chunk is null || shape.Trigger ? null : new FlatPiece(shape));
        if (shape.Piece is { } fresh) chunk!.Add(fresh);
        shape.Forget();
    }

    static FlatChunk Add(FlatChunk chunk)
    {
        Chunks.Add(chunk);
        return chunk;
    }

    static void Remove(FlatChunk chunk)
    {
        Chunks.Remove(chunk);
        chunk.Remove();
    }

    internal static void Clear()
    {
        FlatTouches.Clear();
        Shapes.Clear();
        Chunks.Clear();
        Bodies.Clear();
        Joints.Clear();
        (native, ground) = (null, null);
        regroup = false;
        Gravity = EarthGravity;
    }
}
