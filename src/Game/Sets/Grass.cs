namespace Game.Sets;

/// <summary>Tufts that bend in the wind, and small daisies between them. The graphics card moves them, so they cost no time here.</summary>
public static class Grass
{
    static readonly Surface Wind = new("wind", null, """
        void shape(inout vec3 place, inout vec3 normal)
        {
            float gust = sin(now * 1.7 + toX.w * 0.9 + toZ.w * 0.5) * 0.6 + sin(now * 3.1 + toX.w * 2.3) * 0.25;
            place.x += gust * place.y * place.y * 2.2;
        }
        """);

    static readonly string[] Greens = ["#5CAF3C", "#79C64A", "#94D65A"];

    /// <param name="height">Of the ground at x and z.</param>
    /// <param name="colors">Of the tufts; without them they are green.</param>
    public static void Put(SceneObject meadow, Func<float, float, float> height, int count = 250, string[]? colors = null)
    {
        var blades = new MeshBuilder();
        foreach (var (x, lean, tall) in new[] { (-0.035f, -0.05f, 0.085f), (-0.014f, -0.015f, 0.13f), (0.012f, 0.02f, 0.115f), (0.034f, 0.055f, 0.08f) })
        {
            var (left, right) = (blades.Corner(new(x - 0.011f, -0.01f, 0)), blades.Corner(new(x + 0.011f, -0.01f, 0)));
            blades.Quad(left, blades.Corner(new(x + lean * 0.35f - 0.008f, tall * 0.55f, 0)), blades.Corner(new(x + lean, tall, 0)), right);
        }
        var tuft = blades.Done("tuft");
        var daisy = new MeshBuilder { Color = Color.Of("#7CC653") };
        daisy.Quad(daisy.Corner(new(-0.005f, -0.01f, 0)), daisy.Corner(new(-0.005f, 0.08f, 0)), daisy.Corner(new(0.005f, 0.08f, 0)), daisy.Corner(new(0.005f, -0.01f, 0)));
        daisy.Color = Color.White;
        for (var i = 0; i < 6; i++) Dot(i * 1.047f, 0.021f, 0.0155f, -0.002f - i * 0.0001f);
        daisy.Color = Color.Of("#FFC93D");
        Dot(0, 0, 0.013f, -0.004f);
        var bloom = daisy.Done("daisy");

        void Dot(float angle, float away, float size, float z)
        {
            Vector3 middle = new(MathF.Cos(angle) * away, 0.08f + MathF.Sin(angle) * away, z);
            var corners = Enumerable.Range(0, 8).Select(k => daisy.Corner(middle + new Vector3(MathF.Sin(k * 0.785f), MathF.Cos(k * 0.785f), 0) * size)).ToArray();
            for (var k = 2; k < 8; k++) daisy.Triangle(corners[0], corners[k - 1], corners[k]);
        }

        for (var i = 0; i < count; i++)
        {
            var (x, z) = (World.Looks.Float(-4.2f, 4.2f), World.Looks.Float(-2.6f, 4.5f));
            var small = i % 5 == 0;
            var color = small ? World.Looks.Likely(0.7f) ? "#FFFFFF" : "#FFD9EC" : World.Looks.Of(colors ?? Greens);
            new SceneObject(small ? "Daisy" : "Tuft", meadow) { LocalPosition = new(x, height(x, z), z), LocalScale = new(World.Looks.Float(0.8f, 1.4f)) }
                .Add<Model>(m => (m.Mesh, m.Material) = (small ? bloom : tuft, new(Wind) { Color = Color.Of(color), Ink = 0, Gloss = 0.05f, Rim = 0.2f }));
        }
    }
}
