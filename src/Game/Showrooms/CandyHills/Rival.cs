using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>Drives on its own and keeps the child company: now a little ahead, now behind. Near the end whoever keeps the gas down is first.</summary>
sealed class Rival : Component
{
    const float LastStretch = 520;

    Truck _truck = null!;

    public Truck? Player { get; set; }
    /// <summary>Where in its changing mood it begins, so that two of them are not always side by side.</summary>
    public float Mood { get; set; }

    public override void OnWake() => _truck = Object.Get<Truck>()!;

    public override void OnStep()
    {
        if (Player.Alive() is not { } player || _truck.Finished) return;
        // They set out when the child does.
        if (player.Pedal > 0) _truck.Pedal = 1;
        var place = player.Object.Position.X;
        var lead = Object.Position.X - place;
        // Never side by side for long: one would hide the other.
        var goal = place > LastStretch ? -9 - Mood * 2 : MathF.Sin(place * 0.02f + Mood) > 0 ? 7 + Mood : -7 - Mood;
        _truck.TopSpeed = Math.Clamp(13 + (goal - lead) * 0.8f, 5, 18);
    }
}
