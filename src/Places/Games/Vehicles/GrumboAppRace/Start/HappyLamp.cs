using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Start;

/// <summary>When the lamp lights up, the friend beside it is glad, most of all for the last one, and the trucks can hardly wait.</summary>
sealed class HappyLamp : Component
{
    public Playmate Friend { get; set; } = null!;
    public IReadOnlyList<CarController> Trucks { get; set; } = [];
    public bool Last { get; set; }

    public override void OnEnabled()
    {
        Friend.Do(Last ? "Wave" : "Hop");
        Object.Punch(0.25f, 0.5f);
        foreach (var truck in Trucks) truck.rb.Velocity += new Vector2(0, World.Looks.Float(1.6f, 2.6f));
    }
}
