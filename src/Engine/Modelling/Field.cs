namespace Engine.Modelling;

/// <summary>All pieces of a body as one melted shape. It knows the distance to the skin from any point, and the colour and bones there.</summary>
sealed class Field(Clay clay)
{
    readonly Lump[] flesh = [.. clay.Lumps.Where(l => l.Use is Use.Flesh or Use.Cut)];
    readonly Lump[] patches = [.. clay.Lumps.Where(l => l.Use == Use.Patch)];
    readonly Lump[] parts = [.. clay.Lumps.Where(l => l.Use == Use.Part)];

    readonly Lump[] fine = [.. clay.Lumps.Where(l => l.Use == Use.Fine)];

    public int Count => flesh.Length;
    public bool HasPatches => patches.Length > 0;
    public int Parts => parts.Length == 0 ? 1 : 1 + (int)parts.Max(p => p.Melt);
    public bool HasFine => fine.Length > 0;

    /// <summary>
    /// Searches for skin around a point, as far as <paramref name="reach"/>; false when there is none. It returns the pieces that matter there, in order.
    /// The first ones matter for the shape itself ("forming"), the others only for shade and bones.
    /// </summary>
    public bool Near(Vector3 middle, float reach, Span<int> near, out int count, out int forming, out float sign)
    {
        Span<float> distances = stackalloc float[flesh.Length];
        var nearest = float.MaxValue;
        for (var i = 0; i < flesh.Length; i++)
        {
            distances[i] = flesh[i].Distance(middle);
            if (flesh[i].Use == Use.Flesh) nearest = MathF.Min(nearest, distances[i]);
        }
        (count, forming, sign) = (0, 0, nearest < 0 ? -1 : 1);
        // The distance to eggs and flat shapes isn't exact, and a melted seam is a little thicker.
        if (nearest > reach * 1.3f + 0.02f) return false;
        for (var i = 0; i < flesh.Length; i++)
            if (distances[i] < nearest + reach * 2.6f + MathF.Max(flesh[i].Melt, 0.01f)) near[count++] = i;
        forming = count;
        for (var i = 0; i < flesh.Length; i++)
            if (!near[..forming].Contains(i) && distances[i] < MathF.Max(nearest, 0) + reach * 2 + 0.12f) near[count++] = i;
        return true;
    }

    public float Distance(Vector3 p, ReadOnlySpan<int> near)
    {
        var all = 1e3f;
        foreach (var i in near)
        {
            ref readonly var lump = ref flesh[i];
            var d = lump.Distance(p);
            all = lump.Use == Use.Cut ? -Melt(-all, d, lump.Melt, out _) : Melt(all, d, lump.Melt, out _);
        }
        return all;
    }

    public Vector3 Slope(Vector3 p, ReadOnlySpan<int> near, float step)
    {
        // Four points at the corners of a tetrahedron are enough; along the axes it would take six.
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = new(1, 1, 1);
        return (a * Distance(p + a * step, near) + b * Distance(p + b * step, near) + c * Distance(p + c * step, near) + d * Distance(p + d * step, near)) / (4 * step);
    }

    /// <summary>Colours are mixed by the same shares as the shapes.</summary>
    public Color ColorAt(Vector3 p, ReadOnlySpan<int> near)
    {
        var (all, color) = (1e3f, Color.White);
        foreach (var i in near)
        {
            ref readonly var lump = ref flesh[i];
            if (lump.Use == Use.Cut) continue;
            all = Melt(all, lump.Distance(p), lump.Melt, out var share);
            if (lump.Color.A > 0) color = Color.Lerp(color, lump.Color, share);
        }
        return color;
    }

    /// <summary>
    /// A corner can store only one patch, so it gets the one with the nearest edge. The colour below that patch becomes the skin's own colour.
    /// Later patches cover earlier ones.
    /// </summary>
    public Patch PatchAt(Vector3 p, int bone, ref Color below)
    {
        var edge = new Patch(Color.White, -1);
        foreach (var lump in patches)
        {
            if (!clay.Bones[bone].Name.StartsWith(lump.Only, StringComparison.Ordinal)) continue;
            var inside = -lump.Distance(p);
            // Neighbouring patches of the same colour count as one.
            if (edge.Color == lump.Color && edge.Inside > -1) edge = edge with { Inside = MathF.Max(edge.Inside, inside) };
            else if (MathF.Abs(inside) < MathF.Abs(edge.Inside))
            {
                if (edge.Inside > 0) below = edge.Color;
                edge = new(lump.Color, inside);
            }
            else if (inside > 0) edge = new(below = lump.Color, inside);
        }
        return edge;
    }

    /// <summary>The distance to the places with smaller cells, negative inside.</summary>
    public float ToFine(Vector3 p)
    {
        var nearest = float.MaxValue;
        foreach (var lump in fine) nearest = MathF.Min(nearest, lump.Distance(p));
        return nearest;
    }

    /// <summary>The highest part number at this point.</summary>
    public int PartAt(Vector3 p)
    {
        var part = 0;
        foreach (var lump in parts) if (lump.Melt > part && lump.Distance(p) < 0) part = (int)lump.Melt;
        return part;
    }

    /// <summary>The bones that move this point: those whose pieces are nearest.</summary>
    public BoneShare SharesAt(Vector3 p, ReadOnlySpan<int> near)
    {
        Span<float> weights = stackalloc float[clay.Bones.Count];
        var nearest = float.MaxValue;
        foreach (var i in near) if (flesh[i].Use == Use.Flesh) nearest = MathF.Min(nearest, flesh[i].Distance(p));
        foreach (var i in near)
        {
            ref readonly var lump = ref flesh[i];
            if (lump.Use == Use.Cut) continue;
            var weight = Calc.Clamp01(1 - (lump.Distance(p) - nearest) / clay.Bend);
            weights[lump.Bone] = MathF.Max(weights[lump.Bone], weight * weight);
        }
        Span<int> best = [0, 0, 0, 0];
        Span<float> share = [0, 0, 0, 0];
        for (var slot = 0; slot < 4; slot++)
        {
            var top = 0;
            for (var i = 1; i < weights.Length; i++) if (weights[i] > weights[top]) top = i;
            if (weights[top] <= 0) break;
            (best[slot], share[slot], weights[top]) = (top, weights[top], 0);
        }
        var all = new Vector4(share);
        return new((byte)best[0], (byte)best[1], (byte)best[2], (byte)best[3], all / Vector4.Dot(all, Vector4.One));
    }

    /// <summary>The smaller of the two distances with a soft transition, and b's share in it.</summary>
    static float Melt(float a, float b, float width, out float share)
    {
        var meet = MathF.Max(width - MathF.Abs(a - b), 0) / MathF.Max(width, 1e-6f);
        var mix = meet * meet * meet / 2;
        share = a < b ? mix : 1 - mix;
        return MathF.Min(a, b) - mix * width / 3;
    }
}
