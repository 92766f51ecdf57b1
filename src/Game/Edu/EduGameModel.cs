namespace Game.Edu;

/// <summary>The exercise part of a block.</summary>
public sealed class EduGameModel
{
    public string? gameName;
    /// <summary>Packs of pictures and of voices that must be there before the exercise begins.</summary>
    public List<string>? resourcePacks;
    public List<string>? soundPacks;
    /// <summary>Its place in a row of exercises.</summary>
    public bool isFirst, isLast;
}
