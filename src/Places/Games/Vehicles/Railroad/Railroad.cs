using Game.Application.Start;
using Game.Characters.Looks;

namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// A toy train as long as a shoe, on the old table in the attic. The friends around it are giants, and Vavo's arm is the tunnel. Mice travel in it: whether they get to the sea or
/// to the lamp is up to the child, who has a lever, a whistle and an arrow. It goes on as long as he likes, and the back button leads home.
/// </summary>
public sealed class Railroad : Scene
{
    const float Lens = 37.5f, Pitch = 33;
    /// <summary>The rounds of the track, and the middle line of the table on which they lie.</summary>
    const float Bend = 1.35f, Middle = 0.2f;

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0.12f, 5.65f, -6.95f), new(Pitch, 0, 0));
            // A narrow screen shows as much from left to right.
            var high = MathF.Tan(Lens / 2 * Calc.ToRadians) * MathF.Max(1, 16 / 9f * Screen.Height / Screen.Width);
            (c.FieldOfView, c.Backdrop, c.Color) = (2 * MathF.Atan(high) * Calc.ToDegrees, Backdrop.Color, Color.Of("#5A3440"));
        });
        Put("Paragraphs").Add<ParagraphsService>();
        EmptyTapController.Put(this);
        var books = Attic.Put(this);

        var railroad = Put("Railroad");
        var (home, sea, lamp, points) = LayTrack(railroad);
        var (shoe, soup, light) = (Sights.Shoe(railroad, new(-1.95f, 0, 0.4f)), Sights.Soup(railroad, new(-0.2f, 0, Middle)), Sights.Lamp(railroad, new(1.9f, 0, -0.36f)));
        Sights.Station(railroad, new(-1.74f, 0, -0.72f));

        var engine = TinTrain.Engine(railroad);
        engine.StartRail = home;
        List<Mouse> mice = [];
        foreach (var (paint, dark, fur, shirt) in new[] { ("#4FB4F0", "#2468A8", "#C9B3D9", "#F2554F"), ("#FFC93D", "#B5742A", "#F0D2A8", "#3FA3E0"), ("#6FCF6A", "#2F8A4A", "#B5A49C", "#FFC93D") })
        {
            engine.Cars.Add(TinTrain.Wagon(railroad, paint, dark));
            mice.Add(Mouse.Create(railroad, fur, shirt));
        }
        var steam = engine.Object.Add<SteamEngine>();

        var giants = PutGiants(engine, books);
        Put("Bedtime warnings").Add<TellsBedtime>(t =>
        {
            (t.Who, t.SomebodySpeaks) = (CharacterNamesEnum.Zimble, () => giants.Talking);
            t.Say = (line, done) =>
            {
                giants.Zimble.Say(line);
                done();
            };
        });
        var lever = Stand("Lever", -2.55f).Add<SpeedLever>();
        var sign = Stand("Way", 0.55f).Add<WaySign>(s => (s.Engine, s.Points, s.Goals) = (engine, points, [Pictures.WishLamp, Pictures.WishSea]));
        var whistle = Stand("Whistle", 2.75f).Add<TableWhistle>(w => w.Engine = steam);

        var halts = new Halts(railroad, mice, giants);
        var journey = railroad.Add<Journey>(j =>
        {
            j.Engine = engine;
            j.Mice = mice;
            j.Halts = [halts.Sea(sea, soup), halts.Lamp(lamp, light.Object, light), halts.Home(home, shoe)];
            j.Wanted = lever.Speed;
            j.Leads = sign.Leads;
        });
        var guide = Put("Guide").Add<Guide>(g =>
        {
            g.Journey = journey;
            g.Giants = giants;
            g.Lever = lever;
            g.Sign = sign;
            g.Whistle = whistle.Object;
        });
        lever.Moved += () =>
        {
            journey.Wanted = lever.Speed;
            journey.Leave();
            guide.Tried(lever.Object);
            if (lever.Speed < 0) giants.SayNowAndThen(giants.Zimble, Voices.Railroad_back);
            if (lever.Speed > 1) giants.SayNowAndThen(giants.Red, Voices.Railroad_faster);
        };
        sign.Touched += () =>
        {
            guide.Tried(sign.Object);
            if (journey.Goal is { Way: not null } goal && sign.Leads(goal)) journey.Cheer();
        };
        // For who only watches the journey goes on, too.
        journey.WaitedInVain += sign.Throw;
        steam.Whistled += giants.SmellSteam;
        whistle.Touched += () => guide.Tried(whistle.Object);
        giants.Sneezed += journey.Push;
        journey.Wished += halt =>
        {
            steam.Whistle();
            giants.Say(giants.Zimble, halt.Wish switch { Pictures.WishSea => Voices.Railroad_sea, Pictures.WishLamp => Voices.Railroad_lamp, _ => Voices.Railroad_home });
            if (!sign.Leads(halt)) guide.ShowArrow();
        };
    }

    /// <summary>At the front edge of the table, where hands are.</summary>
    SceneObject Stand(string name, float x)
    {
        var thing = Put(name);
        thing.Position = new(x, 0, -2.12f);
        return thing;
    }

    /// <summary>A ring with two ways on its right side: a short one around the soup, and a long one past the lamp and through the tunnel.</summary>
    static (RailroadElementBase Home, RailroadElementBase Sea, RailroadElementBase Lamp, RailroadElementSwitch[] Points) LayTrack(SceneObject railroad)
    {
        const float fork = -0.2f, ahead = 1.1f, far = 1;
        var corner = Bend * MathF.Sqrt(0.5f);
        var way = new TrackLayer(railroad, new(-1.9f, 0, Middle - Bend), 90);
        var home = way.Straight(fork + 1.9f);
        var begin = way.Points(ahead, Bend, 45);
        way.Straight(far);
        var lamp = way.Curve(Bend, 180);
        way.Straight(far);
        var sea = new TrackLayer(railroad, new(fork + corner, 0, Middle - corner), 45).Curve(Bend, 90);
        // Where both ways meet again, the points lie the other way round.
        var end = new TrackLayer(railroad, new(fork, 0, Middle + Bend), 90).Points(ahead, Bend, -45);
        var back = new TrackLayer(railroad, new(fork, 0, Middle + Bend), -90);
        back.Straight(fork + 1.9f);
        back.Curve(Bend, 180);
        return (home, sea, lamp, [begin, end]);
    }

    Giants PutGiants(RailroadLocomotive engine, SceneObject books)
    {
        var zimble = Playmate.Create(new Zimble(), new(-2.75f, -2.35f, 3.3f), 4.4f);
        var zuri = Playmate.Create(new Zuri(), new(-0.05f, -2.35f, 3.5f), 4.4f);
        var red = Playmate.Create(new Red(), new(-4.35f, 0.86f, 1.3f), 1.5f);
        // He stands at the end of the table, and reaches over the track.
        var vavo = Playmate.Create(new Vavo(), new(4.78f, -3.1f, 2.1f), 4.6f);
        vavo.Object.LocalAngles = new(0, 204, 0);
        var arm = vavo.Object.Add<TunnelArm>(a => (a.Ground, a.Over) = (new(2.74f, 0.17f, 0.58f), new(3.1f, 0, 0.82f)));
        return Put("Giants").Add<Giants>(g =>
        {
            g.Zimble = zimble;
            g.Zuri = zuri;
            g.Vavo = vavo;
            g.Red = red;
            g.Books = books;
            g.Tunnel = arm;
            g.Engine = engine;
        });
    }
}
