namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>Builds the towels. Each of the two colours has a pattern of its own, and the cloth waves as long as a finger holds it.</summary>
static class Towels
{
    const float Thick = 0.05f;

    /// <summary>Both halves wave as one cloth, though the second one is turned around.</summary>
    static readonly Surface Cloth = new("beach towel", shape: """
        uniform float second, wind;
        void shape(inout vec3 place, inout vec3 normal)
        {
            float turned = 1.0 - 2.0 * second, wave = (place.x * turned + second) * 4.2 - now * 11.0;
            place.y += wind * (0.07 * sin(wave) + 0.04 * sin(place.z * turned * 5.0 + now * 8.0));
            normal.x -= wind * turned * 0.3 * cos(wave);
        }
        """);

    /// <summary>A pattern for each colour.</summary>
    static readonly (string Color, string Picture)[] Patterns =
        [("#F0506A", Pictures.TowelDots), ("#25A9C9", Pictures.TowelWaves), ("#FFC62E", Pictures.TowelStripes), ("#8A5FD6", Pictures.TowelStars), ("#43B04E", Pictures.TowelMelon)];

    public static IReadOnlyList<Color> Colors => [.. Patterns.Select(static pattern => Color.Of(pattern.Color))];

    public static Template Template
    {
        get
        {
            IReadOnlyList<Texture> textures = [.. Patterns.Select(static pattern => Media.Find<Picture>(pattern.Picture)!.Copy().Texture)];
            var (half, fringe) = (Half(), Fringe());
            return new("Towel", () => Build(textures, half, fringe));
        }
    }

    static SceneObject Build(IReadOnlyList<Texture> textures, Mesh half, Mesh fringe)
    {
        var towel = new SceneObject("Towel");
        var look = new SceneObject("Look", towel);
        var squares = new List<LogicColorsCarGameLevelSingleSquare>();
        var models = new List<Model>();
        foreach (var x in new[] { 0, 1 })
        {
            var square = new SceneObject($"Half {x + 1}", towel) { LocalPosition = new(x, 0, 0) };
            squares.Add(square.Add<LogicColorsCarGameLevelSingleSquare>(s => s.SidesColliders = [.. Sides(square)]));
            // The second half is the first one, turned around.
            var cloth = new SceneObject("Cloth", look) { LocalPosition = new(x, 0, 0), LocalAngles = new(0, x * 180, 0) };
            Material woven = new(Cloth) { Name = "Towel", Ink = 3, Gloss = 0.03f, Rim = 0.1f }, threads = new(Cloth) { Name = "Fringe", Color = Color.Of("#FFF4DC"), Ink = 2, Gloss = 0, Rim = 0 };
            foreach (var part in new[] { woven, threads })
            {
                part.Set("second", x);
                part.Set("wind", 0f);
            }
            models.Add(cloth.Add<Model>(m => (m.Mesh, m.Material) = (half, woven)));
            new SceneObject("Fringe", cloth).Add<Model>(m => (m.Mesh, m.Material) = (fringe, threads));
        }
        // Small hands also take it beside its edge.
        towel.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0.5f, 0.1f, 0), new(2.15f, 0.3f, 1.25f), true));
        towel.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        towel.Add<InteractableObject>();
        towel.Add<Speaker>();
        towel.Add<LogicColorsCarGameLevelElement>(e =>
        {
            e.Elements = squares;
            e.Textures = textures;
            e.renderer1 = models[0];
            e.renderer2 = models[1];
            e.Look = look;
        });
        towel.Add<LogicColorsGameDraggableElement>(d =>
        {
            (d.GrabSound, d.DropSound) = (Media.Find<Sound>(Sounds.Whoosh_1), Media.Find<Sound>(Sounds.Land));
            (d.CorrectSound, d.InсorrectSound, d.PlaceEffect) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Boing_1), Bursts.Tap);
        });
        towel.Add<WavesInWind>();
        return towel;
    }

    /// <summary>They notice a towel beside an end of the road, and are switched on when theirs belongs to it.</summary>
    static IEnumerable<Collider> Sides(SceneObject square)
    {
        foreach (var way in new Vector3[] { new(1, 0, 0), new(-1, 0, 0), new(0, 0, 1), new(0, 0, -1) })
            yield return new SceneObject("Side", square) { LocalPosition = way }.Add<BoxShape>(b => (b.Size, b.Trigger, b.Pickable, b.Enabled) = (new(0.9f), true, false, false));
    }

    /// <summary>One half: its outer edge is at the left and has round corners.</summary>
    static Mesh Half()
    {
        const int steps = 10;
        const float left = -0.44f, right = 0.5f, side = 0.45f;
        var mesh = new MeshBuilder();
        for (var layer = 0; layer < 2; layer++)
        {
            var first = -1;
            for (var z = 0; z <= steps; z++)
                for (var x = 0; x <= steps; x++)
                {
                    var at = Place(x, z, layer == 0 ? Thick : 0);
                    var corner = mesh.Corner(at, new((float)x / steps, (float)z / steps));
                    if (first < 0) first = corner;
                    if (x == 0 || z == 0) continue;
                    if (layer == 0) mesh.Quad(corner - steps - 2, corner - 1, corner, corner - steps - 1);
                    else mesh.Quad(corner - steps - 2, corner - steps - 1, corner, corner - 1);
                }
        }
        var below = (steps + 1) * (steps + 1);
        for (var i = 0; i < steps; i++)
        {
            Wall(i + 1, i);
            Wall(steps * (steps + 1) + i, steps * (steps + 1) + i + 1);
            Wall(i * (steps + 1), (i + 1) * (steps + 1));
        }
        return mesh.Done("towel");

        void Wall(int a, int b) => mesh.Quad(a, b, b + below, a + below);

        Vector3 Place(int x, int z, float high)
        {
            var (across, along) = (2f * z / steps - 1, (float)x / steps);
            // It lies in soft folds, and the outer corners are drawn in.
            var fold = high > 0 ? 0.014f * MathF.Sin(along * 9 + across * 3) * (1 - along) + 0.01f * MathF.Cos(across * 7) : 0;
            var corner = 0.07f * MathF.Pow(MathF.Abs(across), 8);
            return new(left + (right - left) * along + corner * (1 - along), high + fold, side * across);
        }
    }

    static Mesh Fringe()
    {
        var mesh = new MeshBuilder();
        var thread = Forms.Box(new(0.1f, 0.035f, 0.045f), 0.015f, 1);
        for (var i = 0; i < 10; i++) mesh.Add(thread, Matrix4x4.CreateTranslation(-0.46f, 0.022f, -0.37f + i * 0.082f));
        return mesh.Done("fringe");
    }

    sealed class WavesInWind : Component, IPress
    {
        LogicColorsGameDraggableElement drag = null!;
        IReadOnlyList<Model> cloth = [];
        float wind;

        public override void OnStart() => (drag, cloth) = (Object.Get<LogicColorsGameDraggableElement>()!, Object.AllBelow<Model>());

        public override void OnFrame()
        {
            var now = Calc.MoveTowards(wind, drag.Enabled && drag.isDragging ? 1 : 0, Clock.Delta * 5);
            if (now == wind) return;
            wind = now;
            foreach (var part in cloth) part.Set("wind", wind);
        }

        public void OnPress(Touch touch)
        {
            var towel = Object.Get<LogicColorsCarGameLevelElement>()!;
            // In the race each finger means the car.
            if (!towel.Inited || towel.Level?.Gate is not null) return;
            towel.Look.Punch(new Vector3(0.08f, 1.5f, 0.16f), 0.5f);
            // Some children try again and again to take it back.
            var speaker = Object.Get<Speaker>()!;
            if (speaker.Silent) speaker.PlayOnce(Media.Find<Sound>(Sounds.Rustle), 0.5f);
        }

        public void OnRelease(Touch touch) { }
    }
}
