using Places.Games.Vehicles.GrumboAppRace.Road;

namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>Keeps a friend's truck near the child's: now a little ahead, now behind. On the last stretch a child who keeps the gas down wins.</summary>
sealed class Rival : Component
{
    const float LastStretch = 80, Standing = 4;
    /// <summary>A truck that stands is faster than this, so its motor pauses.</summary>
    const float Waits = -1;

    const float BetweenGreetings = 7;

    CarController truck = null!;
    bool ahead = true;
    double greeted;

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
        truck.maxSpeed = Math.Clamp(13 + (goal - lead) * 0.8f, 5, 20);
        // Whoever is ahead waits for a child who stands, each at a place of his own, but not shortly before the finish.
        if (lead > Mood * 2.3f && player.rb.Velocity.X < Standing && !last) truck.maxSpeed = Waits;
        Greet(lead > 0);
    }

    /// <summary>Whoever passes the child honks and waves with his whole head.</summary>
    void Greet(bool nowAhead)
    {
        var passes = nowAhead && !ahead;
        ahead = nowAhead;
        if (!passes || Clock.Now < greeted + BetweenGreetings) return;
        greeted = Clock.Now;
        truck.GetDetector()!.Object.Get<Hopper>()!.Honk(0.35f);
        Object.Find("Head")!.PunchTurn(new Vector3(0, 0, 18), 0.9f);
    }
}
