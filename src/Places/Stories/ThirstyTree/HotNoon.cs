using Places.Garden.Props;

namespace Places.Stories.ThirstyTree;

/// <summary>A hill without a single tree, at noon. It is so hot that even the clouds stand still.</summary>
static class HotNoon
{
    static readonly (float At, float Z, string Petal, string Deep)[] Flowers =
        [(0.08f, 0.9f, "#FF9EC0", "#F0628F"), (0.2f, 1.3f, "#FFD45E", "#F5A32F"), (0.34f, 1.1f, "#8FD0F5", "#4A9FE0"), (0.6f, 1.2f, "#C3A6F7", "#9069DE"), (0.76f, 1.4f, "#FFA277", "#EE6D47"), (0.92f, 0.9f, "#FF9EC0", "#F0628F")];

    /// <returns>The clouds.</returns>
    public static SceneObject Put(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#2E9BEA"), Color.Of("#8AD6F7"), Color.Of("#FFF6D2")) { SunPlace = new(9, 13), SunSize = 3, Sun = Color.Of("#FFFBDC") });
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.2f, 1.1f, 0.86f), new(66, 20, 0)));
        var all = scene.Put("Hill");
        Outdoors.Ground(all, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 4 * Forms.Hill(x + 26, z, 18) + 6 * Forms.Hill(x + 2, z, 15) + 4 * Forms.Hill(x - 34, z, 20), "#8CC7B8", "#C9E6C0");
        Outdoors.Ground(all, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 2.2f * Forms.Hill(x + 16, z, 13) + 2.6f * Forms.Hill(x - 9, z, 12), "#93C25E", "#CADB7C");
        Outdoors.Ground(all, "Lawn", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#86BF4E", "#B4D95F");
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 150, ["#8DB548", "#A9C955", "#C2D565"]);
        return Clouds(scene);
    }

    static SceneObject Clouds(Scene scene)
    {
        var clouds = scene.Put("Clouds");
        clouds.Position = new(0, 9, 45);
        var first = new SceneObject("Cloud", clouds) { LocalPosition = new(-7, 0, 0) };
        first.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(Pictures.CloudBig), new(9, 4.4f)));
        clouds.Add<CloudsController>(c => (c.CloudsInstance, c.speed, c.range) = (first, 0.7f, 17));
        return clouds;
    }

    /// <summary>They come up when the tree has had enough water.</summary>
    public static AppearingFlowersController Bloom(Scene scene, Func<float, Vector3> spot)
    {
        var flowers = new SceneObject[Flowers.Length];
        for (var i = 0; i < flowers.Length; i++)
        {
            var (at, z, petal, deep) = Flowers[i];
            var flower = flowers[i] = scene.Put("Flower");
            (flower.Position, flower.Active) = (spot(at) + new Vector3(0, -0.02f, z), false);
            flower.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), 0.24f, i % 5 + 1));
            flower.Add<BumpEffect>();
        }
        return scene.Put("Flowers").Add<AppearingFlowersController>(f => f.flowers = flowers);
    }

    public static SceneObject Rainbow(Scene scene)
    {
        var rainbow = scene.Put("Rainbow");
        rainbow.Position = new(0, -3, 56);
        var picture = new SceneObject("Picture", rainbow) { LocalPosition = new(0, 9, 0) };
        var inside = picture.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Tint) = (Media.Find<Picture>(Pictures.Rainbow), new(38, 19), Color.White.Fade(0)));
        rainbow.Add<RainbowController>(r => (r.inside, r.effect) = (inside, Glitter(rainbow)));
        return rainbow;
    }

    /// <summary>The last drops glitter all along the rainbow as soon as it stands.</summary>
    static SceneObject Glitter(SceneObject rainbow)
    {
        var drops = new SceneObject("Glitter", rainbow) { LocalPosition = new(0, 0.3f, -0.5f), Active = false };
        drops.Add<Speaker>(s => (s.Sound, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.Sparkle), 0.6f, true));
        drops.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            (p.Loop, p.Seconds, p.Bursts) = (false, 4, [(1.2f, 14), (1.6f, 16), (2.1f, 18), (2.7f, 16), (3.4f, 12)]);
            (p.Shape, p.Speed, p.Drag) = (EmitShape.Ring(13.4f), (-4, 4), 1);
            (p.Life, p.Size, p.SizeOverLife) = ((0.6f, 1.1f), (1, 2.4f), Curve.Smooth((0, 0), (0.4f, 1), (1, 0)));
            (p.Spin, p.Glow) = ((-60, 60), 0.5f);
        });
        return drops;
    }
}
