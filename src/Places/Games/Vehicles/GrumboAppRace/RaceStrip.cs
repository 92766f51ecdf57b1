using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace;

/// <summary>A line above the race on which the drivers' heads show how far everybody is.</summary>
sealed class RaceStrip : Component
{
    const float Length = 800;
    static readonly Vector2 Shown = new(0, -44), Hidden = new(0, 160);

    readonly List<SceneObject> heads = [];
    Box line = null!;
    bool shown;

    /// <summary>In the order of their drivers.</summary>
    public IReadOnlyList<CarController> Trucks { get; set; } = [];
    public IReadOnlyList<Driver> Drivers { get; set; } = [Driver.Zimble, Driver.Zuri, Driver.Vavo];
    public Grumbo_roadGenerator? Road { get; set; }

    public override void OnWake()
    {
        line = Object.AddImage(Pictures.RaceRoad).Box.Pin(0.5f, 1, Hidden.X, Hidden.Y);
        // The child's own friend is drawn last, in front of the others.
        for (var i = Drivers.Count - 1; i >= 0; i--) heads.Insert(0, line.Object.AddImage(Drivers[i].Head, 0, 0, i == 0 ? 0.5f : 0.4f).Object);
    }

    public override void OnFrame()
    {
        // Before the start the traffic light hangs there, and afterwards there are fireworks.
        if (shown != (Trucks[0] is { gameStarted: true, finished: false }))
        {
            shown = !shown;
            line.SlideTo(shown ? Shown : Hidden, 0.7f).Ease(shown ? Ease.BackOut : Ease.BackIn);
        }
        for (var i = 0; i < Trucks.Count; i++)
            if (Trucks[i].Alive() is { } truck && Road is not null)
                heads[i].LocalPosition = new((Calc.Clamp01(truck.Object.Position.X / Road.Finish) - 0.5f) * Length - 10, -42, 0);
    }
}
