using Game.Play;

namespace Game.Edu.Flow;

/// <summary>How an exercise went. It goes to the server with the names of its fields.</summary>
public sealed class EduOutputParameters : GameOutputParametersBase
{
    public string? gameName;
    /// <summary>Seconds from the first question to the end.</summary>
    public float gameTime;
    public List<EduRoundLog> roundLogs = [];
}

public sealed class EduRoundLog
{
    public float roundTime;
    public int roundIndex;
    /// <summary>Wrong answers in the exercise so far.</summary>
    public int failsCount;
    public int correctAnswerCount;
    public bool success;
    public bool exitByBackButton;
}
