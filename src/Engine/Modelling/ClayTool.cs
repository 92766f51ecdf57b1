namespace Engine.Modelling;

/// <summary>Adds pieces of one colour to the clay.</summary>
public readonly struct ClayTool
{
    readonly Clay clay;
    readonly Use use;
    readonly Color color;
    readonly float melt;
    readonly bool twice, crisp;
    readonly string only;

    internal ClayTool(Clay clay, Use use, Color color, float melt, string only = "")
    {
        this.clay = clay;
        this.use = use;
        this.color = color;
        this.melt = melt;
        this.only = only;
    }

    ClayTool(ClayTool like, float melt, bool twice, bool crisp)
    {
        this = like;
        (this.melt, this.twice, this.crisp) = (melt, twice, crisp);
    }

    /// <summary>Adds everything a second time, mirrored, on the bone of the other side.</summary>
    public ClayTool Twice => new(this, melt, true, crisp);

    /// <summary>Gives the colour a sharp edge. Otherwise it changes gradually into the next one.</summary>
    public ClayTool Crisp => new(this, melt, twice, true);

    /// <summary>Adds a ball, or an egg with three different radii, turned by these angles.</summary>
    public void Ball(string bone, Vector3 at, Vector3 radii, Vector3 angles = default) =>
        Put(new Lump { Form = Form.Egg, Bone = clay.Number(bone), A = clay.Place(bone) + at, Size = radii, Turn = Turns.Of(angles) });

    /// <summary>Adds a box with round edges and this total size.</summary>
    public void Box(string bone, Vector3 at, Vector3 size, float round, Vector3 angles = default) =>
        Put(new Lump { Form = Form.Box, Bone = clay.Number(bone), A = clay.Place(bone) + at, Size = size / 2, Radius = round, Turn = Turns.Of(angles) });

    /// <summary>Adds a limb between two points, with a thickness at each. A <paramref name="flat"/> below 1 makes it flatter from front to back.</summary>
    public void Limb(string bone, Vector3 from, Vector3 to, float fromRadius, float toRadius, float flat = 1) =>
        Put(new Lump
        {
            Form = Form.Limb, Bone = clay.Number(bone), A = clay.Place(bone) + from, B = clay.Place(bone) + to,
            Radius = fromRadius, EndRadius = toRadius, Size = new(1, 1, flat), Turn = Quaternion.Identity,
        });

    /// <summary>Adds a soft curve from joint to joint, with a thickness at each. Every piece belongs to the bone where it begins.
    /// Only the first piece is melted into the body. The others already share their ends and would get too thick there.</summary>
    public void Chain(params ReadOnlySpan<(string Bone, float Radius)> joints)
    {
        Span<Vector4> points = stackalloc Vector4[joints.Length];
        for (var i = 0; i < joints.Length; i++) points[i] = new(clay.Place(joints[i].Bone), joints[i].Radius);
        var last = points[0];
        for (var i = 0; i + 1 < joints.Length; i++)
        {
            var (before, after) = (points[Math.Max(i - 1, 0)], points[Math.Min(i + 2, joints.Length - 1)]);
            var steps = Bent(before, points[i], points[i + 1]) || Bent(points[i], points[i + 1], after) ? 4 : 1;
            for (var step = 1; step <= steps; step++)
            {
                var next = Between(before, points[i], points[i + 1], after, step / (float)steps);
                var at = clay.Place(joints[i].Bone);
                (i + step == 1 ? this : new(this, MathF.Min(melt, steps > 1 ? 0 : 0.006f), twice, crisp))
                    .Limb(joints[i].Bone, last.AsVector3() - at, next.AsVector3() - at, last.W, next.W);
                last = next;
            }
        }

        static bool Bent(Vector4 a, Vector4 b, Vector4 c) => a != b && b != c && Calc.Angle((b - a).AsVector3(), (c - b).AsVector3()) > 6;
    }

    /// <summary>A point between the two middle ones, on a smooth curve through all four (Catmull-Rom).</summary>
    static Vector4 Between(Vector4 a, Vector4 b, Vector4 c, Vector4 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    /// <summary>Adds a curve from one point to another that is pulled towards a third one.</summary>
    public void Bow(string bone, Vector3 from, Vector3 pull, Vector3 to, float fromRadius, float toRadius, int steps = 5)
    {
        var last = from;
        for (var i = 1; i <= steps; i++)
        {
            var t = i / (float)steps;
            var next = Vector3.Lerp(Vector3.Lerp(from, pull, t), Vector3.Lerp(pull, to, t), t);
            (i == 1 ? this : new(this, 0, twice, crisp)).Limb(bone, last, next, float.Lerp(fromRadius, toRadius, (i - 1f) / steps), float.Lerp(fromRadius, toRadius, t));
            last = next;
        }
    }

    void Put(Lump lump)
    {
        lump = lump with { Use = use, Color = color, Melt = melt, Only = only };
        // A colour with a sharp edge must not spread into the skin around it.
        Mirrored(crisp ? lump with { Color = Color.Clear } : lump);
        if (!crisp) return;
        // A melted seam is a little thicker, and the colour has to cover that too.
        var edge = 0.004f + melt * 0.18f;
        Mirrored(lump with { Use = Use.Patch, Size = lump.Form == Form.Egg ? lump.Size + new Vector3(edge) : lump.Size, Radius = lump.Radius + edge, EndRadius = lump.EndRadius + edge });
    }

    void Mirrored(Lump lump)
    {
        clay.Lumps.Add(lump);
        if (!twice) return;
        var name = clay.Bones[lump.Bone].Name;
        var mirror = new Vector3(-1, 1, 1);
        clay.Lumps.Add(lump with
        {
            Bone = clay.Number(name.Replace("Left", "Right")), A = lump.A * mirror, B = lump.B * mirror,
            Turn = new(lump.Turn.X, -lump.Turn.Y, -lump.Turn.Z, lump.Turn.W),
        });
    }
}
