using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.LastWagon;

/// <summary>The last wagon comes loose, takes another way, and arrives first.</summary>
public sealed partial class LastWagon : PuppetFilm
{
    const float Small = 0.72f, Level = -3.2f, Wide = 9.4f;

    sealed record Car(SceneObject Root, SceneObject Body, PuppetFace Face);

    /// <summary>Something beside the track while the wagon travels; what is farther away moves more slowly.</summary>
    sealed record Passing(SceneObject Thing, float X, float Near, float Again = 0);

    readonly List<Passing> passing = [];
    SceneObject hill = null!, valley = null!, road = null!, station = null!;
    SceneObject bell = null!, sail = null!, sheet = null!, snail = null!, lever = null!, arrow = null!, far = null!, bolt = null!, link = null!, blown = null!, chimney = null!;
    Car engine = null!, blue = null!, plum = null!, last = null!;
    Dial way = null!;
    ParticleSource steam = null!, leaves = null!, dust = null!, sparks = null!;

    protected override void Build()
    {
        Score(Sounds.LastWagonTune);
        way = Dial(0, GoBy);
        Show(Pictures.AutumnSky, 0, 0, -100);
        (hill, valley, road, station) = (Place("Hill"), Place("Valley"), Place("Road"), Place("Station"));
        Hill();
        Valley();
        Road();
        Station();
        Train();

        Uphill();
        Backwards();
        Shortcut();
        First();
        End(56.5f);
    }

    // ---- the land ----

    static float Soft(float t) => Calc.Clamp01(t) is var s ? s * s * (3 - 2 * s) : 0;
    static float Slope(float x) => -3.6f + 4.4f * Soft((x + 8) / 15);
    static float Over(float x) => Level + 3.7f * Soft((x + 0.5f) / 7.5f) + 4.2f * Soft((-4 - x) / 6.5f);
    static float Under(float x) => Level + 4.2f * Soft((-4 - x) / 6.5f);

    void Hill()
    {
        Show(Pictures.AutumnFar, 0, -2.6f, -80, under: hill);
        Show(Pictures.AutumnMiddle, 2, -5, -70, under: hill);
        Ground(hill, Slope, -14, 14, -20);
    }

    void Valley()
    {
        Show(Pictures.AutumnFar, 0, -2.4f, -80, under: valley);
        Show(Pictures.AutumnMiddle, -3, -4.8f, -70, under: valley);
        Ground(valley, Over, -14, 14, -30);
        Show(Pictures.TunnelMouth, 6.1f, Level, -25, 0.86f, valley);
        Ground(valley, Under, -14, 14, -20);
        // The hill over the tunnel hides who drives in. It ends on the land before it, and below the track of the hill behind.
        Ground(valley, static x => Over(x) - 0.08f, 6.65f, 14, 150, Level - 0.12f, track: false);
        // Its edge lies behind the near side of the arch.
        Show(Pictures.TunnelFront, 6.1f, Level, 151, 0.86f, valley);
        Show(Pictures.LinePole, 1.2f, Level - 0.1f, -6, 0.6f, valley);
        arrow = Show(Pictures.SwitchSign, 1.2f, Level + 2.55f, -5, 0.62f, valley);
        arrow.LocalAngles = new(0, 0, 38);
        lever = Show(Pictures.SwitchLever, -0.6f, Level - 0.3f, 140, 0.8f, valley);
        lever.LocalAngles = new(0, 0, -32);
    }

    /// <summary>Land, with a track that follows it.</summary>
    void Ground(SceneObject place, Func<float, float> height, float from, float to, int layer, float down = -9, bool track = true)
    {
        const int parts = 90;
        var row = Enumerable.Range(0, parts + 1).Select(i => Calc.Lerp(from, to, i / (float)parts)).Select(x => new Vector3(x, height(x), 0)).ToArray();
        var land = new SceneObject("Land", place);
        land.Position = land.Position with { Z = layer * -0.1f };
        land.Add<FlatMesh>(m =>
        {
            m.Order = layer;
            m.Places = [.. row.SelectMany(p => new[] { p, p - new Vector3(0, 1.6f, 0), p with { Y = down } })];
            m.Colors = [.. row.SelectMany(p => new[] { Color.Of("#F6C452"), Color.Of("#DE9440"), Color.Lerp(Color.Of("#DE9440"), Color.Of("#A8553A"), (p.Y - 1.6f - down) / (p.Y + 7.4f)) })];
            m.Triangles = [.. Enumerable.Range(0, parts).SelectMany(i => new[] { 0, 3, 1, 1, 3, 4, 1, 4, 2, 2, 4, 5 }.Select(corner => corner + i * 3))];
        });
        if (!track) return;
        foreach (var (lift, width, color) in new[] { (0.03f, 0.2f, "#FFE08A"), (0.1f, 0.12f, "#7A4A50"), (0.2f, 0.09f, "#A9A2CC") })
            new SceneObject("Rail", land).Add<Line>(l =>
            {
                l.Own = true;
                l.Order = layer + 1;
                l.Width = width;
                l.Tint = Color.Of(color);
                l.Points = [.. row.Select(p => p + new Vector3(0, lift, 0))];
            });
    }

    /// <summary>Here the wagon stays in the picture, and the land goes by.</summary>
    void Road()
    {
        for (var i = 0; i < 2; i++)
        {
            passing.Add(new(Show(Pictures.AutumnFar, 0, -2.2f, -80, under: road), i * 26, 0.12f, 26));
            passing.Add(new(Show(Pictures.Viaduct, 0, -0.55f, -75, under: road), i * 26, 0.16f, 26));
            passing.Add(new(Show(Pictures.AutumnMiddle, 0, -4.3f, -70, under: road), i * 26, 0.35f, 26));
            passing.Add(new(Show(Pictures.TrackStrip, 0, Level + 0.1f, -20, under: road), i * 26, 1, 26));
        }
        // The hill from which he comes.
        var exit = new SceneObject("Tunnel", road);
        Ground(exit, static _ => 0.4f, -16, -5.3f, 150);
        Show(Pictures.TunnelMouth, -5.2f, Level, -25, 0.86f, exit).Get<Sprite>()!.FlipX = true;
        passing.Add(new(exit, 0, 1));

        foreach (var x in new[] { 20.2f, 26.4f }) Beside(Pictures.LinePole, x, Level - 0.2f, -10, 1);
        var cord = new SceneObject("Cord", road);
        cord.Position = cord.Position with { Z = 1 };
        cord.Add<Line>(l =>
        {
            l.Own = true;
            l.Order = -9;
            l.Width = 0.06f;
            l.Tint = Color.Of("#7A4A50");
            l.Points = [.. Enumerable.Range(0, 13).Select(i => new Vector3(20.2f + i * 6.2f / 12, 0.75f - 0.4f * (1 - MathF.Pow(i / 6f - 1, 2)), 0))];
        });
        passing.Add(new(cord, 0, 1));
        Beside(Pictures.LineSock, 21.2f, 0.55f, -7, 0.9f);
        Beside(Pictures.LineSock, 21.9f, 0.45f, -7, 0.9f);
        sheet = Beside(Pictures.LineSheet, 24.2f, 0.4f, -7, 0.9f);

        blown = Show(Pictures.LineSheet, 2.6f, 0.4f, 100, 0.9f, road);

        Beside(Pictures.JumpRamp, 53.2f, Level + 0.1f, -12, 1);
        Beside(Pictures.DuckPond, 63.2f, Level + 0.1f, -14, 1);
        foreach (var (x, size) in new[] { (60.5f, 0.9f), (62.2f, 0.6f), (63.3f, 0.6f) }) Beside(Pictures.PondDuck, x, Level - 0.7f, -11, size).Add<Breathing>(b => (b.Float, b.Rock) = (0.06f, 3));
        foreach (var (x, size) in new[] { (6f, 1f), (14, 1.2f), (34, 1.1f), (41, 1.3f), (48, 1), (76, 1.2f), (84, 1), (92, 1.3f) }) Beside(Pictures.Pumpkin, x, Level - 1.2f, 160, size * 1.2f);

        // The rest of the train, far away.
        far = new SceneObject("Far train", road) { LocalScale = new(0.2f) };
        foreach (var (picture, x, tint) in new[] { (Pictures.TrainEngine, 0f, "#FFFFFF"), (Pictures.TrainWagon, -3.4f, "#8FB4F2"), (Pictures.TrainWagon, -6.6f, "#C79AE0") })
            Show(picture, x, 0, -74, 1, far).Get<Sprite>()!.Tint = Color.Of(tint);
    }

    SceneObject Beside(string picture, float x, float y, int layer, float size)
    {
        var thing = Show(picture, x, y, layer, size, road);
        passing.Add(new(thing, x, 1));
        return thing;
    }

    void GoBy(float way)
    {
        foreach (var (thing, x, near, again) in passing)
        {
            var at = x - way * near;
            if (again > 0) at -= MathF.Floor(at / again / 2 + 0.5f) * again * 2;
            thing.LocalPosition = thing.LocalPosition with { X = at };
        }
    }

    void Station()
    {
        Show(Pictures.AutumnFar, 0, -2.2f, -80, under: station);
        Show(Pictures.AutumnMiddle, -2, -4.3f, -70, under: station);
        Show(Pictures.Station, 1.6f, Level - 0.05f, -60, 0.98f, station);
        Show(Pictures.TrackStrip, 0, Level + 0.1f, -20, under: station);
        foreach (var (x, y, layer, size) in new[] { (8.1f, 0, 0, 1.3f), (9.3f, 0.1f, 1, 1.6f), (8.7f, 0.95f, -1, 1.2f) }) Show(Pictures.Pumpkin, x, Level + 0.2f + y, -50 + layer, size, station);
    }

    // ---- the train ----

    void Train()
    {
        last = Carriage("Last", 10, Pictures.LastCar, "#FFFFFF", 1.2f, [-0.85f, 0.85f], 0.3f, 1.35f, "#F2656B", 0.62f, 0.2f);
        plum = Carriage("Plum", 34, Pictures.TrainWagon, "#C79AE0", 1.2f, [-0.9f, 0.9f], 0, 0.98f, "#C79AE0", 0.46f, 0);
        blue = Carriage("Blue", 58, Pictures.TrainWagon, "#8FB4F2", 1.2f, [-0.9f, 0.9f], 0, 0.98f, "#8FB4F2", 0.46f, 0);
        engine = Carriage("Engine", 82, Pictures.TrainEngine, "#FFFFFF", 1.2f, [-1.2f, 0, 1], 0.95f, 1.42f, "#4FBF9C", 0.6f, 0.25f);
        foreach (var (car, layer) in new[] { (plum, 34), (blue, 58) })
            foreach (var (x, y) in new[] { (-0.85f, 1.4f), (0.05f, 1.5f), (0.9f, 1.4f) }) Show(Pictures.Pumpkin, x, y, layer - 4, 0.85f, car.Body);
        foreach (var (front, back, layer) in new[] { (engine, blue, 56), (blue, plum, 32) }) Rope(Hook(front, -1.5f), Hook(back, 1.5f), 0, layer, "#6A6494", 0.1f);
        bolt = Rope(Hook(plum, -1.5f), Hook(last, 1.35f), 0, 8, "#6A6494", 0.1f);

        link = Rope(Hook(engine, 1.6f), Hook(last, -1.35f), 0, 80, "#6A6494", 0.1f);
        chimney = new SceneObject("Chimney", engine.Body) { LocalPosition = new(1.15f, 3.1f, 0) };

        bell = Show(Pictures.WagonBell, 1.25f, 2.2f, 13, 0.7f, last.Body);
        sail = new SceneObject("Sail", last.Body) { LocalPosition = new(0, 2.4f, 0) };
        new SceneObject("Mast", sail).Add<Line>(l =>
        {
            l.Own = true;
            l.Order = 7;
            l.Width = 0.12f;
            l.Tint = Color.Of("#8A5A44");
            l.Points = [default, new(0, 2.7f, 0)];
        });
        var cloth = Show(Pictures.LineSheet, 0.1f, 2.55f, 8, 1.1f, sail);
        cloth.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0.06f, 3, 0.5f));
        sail.LocalScale = default;
        snail = Thing("Snail", 0, 0);
        Show(Pictures.SnailBody, 0, 0, 170, 0.8f, snail);
        Show(Pictures.SnailShell, 0, 0, 171, 0.8f, snail);

        steam = Particles(0, 0, 120, p =>
        {
            (p.Picture, p.PlaysItself, p.Life) = (Media.Find<Picture>(Pictures.Puff), false, (0.8f, 1.5f));
            (p.Shape, p.Speed, p.Drag) = (EmitShape.Fan(40, 0.1f), (1.6f, 2.6f), 0.8f);
            (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.5f, 0.9f), Curve.Smooth((0, 0.4f), (1, 1.4f)), Gradient.Of("#FFFFFFE0 #FFF3E6C0 #FFFFFF00"));
        });
        leaves = Particles(0, 3, 175, p =>
        {
            (p.Picture, p.Rate, p.Life, p.Ahead) = (Media.Find<Picture>(Pictures.Leaf), 3, (5, 7), 6);
            (p.Shape, p.Speed, p.Sway) = (EmitShape.Box(24, 5), (0.2f, 0.6f), 0.8f);
            (p.Pull, p.Size, p.Spin) = (new(0, -0.35f, 0), (0.2f, 0.36f), (-120, 120));
            p.Colors = [Color.Of("#E8663F"), Color.Of("#F5A63A"), Color.Of("#C2527A"), Color.Of("#FFD35C")];
        });
        dust = Pieces(0, 0, 155, Pictures.Puff, "#FFE8C0D0 #F2C79AD0", (0.3f, 0.7f), 1);
        sparks = Pieces(0, 0, 156, Pictures.LittleStar, "#FFF3B0 #FFD04F #FFFFFF", (0.2f, 0.45f), 0.3f);
    }

    /// <summary>Its place is on the rail, in the middle between the wheels.</summary>
    Car Carriage(string name, int layer, string picture, string tint, float lift, float[] wheels, float faceX, float faceY, string skin, float eyes, float mouth)
    {
        var root = new SceneObject(name, Object) { LocalPosition = new(-30, Level, 0), LocalScale = new(Small) };
        var body = new SceneObject("Body", root) { LocalPosition = new(0, 0.3f, 0) };
        Show(picture, 0, 0, layer, 1, body).Get<Sprite>()!.Tint = Color.Of(tint);
        SceneObject[] all = [.. wheels.Select(x => Show(Pictures.TrainWheel, x, 0.42f, layer + 1, 0.85f, root))];
        root.Add<Wheels>(w => (w.All, w.Radius, w.Land) = (all, 0.38f * Small, way));
        return new(root, body, Face(body, faceX, faceY, layer + 3, skin, eyes, eyes * 1.22f, eyes * 0.86f, mouth == 0 ? 0 : eyes * 0.9f));
    }

    static SceneObject Hook(Car car, float x) => new("Hook", car.Root) { LocalPosition = new(x, 0.55f, 0) };
}
