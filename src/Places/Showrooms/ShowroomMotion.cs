namespace Places.Showrooms;

/// <summary>
/// An evening theatre full of motion: a train on a <see cref="Rail"/>, jelly animals that jump a fence, each with its own <see cref="Ease"/>,
/// a curtain on a <see cref="Timeline"/>, and fireworks and soap bubbles under every finger.
/// </summary>
public sealed class ShowroomMotion : Scene
{
    // From back to front.
    internal const int Sky = -100, Hills = -80, Train = -60, Lawn = -50, BehindFence = -40, Fence = -30, BeforeFence = -20, Front = 0, Theatre = 50;

    /// <summary>The layer of things on which soap bubbles burst.</summary>
    internal const int Prickly = 9;

    // The notes rise from left to right, so a child who taps along the fence plays a tune.
    static readonly (string Kind, Ease Ease, string Note)[] Jumpers =
    [
        (Pictures.JellyFrog, Ease.BounceOut, Sounds.Star_1), (Pictures.JellyBunny, Ease.SineBoth, Sounds.Star_2), (Pictures.JellyBear, Ease.BackBoth, Sounds.Star_3),
        (Pictures.JellyCat, Ease.ElasticOut, Sounds.Star_4), (Pictures.JellyPig, Ease.CubicIn, Sounds.Star_5), (Pictures.JellyChick, Ease.ExpoOut, Sounds.Star_6),
    ];

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomMotion", "Shared", "Pictures/Buttons", "Sounds", "Fonts"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.FlatHeight = 10.8f; c.Object.Position = new(0, 0, -10); });

        Show(Pictures.EveningSky, new(0, 2.2f, 0), Sky).LocalScale = new(42, 1.25f, 1);
        Put("Stars").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(0, 3.6f, 0);
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            p.Rate = 9; p.Life = (2, 5); p.Ahead = 5; p.Speed = 0; p.Shape = EmitShape.Box(24, 3.6f);
            p.Size = (0.08f, 0.24f); p.SizeOverLife = Curve.Smooth((0, 0), (0.5f, 1), (1, 0)); p.Order = Sky;
        });
        Show(Pictures.EveningMoon, new(5.4f, 3.1f, 0), Sky).Add<Breathing>(b => { b.Depth = 0.02f; b.Seconds = 5; });
        foreach (var (x, y, size) in new[] { (-6f, 3f, 1f), (0.5f, 2.5f, 0.7f), (8f, 1.9f, 0.85f) })
        {
            var cloud = Show(Pictures.EveningCloud, new(x, y, 0), Sky + 1);
            cloud.LocalScale = new(size);
            cloud.MoveBy(new(1.6f, 0, 0), 14 / size).Ease(Ease.SineBoth).Loop(back: true);
        }
        Show(Pictures.FarHills, new(0, 0.7f, 0), Hills);
        Show(Pictures.TrainHill, new(0, -1.5f, 0), Hills + 1);

        // These are points on the upper edge of the hill in the picture. Both ends are outside of it, so the train comes round again.
        var rail = Rail.Bezier([.. new (int X, int Y)[]
        {
            (0, 150), (160, 150), (260, 60), (430, 60), (600, 60), (700, 190), (900, 190), (1080, 190), (1150, 70), (1330, 70),
            (1500, 70), (1560, 170), (1740, 170), (1920, 170), (2000, 80), (2180, 80), (2340, 80), (2440, 150), (2600, 150),
        }.Select(p => new Vector3(p.X / 100f - 13, 1.1f - p.Y / 100f, 0))], closed: true);
        for (var d = 0f; d < rail.Length; d += 0.4f)
            Show(Pictures.ToyTrack, rail.At(d), Hills + 2).LocalTurn = Turns.FromTo(Vector3.UnitX, rail.DirectionAt(d));
        Put("Train").Add<ToyTrain>(t => t.Rail = rail);
        Sign("Rail, Cart", new(0.6f, -0.25f, 0), Hills + 3);

        Show(Pictures.EveningLawn, new(0, -3.5f, 0), Lawn);
        Show(Pictures.WhiteFence, new(0, -2.55f, 0), Fence);
        var row = new List<FenceJumper>();
        // On a narrow screen they stand closer together.
        var gap = MathF.Min(2.45f, (Screen.Width / 200f - 2.1f) / 2.5f);
        foreach (var (kind, ease, note) in Jumpers) row.Add(Jumper(kind, ease, note, (row.Count - 2.5f) * gap));
        var next = 0;
        row[0].After(2.5f, () => row[next++ % row.Count].Jump(), every: 0.8f);

        foreach (var (picture, x, y, size, sound) in new[]
                 {
                     (Pictures.PinkFlower, -7.9f, -3.9f, 0.9f, Sounds.Flower_1), (Pictures.WhiteFlower, -7.3f, -4.3f, 0.8f, Sounds.Flower_2),
                     (Pictures.WhiteFlower, 7.2f, -4f, 0.9f, Sounds.Flower_3), (Pictures.PinkFlower, 7.7f, -4.5f, 1f, Sounds.Flower_4),
                     (Pictures.RedMushroom, -7.55f, -5f, 0.9f, Sounds.Boing_1), (Pictures.RedMushroom, 7.6f, -5.1f, 0.8f, Sounds.Boing_2),
                 })
            Plant(picture, new(x, y, 0), size, sound);

        Sign("Springy", new(-7.55f, -5.12f, 0), BeforeFence + 1, 0.6f);
        Sign("Breathing", new(7.6f, -5.12f, 0), BeforeFence + 1, 0.6f);

        // The two need no animation: one follows a point that wanders about, the other one follows the first.
        var stroll = Put("Stroll");
        stroll.MoveAlong(Rail.Smooth([new(-7, -2.4f, 0), new(-4, -1, 0), new(-1, -3.2f, 0), new(2.4f, -0.6f, 0), new(6.6f, -3, 0), new(7, -0.8f, 0), new(0, -1.6f, 0)], closed: true), 26).Loop();
        Butterfly("Little", Butterfly("Big", stroll, 0.6f, 0.7f), 0.9f, 0.42f);

        Put("Fingers").Add<SkyAndLawn>();
        Put("Theatre").Add<StageCurtain>(c => c.Changing += () =>
        {
            // Chooses other eases for the next act.
            var eases = Enum.GetValues<Ease>();
            World.Luck.Shuffle(eases);
            for (var i = 0; i < row.Count; i++) row[i].Ease = eases[i];
        });
    }

    FenceJumper Jumper(string kind, Ease ease, string note, float x)
    {
        var text = Sign("", new(x, -2.62f, 0), Fence + 1, 0.92f);

        var spot = Put(kind);
        spot.Position = new(x, 0, 0);
        var shadow = Show(Pictures.Shadow, default, BehindFence, spot);
        var animal = Put("Animal", spot);
        animal.LocalScale = new(0.64f);
        animal.Layer = Prickly;
        animal.Add<Jelly>();
        animal.Add<Breathing>();
        animal.Add<Springy>(s => s.Sound = Media.Find<Sound>(note));
        animal.Add<BallShape>(b => { b.Center = new(0, 1.1f, 0); b.Radius = 1.1f; });
        var face = animal.Add<JellyAnimal>(a => a.Kind = kind);
        return spot.Add<FenceJumper>(j => { j.Sign = text; j.Ease = ease; j.Animal = face; j.Shadow = shadow; });
    }

    /// <summary>A wooden sign for engineers: it says what moves the thing beside it.</summary>
    TextSprite Sign(string text, Vector3 place, int order, float size = 0.7f)
    {
        var sign = Show(Pictures.WoodPlate, place, order);
        sign.LocalScale = new(size);
        return Put("Text", sign).Add<TextSprite>(t => { t.Text = text; t.Style = new() { Size = 0.28f }; t.Tint = Color.Of("#5C2E1A"); t.Order = order + 1; });
    }

    SceneObject Butterfly(string name, SceneObject leader, float lag, float size)
    {
        var butterfly = Put(name);
        butterfly.LocalScale = new(size);
        butterfly.Add<Follower>(f => { f.Leader = leader; f.Offset = Vector3.Zero; f.Lag = lag; });
        butterfly.Add<Breathing>(b => { b.Float = 0.3f; b.Rock = 12; b.Seconds = 0.9f; });
        foreach (var side in new[] { -1, 1 })
        {
            var wing = Put("Wing", butterfly);
            wing.LocalScale = new(side, 1, 1);
            Show(Pictures.ButterflyWing, new(-0.36f, 0, 0), Front, wing);
            wing.ScaleTo(new Vector3(side * 0.25f, 1, 1), 0.13f).Ease(Ease.SineBoth).Loop(back: true);
        }
        Show(Pictures.ButterflyBody, default, Front, butterfly);
        return butterfly;
    }

    void Plant(string picture, Vector3 foot, float size, string sound)
    {
        var plant = Put(picture);
        (plant.Position, plant.LocalScale) = (foot, new(size));
        var height = Media.Find<Picture>(picture)!.Size.Y;
        Show(picture, new(0, height / 2, 0), BeforeFence, plant);
        plant.Add<Breathing>(b => { b.Rock = 5; b.Seconds = 2.2f; });
        plant.Add<Springy>(s => { s.Give = 0.25f; s.Sound = Media.Find<Sound>(sound); });
        plant.Add<BallShape>(b => { b.Center = new(0, height / 2, 0); b.Radius = height / 2; });
    }

    SceneObject Show(string picture, Vector3 place, int order, SceneObject? under = null)
    {
        var o = Put(picture, under);
        o.LocalPosition = place;
        o.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(picture); s.Order = order; });
        return o;
    }
}
