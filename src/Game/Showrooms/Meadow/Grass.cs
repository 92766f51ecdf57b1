/*
 * Plants 420 small plants over the meadow, each a model of its own. Put first builds two meshes, a
 * tuft of four blades and a daisy, and all the plants share them. Each plant then gets a random
 * place, size and colour, with its height taken from Land, and a material made from the one Wind
 * surface, which does the bending.
 */
namespace Game.Showrooms.Meadow;

/// <summary>Tufts that bend in the wind, and small daisies between them. The card moves them: they cost nothing.</summary>
static class Grass
{
    /// <summary>
    /// The bend grows with the square of the height, so roots stay put and tips swing. At a height
    /// of 0.1 the strongest gust, 0.85, moves a point by about 0.019.
    /// </summary>
    static readonly Surface Wind = new("wind", null, """
        void shape(inout vec3 place, inout vec3 normal)
        {
            float gust = sin(now * 1.7 + toX.w * 0.9 + toZ.w * 0.5) * 0.6 + sin(now * 3.1 + toX.w * 2.3) * 0.25;
            place.x += gust * place.y * place.y * 2.2;
        }
        """);

    public static void Put(SceneObject meadow)
    {
        var blade = new MeshBuilder();
        foreach (var (x, lean, tall) in new[] { (-0.035f, -0.05f, 0.085f), (-0.014f, -0.015f, 0.13f), (0.012f, 0.02f, 0.115f), (0.034f, 0.055f, 0.08f) })
            blade.Add(Forms.Tube([new(x, -0.01f, 0), new(x + lean * 0.3f, tall * 0.5f, 0), new(x + lean, tall, 0)], t => 0.011f * (1 - t) + 0.001f, 5), Matrix4x4.Identity);
        var tuft = blade.Done("tuft");
        var daisy = new MeshBuilder { Color = Color.Of("#7CC653") };
        daisy.Add(Forms.Tube([new(0, 0, 0), new(0.004f, 0.04f, 0), new(0, 0.075f, 0)], _ => 0.005f, 5), Matrix4x4.Identity);
        daisy.Color = Color.White;
        // Six flattened balls, 1.047 radians or 60 degrees apart, close the ring of petals around
        // the middle at height 0.08.
        for (var i = 0; i < 6; i++) daisy.Add(Forms.Ball(0.016f, 8), Matrix4x4.CreateScale(1, 1, 0.5f) * Matrix4x4.CreateTranslation(MathF.Cos(i * 1.047f) * 0.02f, 0.08f + MathF.Sin(i * 1.047f) * 0.02f, -0.004f));
        daisy.Color = Color.Of("#FFC93D");
        daisy.Add(Forms.Ball(0.013f, 8), Matrix4x4.CreateTranslation(0, 0.08f, -0.012f));
        var bloom = daisy.Done("daisy");

        string[] greens = ["#5CAF3C", "#79C64A", "#94D65A"];
        for (var i = 0; i < 420; i++)
        {
            var (x, z) = (World.Looks.Float(-4.2f, 4.2f), World.Looks.Float(-2.6f, 4.5f));
            // Every fifth plant is a daisy: 84 daisies and 336 tufts.
            var small = i % 5 == 0;
            var color = small ? World.Looks.Likely(0.7f) ? "#FFFFFF" : "#FFD9EC" : World.Looks.Of(greens);
            new SceneObject(small ? "Daisy" : "Tuft", meadow) { Position = new(x, Land.Height(x, z), z), LocalScale = new(World.Looks.Float(0.7f, 1.25f)) }
                .Add<Model>(m => (m.Mesh, m.Material) = (small ? bloom : tuft, new(Wind) { Color = Color.Of(color), Ink = 0, Gloss = 0.05f, Rim = 0.2f }));
        }
    }
}
