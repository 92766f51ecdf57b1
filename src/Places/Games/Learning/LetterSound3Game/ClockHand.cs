namespace Places.Games.Learning.LetterSound3Game;

/// <summary>A hand of the station clock.</summary>
sealed class ClockHand : Component
{
    /// <summary>How far it turns in a second.</summary>
    public float Degrees { get; set; }

    public override void OnFrame() => Object.TurnBy(0, 0, -Degrees * Clock.Delta);
}
