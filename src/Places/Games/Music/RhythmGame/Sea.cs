using Game.Characters;
using Game.Characters.Looks;
using Game.Sets;
using Places.Games.Music.Shared;

namespace Places.Games.Music.RhythmGame;

/// <summary>The sea, at the hour and in the weather that the tune wants: noon, warm rain, or a full moon.</summary>
sealed class Sea(Scene scene)
{
    static readonly Surface Water = new("sea", """
        uniform vec4 light, moon;
        void paint(inout Paint p)
        {
            vec2 at = atWorld.xz * vec2(0.55, 1.0) + vec2(0.0, now * 0.35);
            float swell = sin(at.x * 1.7 + sin(at.y * 0.9 + now * 0.4) * 1.3) * sin(at.y * 1.3 + now * 0.5);
            float crest = smoothstep(0.93, 0.985, sin(at.y * 2.6 + sin(at.x * 1.9 + now * 0.6) * 1.4)) * smoothstep(-0.1, 0.6, sin(at.x * 3.1 + at.y * 0.7));
            float far = clamp(atWorld.z / 34.0, 0.0, 1.0);
            p.colour.rgb = mix(p.colour.rgb * (1.0 + 0.09 * swell), light.rgb, clamp(crest * 0.65 * (1.0 - far) + far * 0.75, 0.0, 1.0));
            // The moon lays a road of light on the water, from where it stands to the child.
            vec2 eye = atWorld.xz - vec2(0.0, -7.4);
            float road = exp(-pow((eye.x - moon.a * eye.y) / (0.5 + 0.05 * eye.y), 2.0));
            float ripple = sin(atWorld.z * 7.0 + now * 1.1 + 2.0 * sin(atWorld.x * 3.0 + now * 0.7)) * sin(atWorld.x * 5.0 - now * 0.9 + atWorld.z);
            p.colour.rgb += moon.rgb * road * (0.25 + 0.75 * smoothstep(0.1, 0.5, ripple));
            p.lit = 0.35;
        }
        """);

    sealed record Mood(SkyLook Sky, string Water, string Light, Vector3 Sun, Vector3 Room, string Moon = "#000000", string Haze = "#FFF0B8");

    /// <summary>Degrees to the right. It has just risen, for the picture shows only a little of the sky.</summary>
    const float MoonAt = 13;

    static readonly Mood[] Moods =
    [
        new(SkyLook.Day with { SunPlace = new(10, 9), SunSize = 2.4f }, "#35B4D6", "#D8F6FF", new(1.1f, 1.04f, 0.94f), new(0.84f, 0.86f, 0.94f)),
        new(new(Color.Of("#6E8FC4"), Color.Of("#A6B9DE"), Color.Of("#E7DFF0")) { SunSize = 0, Cloud = Color.Of("#C9D3EC") }, "#4E8FBF", "#D5E2F4", new(0.92f, 0.92f, 0.98f), new(0.82f, 0.82f, 0.96f)),
        new(SkyLook.Night with { SunPlace = new(MoonAt, 0.1f), SunSize = 2.4f }, "#2C4E9A", "#A9B9F2", new(0.84f, 0.86f, 1.08f), new(0.6f, 0.58f, 0.86f), "#8C8468", "#CFC8FF"),
    ];

    /// <summary>The colour in which the air shines with the beat.</summary>
    public static Color Haze(int tune) => Color.Of(Moods[tune % Moods.Length].Haze);

    public void Put(int tune)
    {
        var mood = Moods[tune % Moods.Length];
        scene.Put("Sky").Add<Sky>(s => s.Look = mood.Sky);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(mood.Sun.X, mood.Sun.Y, mood.Sun.Z), new(46, 26, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(mood.Room.X, mood.Room.Y, mood.Room.Z)));
        var water = new Material(Water) { Name = "Sea", Color = Color.Of(mood.Water), Ink = 0, Gloss = 0, Rim = 0 };
        water.Set("light", Color.Of(mood.Light));
        water.Set("moon", Color.Of(mood.Moon).Fade(MathF.Tan(MoonAt * MathF.PI / 180)));
        scene.Put("Water").Add<Model>(m => (m.Mesh, m.Material, m.Object.Position) = (Forms.Ground(120, 80), water, new(0, Turtle.Water, 30)));
        if (tune % Moods.Length == 1) Rain();
    }

    void Rain() => scene.Put("Rain").Add<ParticleSource>(p =>
    {
        (p.Object.Position, p.Object.Angles) = (new(0, 5, 2), new(0, 0, 174));
        (p.Picture, p.Tint, p.Rate, p.Ahead) = (Media.Find<Picture>(Pictures.Drop), Color.Of("#E2F2FFB0"), 70, 2);
        p.Shape = EmitShape.Box(9, 0.5f);
        p.Speed = (6, 8);
        p.Life = (0.8f, 1);
        p.Size = (0.05f, 0.11f);
        p.Order = 40;
    });

    /// <summary>A frog on a buoy hops to the beat.</summary>
    public static readonly Template Buoy = new("Buoy", () =>
    {
        var buoy = new SceneObject("Buoy");
        buoy.Show("Ball", Forms.Ball(), new(0, Turtle.Water, 0), "#FF7B5C", ink: 4).LocalScale = new(0.62f, 0.5f, 0.62f);
        buoy.Show("Band", Forms.Cylinder(0.325f, 0.1f), new(0, Turtle.Water + 0.02f, 0), "#FFF6E6", ink: 2);
        var frog = new SceneObject("Singer", buoy) { LocalPosition = new(0, 0.17f, 0), LocalScale = new(1.25f) };
        frog.Add<PartyFrog>();
        // Between the beats they all cheer when he flies past a star.
        buoy.Add<BuoyFrog>(b => (b.Frog, b.randomTacts, b.markerName) = (frog.Get<PartyFrog>()!, [2, 4], "Air"));
        return buoy;
    });

    static readonly AnimatorPlan Rocks = new AnimatorPlan("PaperBoat").Number("Speed", 1)
        .State("Rock", new Clip("Rock", 1.6f, loop: true).Key(0, "Whole z-9").Key(0.8f, "Whole z9 up.04").Key(1.6f, "Whole z-9")).Speed("Speed");

    static readonly Material Paper = new() { Ink = 3, Gloss = 0, Rim = 0.2f };
    static readonly Mesh Hull = Fold("#FFFFFF", new(0.62f, 0.34f, 0), new(0.32f, -0.08f, 0), new(0, 0.2f, -0.24f));
    static readonly Mesh[] Sails = [.. new[] { "#FF7FA8", "#FFC53D", "#8BD15C" }.Select(color => Fold(color, new(0.3f, 0, 0), new(0, 0.52f, 0), new(0, 0, -0.11f)))];

    /// <summary>A folded piece of paper, which has the same four corners on its front and on its back.</summary>
    /// <param name="end">Its right end; the left one mirrors it.</param>
    /// <param name="edge">The right end of the edge where front and back meet.</param>
    /// <param name="belly">Where the front is farthest from the back.</param>
    static Mesh Fold(string color, Vector3 end, Vector3 edge, Vector3 belly)
    {
        var builder = new MeshBuilder();
        var (left, leftEdge, back) = (end with { X = -end.X }, edge with { X = -edge.X }, belly with { Z = -belly.Z });
        // Each side of a fold has a shade of its own, for the surface itself is smooth: only so it gets an unbroken line around it.
        foreach (var (a, b, c, shade) in new[] { (left, leftEdge, belly, 1f), (leftEdge, edge, belly, 0.93f), (edge, end, belly, 0.84f) })
        {
            builder.Color = Color.Of(color) * new Color(shade, shade, shade);
            Face(a, b, c);
            Face(a with { Z = -a.Z }, b with { Z = -b.Z }, back);
        }
        builder.Color = Color.Of(color) * new Color(0.76f, 0.74f, 0.72f);
        Face(left, belly, end);
        Face(left, back, end);
        return builder.Done("paper", crease: 180);

        // Its outside is the side that looks away from the middle.
        void Face(Vector3 a, Vector3 b, Vector3 c)
        {
            var middle = (end + left + edge + leftEdge + belly + back) / 6;
            var (one, two, three) = (builder.Corner(a), builder.Corner(b), builder.Corner(c));
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), (a + b + c) / 3 - middle) < 0) (two, three) = (three, two);
            builder.Triangle(one, two, three);
        }
    }

    /// <summary>The sail of a paper boat swells on every second beat. When the music stops, the boat lies still.</summary>
    public static readonly Template PaperBoat = new("PaperBoat", () =>
    {
        var boat = new SceneObject("PaperBoat") { Angles = new(0, World.Looks.Float(-30, 30), 0) };
        var whole = new SceneObject("Whole", boat) { LocalPosition = new(0, Turtle.Water, 0) };
        whole.Add<Model>(m => (m.Mesh, m.Material) = (Hull, Paper));
        var sail = new SceneObject("Sail", whole) { LocalPosition = new(0, 0.2f, 0) };
        sail.Add<Model>(m => (m.Mesh, m.Material) = (World.Looks.Of(Sails), Paper));
        sail.Add<RhythmListenerSimpleScale>(s => (s.tact, s.randomTacts, s.scales) = (2, [], [Vector3.One, new(1.2f, 1.3f, 1.4f)]));
        boat.Add<Animator>(a => a.Plan = Rocks);
        boat.Add<RhythmGameAnimatedObject>();
        return boat;
    });

    /// <summary>Red drifts by in a rubber ring.</summary>
    public static SceneObject Drifter(SceneObject under)
    {
        var place = new SceneObject("Drifter", under);
        Playmate.Create(new Red(), new(0, -0.34f, 0), 1, place).Ideas = ["Wave", "Look", "Clap"];
        place.Show("Tyre", Forms.Lathe([.. Enumerable.Range(0, 17).Select(i => new Vector2(0.46f - 0.15f * MathF.Cos(i * MathF.Tau / 16), -0.14f * MathF.Sin(i * MathF.Tau / 16)))], 36, name: "tyre"), new(0, Turtle.Water + 0.06f, 0), "#FFD23F", ink: 4);
        place.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0, 4, 2.2f));
        return place;
    }
}

/// <summary>It only hops, because the tune belongs to another.</summary>
public sealed class BuoyFrog : RhythmListenerBase
{
    public PartyFrog Frog { get; set; } = null!;
    public override void DoAction() => Frog.Hop(sings: false);
}
