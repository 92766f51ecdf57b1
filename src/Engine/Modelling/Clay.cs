namespace Engine.Modelling;

/// <summary>
/// Builds a body from soft pieces on named bones. The pieces are melted together and turned into one mesh. Places are relative to the bone of each piece.
/// <code>
/// var clay = new Clay(joints);
/// var skin = clay.Flesh(apricot);
/// skin.Ball("Head", new(0, 0.2f, 0), new(0.3f));
/// skin.Twice.Limb("UpperArmLeft", "LowerArmLeft", 0.06f, 0.05f);   // and its mirror image on the right
/// clay.Patch(cream).Ball("Chest", new(0, 0, 0.2f), new(0.15f));   // paint with a clean edge
/// Mesh body = clay.Bake();
/// </code>
/// </summary>
public sealed class Clay(IReadOnlyList<(string Name, Vector3 Place)> bones)
{
    internal readonly List<Lump> Lumps = [];
    internal IReadOnlyList<(string Name, Vector3 Place)> Bones => bones;

    /// <summary>The size of the mesh's cells. Parts that are thinner than a cell are lost.</summary>
    public float Cell { get; init; } = 0.016f;
    /// <summary>How far the bend of a joint reaches into the body around it.</summary>
    public float Bend { get; init; } = 0.09f;

    /// <summary>Adds to the body. <paramref name="melt"/> is the width over which the seam to the existing parts is smoothed.</summary>
    public ClayTool Flesh(Color color, float melt = 0.06f) => new(this, Use.Flesh, color, melt);
    /// <summary>Cuts something out of the existing parts.</summary>
    public ClayTool Cut(float melt = 0.02f) => new(this, Use.Cut, default, melt);
    /// <summary>
    /// Colours the skin inside the shape, with a sharp edge. <paramref name="only"/> keeps the colour away from other parts nearby: "Tail" means Tail1 and all
    /// other bones whose names begin like this.
    /// </summary>
    public ClayTool Patch(Color color, string only = "") => new(this, Use.Patch, color, 0, only);
    /// <summary>Puts the triangles inside the shape into a part of their own, for another material. Part 0 is the rest.</summary>
    public ClayTool Part(int number) => new(this, Use.Part, default, number);

    /// <summary>Marks places with small details, such as fingers. There the mesh gets cells of half the size.</summary>
    public ClayTool Fine() => new(this, Use.Fine, default, 0);

    /// <summary>The finished mesh, from memory, from the disk, or made now. Workers may call this.</summary>
    public Mesh Bake(string name = "") => Kiln.Bake(this, name);

    /// <summary>The round pieces on the bones that are at least this thick, with their middle (relative to the bone) and their radii.</summary>
    public IEnumerable<(string Bone, Vector3 Middle, Vector3 Radii)> Balls(float thick) => Lumps
        .Where(l => l is { Use: Use.Flesh, Form: Form.Egg } && MathF.Min(l.Size.X, MathF.Min(l.Size.Y, l.Size.Z)) >= thick)
        .Select(l => (bones[l.Bone].Name, l.A - bones[l.Bone].Place, l.Size));

    internal Vector3 Place(string bone)
    {
        foreach (var (name, place) in bones) if (name == bone) return place;
        throw new ArgumentException($"There is no bone named {bone}");
    }

    internal int Number(string bone)
    {
        for (var i = 0; i < bones.Count; i++) if (bones[i].Name == bone) return i;
        throw new ArgumentException($"There is no bone named {bone}");
    }
}

enum Use : byte { Flesh, Cut, Patch, Part, Fine }
