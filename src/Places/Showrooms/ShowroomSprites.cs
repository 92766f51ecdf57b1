namespace Places.Showrooms;

/// <summary>
/// A paper sea, seen from the side: boats of every length made from one picture, a road over an island, hundreds of fish, a plane that writes
/// in the sky, and a magnifier that shows what the sea hides. It uses nearly everything that flat drawing can do.
/// </summary>
public sealed class ShowroomSprites : Scene
{
    // From back to front.
    const int Sky = -100, Island = -80, BackWave = -60, MiddleWave = -50, FrontWave = -40, Water = -30, Floor = -20, Front = 0, Glass = 50;

    /// <summary>Hidden things are visible only to the magnifier's camera. That camera doesn't show the magnifier itself.</summary>
    internal const int Hidden = 10, OfGlass = 11;

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomSprites", "Shared", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.FlatHeight = 10.8f; c.Layers = ~(1 << Hidden); c.Object.Position = new(0, 0, -10); });

        Band("Sky", Sky, (5.6f, "#62B8F2"), (2.6f, "#A9DDF8"), (0.2f, "#FFE9CF"));
        Show(Pictures.PaperSun, new(6.4f, 3.5f, 0), Sky).Add<Breathing>(b => { b.Rock = 4; b.Seconds = 4; });
        foreach (var (picture, x, y, size) in new[] { (Pictures.CloudBig, -6.5f, 4.1f, 0.8f), (Pictures.CloudLong, 0.6f, 4.5f, 0.7f), (Pictures.CloudSmall, 3.6f, 2.7f, 0.7f) })
        {
            var cloud = Show(picture, new(x, y, 0), Sky + 1);
            cloud.LocalScale = new(size);
            cloud.MoveBy(new(1.2f, 0, 0), 12 / size).Ease(Ease.SineBoth).Loop(back: true);
        }
        Put("Plane").Add<SkyWriter>(w => w.Order = Sky + 2);

        var island = Put("Island").Add<SpriteShape>(s =>
        {
            s.Knots = [Knot.Smooth(-10.4f, 1.75f, 0.8f), Knot.Smooth(-7.6f, 2.75f, 1.2f), Knot.Smooth(-4.9f, 1.75f, 1, -0.1f), Knot.Smooth(-2.7f, 2.15f, 0.7f), Knot.Smooth(-0.4f, 0.35f, 1.1f, -0.5f)];
            s.Look = Look(Pictures.IslandEarth, Pictures.IslandRoad, 0.72f);
            s.Order = Island;
        });
        Show(Pictures.Lighthouse, new(-7.7f, 2.5f, 0), Island - 1);
        Show(Pictures.PalmTree, new(-5.2f, 1.5f, 0), Island - 1).Add<Breathing>(b => { b.Rock = 2; b.Seconds = 4; });
        Show(Pictures.PalmTree, new(-3.1f, 1.7f, 0), Island - 1).LocalScale = new(0.75f);
        Put("Car").Add<RoadCar>(c => { c.Road = island; c.Order = Island + 1; });

        Wave(Pictures.WaveBack, 0.2f, BackWave, 0.5f, 5.2f);
        Boat(2.7f, 0.5f, 2.6f, 1, "#8CE09A", BackWave + 2, 0.66f);
        Wave(Pictures.WaveMiddle, -0.2f, MiddleWave, 0.7f, 4.1f);
        Boat(6.7f, 0.1f, 4.6f, 2, "#FFFFFF", MiddleWave + 2, 0.85f);
        Boat(-1.4f, 0.05f, 2.9f, 1, "#F7B6E6", MiddleWave + 2, 0.85f);
        Wave(Pictures.WaveFront, -0.7f, FrontWave, 1, 3.3f);

        Band("Water", Water, (-0.55f, "#2A8FD000"), (-1.35f, "#2A8FD0"), (-5.6f, "#15529C"));
        foreach (var (x, width, seconds) in new[] { (-6.5f, 1.5f, 5f), (-1.2f, 2.4f, 7f), (5, 1.8f, 6f) }) Sunbeam(x, width, seconds);
        School(Pictures.FishLong, 120, 0.3f, Water + 2, -2.5f, 1.1f, "#8FD3FF", "#79BCF5", "#B6E6FF");
        Put("Sand").Add<SpriteShape>(s =>
        {
            s.Knots = [Knot.Smooth(-10.5f, -4.3f, 1.5f), Knot.Smooth(-6, -3.9f, 1.5f), Knot.Smooth(-1, -4.6f, 1.8f), Knot.Smooth(4.4f, -4.2f, 1.4f), Knot.Smooth(10.5f, -4, 1.5f)];
            s.Look = Look(Pictures.SandFloor, Pictures.SandEdge, 0.5f);
            s.Order = Floor;
        });
        foreach (var (picture, x, y, size) in new[]
                 {
                     (Pictures.SeaWeed, -8.6f, -4.3f, 1f), (Pictures.Coral, -7, -4.3f, 0.8f), (Pictures.SeaWeed, -1.2f, -4.8f, 0.75f),
                     (Pictures.Coral, 5.6f, -4.4f, 0.95f), (Pictures.SeaWeed, 7, -4.4f, 1.1f), (Pictures.SeaWeed, 8.7f, -4.3f, 0.8f),
                 })
        {
            var plant = Show(picture, new(x, y, 0), Floor + 1);
            plant.LocalScale = new(size);
            plant.Add<Breathing>(b => { b.Rock = picture == Pictures.SeaWeed ? 5 : 0; b.Seconds = 3; });
        }
        School(Pictures.FishRound, 45, 0.6f, Front, -2.9f, 1.1f, "#FFA53D", "#FF7A5C", "#FFD54A");
        School(Pictures.FishTall, 30, 0.66f, Front + 1, -3.2f, 0.9f, "#FFE14D", "#FF8FD0", "#C08CFF");
        School(Pictures.FishLong, 110, 0.44f, Front + 2, -2.6f, 1.2f, "#5CF0C0", "#5CDCFF", "#B8F56E");
        Put("Bubbles").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(0, -4.4f, 0);
            p.Picture = Media.Find<Picture>(Pictures.Bubble);
            p.Rate = 5; p.Life = (3, 4.5f); p.Ahead = 4; p.Speed = (0.5f, 0.8f); p.Shape = EmitShape.Box(19, 0.2f);
            p.Size = (0.08f, 0.26f); p.SizeOverLife = Curve.Smooth((0, 0.3f), (0.9f, 1), (1, 0)); p.Order = Front + 3;
        });

        foreach (var (x, y, size) in new[] { (-4.1f, -4.7f, 0.55f), (2.1f, -4.9f, 0.65f) }) Starfish(new(x, y, 0), size);
        foreach (var (picture, x, y) in new[] { (Pictures.Treasure, 0.4f, -4.35f), (Pictures.Octopus, -5.6f, -3.85f), (Pictures.PearlShell, 3.7f, -4.15f), (Pictures.Octopus, 6.3f, -4), (Pictures.PearlShell, -2.7f, -4.3f) })
        {
            var secret = Show(picture, new(x, y, 0), Floor + 2);
            secret.LocalScale = new(0.6f);
            secret.Layer = Hidden;
            secret.Add<Breathing>(b => b.Depth = 0.05f);
        }
        Put("Magnifier").Add<SeaGlass>(g => { g.Object.Position = new(0.2f, -3.6f, 0); g.Order = Glass; });
    }

    SceneObject Show(string picture, Vector3 place, int order, SceneObject? under = null)
    {
        var o = Put(picture, under);
        o.LocalPosition = place;
        o.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(picture); s.Order = order; });
        return o;
    }

    static ShapeLook Look(string fill, string edge, float width) => new()
    {
        Fill = Media.Find<Texture>(fill), FillHeight = 1.8f, Edge = Media.Find<Texture>(edge), EdgeWidth = width,
    };

    /// <summary>A band across the screen whose colour changes gradually from top to bottom.</summary>
    void Band(string name, int order, params (float Y, string Color)[] stops) => Put(name).Add<FlatMesh>(m =>
    {
        m.Order = order;
        m.Places = [.. stops.SelectMany(s => new Vector3[] { new(-13, s.Y, 0), new(13, s.Y, 0) })];
        m.Colors = [.. stops.SelectMany(s => new[] { Color.Of(s.Color), Color.Of(s.Color) })];
        m.Triangles = [.. Enumerable.Range(0, stops.Length - 1).SelectMany(i => new[] { 0, 1, 2, 2, 1, 3 }.Select(corner => corner + i * 2))];
    });

    void Wave(string picture, float y, int order, float sway, float seconds)
    {
        var wave = Show(picture, new(-sway / 2, y, 0), order);
        var sprite = wave.Get<Sprite>()!;
        (sprite.Filling, sprite.DrawnSize) = (Filling.Tiled, new(30, 1.8f));
        wave.MoveBy(new(sway, 0.12f, 0), seconds).Ease(Ease.SineBoth).Loop(back: true);
    }

    /// <summary>Light from above with soft edges, which sways with the waves.</summary>
    void Sunbeam(float x, float width, float seconds)
    {
        var beam = Put("Sunbeam", new Vector3(x, -0.5f, 0));
        beam.Add<FlatMesh>(m =>
        {
            m.Order = Water + 1;
            (float Y, float Cover)[] rows = [(0, 0), (-0.9f, 0.2f), (-3.9f, 0)];
            m.Places = [.. rows.SelectMany(r => new[] { -0.5f, 0, 0.5f }.Select(side => new Vector3(side * width * (1 - r.Y * 0.15f) + r.Y * 0.4f, r.Y, 0)))];
            m.Colors = [.. rows.SelectMany(r => new[] { 0, r.Cover, 0 }.Select(cover => Color.White.Fade(cover)))];
            m.Triangles = [.. new[] { 0, 1, 3, 4 }.SelectMany(i => new[] { i, i + 1, i + 3, i + 1, i + 4, i + 3 })];
        });
        beam.TurnTo(new(0, 0, 7), seconds).Ease(Ease.SineBoth).Loop(back: true);
    }

    void Boat(float x, float y, float length, int sails, string sailColor, int order, float size)
    {
        var boat = Put("Boat");
        (boat.Position, boat.LocalScale) = (new(x, y, 0), new(size));
        boat.Add<Breathing>(b => { b.Float = 0.09f; b.Rock = 2.5f; b.Depth = 0; b.Seconds = 1.9f; });
        for (var i = 0; i < sails; i++)
            Show(Pictures.BoatSail, new((i - (sails - 1) / 2f) * 1.9f, 0.95f, 0), order, boat).Get<Sprite>()!.Tint = Color.Of(sailColor);
        var hull = Show(Pictures.BoatHull, default, order + 1, boat).Get<Sprite>()!;
        (hull.Filling, hull.DrawnSize) = (Filling.Sliced, new(length, 1.12f));
        for (var window = -length / 2 + 1.1f; window < length / 2 - 0.8f; window += 0.55f) Show(Pictures.BoatWindow, new(window, 0.44f, 0), order + 2, boat);
        boat.Add<GlowOnTouch>();
        boat.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Splash));
        boat.Add<BoxShape>(b => { b.Center = new(0, 1.4f, 0); b.Size = new(length, 2.8f, 1); });
    }

    void School(string picture, int count, float size, int order, float depth, float spread, params string[] colors) => Put("School").Add<FishSchool>(s =>
        {
            s.Picture = Media.Find<Picture>(picture);
            s.Count = count;
            s.Size = size;
            s.Order = order;
            s.Depth = depth;
            s.Spread = spread;
            s.Colors = Array.ConvertAll(colors, Color.Of);
        });

    void Starfish(Vector3 place, float size)
    {
        var star = Show(Pictures.Star, place, Floor + 2);
        (star.LocalScale, star.LocalAngles) = (new(size), new(0, 0, 14));
        var sprite = star.Get<Sprite>()!;
        (sprite.Tint, sprite.Outline, sprite.OutlineWidth) = (Color.Of("#FFC2B0"), Color.Of("#FFF3B000"), 0.12f);
        star.Value(0, 1, 0.9f, share => sprite.Outline = sprite.Outline.Fade(share)).Ease(Ease.SineBoth).Loop(back: true);
        star.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Star_5));
        star.Add<BallShape>(b => b.Radius = 0.8f);
    }
}
