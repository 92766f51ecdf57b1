using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.FrogChorus;

/// <summary>Five frogs sing, the sixth has the hiccups. In the end they are the beat.</summary>
public sealed partial class FrogChorus : PuppetFilm
{
    /// <summary>Seconds from beat to beat of the tune.</summary>
    const float Beat = 0.5f;
    const float LogX = 2.1f, LogY = -2.9f, Deep = -4.5f;
    static readonly Vector2 Head = new(-6.6f, 2.1f);

    static readonly (float X, float Size, string Skin, string Voice)[] Singers =
    [
        (-4.9f, 1.12f, "#5FB8A8", Sounds.Frog_1), (-2.6f, 1, "#7CCB6B", Sounds.Frog_2), (-0.5f, 0.94f, "#F2A65A", Sounds.Frog_3),
        (1.5f, 0.88f, "#E98BB0", Sounds.Frog_4), (3.4f, 0.82f, "#9C8BE0", Sounds.Frog_5), (5.1f, 0.68f, "#FFD44F", Sounds.Frog_6)
    ];

    sealed record Frog(SceneObject Spot, SceneObject Body, PuppetFace Face, Beat Dance, string Voice)
    {
        public Vector2 Home { get; } = new(Spot.LocalPosition.X, Spot.LocalPosition.Y);
    }

    SceneObject log = null!, sun = null!, head = null!, drop = null!, pad = null!;
    PuppetFace bird = null!;
    Beat birdDance = null!;
    Dial bill = null!, lump = null!;
    Frog[] frogs = null!;
    Frog small = null!;
    ParticleSource notes = null!, splash = null!, bubbles = null!, feathers = null!;

    protected override void Build()
    {
        Score(Sounds.FrogChorusTune);
        Pond();
        Heron();
        frogs = [.. Singers.Select((_, i) => Singer(i))];
        small = frogs[^1];

        FirstTry();
        HoldingHisBreath();
        Shock();
        Alone();
        Song();
        LastNote();
        End(60);
    }

    void Pond()
    {
        Show(Pictures.PondSky, 0, 0.6f, -100, 1.15f);
        sun = Show(Pictures.PondSun, 4.4f, -0.2f, -99);
        Show(Pictures.PondLand, 0, 0, -90);
        log = Thing("Log", LogX, LogY);
        log.Add<Breathing>(b => (b.Depth, b.Float, b.Rock, b.Seconds) = (0, 0.05f, 0.4f, 2.4f));
        Show(Pictures.ChoirLog, 0, 0, 0, 1, log);
        Show(Pictures.PondFront, LogX, LogY - 0.75f, 95, 0.92f);
        pad = Show(Pictures.PondPad, 8.2f, -3.9f, 96, 0.9f);
        Show(Pictures.PondPad, -2.5f, -4.3f, 96, 0.7f);
        Show(Pictures.PondLily, -2.3f, -4.25f, 97, 0.7f);
        Show(Pictures.PondStump, -5.7f, -4.2f, 80);
        Show(Pictures.PondDeep, 0, Deep, 180);
        Show(Pictures.PondReeds, -11.6f, -6.4f, 200, 0.85f).Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0, 0.8f, 4));
        var right = Show(Pictures.PondReeds, 11.6f, -6.6f, 200, 0.85f);
        right.Get<Sprite>()!.FlipX = true;
        right.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0, 0.8f, 4.6f));
        drop = Show(Pictures.Drop, 8.6f, 2, 190, 0.6f);
        (drop.Get<Sprite>()!.Tint, drop.LocalScale) = (Color.Of("#DDF6FF"), default);

        notes = Particles(0, 0, 195, p =>
        {
            (p.PlaysItself, p.Picture, p.Life) = (false, Media.Find<Picture>(Pictures.Note), 1.6f);
            (p.Shape, p.Speed, p.Sway) = (EmitShape.Fan(50, 0.3f), (1.3f, 2), 0.3f);
            (p.Size, p.Angle, p.ColorOverLife) = ((0.5f, 0.7f), (-15, 15), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
            p.Colors = [Color.Of("#FF7F9C"), Color.Of("#7A6BE0"), Color.Of("#2FA6B8"), Color.Of("#FF9E3D")];
        });
        splash = Pieces(0, 0, 178, Pictures.Drop, "#FFFFFF #D3F4FF #9EDDEB", (0.16f, 0.4f), 0.8f);
        bubbles = Particles(0, 0, 194, p =>
        {
            (p.PlaysItself, p.Picture, p.Life) = (false, Media.Find<Picture>(Pictures.Bubble), (0.6f, 1.1f));
            (p.Shape, p.Speed, p.Size, p.Drag) = (EmitShape.Fan(90, 0.1f), (2, 4), (0.2f, 0.45f), 1.5f);
        });
        feathers = Pieces(0, 0, 150, Pictures.Leaf, "#FFFFFF #DFE7F8 #93A7E6", (0.3f, 0.5f), 0.4f);
    }

    void Heron()
    {
        var body = Show(Pictures.HeronBody, -7.9f, -4.9f, 82, 0.95f);
        var shoulders = new SceneObject("Shoulders", body) { LocalPosition = new(0.75f, 3.5f, 0) };
        head = Thing("Head", Head.X, Head.Y);
        birdDance = Dancer(head, 0.5f, 9, 1);
        var nape = new SceneObject("Nape", birdDance.Object) { LocalPosition = new(-0.15f, -0.3f, 0) };
        Show(Pictures.HeronHead, 0, 0, 110, 0.9f, birdDance.Object);
        var (upper, jaw) = (Show(Pictures.HeronBeak, 0.55f, -0.02f, 113, 0.9f, birdDance.Object), Show(Pictures.HeronJaw, 0.5f, -0.12f, 112, 0.9f, birdDance.Object));
        bill = Dial(0, open => (upper.LocalAngles, jaw.LocalAngles) = (new(0, 0, open * 9), new(0, 0, open * -20)));
        lump = Dial(0);
        bird = Face(birdDance.Object, 0.2f, 0.32f, 115, "#DFE7F8", 0.5f, 0.54f, wide: 0);
        Object.Add<Neck>(n =>
        {
            n.From = shoulders;
            n.To = nape;
            n.Layer = 70;
            n.Lump = lump;
            n.Thing = Show(Pictures.HeronLump, 0, 0, 72, 1.05f);
        });
    }

    Frog Singer(int number)
    {
        var (x, size, skin, voice) = Singers[number];
        var layer = 10 + number * 12;
        var spot = new SceneObject($"Frog {number + 1}", log) { LocalPosition = new(x, 0, 0), LocalScale = new(size) };
        var dance = Dancer(spot, 0.28f, number % 2 == 0 ? 6 : -6);
        var body = new SceneObject("Body", dance.Object);
        foreach (var side in new[] { -0.62f, 0.62f }) Show(Pictures.ChoirEyelid, side, 1.86f, layer, 0.95f, body).Get<Sprite>()!.Tint = Color.Of(skin);
        Show(Pictures.ChoirFrog, 0, 0, layer + 1, 1, body).Get<Sprite>()!.Tint = Color.Of(skin);
        Show(Pictures.ChoirThroat, 0, 0.72f, layer + 2, 0.5f, body);
        Show(Pictures.BowTie, 0, 0.72f, layer + 3, 0.62f, body);
        return new(spot, body, Face(body, 0, 1.88f, layer + 4, skin, 0.66f, 1.24f, 0.62f, 0.9f), dance, voice);
    }
}
