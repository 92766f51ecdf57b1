using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>Drives by itself and stays near the child: now a little ahead, now behind. On the last stretch a child who keeps the gas down wins.</summary>
sealed class Rival : Component
{
    const float LastStretch = 520;

    Truck _truck = null!;

    public Truck? Player { get; set; }
    /// <summary>Shifts the moments at which it is ahead or behind, so that two rivals aren't always side by side.</summary>
    public float Mood { get; set; }

    public override void OnWake() => _truck = Object.Get<Truck>()!;

    public override void OnStep()
    {
        if (Player.Alive() is not { } player || _truck.Finished) return;
        // The rivals start when the child starts.
        if (player.Pedal > 0) _truck.Pedal = 1;
        var place = player.Object.Position.X;
        var lead = Object.Position.X - place;
        // They are never side by side for long, because one would hide the other.
        var goal = place > LastStretch ? -9 - Mood * 2 : MathF.Sin(place * 0.02f + Mood) > 0 ? 7 + Mood : -7 - Mood;
        _truck.TopSpeed = Math.Clamp(13 + (goal - lead) * 0.8f, 5, 18);
    }
}
