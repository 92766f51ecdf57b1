using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>
/// A truck race over hills of cake. It shows flat bodies, wheels on springs, and a road whose visible outline is also the ground. Hold the green button or the
/// right arrow key. The friends drive along but never get in the way.
/// </summary>
public sealed class ShowroomTruck : Scene
{
    // From back to front. Each truck uses ten numbers.
    const int Clouds = -90, Peaks = -80, Lilac = -70, Pink = -60, Beside = -40, Road = -20, Shade = -15, Rivals = 0, Player = 20, Front = 40;

    /// <summary>Things fall faster here than on earth, so that the heavy trucks land soon after each crest.</summary>
    static readonly Vector2 Weight = new(0, -14);

    static readonly Friend[] Friends = [Friend.Zimble, Friend.Zuri, Friend.Vavo];

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomTruck", "Shared", "Pictures/Nature", "Sounds", "Music", "Fonts"];

    public override void Build()
    {
        Layers.Meet(CandyTruck.Layer, CandyTruck.Layer, false);
        Put("Gravity").Add<OwnGravity>(g => g.Pull = Weight);
        var eye = Put("Camera");
        eye.Position = new(0, 2, -20);
        eye.Add<Camera>(c => (c.Flat, c.FlatHeight, c.Backdrop) = (true, 10.8f, Backdrop.Sky));
        eye.Add<Listener>();
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#62B6F5"), Color.Of("#A6DCFB"), Color.Of("#FFE9F0")) { SunSize = 0 });
        Scenery();

        var road = new CandyRoad(this, Road);
        var trucks = new List<Truck>();
        for (var i = 0; i < Friends.Length; i++)
        {
            var place = road.At(i * 5.4f) + new Vector3(0, 1.36f, 0);
            trucks.Add(CandyTruck.Put(Friends[i], place, i == 0 ? Player : Rivals + (i - 1) * 10));
            Put("Shadow").Add<GroundShadow>(s => (s.Of, s.Road, s.Order) = (trucks[i].Object, road, Shade));
        }
        Put("Motor", trucks[0].Object).Add<EngineSound>(s => (s.Truck, s.Sound) = (trucks[0], Media.Find<Sound>(Sounds.Engine)));
        for (var i = 1; i < trucks.Count; i++) trucks[i].Object.Add<Rival>(r => (r.Player, r.Mood) = (trucks[0], i * 2.6f));
        eye.Add<RoadCamera>(c => c.Truck = trucks[0]);

        var canvas = Put("Desk");
        canvas.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        var desk = canvas.Add<RaceDesk>(d => (d.Truck, d.Friends) = (trucks[0], Friends));
        var race = Put("Race").Add<CandyRace>(r => (r.Trucks, r.Desk) = (trucks, desk));

        Sweets(road);
        Stars(road, race);
        Gate(road);
        Put("Music").Add<Speaker>(m => (m.Sound, m.Loop, m.Volume, m.PlaysItself) = (Media.Find<Sound>(Sounds.Music_GameActive_2), true, 0.3f, true));
    }

    void Scenery()
    {
        var far = Layer("Clouds", 0.06f, 44);
        CandyTruck.Show(Pictures.Sun, new(6.5f, 3.4f, 0), Clouds, far).TurnBy(new(0, 0, -360), 60).Ease(Ease.Linear).Loop();
        foreach (var (picture, x, y, size) in new[] { (Pictures.CloudBig, -6.5f, 3.5f, 1f), (Pictures.CloudSmall, 1.5f, 4, 0.8f), (Pictures.CloudLong, 13, 2.6f, 0.9f), (Pictures.CloudSmall, 19, 4.2f, 0.9f), (Pictures.CloudBig, -15, 4.1f, 0.8f) })
            CandyTruck.Show(picture, new(x, y, 0), Clouds + 1, far).LocalScale = new(size);
        var peaks = Layer("Peaks", 0.12f, 52);
        foreach (var (picture, x, size) in new[] { (Pictures.PeakPink, -16, 1f), (Pictures.PeakVanilla, -11.5f, 0.75f), (Pictures.PeakMint, -3, 0.9f), (Pictures.PeakPink, 5.5f, 0.7f), (Pictures.PeakVanilla, 9, 1.1f), (Pictures.PeakMint, 17.5f, 0.8f), (Pictures.PeakPink, 22, 0.95f) })
            CandyTruck.Show(picture, new(x, -3.2f, 0), Peaks, peaks).LocalScale = new(size);
        Hills("Lilac hills", Pictures.HillsLilac, 0.22f, 1.1f, Lilac);
        Hills("Pink hills", Pictures.HillsPink, 0.4f, -0.5f, Pink);
        var near = Layer("On the hills", 0.4f, 60);
        foreach (var (picture, x, y, size) in new[]
                 {
                     (Pictures.LollyBlue, -27, -2.2f, 0.6f), (Pictures.CandyCane, -19, -2.9f, 0.5f), (Pictures.CupcakeMint, -11.5f, -2.5f, 0.7f), (Pictures.LollyPink, -3.5f, -2.3f, 0.65f),
                     (Pictures.CookieHouse, 5.5f, -2.8f, 0.7f), (Pictures.LollyLemon, 13.5f, -2.5f, 0.55f), (Pictures.CupcakeBerry, 20, -2.8f, 0.6f), (Pictures.CandyCane, 26, -2.7f, 0.55f),
                 })
        {
            var thing = CandyTruck.Show(picture, new(x, y, 0), Pink + 1, near);
            thing.LocalScale = new(size);
            // Things that are farther away are a little paler.
            (thing.Get<Sprite>()!.Blend, thing.Get<Sprite>()!.BlendColor) = (0.28f, Color.Of("#FFD3E5"));
        }
    }

    SceneObject Layer(string name, float share, float every)
    {
        var layer = Put(name);
        layer.Add<PassingLayer>(p => (p.Share, p.Every) = (share, every));
        return layer;
    }

    void Hills(string name, string picture, float share, float y, int order)
    {
        var hills = Layer(name, share, 60);
        for (var i = 0; i < 3; i++) CandyTruck.Show(picture, new(i * 20 - 20, y, 0), order, hills);
    }

    /// <summary>The sweets that grow beside the road. They sway when a truck passes, and bend under a finger.</summary>
    void Sweets(CandyRoad road)
    {
        (string Picture, string Sound)[] kinds =
        [
            (Pictures.LollyPink, Sounds.Boing_1), (Pictures.GumGreen, Sounds.Squeak_1), (Pictures.CupcakeMint, Sounds.Bubble_1), (Pictures.CandyCane, Sounds.Flower_3), (Pictures.LollyBlue, Sounds.Boing_2),
            (Pictures.GumRed, Sounds.Squeak_2), (Pictures.CookieHouse, Sounds.Knock_1), (Pictures.LollyLemon, Sounds.Boing_3), (Pictures.GumViolet, Sounds.Bubble_2), (Pictures.CupcakeBerry, Sounds.Bubble_3),
        ];
        var chance = new Chance(7);
        var i = 0;
        for (var x = -14f; x < 660; x += chance.Float(5, 13))
        {
            var place = road.At(x, out var slope);
            var (picture, sound) = kinds[i++ % kinds.Length];
            // A house needs level ground.
            if (picture == Pictures.CookieHouse && MathF.Abs(slope) > 9) continue;
            var thing = CandyTruck.Show(picture, place - new Vector3(0, 0.14f, 0), Beside, null);
            (thing.Angles, thing.LocalScale) = (new(0, 0, slope * 0.5f), new(chance.Float(0.75f, 1.15f)));
            thing.Add<FlatBox>(b => b.Trigger = true);
            thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
            thing.Add<SwayingSweet>();
        }
    }

    void Stars(CandyRoad road, CandyRace race)
    {
        for (var x = 24f; x < 580; x += 26)
        {
            if (CandyRoad.Lips.Any(lip => x > lip - 18 && x < lip + 24)) continue;
            for (var i = 0; i < 4; i++) Star(road.At(x + i * 2) + new Vector3(0, 1.75f, 0), race);
        }
        // Behind a ramp the stars hang along the path of a flying truck.
        foreach (var lip in CandyRoad.Lips)
            for (var far = 3f; far < 19; far += 2) Star(road.At(lip) + new Vector3(far, 1.9f + far * 0.41f - far * far * 0.041f, 0), race);
    }

    static void Star(Vector3 place, CandyRace race)
    {
        var star = CandyTruck.Show(Pictures.Star, place, Front);
        star.LocalScale = new(0.62f);
        star.Add<FlatBall>(b => (b.Radius, b.Trigger) = (0.8f, true));
        star.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (0.14f, 9, 1.7f));
        star.Add<RoadStar>(s => s.Race = race);
    }

    void Gate(CandyRoad road)
    {
        var foot = road.At(CandyRoad.Finish);
        CandyTruck.Show(Pictures.GatePost, foot + new Vector3(-2.6f, 0.25f, 0), Beside + 1);
        CandyTruck.Show(Pictures.GateFlag, foot + new Vector3(0, 5, 0), Beside + 2).Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (1.2f, 0.01f, 2));
        CandyTruck.Show(Pictures.GatePost, foot + new Vector3(2.6f, -0.2f, 0), Front + 1);
    }
}
