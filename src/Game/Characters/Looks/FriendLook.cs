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
        // The face has a material of its own, which paints eyes, brows and mouth.
        var (eye, mouth) = (Face.Eye, Face.Mouth);
        var face = clay.Part();
        face.Twice.Ball(Bone.EyeLeft, Vector3.Zero, eye.Radii * 1.9f);
        face.Ball(Bone.Head, mouth, new(Face.MouthScale * 2.2f));
        return clay.Bake(GetType().Name);
    }

    protected virtual float Cell => 0.016f;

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
}
