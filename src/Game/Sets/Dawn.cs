namespace Game.Sets;

/// <summary>A wet meadow between hills, before anybody has got up. The flowers still sleep, mist lies in the valley.</summary>
static class Dawn
{
    static readonly (float X, float Z, string Petal, string Deep, float Tall)[] Sleepers =
        [(-2.05f, 0.7f, "#FF9EC0", "#F0628F", 0.2f), (-1.8f, 0.3f, "#FFD45E", "#F5A32F", 0.15f), (-0.2f, 1.5f, "#C3A6F7", "#9069DE", 0.22f), (1.6f, 0.75f, "#8FD0F5", "#4A9FE0", 0.22f), (2.05f, 0.35f, "#FFA277", "#EE6D47", 0.18f)];

    public static ShySun PutLight(Scene scene, Camera eye)
    {
        var sky = scene.Put("Sky").Add<Sky>();
        var key = scene.Put("Sunlight").Add<Light>(l => l.Object.Angles = new(26, 48, 0));
        var room = scene.Put("Air").Add<Light>(l => l.Kind = LightKind.Room);
        var mist = scene.Put("Mist");
        Mist(mist);
        return scene.Put("Sun").Add<ShySun>(s =>
        {
            s.Eye = eye;
            s.Sky = sky;
            s.Key = key;
            s.Room = room;
            s.Mist = mist;
        });
    }

    public static void Put(SceneObject all)
    {
        Outdoors.Ground(all, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 3.4f * Forms.Hill(x + 30, z, 19) + 4.4f * Forms.Hill(x - 16, z, 17) + 4 * Forms.Hill(x - 40, z, 18), "#A8B8DE", "#D9CDEB");
        Outdoors.Ground(all, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 2.7f * Forms.Hill(x + 10, z, 12) + 2 * Forms.Hill(x - 13, z, 11), "#84C6A0", "#CFE59B");
        Outdoors.Ground(all, "Lawn", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#6FBF5A", "#B4DE74");
        var (pink, white, green) = (RoundTree.Form("#FFC6DA", "#F793B8", 0.75f), RoundTree.Form("#FFF0F4", "#F9CBDB", 0.6f), RoundTree.Form("#A9DB6E", "#6DB95A", 0.6f));
        foreach (var (mesh, x, z, size) in new[] { (pink, 2.35f, 2.6f, 1.35f), (white, -4.6f, 8.5f, 1.3f), (green, -6.6f, 11, 1.5f), (pink, 5.6f, 10, 1.35f), (green, 7.4f, 13, 1.5f), (white, 1, 17, 1.1f) })
            Tree(new("Tree", all) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), Angles = new(0, x * 20, 0) }, mesh);
        var clouds = new SceneObject("Clouds", all);
        Clouds.Put(clouds);
        foreach (var cloud in clouds.Children) cloud.Answers(Sounds.Whoosh_1);
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 170);
        for (var i = 0; i < Sleepers.Length; i++)
        {
            var (x, z, petal, deep, tall) = Sleepers[i];
            new SceneObject("Flower", all) { LocalPosition = new(x, -0.02f, z) }.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), tall, i + 1));
        }
        foreach (var (x, z) in new[] { (-1.62f, -0.1f), (1.3f, 0.35f), (1.8f, 0.5f) }) new SceneObject("Dandelion", all) { LocalPosition = new(x, -0.03f, z) }.Add<Dandelion>();
    }

    /// <summary>Under a finger its blossoms snow.</summary>
    static void Tree(SceneObject tree, Mesh mesh)
    {
        tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
        tree.Add<Shadow>(s => s.Size = new Vector2(1.3f, 0.8f) * tree.LocalScale.X);
        var petals = Petals(new("Petals", tree) { LocalPosition = new(0, 1.2f, -0.4f) });
        tree.Answers(Sounds.Rustle, () => petals.Emit(14));
    }

    public static ParticleSource Petals(SceneObject from) => from.Add<ParticleSource>(p =>
    {
        (p.PlaysItself, p.Pictures, p.Colors) = (false, [Media.Find<Picture>(Pictures.Leaf)!], [Color.Of("#FFD3E2"), Color.Of("#FFFFFF"), Color.Of("#F9A8C6")]);
        p.Shape = EmitShape.Fan(360, 0.5f);
        p.Speed = (0.3f, 1.2f);
        p.Drag = 1.5f;
        p.Pull = new(0, -0.6f, 0);
        p.Sway = 0.3f;
        p.Life = (1.6f, 2.8f);
        p.Size = (0.06f, 0.11f);
        p.Angle = (0, 360);
        p.Spin = (-120, 120);
        p.ColorOverLife = Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00");
    });

    static void Mist(SceneObject mist)
    {
        foreach (var (x, y, z, wide) in new[] { (-7f, 0.55f, 17f, 13f), (5, 0.4f, 15, 12), (0, 0.9f, 26, 20), (12, 1, 27, 18), (-13, 1.1f, 28, 18) })
        {
            var bank = new SceneObject("Bank", mist) { LocalPosition = new(x, y, z) };
            bank.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(Pictures.Puff), new(wide, wide * 0.16f)));
            bank.MoveBy(new(wide * 0.12f, 0, 0), wide).Ease(Ease.SineBoth).Loop(back: true);
        }
    }
}
