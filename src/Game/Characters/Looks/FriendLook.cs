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

    /// <summary>Makes the bodies of all four on workers, so that nobody waits for them: call it behind the first picture.</summary>
    public static void Prepare()
    {
        foreach (var look in new FriendLook[] { new Zimble(), new Zuri(), new Vavo(), new Red() }) Task.Run(look.Bake);
    }

    /// <summary>The mesh of the body; from the second call on, and after the first start, it is at hand.</summary>
    public Mesh Bake()
    {
        var clay = new Clay(Frame.Joints()) { Cell = Cell };
        Form(clay);
        // Eyes and mouth have materials of their own, which paint them onto the skin.
        var (size, mouth, scale) = (Face.Eye.Radii, Face.Mouth, Face.MouthScale);
        var wide = MathF.Max(-Face.Cheek.X + Face.CheekRadius, scale * 1.5f);
        clay.Part(1).Box(Bone.Head, new(0, mouth.Y - scale * 0.5f, 0.2f), new(wide * 2, scale * 4, 0.4f), 0);
        clay.Part(2).Twice.Ball(Bone.EyeLeft, new(0, size.Y * 0.6f, 0), size * new Vector3(1.2f, 1.62f, 2));
        var mesh = clay.Bake(GetType().Name);
        if (mesh.Shapes.Length == 0) mesh.Shapes = [Belly(mesh), Cheeks(mesh)];
        return mesh;
    }

    /// <summary>The eyeballs, each in a socket of its own, so that neither cheek nor muzzle covers them. Call it when the head is done.</summary>
    protected void Eyes(Clay clay, Color skin)
    {
        var radii = Face.Eye.Radii;
        clay.Cut(0.03f).Twice.Ball(Bone.EyeLeft, new(0, 0, radii.Z * 0.25f), radii);
        clay.Flesh(skin, 0.035f).Twice.Ball(Bone.EyeLeft, Vector3.Zero, radii);
    }

    /// <summary>After too much cake.</summary>
    BlendShape Belly(Mesh mesh)
    {
        var middle = new Vector3(0, Frame.Spine, 0);
        var wide = Frame.Chest - Frame.Hips + 0.05f;
        return Swollen("Belly", mesh, [Bone.Hips, Bone.Spine, Bone.Chest], place =>
        {
            var away = place - middle;
            return Calc.Normal(away with { Y = away.Y * 0.4f }) * (wide * 0.3f * MathF.Exp(-away.Y * away.Y * 2.5f / (wide * wide)) * Calc.Clamp01(away.Z / wide * 1.5f + 0.4f));
        });
    }

    /// <summary>Full of air.</summary>
    BlendShape Cheeks(Mesh mesh)
    {
        var (wide, mouth) = (-Face.Cheek.X, new Vector3(0, Frame.Head + Face.Mouth.Y, 0));
        var cheek = new Vector3(wide * 0.85f, 0, Face.Mouth.Z * 0.55f);
        return Swollen("Cheeks", mesh, [Bone.Head], place =>
        {
            var away = place - mouth;
            var apart = (away with { X = MathF.Abs(away.X) } - cheek).LengthSquared();
            return Calc.Normal(away) * (wide * 0.62f * MathF.Exp(-apart * 3.4f / (wide * wide)));
        });
    }

    /// <summary>Only these bones' flesh moves, and goes over into the rest softly.</summary>
    static BlendShape Swollen(string name, Mesh mesh, string[] bones, Func<Vector3, Vector3> move)
    {
        var moves = new Vector3[mesh.Positions.Length];
        for (var i = 0; i < moves.Length; i++)
        {
            var share = mesh.Skin!.Shares[i];
            moves[i] = move(mesh.Positions[i]) * (Own(share.A) * share.Weights.X + Own(share.B) * share.Weights.Y + Own(share.C) * share.Weights.Z + Own(share.D) * share.Weights.W);
        }
        return new(name, moves, new Vector3[moves.Length]);

        float Own(int bone) => bones.Contains(mesh.Skin!.Bones[bone]) ? 1 : 0;
    }

    /// <summary>Trunk and head, which his hands must not go through.</summary>
    List<(string Bone, Vector3 Middle, Vector3 Radii)> Thick
    {
        get
        {
            if (field is not null) return field;
            var clay = new Clay(Frame.Joints());
            Form(clay);
            return field = [.. clay.Balls(0.06f).Where(b => b.Bone is Bone.Hips or Bone.Spine or Bone.Chest or Bone.Head)];
        }
    }

    protected virtual float Cell => 0.018f;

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
            m.Materials = Face.Materials(joints[Bone.Head], Frame.Eye);
            m.Bones = [.. mesh.Skin!.Bones.Select(b => bones[b])];
        });
        friend.Add<Face>(f => f.Plan = Face);
        var bulk = friend.Add<Bulk>(b => b.Distance = Frame.Hand * 0.48f);
        foreach (var (bone, middle, radii) in Thick) bulk.Ball(bones[bone], middle, radii);
        bulk.KeepOut(bones[Bone.HandLeft], Frame.Hand, new(-1, -0.8f, 0)).KeepOut(bones[Bone.HandRight], Frame.Hand, new(1, -0.8f, 0));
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
