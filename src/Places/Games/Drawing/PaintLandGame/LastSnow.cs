using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>A valley at the end of winter, and the spring that waits under the snow.</summary>
static class LastSnow
{
    static readonly SkyLook Thaw = new(Color.Of("#7FB4E6"), Color.Of("#CBE3F4"), Color.Of("#FDF3DC")) { SunPlace = new(13, 12), SunSize = 2, Sun = Color.Of("#FFF6CF") };

    static readonly (float X, float Z, string Petal, string Deep, float Tall)[] Flowers =
        [(-2.3f, -0.6f, "#FF9EC0", "#F0628F", 0.2f), (-1.2f, 1.7f, "#FFD45E", "#F5A32F", 0.22f), (0.5f, -1.1f, "#C3A6F7", "#9069DE", 0.18f), (2.5f, -0.4f, "#8FD0F5", "#4A9FE0", 0.2f), (2.9f, 2.4f, "#FFA277", "#EE6D47", 0.24f)];

    public static void Put(Scene scene, SceneObject snow, Rect ground, SceneObject vavo)
    {
        // Whoever has just painted a sky finds it here.
        var sky = scene.Put("Sky").Add<Sky>(s => s.Look = SkyboxService.savedSkyMaterial ?? Thaw).Look;
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (Color.Lerp(Color.White, sky.Horizon, 0.3f), new(40, 36, 0)));
        var valley = scene.Put("Valley");
        Outdoors.Ground(valley, "Lawn", new(0, -0.03f, 0), 60, 14, static (_, _) => 0, "#6CC04E", "#A2DE62");
        scene.Put("Thaw").Add<Melting>(m => (m.Free, m.Hills) = (snow.Get<Uncovered>()!, Hills(valley)));

        var free = snow.Get<Uncovered>()!;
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
                if (sound is not null) (plant.Get<Speaker>() ?? plant.Add<Speaker>()).PlayOnce(Media.Find<Sound>(sound), 0.6f);
            });
        }
    }

    /// <summary>White as long as the valley is.</summary>
    static Model[] Hills(SceneObject valley)
    {
        Outdoors.Ground(valley, "Far", new(0, -0.6f, 60), 160, 36, (x, z) => 5 * Forms.Hill(x + 24, z, 15) + 6 * Forms.Hill(x - 7, z, 13) + 4.6f * Forms.Hill(x - 34, z, 15), "#BFD3EC", "#E4EEFA");
        Outdoors.Ground(valley, "Behind", new(0, 0, 25), 110, 38, (x, z) => 2.3f * Forms.Hill(x + 13, z - 4, 8) + 2 * Forms.Hill(x - 12, z - 3, 8), "#C9D8EE", "#F1F6FD");
        var firs = RoundTree.Form("#F4F9FF", "#B9CDE8", 0.5f);
        foreach (var (x, z, size) in new[] { (-7.4f, 9.5f, 1.7f), (-5.2f, 12f, 1.4f), (5.4f, 10f, 1.6f), (7.6f, 12f, 1.8f), (1, 17, 1.5f) })
            new SceneObject("Tree", valley) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), Angles = new(0, x * 20, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (firs, new() { Name = "Tree", Ink = 4, Gloss = 0.1f })).Object.Answers(Sounds.Rustle);
        return [.. valley.AllBelow<Model>().Where(model => model.Object.Name is "Far" or "Behind" or "Tree")];
    }

    /// <summary>The hills get green with the valley.</summary>
    sealed class Melting : Component
    {
        static readonly Color Green = new(0.55f, 0.86f, 0.42f);

        float melted;

        public Uncovered Free { get; set; } = null!;
        public Model[] Hills { get; set; } = [];

        public override void OnFrame()
        {
            // As long as somebody still paints, some snow stays up there.
            var goal = Free.Share > 0.9f ? 1 : Free.Share * 0.15f;
            melted += (goal - melted) * MathF.Min(1, Clock.Delta * 1.5f);
            foreach (var hill in Hills) hill.Tint = Color.Lerp(Color.White, Green, melted);
        }
    }
}
