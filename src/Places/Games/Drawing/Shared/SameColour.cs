namespace Places.Games.Drawing.Shared;

/// <summary>Knows when a page could do with another colour, so that who only follows the hint hand doesn't paint everything red.</summary>
sealed class SameColour
{
    const int Patches = 3;

    Color colour;
    int since;

    /// <summary>To be called in each frame.</summary>
    /// <param name="touches">Strokes and taps up to now.</param>
    public void Follow(Color now, int touches)
    {
        if (now != colour) (colour, since) = (now, touches);
        IsEnough = touches - since >= Patches;
    }

    public bool IsEnough { get; private set; }
}
