namespace Engine.Modelling;

/// <summary>
/// A body as a list of lumps on named bones, melted together and meshed once. All places are measured from the lump's bone.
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

    /// <summary>The size of the mesh's cells. Nothing thinner than one of them survives.</summary>
    public float Cell { get; init; } = 0.016f;
    /// <summary>How far a joint's bend reaches into the flesh around it.</summary>
    public float Bend { get; init; } = 0.09f;

    /// <summary>Adds to the body. <paramref name="melt"/> is how wide the seam to what is there already is smoothed.</summary>
    public ClayTool Flesh(Color color, float melt = 0.06f) => new(this, Use.Flesh, color, melt);
    /// <summary>Takes away from what is there already.</summary>
    public ClayTool Cut(float melt = 0.02f) => new(this, Use.Cut, default, melt);
    /// <summary>Colours the skin inside the form, with a clean edge. <paramref name="only"/> keeps it off what happens to be near: "Tail" takes Tail1 and all others.</summary>
    public ClayTool Patch(Color color, string only = "") => new(this, Use.Patch, color, 0, only);
    /// <summary>The triangles that lie at least partly inside the form become a part of their own, for another material. Part 0 is the rest.</summary>
    public ClayTool Part(int number) => new(this, Use.Part, default, number);

    /// <summary>Where small things are, as fingers, the mesh gets cells of half the size.</summary>
    public ClayTool Fine() => new(this, Use.Fine, default, 0);

    /// <summary>The finished mesh: from memory, from the disk, or made now. May be called on a worker.</summary>
    public Mesh Bake(string name = "") => Kiln.Bake(this, name);

    /// <summary>The round lumps of flesh on a bone that are at least this thick, each with its middle from the bone and its radii.</summary>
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
