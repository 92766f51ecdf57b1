namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Counts the seconds since the last finger.</summary>
sealed class Idleness : Component
{
    public float Seconds { get; private set; }
    public override void OnFrame() => Seconds = Hands.Held ? 0 : Seconds + Clock.Delta;
}
