namespace Places.Games.Learning.ShapesGame;

/// <summary>Something far away that passes all windows from right to left, and comes again.</summary>
sealed class Drifting : Component
{
    const float Far = 11;

    /// <summary>From one side to the other.</summary>
    public float Seconds { get; set; }
    /// <summary>How much of the way it has done, 0 to 1.</summary>
    public float Way { get; set; }

    public override void OnFrame()
    {
        Way = (Way + Clock.Delta / Seconds) % 1;
        Object.LocalPosition = Object.LocalPosition with { X = Calc.Lerp(Far, -Far, Way) };
    }
}
