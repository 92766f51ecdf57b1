namespace Places.Stories.WhoFollowsVavo;

/// <summary>A tree as small as a flower. Rain makes it grow, and in the end there are apples.</summary>
public sealed class Sapling : Component
{
    /// <summary>The earth around its roots.</summary>
    public const float Roots = 0.07f;

    static readonly float[] Sizes = [0.25f, 0.35f, 0.46f, 0.58f];
    static readonly Vector3[] Apples = [new(-0.5f, 1.08f, -0.3f), new(0.5f, 1.12f, -0.32f), new(0.05f, 1.3f, -0.48f), new(-0.24f, 1.66f, -0.36f), new(0.4f, 1.56f, -0.32f)];

    readonly List<SceneObject> apples = [];
    SceneObject tree = null!, earth = null!;
    SceneObject cloud = null!;
    ParticleSource rain = null!;
    int size;

    public override void OnWake()
    {
        tree = new("Tree", Object) { LocalScale = new(Sizes[0]) };
        tree.Add<Model>(m => (m.Mesh, m.Material) = (RoundTree.Form("#B6EA72", "#6CC257", 0.9f), new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
        earth = Object.Show("Roots", Forms.Ball(0.09f, 18), new(0, -0.02f, 0), "#8B5A3C", ink: 3);
        foreach (var place in Apples)
        {
            var apple = new SceneObject("Apple", tree) { LocalPosition = place, LocalScale = default };
            Apple(apple);
            apples.Add(apple);
        }
        cloud = new("Cloud", Object) { LocalPosition = new(0, 1.55f, -0.05f), LocalScale = default };
        foreach (var (x, y, radius) in new[] { (-0.17f, 0f, 0.12f), (0.17f, 0, 0.13f), (0, 0.06f, 0.17f) }) cloud.Show("Puff", Forms.Ball(radius, 22), new(x, y, 0), "#EAF4FF", ink: 3);
        rain = new SceneObject("Rain", Object) { LocalPosition = new(0, 1.45f, -0.1f) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint) = (false, Media.Find<Picture>(Pictures.Drop), Color.Of("#8FD8FF"));
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(360, 0.22f), (0, 0.2f), new(0, -4.5f, 0));
            (p.Life, p.Size) = ((0.6f, 0.75f), (0.06f, 0.09f));
        });
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.24f, 0), new(0.45f, 0.62f, 0.4f), true));
        Object.Answers(Sounds.Rustle);
    }

    static void Apple(SceneObject apple)
    {
        apple.Show("Skin", Forms.Ball(0.1f, 20), default, "#F0404E", ink: 3).LocalScale = new(1, 0.92f, 1);
        apple.Show("Stalk", Forms.Cylinder(0.01f, 0.07f, 0.004f, 8), new(0, 0.11f, 0), "#7A4C33", ink: 1);
    }

    bool Grown => size == Sizes.Length - 1;

    public void Rain()
    {
        cloud.StopMotion();
        cloud.ScaleTo(1, 0.3f).Ease(Ease.BackOut).Then(() => cloud.ScaleTo(0, 0.3f).Ease(Ease.BackIn).Delay(1.1f));
        for (var i = 0; i < 12; i++) After(0.3f + i * 0.08f, () => rain.Emit(6));
        Sound(Sounds.RainStarts);
        After(1.1f, Grow);
    }

    void Grow()
    {
        if (Grown) return;
        tree.ScaleTo(Sizes[++size], 0.7f).Ease(Ease.BackOut);
        // There is more to touch now.
        var shape = Object.Get<BoxShape>()!;
        (shape.Center, shape.Size) = (new(0, Sizes[size] * 1.1f, 0), new(Sizes[size] * 1.6f, Sizes[size] * 2.2f, 0.5f));
        Sound(Sounds.Accordion_Up);
        if (!Grown) return;
        for (var i = 0; i < apples.Count; i++)
        {
            var apple = apples[i];
            After(0.5f + i * 0.16f, () =>
            {
                apple.ScaleTo(1, 0.4f).Ease(Ease.BackOut);
                Sound(Sounds.Pop_1);
            });
        }
    }

    /// <summary>An apple flies onto a head, and from there into the grass.</summary>
    public void Drop(SceneObject head, Vector3 grass)
    {
        var apple = apples[1];
        if (apple.Parent != tree) return;
        apple.MoveUnder(null);
        var from = apple.Position;
        var top = head.Position + new Vector3(0, 0.36f, -0.05f);
        apple.Value(0, 1, 0.5f, way => apple.Position = Vector3.Lerp(from, top, way) + new Vector3(0, 0.35f * Calc.Arc(way), 0)).Then(() =>
        {
            Sound(Sounds.Knock_2);
            apple.Value(0, 1, 0.6f, way => apple.Position = Vector3.Lerp(top, grass, way * way) + new Vector3(0, 0.175f * Calc.Arc(way), 0)).Then(() => Sound(Sounds.Thud_1));
        });
    }

    /// <summary>The roots are in the ground.</summary>
    public void Root() => earth.Active = false;

    void Sound(string name) => Object.PlayOnce(name);
}
