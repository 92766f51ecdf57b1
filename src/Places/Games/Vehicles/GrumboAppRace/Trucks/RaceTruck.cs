using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>
/// The trucks of the race, with everything that makes them fun: a friend at the wheel who wobbles with every bump, sugar that flies from the tyres, a honk for
/// each touch. Each uses ten numbers of the drawing order.
/// </summary>
public static class RaceTruck
{
    const int Zuri = 0, Vavo = 10, Child = 20, Shade = -15;
    /// <summary>From one truck to the next at the start.</summary>
    const float Gap = 6.1f;

    /// <summary>The child's truck stands at x = 0, behind the others. It gets its look from <see cref="Grumbo_raceCarView.Init"/>.</summary>
    public static CarController ForChild(Grumbo_roadGenerator road)
    {
        var truck = Build<CarController>("Player truck", Sounds.CarHorn_1, Child, road);
        var (root, body) = (truck.Object.Parent!, truck.Object);
        root.Position = new(0, TruckFrame.Height, 0);
        truck.detector!.isPlayerCar = true;
        (truck.useSmoke, truck.smoke) = (true, TruckEffects.Smoke(body, new(-2.1f, -0.3f), Child - 1));
        body.Add<Speaker>(s => (s.Sound, s.Loop, s.PlaysItself, s.Volume) = (Media.Find<Sound>(Sounds.Engine), true, true, 0));

        var wheels = root.AllBelow<Wheel>(sleeping: true).Select(w => w.Object.Get<Sprite>()!).ToList();
        Sprite Part(CarPart part, int order) => new SceneObject(part.ToString(), body).Add<Sprite>(s => s.Order = Child + order);
        var (tool, suspension, shell, face) = (Part(CarPart.Tool, 0), Part(CarPart.Suspension, 1), Part(CarPart.Body, 2), Part(CarPart.Face, 6));
        body.Add<Grumbo_raceCarView>(v =>
        {
            (v.carDetailRends, v.hopper) = ([shell, suspension, wheels[0], wheels[1], face, tool], truck.detector.Object.Get<Hopper>());
            v.zimble = Driver.Zimble.Sit(body, default, Child + 7, 0.8f);
        });
        Flies(truck, Media.Find<Sound>(Sounds.Jump));
        return truck;
    }

    /// <summary>Zuri and Vavo, who stand in front of the child at the start and stay near it in the race.</summary>
    public static List<CarController> Friends(CarController player, Grumbo_roadGenerator road)
    {
        var bots = FriendsAlone(road).Select(t => t.Create().Find("Body")!.Get<CarController>()!).ToList();
        for (var i = 0; i < bots.Count; i++)
        {
            bots[i].Object.Parent!.Position = new((i + 1) * Gap, TruckFrame.Height, 0);
            bots[i].Object.Add<Rival>(r => (r.Player, r.Road, r.Mood) = (player, road, (i + 1) * 2.6f));
        }
        return bots;
    }

    /// <summary>The same trucks, for those who are brought forward at the end: nothing holds them back.</summary>
    public static List<Template> FriendsAlone(Grumbo_roadGenerator road) =>
    [
        Friend("Zuri's truck", Driver.Zuri, Pictures.TruckTealBack, Pictures.TruckTeal, Sounds.Horn_2, Zuri, road),
        Friend("Vavo's truck", Driver.Vavo, Pictures.TruckBerryBack, Pictures.TruckBerry, Sounds.Horn_3, Vavo, road),
    ];

    static Template Friend(string name, Driver driver, string back, string front, string horn, int order, Grumbo_roadGenerator road) => new(name, () =>
    {
        var truck = Build<Grumbo_botController>(name, horn, order, road);
        truck.Object.AddSprite(back, 0, 0, order);
        driver.Sit(truck.Object, new(0.26f, 0.42f), order + 1);
        truck.Object.AddSprite(front, 0, 0, order + 3);
        TruckEffects.Smoke(truck.Object, new(-0.88f, 1.7f), order - 1).PlaysItself = true;
        Flies(truck, null);
        return truck.Object.Parent!;
    });

    static void Flies(CarController truck, Sound? sound) =>
        truck.detector!.Object.Add<JoyOfFlight>(j => (j.Truck, j.Head, j.Sound) = (truck, truck.Object.Find("Head")!, sound));

    static T Build<T>(string name, string horn, int order, Grumbo_roadGenerator road) where T : CarController, new()
    {
        var truck = TruckFrame.Build<T>(name);
        var (root, body) = (truck.Object.Parent!, truck.Object);
        new SceneObject("Shadow", root).Add<GroundShadow>(s => (s.Of, s.Road, s.Order) = (body, road, Shade));

        // An invisible box as big as the whole picture, for fingers and for what lies on the road.
        var reach = new SceneObject("Reach", body) { Layer = TruckFrame.Layer };
        reach.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger) = (new(0.1f, 0.5f), new(4.8f, 3), true));
        reach.Add<Hopper>(h => (h.Truck, h.Horn) = (truck, Media.Find<Sound>(horn)));
        truck.detector = reach.Add<Grumbo_obstacleDetector>();

        foreach (var wheel in root.AllBelow<Wheel>(sleeping: true))
        {
            wheel.Object.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.TruckWheel), order + 5));
            wheel.Object.Add<SugarTyre>(t => (t.Truck, t.Order) = (truck, order + 8));
        }
        (truck.wheelParticle, truck.particlePosition) = (TruckEffects.Dust(root, order + 8), new SceneObject("Dust place", body) { LocalPosition = new(-1.6f, -1.2f, 0) });
        truck.forceSpeedEffect = TruckEffects.Rush(body, order);
        return truck;
    }
}
