namespace Game.Characters.Looks;

/// <summary>
/// How one of the friends is made: joints, flesh, face. <see cref="Create"/> puts a living one into the scene:
/// <code>var zimble = new Zimble().Create("Zimble");  zimble.Get&lt;Face&gt;()!.Feel(Emotion.Joy);</code>
/// </summary>
public abstract class FriendLook
{
    public abstract Frame Frame { get; }
    public abstract FacePlan Face { get; }
    protected abstract void Form(Clay clay);

    /// <summary>The mesh of the body; from the second call on, and after the first start, it is at hand.</summary>
    public Mesh Bake()
    {
        var clay = new Clay(Frame.Joints()) { Cell = Cell };
        Form(clay);
        // The face has a material of its own, which paints eyes, brows, cheeks and mouth.
        var (low, high) = (Face.Mouth.Y - Face.MouthScale * 2.5f, Frame.Eye.Y + Face.Eye.Radii.Y * 2.4f);
        clay.Part().Box(Bone.Head, new(0, (low + high) / 2, 0.2f), new(1, high - low, 0.4f), 0);
        return clay.Bake(GetType().Name);
    }

    /// <summary>The eyeballs, each in a socket of its own, so that neither cheek nor muzzle covers them. Call it when the head is done.</summary>
    protected void Eyes(Clay clay, Color skin)
    {
        var radii = Face.Eye.Radii;
        clay.Cut(0.03f).Twice.Ball(Bone.EyeLeft, new(0, 0, radii.Z * 0.25f), radii);
        clay.Flesh(skin, 0.035f).Twice.Ball(Bone.EyeLeft, Vector3.Zero, radii);
        clay.Fine().Twice.Ball(Bone.EyeLeft, new(0, 0, radii.Z * 0.5f), radii * 1.25f);
    }

    protected virtual float Cell => 0.014f;

    public SceneObject Create(string? name = null, SceneObject? parent = null)
    {
        var mesh = Bake();
        var friend = new SceneObject(name ?? GetType().Name, parent);
        var bones = new Dictionary<string, SceneObject>();
        var joints = Frame.Joints().ToDictionary(j => j.Name, j => j.Place);
        foreach (var (bone, above) in Bone.All)
        {
            var o = bones[bone] = new SceneObject(bone, above is null ? friend : bones[above]);
            o.LocalPosition = above is null ? joints[bone] : joints[bone] - joints[above];
        }
        friend.Add<SkinnedModel>(m =>
        {
            m.Mesh = mesh;
            m.Materials = [new() { Name = "Skin" }, Face.Material(joints[Bone.Head], Frame.Eye)];
            m.Bones = [.. mesh.Skin!.Bones.Select(b => bones[b])];
        });
        friend.Add<Face>(f => f.Plan = Face);
        Dress(friend);
        return friend;
    }

    /// <summary>What is not flesh: a nose, a hat.</summary>
    protected virtual void Dress(SceneObject friend) { }

    protected static SceneObject Put(SceneObject friend, string bone, string name, Mesh mesh, Vector3 at, Material material)
    {
        var o = new SceneObject(name, friend.Find(bone)) { LocalPosition = at };
        o.Add<Model>(m => (m.Mesh, m.Material) = (mesh, material));
        return o;
    }
}
