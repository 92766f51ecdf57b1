namespace Places.Games.Learning.ChoiceGame;

/// <summary>The square before the town, with cobbles, other booths, and petals in the air.</summary>
static class Market
{
    static readonly SkyLook Spring = new(Color.Of("#5DB7F0"), Color.Of("#D8F1FF"), Color.Of("#FFF8E4")) { Sun = Color.Of("#FFF6C8"), SunSize = 1.4f, SunPlace = new(-4, 9.4f) };

    static readonly Surface Cobbles = new("market cobbles", """
        void paint(inout Paint p) {
            vec2 at = atWorld.xz / vec2(0.42, 0.34);
            at.x += 0.5 * mod(floor(at.y), 2.0);
            vec2 stone = floor(at);
            float chance = fract(sin(dot(stone, vec2(12.9898, 78.233))) * 43758.5453);
            float far = clamp((atWorld.z + 1.0) / 12.0, 0.0, 1.0);
            float soft = 0.06 + far * 0.5;
            vec2 edge = abs(fract(at) - 0.5);
            float gap = smoothstep(0.5 - soft, 0.5, max(edge.x, edge.y)) * (1.0 - far * 0.8);
            vec3 colour = mix(vec3(0.93, 0.80, 0.66), vec3(0.98, 0.89, 0.76), chance);
            colour = mix(colour, vec3(0.80, 0.64, 0.54), gap * 0.75);
            float shade = 0.5 + 0.5 * sin(atWorld.x * 1.7 + sin(atWorld.z * 1.3) * 1.4);
            colour *= 1.0 - 0.09 * smoothstep(0.45, 0.8, shade);
            p.colour.rgb = mix(colour, vec3(0.97, 0.90, 0.80), far * 0.6);
            p.lit = 0.35;
        }
        """);

    public static void Put(Scene scene, SceneObject town, SceneObject booths)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Spring);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.08f, 1.03f, 0.94f), new(46, 30, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.84f, 0.94f)));
        scene.Put("Square").Add<Model>(m => (m.Mesh, m.Material, m.Object.Position) = (Forms.Ground(60, 34), new(Cobbles) { Ink = 0, Gloss = 0, Rim = 0 }, new(0, -0.03f, 12)));

        // On a narrow screen the town moves a little, or its clock would look out from behind the arrow.
        town.AddSprite(Pictures.MarketTown, MathF.Max(0, (1920 - Screen.Width) / 220f), -0.1f, -20);
        booths.AddSprite(Pictures.SnailBooth, -5.2f, -1.3f, -10);
        scene.Put("Petals").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors) = (Media.Find<Picture>(Pictures.Ball), [Color.Of("#FFC2D6"), Color.Of("#FFE3EC"), Color.White]);
            (p.Rate, p.Life, p.Shape, p.Speed) = (2.2f, (7, 9), EmitShape.Fan(30, 3.4f), (0.05f, 0.2f));
            p.Pull = new(-0.05f, -0.25f, 0);
            p.Drag = 0.9f;
            p.Sway = 0.4f;
            p.Size = (0.025f, 0.05f);
            p.Spin = (-90, 90);
            p.Object.Position = new(0, 2.6f, 0.9f);
        });

        scene.Put("Music").AddMusic(Sounds.FleaMarketTune);
    }
}
