using Game.Games.Vehicles.GrumboAppRace.Road;

namespace Game.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>Keeps a friend's truck near the child's: now a little ahead, now behind. On the last stretch a child who keeps the gas down wins.</summary>
sealed class Rival : Component
{
    const float LastStretch = 80, Standing = 4;
    /// <summary>A truck that stands is faster than this, so its motor pauses.</summary>
    const float Waits = -1;

    CarController truck = null!;

    public CarController? Player { get; set; }
    public Grumbo_roadGenerator? Road { get; set; }
    /// <summary>Shifts the moments at which it is ahead or behind, so that two rivals aren't always side by side.</summary>
    public float Mood { get; set; }

    public override void OnWake() => truck = Object.Get<CarController>()!;

    public override void OnStep()
    {
        if (Player.Alive() is not { } player || truck.finished) return;
        var place = player.Object.Position.X;
        var lead = Object.Position.X - place;
        var last = place > Road?.Finish - LastStretch;
        // They are never side by side for long, because one would hide the other.
        var goal = last ? -7 - Mood * 0.8f : MathF.Sin(place * 0.02f + Mood) > 0 ? 7 + Mood : -7 - Mood;
        truck.maxSpeed = Math.Clamp(13 + (goal - lead) * 0.8f, 5, 18);
        // Whoever is ahead waits for a child who stands, each at a place of his own, but not shortly before the finish.
        if (lead > Mood * 2 && player.rb.Velocity.X < Standing && !last) truck.maxSpeed = Waits;
    }
}
