using Places.Games.Learning.Shared;

namespace Places.Games.Learning.LetterSound3Game;

public enum LetterSound3GameMode
{
    Default,
    /// <summary>A few things that every child knows, in a fixed order, and the game helps.</summary>
    Special
}

/// <summary>A thing that has lost its letter.</summary>
public sealed record LetterSound3GameUnit
{
    /// <summary>The name of its picture. Without one the thing isn't played with.</summary>
    public string? Picture { get; init; }
    /// <summary>The picture is loaded when it is asked for, because a game shows only some of the things.</summary>
    public Picture? sprite => Picture is null ? null : Media.Find<Picture>(Picture);
    /// <summary>Its word; the first letter counts.</summary>
    public string letter { get; init; } = "";
    /// <summary>The line that says the word.</summary>
    public string replicId { get; init; } = "";
    /// <summary>The English word is a plural: "gloves".</summary>
    public bool multiple { get; init; }

    /// <summary>Letters of other words that a child may say instead.</summary>
    public string Others { get; init; } = "";

    public string First => letter.Length > 0 ? letter[..1].ToUpperInvariant() : "";
}

/// <summary>The things of a round, from left to right.</summary>
public sealed record LetterSound3LevelInfo(IReadOnlyList<LetterSound3GameUnit> units);

/// <summary>How the game went.</summary>
public sealed class LetterSound3GameOutputParameters : GameOutputParametersBase
{
    public LetterSound3GameRoundOutputParameters[] rounds = [];
}

public sealed class LetterSound3GameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public List<string> items = [];
    public int userRightCount, userWrongCount;
}
