using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>A valley at the end of winter, and the spring that waits under the snow.</summary>
static class LastSnow
{
    static readonly SkyLook Thaw = new(Color.Of("#4E9FE8"), Color.Of("#A6D8F8"), Color.Of("#FFF0D2")) { SunPlace = new(11, 8.5f), SunSize = 2, Sun = Color.Of("#FFF6CF") };

    static readonly (float X, float Z, string Petal, string Deep, float Tall)[] Flowers =
        [(-2.3f, -0.6f, "#FF9EC0", "#F0628F", 0.2f), (-1.2f, 1.7f, "#FFD45E", "#F5A32F", 0.22f), (0.5f, -1.1f, "#C3A6F7", "#9069DE", 0.18f), (2.5f, -0.4f, "#8FD0F5", "#4A9FE0", 0.2f), (2.9f, 2.4f, "#FFA277", "#EE6D47", 0.24f)];

    public static void Put(Scene scene, SceneObject snow, Rect ground, SceneObject vavo)
    {
        // Whoever has just painted a sky finds it here, and only here.
        var sky = SkyboxService.savedSkyMaterial ?? Thaw;
        SkyboxService.savedSkyMaterial = null;
        scene.Put("Sky").Add<Sky>(s => s.Look = sky);
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (Color.Lerp(Color.White, sky.Horizon, 0.3f), new(40, 36, 0)));
        var valley = scene.Put("Valley");
        Outdoors.Ground(valley, "Lawn", new(0, -0.03f, 0), 60, 14, static (_, _) => 0, "#6CC04E", "#A2DE62");
        var clouds = scene.Put("Clouds");
        Clouds.Put(clouds);
        foreach (var cloud in clouds.AllBelow<Model>()) cloud.Tint = sky.Cloud;
        var free = snow.Get<Uncovered>()!;
        scene.Put("Hills").Add<SnowyHills>(h => h.Free = free);
        var grass = new SceneObject("Grass", valley) { LocalScale = new(1.5f) };
        Grass.Put(grass, static (_, _) => -0.02f, 260);
        foreach (var tuft in grass.Children) Grows(tuft, null);
        for (var i = 0; i < Flowers.Length; i++)
        {
            var (x, z, petal, deep, tall) = Flowers[i];
            var flower = new SceneObject("Flower", valley) { LocalPosition = new(x, 0, z) };
            flower.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), tall, i + 1));
            Grows(flower, $"Flower.{i + 1}");
        }
        var mole = new SceneObject("Mole", valley) { LocalPosition = new(1.35f, 0, 0.4f) }.Add<SunnyMole>();
        free.Wakes(At(mole.Object), mole.ComeUp);

        foreach (var (x, z, size) in new[] { (-1.9f, 0.9f, 0.34f), (0.1f, -0.35f, 0.3f), (2.6f, 1.2f, 0.42f) })
        {
            // As long as snow lies on it, nobody hears it.
            var puddle = new SceneObject("Puddle", valley) { LocalPosition = new(x, 0, z), Active = false };
            puddle.Add<Puddle>(p => (p.Friend, p.Size) = (vavo, size));
            free.Wakes(At(puddle), () => puddle.Active = true);
        }
        var snowman = new SceneObject("Snowman", valley) { LocalPosition = new(0.75f, 0, 3.3f) }.Add<Snowman>();
        free.Wakes(At(snowman.Object), snowman.Leave);

        Vector2 At(SceneObject thing) => new((thing.Position.X - ground.X) / ground.Width, (thing.Position.Z - ground.Y) / ground.Height);

        void Grows(SceneObject plant, string? sound)
        {
            var size = plant.LocalScale.X;
            plant.LocalScale = new(0.001f);
            free.Wakes(At(plant), () =>
            {
                plant.ScaleTo(size, World.Looks.Float(0.5f, 0.9f)).Ease(Ease.ElasticOut);
                if (sound is not null) plant.PlayOnce(sound, 0.6f);
            });
        }
    }
}
