namespace Engine.Meshes;

/// <summary>
/// A mesh that bends with its bones. Bones are ordinary objects: animators, late frames and everything else can move them until the picture is drawn,
/// and other things can be attached to them.
/// </summary>
public sealed class SkinnedModel : Model
{
    float[] weights = [];
    Bounds[]? flesh;

    /// <summary>The bones, in the order of the mesh's own list.</summary>
    public SceneObject[] Bones { get; set; } = [];

    /// <summary>The weight of a blend shape, 0 to 100.</summary>
    public float this[int shape]
    {
        get => shape < weights.Length ? weights[shape] : 0;
        set
        {
            if (Mesh is null || shape >= Mesh.Shapes.Length) return;
            if (weights.Length < Mesh.Shapes.Length) Array.Resize(ref weights, Mesh.Shapes.Length);
            weights[shape] = Math.Clamp(value, 0, 100);
        }
    }

    private protected override void TakeFrom(Model original)
    {
        base.TakeFrom(original);
        weights = [.. ((SkinnedModel)original).weights];
    }

    /// <summary>The number of the blend shape with this name, or -1.</summary>
    public int Shape(string name) => Mesh is null ? -1 : Array.FindIndex(Mesh.Shapes, s => s.Name == name);

    /// <summary>The box around all bones and the parts of the mesh that they move.</summary>
    public override Bounds LocalBounds => Matrix4x4.Invert(Object.Matrix, out var back) ? Bounds.Moved(back) : default;

    public override Bounds Bounds
    {
        get
        {
            if (Mesh?.Skin is null || Bones.Length == 0) return base.LocalBounds.Moved(Object.Matrix);
            Bounds? all = null;
            for (var i = 0; i < Bones.Length; i++)
            {
                if (Flesh[i].Min.X > Flesh[i].Max.X) continue;
                var box = Flesh[i].Moved(Bones[i].Matrix);
                all = all?.With(box) ?? box;
            }
            return all ?? default;
        }
    }

    /// <summary>A box for each bone around the flesh that it carries, in the bone's own space. A bone without flesh has a box that is inside out.</summary>
    internal Bounds[] Flesh => flesh ??= Mesh?.Skin is { } skin ? Reach(Mesh, skin) : [];

    static Bounds[] Reach(Mesh mesh, Skin skin)
    {
        var reach = new Bounds[skin.Bones.Length];
        Array.Fill(reach, new(new(float.MaxValue), new(float.MinValue)));
        for (var i = 0; i < mesh.Positions.Length; i++)
        {
            var share = skin.Shares[i];
            Take(share.A, share.Weights.X); Take(share.B, share.Weights.Y); Take(share.C, share.Weights.Z); Take(share.D, share.Weights.W);
            void Take(int bone, float weight)
            {
                if (weight > 0.1f) reach[bone] = reach[bone].With(Vector3.Transform(mesh.Positions[i], skin.ToBone[bone]));
            }
        }
        return reach;
    }
}
