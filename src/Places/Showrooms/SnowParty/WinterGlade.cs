/*
 * Builds a snowy evening landscape under one parent object. Put sets sky and lights, lays three
 * sheets of snow one behind the other, plants the pines and starts two snowfalls. It returns only
 * the lamps of the light chain, so a caller can do more with them. The helpers share no state;
 * each hangs its objects under the parent it is given.
 */
using Game.Effects.Pulses;

namespace Places.Showrooms.SnowParty;

/// <summary>A clearing in the blue hour: it snows, and somebody has hung up lights.</summary>
static class WinterGlade
{
    static readonly SkyLook BlueHour = new(Color.Of("#1B1E66"), Color.Of("#4E3FA6"), Color.Of("#E08FC4"))
        { Sun = Color.Of("#FFF4D6"), SunSize = 2.2f, SunPlace = new(-13, 8.5f), Stars = 0.8f };

    public static List<SceneObject> Put(Scene scene)
    {
        var all = scene.Put("Glade");
        new SceneObject("Sky", all).Add<Sky>(s => s.Look = BlueHour);
        new SceneObject("Sun", all) { Angles = new(38, 30, 0) }.Add<Light>(l => l.Color = new(1, 0.93f, 1.02f));
        new SceneObject("Room", all).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.66f, 0.62f, 0.95f)));

        Snow(all, new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#E4E9FF", "#FFFFFF");
        // The two far sheets carry hills and take darker, more violet colours with distance, which
        // gives the flat scene depth.
        Snow(all, new(0, -0.5f, 26), 90, 24, static (x, z) => 2.6f * Forms.Hill(x + 12, z, 10) + 2 * Forms.Hill(x - 10, z, 9), "#A3A4E6", "#D6D2FA");
        Snow(all, new(0, -0.6f, 52), 140, 40, static (x, z) => 5 * Forms.Hill(x + 20, z, 15) + 6 * Forms.Hill(x - 18, z, 17), "#7C74CC", "#B9A6EA");
        foreach (var (x, z, size) in new[] { (-4.6f, 7f, 1.5f), (-3.2f, 10.5f, 1.3f), (-6.8f, 10f, 1.7f), (4.4f, 8f, 1.6f), (6.2f, 10f, 1.3f), (2.4f, 13f, 1.2f), (7.6f, 13f, 1.9f) }) Pine(all, new(x, -0.05f, z), size);
        Fall(all, new(0, 4.5f, 4), 14, 26, (0.045f, 0.09f));
        Fall(all, new(0, 2, -1.4f), 5, 4, (0.03f, 0.05f));
        return Lights(all);
    }

    static void Snow(SceneObject all, Vector3 place, float width, float depth, Func<float, float, float> height, string low, string high)
    {
        var mesh = Forms.Ground(width, depth, 30, height);
        var (from, to) = (Color.Of(low), Color.Of(high));
        // Gives each vertex its own colour. The waves keep flat snow between 0.2 and 0.8 of the
        // way from low to high, and height brightens it: 2 units up add 0.3.
        mesh.Colors = [.. mesh.Positions.Select(p => Color.Lerp(from, to, 0.5f + 0.3f * MathF.Sin(p.X * 0.7f + 2 * MathF.Sin(p.Z * 0.5f)) * MathF.Cos(p.Z * 0.8f) + p.Y * 0.15f))];
        new SceneObject("Snow", all) { LocalPosition = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Ink = 0, Gloss = 0, Rim = 0, Glow = 0.15f }));
    }

    static void Pine(SceneObject all, Vector3 place, float size)
    {
        var pine = new SceneObject("Pine", all) { LocalPosition = place, LocalScale = new(size) };
        pine.Add<Shadow>(s => s.Size = new Vector2(0.8f, 0.5f) * size);
        pine.Show("Trunk", Forms.Cylinder(0.09f, 0.4f), new(0, 0.2f, 0), "#9A6A5A");
        for (var i = 0; i < 3; i++)
        {
            // Each tier is higher and narrower: y is 0.62, 1.04, 1.46 and the width 0.62, 0.47,
            // 0.32. The snow cap takes 62% of that width, so green shows below it.
            var (y, wide) = (0.62f + i * 0.42f, 0.62f - i * 0.15f);
            pine.Show("Green", Forms.Cone(wide, 0.72f, 0.03f, 0.05f, 40), new(0, y, 0), "#3F9C94");
            pine.Show("Cap", Forms.Cone(wide * 0.62f, 0.44f, 0.02f, 0.05f, 40), new(0, y + 0.17f, -0.02f), "#FBFCFF", ink: 2);
        }
    }

    /// <summary>
    /// Flakes fade in and out through the clear ends of the gradient. At rate 26 and a life of 9
    /// seconds about 234 are in the air.
    /// </summary>
    static void Fall(SceneObject all, Vector3 from, float width, float rate, Between size) => new SceneObject("Snowfall", all) { LocalPosition = from }.Add<ParticleSource>(p =>
    {
        (p.Shape, p.Rate, p.Life, p.Ahead) = (EmitShape.Box(width, 0.2f, 3), rate, 9, 9);
        (p.Speed, p.Pull, p.Drag, p.Sway) = (0, new(0, -0.9f, 0), 1.5f, 0.25f);
        (p.Size, p.ColorOverLife) = (size, Gradient.Of("#FFFFFF00 #FFFFFF #FFFFFF #FFFFFF #FFFFFF00"));
    });

    /// <summary>A chain of lamps between two poles.</summary>
    static List<SceneObject> Lights(SceneObject all)
    {
        // Takes t from 0 to 1 along the cord. The first sine makes it sag, from 2.16 at the left
        // end to about 1.61 in the middle; the second makes it slightly uneven.
        static Vector3 Chain(float t) => new(-2.9f + 5.8f * t, 2.16f - 0.5f * MathF.Sin(t * MathF.PI) + 0.05f * MathF.Sin(t * 9), 1.6f);
        // Dividing by 39 lets the 40 points reach both ends.
        all.Show("Cord", Forms.Tube([.. Enumerable.Range(0, 40).Select(i => Chain(i / 39f))], _ => 0.008f, 8), default, "#4A3F8C", ink: 0);
        return [.. Enumerable.Range(0, 15).Select(i =>
        {
            // The half step keeps the lamps off the poles: the first is at t = 0.033, the eighth
            // at 0.5.
            var lamp = all.Show("Lamp", Forms.Ball(0.055f, 20), Chain((i + 0.5f) / 15) - new Vector3(0, 0.06f, 0), "#FFFFFF", ink: 3, glow: 1);
            lamp.Get<Model>()!.Tint = Recipes.Party[i % Recipes.Party.Length];
            // The interval goes through 0.7, 0.9 and 1.1 seconds, so neighbours don't pulse
            // together.
            lamp.Add<PulsingEffect>(p => (p.scalePlus, p.interval) = (0.25f, 0.7f + i % 3 * 0.2f));
            return lamp;
        })];
    }
}
