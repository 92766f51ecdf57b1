using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.SleepyLighthouse;

/// <summary>The lamp nods off, ships bump their noses, and a shoal of fish makes the arrow. Zuri tells it.</summary>
public sealed partial class SleepyLighthouse : PuppetFilm
{
    const float Lane = -1.75f, Shallow = -3.7f, TowerX = -7, Wide = 9.4f, Middle = -0.3f;
    const int Parts = 4;
    static readonly Color Night = new(0.68f, 0.72f, 0.96f), Dark = new(0.42f, 0.47f, 0.74f);
    static readonly string[] Bright = [Pictures.NightSky, Pictures.DawnSky, Pictures.EarlySun, Pictures.TowerGlass, Pictures.PuppetEye, Pictures.PuppetPupil];

    sealed record Ship(SceneObject Hull, SceneObject Body, PuppetFace Face, string Voice);

    SceneObject tower = null!, tip = null!, lamp = null!, sun = null!, zuri = null!;
    PuppetFace face = null!, morning = null!;
    Dial bend = null!, flop = null!, light = null!, round = null!, tone = null!, day = null!;
    Ship[] ships = null!;
    Shoal shoal = null!;
    ParticleSource snores = null!, sparks = null!, splash = null!;

    protected override void Build()
    {
        Score(Sounds.SleepyLighthouseTune);
        Shine("#C9D2FF", "#8C8FD8");
        Sea();
        Tower();
        ships = [Vessel("#F2656B", Pictures.TugTop, -0.55f, 0, Sounds.Toot_1), Vessel("#6FA8F2", Pictures.SailTop, -0.3f, 1, Sounds.Toot_2), Vessel("#5FC79A", Pictures.FerryTop, -0.55f, 2, Sounds.Toot_3)];
        zuri = Friend(CharacterNamesEnum.Zuri, -3.72f, -1.88f, 82, 2);
        Nightfall();

        EveryNight();
        NodsOff();
        Bumps();
        Fish();
        Home();
        Morning();
        End(60.5f);
    }

    void Sea()
    {
        Show(Pictures.NightSky, 0, 0, -100);
        var dawn = Show(Pictures.DawnSky, 0, 0, -99).Get<Sprite>()!;
        dawn.DrawnSize = new(27, 11.6f);
        day = Dial(0, bright => dawn.Tint = Color.White.Fade(bright));
        sun = Thing("Sun", 0.4f, -3.2f);
        Show(Pictures.EarlySun, 0, 0, -90, 1, sun);
        morning = Face(sun, 0, 0.2f, -88, "#FFC95C", 0.66f, 0.86f, 0.62f, 0.7f);
        Water(Pictures.SeaFar, -0.95f, -60, 0.6f, 6);
        Water(Pictures.SeaMiddle, -1.5f, -40, 0.9f, 5);
        Water(Pictures.SeaNear, -2.35f, 100, 1.1f, 4.2f);
        Show(Pictures.Harbour, 8.9f, -2.9f, -20, 0.85f);
        foreach (var (x, y, size) in new[] { (9.72f, -1.15f, 0.5f), (11.95f, -0.2f, 0.9f), (10.6f, -0.6f, 0.6f) })
        {
            var lantern = Show(Pictures.Glow, x, y, -18, size).Get<Sprite>()!;
            (lantern.Glow, lantern.Tint) = (0.6f, Color.Of("#FFC05A80"));
        }
        shoal = Object.Add<Shoal>(s =>
        {
            (s.Shape, s.X) = (Dial(0), Dial(0.6f));
            s.Fish = () => Show(Pictures.GlowFish, 0, 0, 140, 0.62f, Thing("Fish", 0, Shallow));
        });
        snores = Particles(TowerX + 1, 3, 150, p =>
        {
            (p.Picture, p.PlaysItself, p.Life) = (Media.Find<Picture>(Pictures.SleepZ), false, 2.4f);
            (p.Shape, p.Speed, p.Sway) = (EmitShape.Fan(30), (0.5f, 0.8f), 0.3f);
            (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.3f, 0.6f), Curve.Smooth((0, 0.2f), (1, 1)), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
        });
        sparks = Pieces(0, 0, 145, Pictures.LittleStar, "#FFF3B0 #FFFFFF #9CFFE4", (0.25f, 0.5f), 0.3f);
        splash = Pieces(0, 0, 99, Pictures.Drop, "#DDF4FF #9CCBF2", (0.14f, 0.3f), 0.8f);
    }

    void Water(string picture, float y, int layer, float sway, float seconds) =>
        Show(picture, -sway / 2, y, layer).MoveBy(new(sway, 0.08f, 0), seconds).Ease(Ease.SineBoth).Loop(back: true);

    /// <summary>A tower that can nod: each of its parts stands on the one below.</summary>
    void Tower()
    {
        Show(Pictures.NightRock, -6.3f, -1.35f, 50);
        tower = Thing("Tower", TowerX, -1.3f);
        tower.LocalScale = new(0.66f);
        List<SceneObject> joints = [];
        var under = tower;
        for (var i = 0; i < Parts; i++)
        {
            var part = Show(Pictures.TowerPart, 0, i == 0 ? 0 : 1.16f, 52 + i, i == 0 ? 1 : 0.93f, under);
            part.Get<Sprite>()!.Tint = Color.Of(i % 2 == 0 ? "#F2656B" : "#FFF8EC");
            joints.Add(under = part);
        }
        var head = new SceneObject("Head", under) { LocalPosition = new(0, 1.12f, 0) };
        joints.Add(head);
        var glass = Show(Pictures.TowerGlass, 0, 0.3f, 60, 1.08f, head).Get<Sprite>()!;
        face = Face(head, 0, 1.5f, 62, "#F2B45C", 0.86f, 0.98f, 0.66f, 0.62f);
        Show(Pictures.TowerHead, 0, -0.15f, 70, 0.92f, head);
        var roof = Show(Pictures.TowerRoof, 0, 2.42f, 74, 1, head);
        tip = Show(Pictures.TowerTip, 0, 0.72f, 73, 0.85f, roof);
        bend = Dial(0, degrees => { foreach (var joint in joints) joint.LocalAngles = new(0, 0, -degrees / joints.Count); });
        flop = Dial(0, degrees => tip.LocalAngles = new(0, 0, -degrees));

        // The light goes round; from the side it gets shorter and longer again.
        lamp = new SceneObject("Lamp", head) { LocalPosition = new(0, 1.45f, 0) };
        var beam = Show(Pictures.LampBeam, 0, 0, 48, 1, lamp).Get<Sprite>()!;
        var glow = Show(Pictures.Glow, 0, 0, 61, 5, lamp).Get<Sprite>()!;
        (beam.Glow, glow.Glow) = (0.5f, 0.6f);
        light = Dial(1);
        round = Dial(0, turns =>
        {
            var side = MathF.Cos(turns * MathF.Tau);
            beam.Object.LocalScale = new(side, 1, 1);
            beam.Tint = Color.White.Fade(light.Now * (0.25f + 0.75f * MathF.Abs(side)));
            glow.Tint = Color.Of("#FFEFA0").Fade(light.Now * 0.6f);
            glass.Tint = Color.Lerp(Color.Lerp(Color.Of("#7C86B8"), Color.Of("#D3E6F2"), day.Now), Color.White, light.Now);
        });
    }

    Ship Vessel(string color, string top, float topX, int number, string voice)
    {
        var layer = -30 + number * 24;
        var hull = new SceneObject($"Ship {number + 1}", Object) { LocalPosition = new(-11 - number * 3, Lane, 0), LocalScale = new(0.64f) };
        var body = new SceneObject("Body", hull);
        body.Add<Breathing>(b => (b.Depth, b.Float, b.Rock, b.Seconds) = (0, 0.12f, 3, 2.2f + number * 0.3f));
        Show(top, topX, 0.55f, layer, 1, body);
        Show(Pictures.ShipHull, 0, 0, layer + 1, 1, body).Get<Sprite>()!.Tint = Color.Of(color);
        Show(Pictures.ShipNose, 1.72f, 0.35f, layer + 2, 0.95f, body);
        return new(hull, body, Face(body, 0.72f, 0.42f, layer + 4, color, 0.72f, 0.84f, wide: 0), voice);
    }

    /// <summary>Everything but eyes and lights gets darker and brighter.</summary>
    void Nightfall()
    {
        (Sprite Sprite, Color Own)[] all = [.. Object.AllBelow<Sprite>(sleeping: true)
            .Where(s => s.Glow == 0 && s.Object.Parent!.Name != "Fish" && !Bright.Contains(s.Object.Name)).Select(s => (s, s.Tint))];
        tone = Dial(0, bright =>
        {
            var shade = bright < 0 ? Color.Lerp(Night, Dark, -bright) : Color.Lerp(Night, Color.White, bright);
            foreach (var (sprite, own) in all) sprite.Tint = own * shade;
        });
    }
}
