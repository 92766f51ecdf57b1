using Engine.FlatBodies;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;
using NativeWorld = Jitter2.World;

namespace Engine.Bodies;

/// <summary>Simulates everything that falls, pushes and touches. Each step is 1/60 s long, and the same input always gives the same result.</summary>
public static class BodyWorld
{
    internal static readonly List<DeepShape> Colliders = [];
    static readonly List<Chunk> Chunks = [];
    static readonly List<Body> Bodies = [];
    static NativeWorld? native;
    static bool regroup;

    /// <summary>The pull that makes things fall. Changing it wakes all sleeping things.</summary>
    public static Vector3 Gravity
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (native is not null) native.Gravity = value;
            foreach (var body in Bodies) body.Chunk!.Wake();
        }
    } = EarthGravity;

    public static Vector3 EarthGravity => new(0, -9.81f, 0);

    /// <summary>For tests and tools: makes two colliders report a touch, wherever they are, until <see cref="Part"/> is called or one of them is gone.</summary>
    public static void Raise(Collider a, Collider b, Vector3 speed = default, Vector3 point = default) => Touches.Raise(a, b, speed, point);
    public static void Part(Collider a, Collider b) => Touches.Part(a, b);

    internal static NativeWorld Native => native ??= new()
    {
        SubstepCount = 2,
        SolveMode = SolveMode.Deterministic,
        Gravity = Gravity,
        BroadPhaseFilter = new LayerFilter()
    };

    internal static void Step(float seconds)
    {
        // Without a body nothing can touch. Most games have none and only look for what is under the finger.
        if (Bodies.Count == 0)
        {
            if (Chunks.Count == 0) Empty();
            return;
        }
        Gather();
        for (var i = 0; i < Chunks.Count; i++) Chunks[i].Follow(seconds);
        Native.Step(seconds, multiThread: false);
        Touches.Patience++;
        for (var i = 0; i < Chunks.Count; i++) Chunks[i].Lead(seconds);
        Touches.Patience--;
        DeepTouches.Update();
    }

    /// <summary>The simulation remembers the things that it moved last, and with them their whole scene.</summary>
    static void Empty()
    {
        native?.Dispose();
        native = null;
    }

    // ---- which collider belongs to which body ----

    internal static void Join(DeepShape collider)
    {
        collider.LiveIndex = Colliders.Count;
        Colliders.Add(collider);
        regroup = true;
    }

    internal static void Leave(DeepShape collider)
    {
        var last = Colliders[^1];
        Colliders[collider.LiveIndex] = last;
        last.LiveIndex = collider.LiveIndex;
        Colliders.RemoveAt(Colliders.Count - 1);
        Put(collider, null);
    }

    internal static Chunk Join(Body body)
    {
        Bodies.Add(body);
        regroup = true;
        return Add(new Chunk(Native, body.Object, body));
    }

    internal static void Leave(Body body)
    {
        Bodies.Remove(body);
        foreach (var collider in Colliders) if (collider.Chunk == body.Chunk) Put(collider, null);
        Remove(body.Chunk!);
        regroup = true;
    }

    /// <summary>To be called when an object has a new parent or a collider has become a trigger.</summary>
    internal static void Regroup()
    {
        regroup = true;
        FlatWorld.Regroup();
    }

    /// <summary>Gives each collider to the nearest body above it.</summary>
    internal static void Gather()
    {
        if (!regroup) return;
        regroup = false;
        foreach (var collider in Colliders)
        {
            Body? owner = null;
            for (var up = collider.Object; up is not null && owner is null; up = up.Parent) owner = up.Get<Body>() is { On: true } body ? body : null;
            var stays = collider.Trigger == collider.Piece is null && (owner is null ? collider.Chunk is null or { Body: null } : collider.Chunk == owner.Chunk);
            if (stays && (collider.Chunk is not null || collider.Trigger)) continue;
            Put(collider, owner?.Chunk ?? (collider.Trigger ? null : Add(new Chunk(Native, collider.Object, null))));
        }
    }

    static void Put(DeepShape collider, Chunk? chunk)
    {
        if (collider.Chunk is { } old)
        {
            if (collider.Piece is { } piece) old.Drop(piece);
            if (old.Body is null) Remove(old);
        }
        (collider.Chunk, collider.Piece) = (chunk, chunk is null || collider.Trigger ? null : new Piece(collider));
        if (collider.Piece is { } fresh) chunk!.Add(fresh);
        collider.Forget();
    }

    static Chunk Add(Chunk chunk)
    {
        chunk.Index = Chunks.Count;
        Chunks.Add(chunk);
        return chunk;
    }

    static void Remove(Chunk chunk)
    {
        var last = Chunks[^1];
        Chunks[chunk.Index] = last;
        last.Index = chunk.Index;
        Chunks.RemoveAt(Chunks.Count - 1);
        chunk.Remove();
    }

    internal static void Clear()
    {
        Touches.Clear();
        DeepTouches.Clear();
        Colliders.Clear();
        SkinShape.Live.Clear();
        Chunks.Clear();
        Bodies.Clear();
        Empty();
        regroup = false;
        Gravity = EarthGravity;
    }

    sealed class LayerFilter : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
            a is Piece one && b is Piece two && Layers.Meets(one.Collider.Object.Layer, two.Collider.Object.Layer);
    }
}
