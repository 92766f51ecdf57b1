namespace Places.Games.Arcade.RunnerGame;

/// <summary>A planet so small that one runs round it in a minute, at night. Five paths lead round it, and the stars turn along with it.</summary>
static class NightPlanet
{
    /// <summary>In metres: half its height, half the width of its flat part, and half the distance between the outermost lanes.</summary>
    public const float Radius = 24, Flat = 2.7f, Lanes = 1.96f;
    const float Wide = 17, Stars = 260, Segment = 20;

    static readonly Surface Grass = new("planet", $$"""
        uniform float roads;
        float lot(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
        // Soft spots. After so many along the way they begin anew, or one would see where two parts of the planet meet.
        float soft(vec2 p, float most)
        {
            vec2 c = floor(p), f = fract(p); f = f * f * (3.0 - 2.0 * f);
            float low = mod(c.y, most), high = mod(c.y + 1.0, most);
            return mix(mix(lot(vec2(c.x, low)), lot(vec2(c.x + 1.0, low)), f.x), mix(lot(vec2(c.x, high)), lot(vec2(c.x + 1.0, high)), f.x), f.y);
        }
        void paint(inout Paint p)
        {
            float lane = spot.x / {{2 * Lanes:0.0##}} * (roads - 1.0) + 0.5 * (roads - 1.0), road = floor(lane + 0.5);
            float edge = 0.37 + 0.02 * sin(spot.y * 75.398 + road * 2.0) + 0.015 * sin(spot.y * 188.496 + road), fade = max(fwidth(lane) * 1.5, 0.03);
            float path = smoothstep(edge + fade, edge - fade, abs(lane - road)) * step(-0.5, lane) * step(lane, roads - 0.5);
            vec3 grass = mix(vec3(0.14, 0.54, 0.50), vec3(0.34, 0.80, 0.52), soft(spot * vec2(1.6, 13.0), 13.0));
            vec2 cell = floor(spot * vec2(3.0, 25.0)), in_ = fract(spot * vec2(3.0, 25.0)) - 0.5;
            float flower = step(0.9, lot(cell)) * smoothstep(0.16, 0.11, length(in_ + 0.25 * (vec2(lot(cell + 3.0), lot(cell + 5.0)) - 0.5)));
            grass = mix(grass, lot(cell + 1.0) > 0.5 ? vec3(1.0, 0.92, 0.7) : vec3(1.0, 0.7, 0.9), flower);
            vec3 earth = mix(vec3(0.60, 0.60, 0.70), vec3(0.70, 0.72, 0.80), soft(spot * vec2(5.0, 25.0), 25.0));
            vec2 pebbles = spot * vec2(4.0, 33.0), pebble = floor(pebbles);
            vec2 off = 0.5 + 0.4 * (vec2(lot(pebble + 2.0), lot(pebble + 4.0)) - 0.5);
            earth *= 1.0 - 0.14 * step(0.84, lot(pebble)) * smoothstep(0.26, 0.18, length(fract(pebbles) - off));
            p.colour.rgb = mix(grass, earth, path);
        }
        """);

    static readonly Surface Night = new("night", """
        float lot(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
        void paint(inout Paint p)
        {
            vec3 way = normalize(atLocal);
            float up = normalize(atWorld + vec3(0.0, 24.0, 0.0)).y;
            vec3 c = mix(vec3(0.78, 0.56, 1.0), vec3(0.30, 0.22, 0.62), smoothstep(-0.5, -0.2, up));
            c = mix(c, vec3(0.10, 0.09, 0.30), smoothstep(-0.25, 0.3, up));
            vec2 at = vec2(atan(way.x, way.z), asin(way.y)) * 22.0, cell = floor(at);
            vec2 place = vec2(lot(cell + 7.0), lot(cell + 13.0)) * 0.6 + 0.2;
            float size = 0.04 + 0.09 * lot(cell + 3.0);
            c += step(0.6, lot(cell)) * smoothstep(size, size * 0.3, length(fract(at) - place)) * (0.75 + 0.25 * sin(now * 2.0 + lot(cell) * 40.0));
            p.colour.rgb = c; p.lit = 0.0;
        }
        """);

    /// <summary>The ground, which knows how many lanes there are.</summary>
    public static Material Ground { get; } = new(Grass) { Name = "Planet", Ink = 0, Gloss = 0, Rim = 0 };

    static readonly Mesh Earth = MakeEarth(), Needles = Forms.Cone(0.5f, 0.7f, 0, 0.05f, 14),
        Cap = Forms.Lathe([new(0.001f, 0), new(0.38f, 0.01f), new(0.43f, 0.06f), new(0.41f, 0.14f), new(0.33f, 0.24f), new(0.19f, 0.32f), new(0.001f, 0.35f)], 20, 70),
        Stalk = Forms.Cone(0.14f, 0.5f, 0.1f, 0.03f, 12), Leafy = RoundTree.Form("#63C58A", "#2F8F74", 0.7f);

    /// <summary>How much lower the ground is at this distance from the middle of the road.</summary>
    static float Drop(float x) => 0.034f * MathF.Pow(MathF.Max(0, MathF.Abs(x) - Flat), 2);

    /// <summary>A place on the planet, in the drum's own directions.</summary>
    /// <param name="x">Metres to the side.</param>
    /// <param name="angle">Degrees around it.</param>
    static Vector3 At(float x, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Calc.ToRadians);
        return new Vector3(sin, 0, cos) * (Radius - Drop(x)) + new Vector3(0, x, 0);
    }

    static Mesh MakeEarth()
    {
        const int across = 34, along = 8;
        var (places, normals, spots, corners) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (var i = 0; i <= across; i++)
            for (var j = 0; j <= along; j++)
            {
                var (x, angle) = (Wide * (2f * i / across - 1), Segment * ((float)j / along - 0.5f));
                places.Add(At(x, angle));
                normals.Add(Calc.Normal(Vector3.Cross(At(x, angle + 0.1f) - At(x, angle - 0.1f), At(x + 0.1f, angle) - At(x - 0.1f, angle))));
                spots.Add(new(x, (float)j / along));
                if (i == across || j == along) continue;
                var a = i * (along + 1) + j;
                corners.AddRange([a, a + along + 2, a + along + 1, a, a + 1, a + along + 2]);
            }
        return new() { Name = "planet", Positions = [.. places], Normals = [.. normals], Spots = [.. spots], Parts = [[.. corners]] };
    }

    /// <summary>A part of the planet, with a few things beside the road.</summary>
    public static readonly Template Piece = new("Segment", () =>
    {
        var segment = new SceneObject("Segment");
        segment.Add<Model>(m => (m.Mesh, m.Material) = (Earth, Ground));
        for (var i = 0; i < 6; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var far = World.Looks.Float(0, 1);
            Plant(Stand(segment, side * (3.3f + far * far * 7), (i - 2.5f) * 3.2f + World.Looks.Float(-0.8f, 0.8f)), far);
        }
        return segment;
    });

    /// <summary>An object that stands upright on the planet.</summary>
    public static SceneObject Stand(SceneObject planet, float x, float angle)
    {
        var place = At(x, angle);
        return new("Place", planet) { LocalPosition = place, LocalTurn = Turns.Look(Vector3.UnitY, place with { Y = 0 }) };
    }

    static void Plant(SceneObject place, float far)
    {
        var size = World.Looks.Float(0.8f, 1.2f);
        place.LocalScale = new(size);
        switch (far < 0.35f ? 0 : World.Looks.Int(0, 3))
        {
            case 0:
                var color = World.Looks.Of(["#FF8FC0", "#8FE0FF", "#FFC46B"]);
                place.Show("Stalk", Stalk, new(0, 0.2f, 0), "#FFF1DC", ink: 3, glow: 0.25f);
                place.Show("Cap", Cap, new(0, 0.4f, 0), color, ink: 3, glow: 0.6f);
                place.LocalScale *= 0.75f;
                break;
            case 1:
                place.Show("Trunk", Stalk, new(0, 0.1f, 0), "#8A5A4A", ink: 3);
                for (var i = 0; i < 3; i++) place.Show("Needles", Needles, new(0, 0.6f + i * 0.4f, 0), i == 2 ? "#5FC0A0" : i == 1 ? "#45A88E" : "#338F80", ink: 3).LocalScale = new(1.3f - i * 0.3f);
                break;
            default:
                new SceneObject("Tree", place).Add<Model>(m => (m.Mesh, m.Material) = (Leafy, Crown));
                break;
        }
    }

    static readonly Material Crown = new() { Name = "Tree", Ink = 4, Gloss = 0.1f };

    /// <summary>Stars all around, which rise over the horizon as he runs, and moonlight.</summary>
    public static void PutNight(Scene scene, SceneObject planet)
    {
        new SceneObject("Stars", planet).Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(Stars, 24), new(Night) { Name = "Night", Ink = 0, Gloss = 0, Rim = 0, TwoSided = true }));
        scene.Put("Moonlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.08f, 0.86f, 0.88f), new(48, 30, 0)));
        scene.Put("Night").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.58f, 0.44f, 0.72f)));
    }
}
