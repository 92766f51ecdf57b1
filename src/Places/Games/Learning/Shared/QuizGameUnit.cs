namespace Places.Games.Learning.Shared;

/// <summary>A letter or a digit that is asked for.</summary>
public sealed record QuizGameUnit
{
    /// <summary>The letter itself, painted.</summary>
    public Picture? sprite { get; init; }
    /// <summary>Things that begin with it; may be empty.</summary>
    public IReadOnlyList<Picture> itemsSprites { get; init; } = [];
    /// <summary>The line with its name.</summary>
    public string replicId { get; init; } = "";
    /// <summary>The line with a word that has this letter; empty for a digit.</summary>
    public string firstReplicId { get; init; } = "";
    public string letter { get; init; } = "";
    /// <summary>False for a digit. The game sets it.</summary>
    public bool isLetter { get; set; }
}
