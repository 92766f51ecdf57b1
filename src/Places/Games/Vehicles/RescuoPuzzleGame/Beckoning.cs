namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Reports a finger on an empty place. The smallest children poke where it glows, and not where the parts are.</summary>
sealed class Beckoning : Component, IPress
{
    public Action? Poked { get; set; }

    public void OnPress(Touch touch) => Poked?.Invoke();
    public void OnRelease(Touch touch) { }
}
