/*
 * Furnishes the beach below the world object: light, sky and sound first, then sand, shells and
 * sea, then the loose things. The methods for loose things return them without a place; Put sets
 * their position and the ground of their shadows, and adds the components that let them make way,
 * chosen by the object's name. Flat layers are kept apart by small heights: sand at -0.04, sea at
 * -0.01, and 0 for what stands on the beach. The view is passed on to whatever has to react to the
 * road.
 */
namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>Noon at the sea. The water always stays behind the road, and whatever lies on the sand makes way for a towel.</summary>
static class HotBeach
{
    static readonly Material Dull = new() { Name = "Beach", Ink = 0, Gloss = 0, Rim = 0 };

    public static void Put(Scene scene, SceneObject world, BeachView view)
    {
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 1.07f, 0.96f), new(62, -28, 0)));
        scene.Put("Shade").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.76f, 0.9f)));
        scene.Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day);
        scene.Put("Surf").AddNoise(Sounds.SurfLoop, 0.22f);

        var sand = Forms.Ground(150, 150, 100);
        var (light, dark) = (Color.Of("#FFE4B8"), Color.Of("#F5CB92"));
        // The share of the dark colour swings between 0.05 and 0.75, so neither colour appears
        // pure. The inner sine bends the stripes, which would otherwise run straight.
        sand.Colors = [.. sand.Positions.Select(p => Color.Lerp(light, dark, Calc.Clamp01(0.4f + 0.35f * MathF.Sin(p.X * 0.7f + 2 * MathF.Sin(p.Z * 0.45f)) * MathF.Cos(p.Z * 0.8f))))];
        new SceneObject("Sand", world) { LocalPosition = new(0, -0.04f, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (sand, Dull));
        PutShells(world);
        PutSea(world, view);
        // Each thing is given this one list while it is still being filled. It is complete only
        // after the loop, and then also holds the thing itself.
        List<MakesWayOnSand> things = [];
        foreach (var (x, z, put) in new (float, float, Func<SceneObject>)[]
        {
            (-3.2f, 0.5f, () => IceCreams.Gate(world.Position.Y).Create(world)), (1.7f, 2.9f, () => Parasol("#3FB6D8")), (-4.6f, -1.6f, Castle), (4.3f, 0.3f, () => CarWash.Create(view)), (-1.4f, 1.7f, BeachBall),
            (-1.5f, -2.4f, Starfish), (6.8f, -0.6f, Castle), (-7, 1, () => Parasol("#FFC62E")), (9, 3, () => Parasol("#8A5FD6")), (8.6f, -4.6f, Starfish), (0.3f, 3.4f, Crab)
        })
        {
            // Made only here, as the table holds functions. The position must follow the move
            // below the world, since it is meant relative to that.
            var thing = put();
            thing.MoveUnder(world, keepWorld: false);
            thing.LocalPosition = new(x, 0, z);
            // Most of the methods below can't know the height of the world, so their shadows get
            // it here. A starfish has no shadow, and the loop then does nothing.
            foreach (var shadow in thing.AllBelow<Shadow>()) shadow.Ground = world.Position.Y;
            // The names are those given where the things are built; one that is renamed there
            // silently falls to the last case. A parasol's radius of 0.85 is a little less than
            // its top, which reaches out 0.93.
            var (radius, hides) = thing.Name switch { "Parasol" => (0.85f, 1.6f), "CarWash" or "Gate" => (1.2f, 0), _ => (0.5f, 0) };
            if (thing.Name is "CarWash" or "Gate") thing.Add<LeavesForRace>(l => l.View = view);
            things.Add(thing.Add<MakesWayOnSand>(m => (m.View, m.Others, m.Radius, m.Hides) = (view, things, radius, hides)));
        }
    }

    /// <summary>Shells and pebbles, so small that they disappear under a towel.</summary>
    static void PutShells(SceneObject world)
    {
        var chance = new Chance(7);
        var (mesh, pebble) = (new MeshBuilder(), Forms.Ball(0.05f, 8));
        for (var i = 0; i < 170; i++)
        {
            mesh.Color = Color.Of(chance.Of(["#FFFFFF", "#FFD3C4", "#D9A877", "#C98F6A", "#FFC2D2"]));
            // Flattened first, then turned, then moved; in another order the pebbles would be
            // skewed or swung around the middle. They are 0.0175 high on either side of -0.03, so
            // they look out of the sand but end at -0.0125, below sea and towels.
            mesh.Add(pebble, Matrix4x4.CreateScale(chance.Float(0.6f, 1.5f), 0.35f, chance.Float(0.6f, 1.2f)) * Matrix4x4.CreateRotationY(chance.Float(0, 3)) * Matrix4x4.CreateTranslation(chance.Float(-13, 13), -0.03f, chance.Float(-11, 9)));
        }
        new SceneObject("Shells", world).Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("shells"), Dull));
    }

    /// <summary>The whole sea comes and goes, and each wave a little later than the one before.</summary>
    static readonly Surface Water = new("sea", shape: """
        void shape(inout vec3 place, inout vec3 normal)
        {
            float far = min(place.z, 4.0);
            place.z += 0.2 * sin(now * 1.1 - far * 0.8) + (0.13 * sin(place.x * 1.5 + now * 0.5 + far) + 0.1 * sin(place.x * 0.6 - now * 0.3)) * (1.0 - smoothstep(6.0, 12.0, place.z));
        }
        """);

    /// <summary>Wet sand, foam, and water that grows deeper, with another wave on it.</summary>
    static void PutSea(SceneObject world, BeachView view)
    {
        const int steps = 200;
        // Water bends the sea by moving its corners, so each strip needs many of them: 110 / 200
        // puts one every 0.55 units, about seven for the shorter ripple's length of 4.2.
        var mesh = new MeshBuilder();
        // Each strip starts where the one before ends, or sand would show through a gap. Strips
        // share no corners, because a corner has a single colour and the foam needs hard edges.
        foreach (var (from, to, near, far) in new[]
        {
            (-0.6f, -0.16f, "#E8BE84", "#DDAF74"), (-0.16f, 0.04f, "#FFFFFF", "#FFFFFF"), (0.04f, 1.5f, "#A5EDE6", "#62D6DC"), (1.5f, 1.62f, "#E6FFFA", "#E6FFFA"),
            (1.62f, 3.4f, "#62D6DC", "#39BEDB"), (3.4f, 3.5f, "#C5F4F5", "#C5F4F5"), (3.5f, 14, "#39BEDB", "#1E93C9"), (14, 75, "#1E93C9", "#1B86C2")
        })
            for (var row = 0; row < 2; row++)
            {
                mesh.Color = Color.Of(row == 0 ? near : far);
                for (var i = 0; i <= steps; i++)
                {
                    var at = mesh.Corner(new((i / (float)steps - 0.5f) * 110, 0, row == 0 ? from : to));
                    // A row has steps + 1 = 201 corners, so at - steps - 1 lies straight across in
                    // the near row. The first quad joins 0, 201, 202 and 1. The near row and the
                    // first corner have nothing behind them to join.
                    if (row > 0 && i > 0) mesh.Quad(at - steps - 2, at - 1, at, at - steps - 1);
                }
            }
        var sea = new SceneObject("Sea", world) { LocalPosition = new(0, -0.01f, 0) };
        sea.Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("sea", 180), new(Water) { Name = "Sea", Ink = 0, Gloss = 0, Rim = 0 }));
        sea.Add<Tide>(t => t.View = view);
    }

    /// <summary>
    /// Stands with its foot at the origin. Only the child "Form" is tilted and turned by a tap, so
    /// the root keeps its direction and its shadow stays still. BeachCars uses it too and sets the
    /// shadow's ground itself.
    /// </summary>
    public static SceneObject Parasol(string color)
    {
        var parasol = new SceneObject("Parasol");
        var mesh = new MeshBuilder { Color = Color.Of("#FFFFFF") };
        mesh.Add(Forms.Cylinder(0.035f, 1.5f, 0.01f, 12), Matrix4x4.CreateTranslation(0, 0.72f, 0));
        var top = new MeshBuilder();
        const int wedges = 8, fine = 6;
        // Six slices make a wedge: 0 to 5 are coloured, 6 to 11 cream, and so on. The number of
        // wedges must stay even, or two of the same colour meet where the circle closes.
        for (var i = 0; i < wedges * fine; i++)
        {
            top.Color = i / fine % 2 == 0 ? Color.Of(color) : Color.Of("#FFF9EC");
            var (a, b) = (i * MathF.Tau / (wedges * fine), (i + 1) * MathF.Tau / (wedges * fine));
            // Each quad makes its own corners, which keeps the border between two wedges sharp. In
            // ring 0 two corners fall together in the middle, so the quad is a triangle there.
            for (var ring = 0; ring < 3; ring++) top.Quad(At(a, ring), At(a, ring + 1), At(b, ring + 1), At(b, ring));
        }
        mesh.Color = Color.White;
        mesh.Add(top.Done("", 30), Matrix4x4.Identity);
        mesh.Color = Color.Of(color);
        mesh.Add(Forms.Ball(0.06f, 12), Matrix4x4.CreateTranslation(0, 1.52f, 0));
        var form = new SceneObject("Form", parasol) { LocalAngles = new(-7, 0, 6) };
        // The top is a single sheet without thickness, so it needs both sides to be seen from
        // below.
        form.Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("parasol"), new() { Name = "Parasol", Ink = 3, Gloss = 0.05f, Rim = 0.15f, TwoSided = true }));
        parasol.Add<Shadow>(s => s.Size = new(0.95f, 0.85f));
        return parasol.Answers(Sounds.Whoosh_2, () => form.TurnBy(new(0, 180, 0), 0.9f).Ease(Ease.BackOut));

        // Falls faster towards the rim, which makes a dome: rings 0 to 3 lie at 1.5, 1.445, 1.32
        // and 1.125.
        int At(float angle, int ring) => top.Corner(new(MathF.Sin(angle) * ring * 0.31f, 1.5f - 0.035f * ring * ring - 0.02f * ring, MathF.Cos(angle) * ring * 0.31f));
    }

    static SceneObject Castle()
    {
        var castle = new SceneObject("Castle");
        var clay = new Clay([("Castle", Vector3.Zero)]) { Cell = 0.03f };
        var sand = clay.Flesh(Color.Of("#F0BE74"), 0.03f);
        sand.Box("Castle", new(0, 0.12f, 0), new(0.8f, 0.3f, 0.7f), 0.08f);
        foreach (var (x, z, high) in new[] { (-0.3f, -0.24f, 0.5f), (0.3f, -0.24f, 0.5f), (-0.3f, 0.24f, 0.56f), (0.3f, 0.24f, 0.56f), (0, 0.05f, 0.72f) })
        {
            sand.Limb("Castle", new(x, 0, z), new(x, high - 0.12f, z), 0.15f, 0.13f);
            // The cut sits at the tower's rounded top and is wider than the tower, so the notch
            // runs right across and leaves a tooth in front and one behind.
            clay.Cut(0.01f).Box("Castle", new(x, high + 0.02f, z), new(0.4f, 0.1f, 0.07f), 0.01f);
        }
        // On the side of -z, from which BeachView's camera looks.
        clay.Patch(Color.Of("#A8703A")).Ball("Castle", new(0, 0.08f, -0.36f), new(0.12f, 0.17f, 0.1f));
        castle.Add<Model>(m => (m.Mesh, m.Material) = (clay.Bake("sand castle"), new() { Name = "Castle", Ink = 3, Gloss = 0, Rim = 0.1f }));
        // From 0.66 to 1.06, so its foot is stuck in the middle tower, which is 0.72 high. Pole
        // and flag must follow if that tower changes.
        castle.Show("Pole", Forms.Cylinder(0.012f, 0.4f, 0.003f, 8), new(0, 0.86f, 0.05f), "#FFFFFF", ink: 2);
        castle.Show("Flag", Forms.Extruded([new(0, -0.08f), new(0.22f, 0), new(0, 0.08f)], 0.02f), new(0.01f, 0.98f, 0.05f), "#F0506A", ink: 2);
        castle.Add<Shadow>(s => s.Size = new(0.6f, 0.5f));
        return castle.Answers(Sounds.Rustle);
    }

    static SceneObject BeachBall()
    {
        var ball = new SceneObject("BeachBall");
        var mesh = Forms.Ball(0.32f, 36);
        Color[] wedges = [.. new[] { "#FFFFFF", "#F0506A", "#FFFFFF", "#25A9C9", "#FFFFFF", "#FFC62E" }.Select(Color.Of)];
        // The angle gives -0.5 to 0.5 of a turn; adding 1 keeps the index from going negative. A
        // quarter turn to the left is -0.25, so 0.751 * 6 = 4.5, which is wedge 4.
        mesh.Colors = [.. mesh.Positions.Select(p => wedges[(int)((MathF.Atan2(p.X, p.Z) / MathF.Tau + 1.001f) * 6) % 6])];
        var form = new SceneObject("Form", ball) { LocalPosition = new(0, 0.3f, 0), LocalAngles = new(35, 20, 20) };
        form.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Ball", Ink = 3, Gloss = 0.5f, Rim = 0.3f }));
        ball.Add<Shadow>(s => s.Size = new(0.34f, 0.28f));
        // Only the form jumps, so the shadow stays on the sand.
        return ball.Answers(Sounds.Boing_2, () => form.PunchMove(new(0, 1.1f, 0), 0.9f));
    }

    static SceneObject Starfish()
    {
        var star = new SceneObject("Starfish");
        var clay = new Clay([("Star", Vector3.Zero)]) { Cell = 0.025f };
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            // Five arms, 72 degrees apart, all start in the middle and so grow together into one
            // body.
            clay.Flesh(Color.Of("#FF8A5C"), 0.07f).Limb("Star", default, new(sin * 0.3f, 0, cos * 0.3f), 0.11f, 0.06f);
            clay.Patch(Color.Of("#FFD0B0")).Ball("Star", new(sin * 0.17f, 0.09f, cos * 0.17f), new(0.035f));
        }
        star.Add<Model>(m => (m.Mesh, m.Material) = (clay.Bake("starfish"), new() { Name = "Star", Ink = 3, Gloss = 0.1f, Rim = 0.2f }));
        foreach (var x in new[] { -0.045f, 0.045f })
        {
            star.Show("Eye", Forms.Ball(0.04f, 14), new(x, 0.11f, -0.01f), "#FFFFFF", ink: 1);
            // Higher than the eye and a little towards the camera, so that it sticks out of the
            // white and the star, which lies flat, looks up.
            star.Show("Pupil", Forms.Ball(0.02f, 10), new(x, 0.14f, -0.025f), "#3A2440", ink: 0);
        }
        return star.Answers(Sounds.Giggle_1, () => star.PunchTurn(new(0, 50, 0), 0.9f));
    }

    static SceneObject Crab()
    {
        var crab = new SceneObject("Crab");
        var body = new SceneObject("Form", crab);
        // The scale is set on the shell alone; on the body it would flatten eyes, claws and legs
        // as well.
        body.Show("Shell", Forms.Ball(0.2f, 24), new(0, 0.17f, 0), "#F4604C", ink: 3).LocalScale = new(1.3f, 0.8f, 1);
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Eye", Forms.Ball(0.065f, 16), new(side * 0.08f, 0.37f, -0.06f), "#FFFFFF", ink: 2);
            body.Show("Pupil", Forms.Ball(0.032f, 12), new(side * 0.08f, 0.38f, -0.115f), "#3A2440", ink: 0);
            body.Show("Claw", Forms.Ball(0.1f, 16), new(side * 0.33f, 0.2f, -0.12f), "#F4604C", ink: 3);
            for (var i = 0; i < 3; i++) body.Show("Leg", Forms.Capsule(0.028f, 0.22f, 10), new(side * 0.28f, 0.08f, i * 0.09f - 0.02f), "#D8452F", ink: 2).LocalAngles = new(0, 0, side * 40);
        }
        body.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (6, 0.04f, 0.7f));
        crab.Add<Shadow>(s => s.Size = new(0.36f, 0.24f));
        // Moves the whole crab and not only its form, so that the shadow walks along.
        return crab.Answers(Sounds.Clank_2, () => crab.MoveBy(new(World.Looks.Likely(0.5f) ? 0.8f : -0.8f, 0, 0), 0.5f));
    }
}
