namespace Places.Games.Learning.LetterSound3Game;

/// <summary>A thing, the tag below it, or a letter that belongs onto one of the tags.</summary>
public sealed class LetterSound3GameCard : Component
{
    /// <summary>What is painted in the colour of its column.</summary>
    public Image? back { get; set; }
    /// <summary>The thing or the letter.</summary>
    public Image? image { get; set; }
    /// <summary>The column of the tag, or the one to which the letter belongs.</summary>
    public int rightPlace { get; set; }
    public string letter { get; set; } = "";
    /// <summary>Where the letter returns when nobody wants it.</summary>
    public Vector3 startPos { get; set; }
    public bool complete { get; set; }
    public LetterSound3GameUnit? info { get; set; }
}
