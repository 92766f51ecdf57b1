using Engine.Interface;
using Jitter2.Collision;
using Jitter2.LinearMath;
using Form = Engine.Bodies.Form;
using NativeShape = nkast.Aether.Physics2D.Collision.Shapes.Shape;

namespace Engine.FlatBodies;

/// <summary>
/// A collider in the plane of x and y. The depth of its object matters only to fingers. On an interface, where a unit is a pixel,
/// it reports its touches also without a body.
/// </summary>
public abstract class FlatShape : Collider
{
    /// <summary>
    /// A platform: things that come from below or from the side pass through it, and their touches are reported all the same. Up is its object's up.
    /// </summary>
    public bool OneWay { get; set; }
    /// <summary>Its own grip and bounce; with null those of its body count.</summary>
    public float? Grip { get; set; }
    public float? Bounce { get; set; }

    /// <summary>The body that it belongs to, on its object or above it.</summary>
    public FlatBody? Body => Chunk?.Body;

    /// <summary>The number of convex parts that it consists of.</summary>
    internal virtual int Parts => 1;
    internal abstract Kernel Part(int index);
    internal virtual Bounds LocalBounds => Part(0).Bounds;
    /// <summary>The height of its upper side at this x, in its own space.</summary>
    internal virtual float TopAt(float x) => LocalBounds.Max.Y;
    /// <summary>Adds the shape in the form that the simulation needs.</summary>
    internal virtual void Cast(in Matrix3x2 by, List<NativeShape> into)
    {
        for (var i = 0; i < Parts; i++) FlatForms.Cast(Part(i), by, into);
    }

    public override Bounds Bounds
    {
        get
        {
            var box = LocalBounds;
            return new Bounds(box.Min with { Z = 0 }, box.Max with { Z = 0 }).Moved(Object.Matrix);
        }
    }

    /// <summary>Null until the next step, on an interface, and for a trigger without a body.</summary>
    internal FlatChunk? Chunk;
    /// <summary>Its solid form in the simulation; a trigger has none.</summary>
    internal FlatPiece? Piece;
    internal override SceneObject? Carrier => Chunk?.Body?.Object;
    internal override bool Falls => Chunk is { Dynamic: true };
    internal override bool Away => Chunk is { Simulated: false };
    internal override Vector3 SpeedBefore => (Chunk?.SpeedBefore ?? default).Deep();
    internal override Bounds Reach => LocalBounds.Moved(FlatForms.Flatten(Object.Matrix));
    internal override bool OnInterface => onInterface;

    Matrix4x4 matrix;
    (int, Kernel) form;
    bool onInterface;

    internal override void Look()
    {
        var (matrix, form) = (FlatForms.Flatten(Object.StillMatrix), (Parts, Part(0)));
        Moved = matrix != this.matrix || form != this.form;
        if (!Moved) return;
        (this.matrix, this.form) = (matrix, form);
        Box = LocalBounds.Moved(matrix);
    }

    internal override void Forget() => matrix = default;

    internal override bool Near(Collider other, float gap)
    {
        var (one, two) = (this, (FlatShape)other);
        // A road has hundreds of parts, and only those near the wheel need to be checked exactly.
        if (one.Parts < two.Parts) (one, two) = (two, one);
        if (!Matrix4x4.Invert(one.matrix, out var home)) return false;
        var reach = new Bounds(two.Box.Min - new Vector3(gap), two.Box.Max + new Vector3(gap)).Moved(home);
        for (int i = 0, count = one.Parts; i < count; i++)
        {
            var part = one.Part(i);
            if (!part.Bounds.Touches(reach)) continue;
            var form = new Form(part, one.matrix);
            for (int k = 0, others = two.Parts; k < others; k++)
            {
                var its = new Form(two.Part(k), two.matrix);
                if (NarrowPhase.Overlap(form, its, JQuaternion.Identity, JVector.Zero)) return true;
                if (gap > 0 && NarrowPhase.Distance(form, its, JQuaternion.Identity, JVector.Zero, out _, out _, out _, out var distance) && distance <= gap) return true;
            }
        }
        return false;
    }

    /// <summary>Whether a point of the plane lies inside it now.</summary>
    public bool Contains(Vector2 point)
    {
        var place = FlatForms.Flatten(Object.Matrix);
        if (!LocalBounds.Moved(place).Contains(point.Deep())) return false;
        for (int i = 0, count = Parts; i < count; i++) if (NarrowPhase.PointTest(new Form(Part(i), place), point.Deep())) return true;
        return false;
    }

    /// <summary>Whether it reaches into an area of the plane now.</summary>
    public bool Touches(Rect area)
    {
        var place = FlatForms.Flatten(Object.Matrix);
        var (box, form) = (new Bounds(area.Corner.Deep(-1), new(area.Right, area.Top, 1)), new Form(FlatForms.Box(area.Center, area.Size / 2), Matrix4x4.Identity));
        for (int i = 0, count = Parts; i < count; i++)
            if (Part(i).Bounds.Moved(place).Touches(box) && NarrowPhase.Overlap(new Form(Part(i), place), form, JQuaternion.Identity, JVector.Zero)) return true;
        return false;
    }

    internal override bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal)
    {
        distance = direction.Z == 0 ? 0 : -start.Z / direction.Z;
        normal = new(0, 0, -MathF.Sign(direction.Z));
        if (distance <= 0) return false;
        var point = (start + direction * distance) with { Z = 0 };
        if (!LocalBounds.Contains(point)) return false;
        for (int i = 0, count = Parts; i < count; i++) if (NarrowPhase.PointTest(new Form(Part(i), Matrix4x4.Identity), point)) return true;
        return false;
    }

    /// <summary>Where a ray in the plane enters it.</summary>
    internal bool Enters(Vector2 start, Vector2 direction, float length, out float distance, out Vector2 normal)
    {
        (distance, normal) = (length, default);
        var place = FlatForms.Flatten(Object.Matrix);
        var ray = new Ray(start.Deep(), direction.Deep());
        // Converts the ray into the shape's own space, where its bounds can be used directly.
        if (!Matrix4x4.Invert(place, out var home)) return false;
        var inside = new Ray(Vector3.Transform(ray.Start, home), Vector3.TransformNormal(ray.Direction, home));
        if (inside.To(LocalBounds) is var away && (away < 0 || away > length)) return false;
        var met = false;
        for (int i = 0, count = Parts; i < count; i++)
        {
            var part = Part(i);
            var near = inside.To(part.Bounds);
            if (near < 0 || near > distance) continue;
            // Starts near the shape, because from far away the result would be inexact.
            near = MathF.Max(0, near - 1);
            if (!NarrowPhase.RayCast(new Form(part, place), ray.At(near), ray.Direction, out var rest, out var side)) continue;
            if (near + rest >= distance || near + rest <= 0) continue;
            (distance, normal, met) = (near + rest, new(side.X, side.Y), true);
        }
        return met;
    }

    /// <summary>Its farthest point in a direction.</summary>
    internal Vector2 Farthest(Vector2 way)
    {
        var place = FlatForms.Flatten(Object.StillMatrix);
        var (best, most) = (Vector2.Zero, float.MinValue);
        for (int i = 0, count = Parts; i < count; i++)
        {
            var point = new Form(Part(i), place).Farthest(way.Deep()).Flat();
            if (Vector2.Dot(point, way) is var reach && reach > most) (best, most) = (point, reach);
        }
        return best;
    }

    /// <summary>Whether it hides the other one where both are under a finger: it is nearer, or it is drawn later.</summary>
    internal bool Covers(FlatShape other)
    {
        var (mine, its) = (Object.Matrix.M43, other.Object.Matrix.M43);
        if (mine != its) return mine < its;
        var (order, under) = (Object.Get<Visual>()?.Order ?? 0, other.Object.Get<Visual>()?.Order ?? 0);
        return order != under ? order > under : Serial > other.Serial;
    }

    /// <summary>Called when it was switched on or when one of its parents was moved below another one.</summary>
    internal void Arrive() => onInterface = Canvas.Of(Object) is not null;

    internal override void Attach()
    {
        Arrive();
        FlatWorld.Join(this);
    }

    internal override void Detach()
    {
        FlatWorld.Leave(this);
        base.Detach();
    }
}
