using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>The hills around the valley. One tree after the other shakes off its snow while the child paints; the hills turn green with the last of it.</summary>
sealed class SnowyHills : Component
{
    public const float FenceAt = 6.9f;

    static readonly Color Green = new(0.55f, 0.86f, 0.42f);

    static readonly (float X, float Z, float Size, string Light, string Dark)[] Trees =
    [
        (5.4f, 10, 1.6f, "#FFC9DF", "#F58DB4"), (-5.2f, 12, 1.4f, "#D3EC6C", "#8CC745"), (-7.4f, 9.5f, 1.7f, "#93DB62", "#52B046"), (1, 17, 1.5f, "#FFE3EE", "#F7A9C6"),
        (7.6f, 12, 1.8f, "#93DB62", "#52B046")
    ];

    readonly List<(float Share, Action Thaw)> frozen = [];
    readonly List<Model> white = [];
    float melted;

    public Uncovered Free { get; set; } = null!;

    public override void OnWake()
    {
        Outdoors.Ground(Object, "Far", new(0, -0.6f, 60), 160, 36, (x, z) => 5 * Forms.Hill(x + 24, z, 15) + 6 * Forms.Hill(x - 7, z, 13) + 4.6f * Forms.Hill(x - 34, z, 15), "#AFC6EA", "#DCE8F8");
        Outdoors.Ground(Object, "Behind", new(0, 0, 25), 110, 38, (x, z) => 2.3f * Forms.Hill(x + 13, z - 4, 8) + 2 * Forms.Hill(x - 12, z - 3, 8), "#C2D3EE", "#F6FAFF");
        white.AddRange(Object.AllBelow<Model>());
        var snowy = RoundTree.Form("#FFFFFF", "#86B3A2", 0.5f);
        for (var i = 0; i < Trees.Length; i++)
        {
            var (x, z, size, light, dark) = Trees[i];
            var tree = new SceneObject("Tree", Object) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), Angles = new(0, x * 20, 0) };
            var model = tree.Add<Model>(m => (m.Mesh, m.Material) = (snowy, new() { Name = "Tree", Ink = 4, Gloss = 0.1f }));
            tree.Answers(Sounds.Rustle);
            var spring = RoundTree.Form(light, dark, 0.5f);
            frozen.Add((0.07f * (i + 1), () => Shake(tree, () => model.Mesh = spring)));
        }
        PutFence();
        PutHouse();
    }

    void PutFence()
    {
        var fence = new SceneObject("Fence", Object) { LocalPosition = new(0, 0, FenceAt) };
        for (var i = -7; i <= 7; i++)
        {
            fence.Show("Post", Forms.Capsule(0.07f, 0.8f, 14), new(i * 1.15f, 0.32f, 0), "#C98A4B", ink: 3).Answers(Sounds.Knock_1);
            var cap = fence.Show("Cap", Forms.Ball(0.11f, 18), new(i * 1.15f, 0.72f, 0), "#FFFFFF", ink: 2);
            cap.LocalScale = new(1, 0.6f, 1);
            frozen.Add((0.05f + 0.025f * (i + 7), () => Drop(cap)));
        }
        foreach (var y in new[] { 0.26f, 0.52f }) fence.Show("Rail", Forms.Box(new(17.4f, 0.08f, 0.05f), 0.02f), new(0, y, 0.03f), "#DDA468", ink: 2);
    }

    void PutHouse()
    {
        var house = SmallHouse.Put(Object, new(-2.4f, 0, 15), 0.5f);
        var snow = house.Show("Snow", Forms.Extruded([new(-2.2f, -0.05f), new(2.2f, -0.05f), new(1.45f, 1.4f), new(-1.45f, 1.4f)], 2.5f, 0.2f), new(0, 1.95f, 0), "#FFFFFF", ink: 2);
        frozen.Add((0.3f, () => Drop(snow)));
    }

    /// <summary>Its snow falls off, and below it the tree has been ready for long.</summary>
    void Shake(SceneObject tree, Action then)
    {
        var size = tree.LocalScale.X;
        Flakes(tree.Position + new Vector3(0, size, -0.5f), size);
        tree.PlayOnce(Sounds.SlushPush_2, 0.5f);
        then();
        tree.LocalScale = new(size * 0.82f);
        tree.ScaleTo(size, 0.9f).Ease(Ease.ElasticOut);
    }

    void Drop(SceneObject snow)
    {
        Flakes(snow.Position, 0.3f);
        snow.ScaleTo(0.01f, 0.25f).Then(() => snow.Destroy());
    }

    void Flakes(Vector3 place, float size)
    {
        var flakes = new SceneObject("Flakes", Object) { Position = place };
        flakes.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors) = (Media.Find<Picture>(Pictures.Ball), [Color.White, Color.Of("#DCEBFA")]);
            p.Loop = false;
            p.Bursts = [(0, 8 + (int)(size * 14))];
            p.Shape = EmitShape.Fan(360, size * 0.6f);
            p.Speed = (0.3f, 1.4f * size + 0.4f);
            p.Pull = new(0, -5, 0);
            (p.Life, p.Size, p.SizeOverLife) = ((0.5f, 0.9f), (0.1f * size, 0.2f * size), Curve.Smooth((0, 0.8f), (0.2f, 1), (1, 0)));
        });
        After(1.5f, () => flakes.Destroy());
    }

    public override void OnFrame()
    {
        for (var i = frozen.Count - 1; i >= 0; i--)
        {
            if (Free.Share < frozen[i].Share) continue;
            var thaw = frozen[i].Thaw;
            frozen.RemoveAt(i);
            thaw();
        }
        // As long as somebody still paints, some snow stays up there.
        var goal = Free.Share > 0.9f ? 1 : Free.Share * 0.15f;
        melted += (goal - melted) * MathF.Min(1, Clock.Delta * 1.5f);
        foreach (var hill in white) hill.Tint = Color.Lerp(Color.White, Green, melted);
    }
}
