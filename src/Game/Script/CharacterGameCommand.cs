using static Game.Script.CharacterGameCommand;

namespace Game.Script;

// Graphs know these by name and blocks by number, so both stay.

/// <summary>What a game may ask of its friends. What they do then stands in the game's graph.</summary>
public enum CharacterGameCommand
{
    Idle, StartGame, StartGameLate, StartRound, RightReaction, WrongReaction, ManyWrongReactions, LongPause, LongPauseHint, LongPauseHint2, Complete, Timeout,
    SayTask, SayTaskStartRound, SayTaskContinueRound, SayHelp, SayHelp2, FinishGame, PickObject, GoHome, StartGame2, SayHelp3, SayHelp4, SayHelp5, SayHelp6,
    RightReaction2, Complete2, StartGame3, StartGame4, SayTask2, FinishGame2, LongPause2
}

/// <summary>What a command is about. It decides whether the friends drop what they are doing for it.</summary>
public enum CommandKind
{
    /// <summary>The game begins or goes on, or does something that only this game knows.</summary>
    Other,
    /// <summary>Nothing has happened, and the friends pass the time.</summary>
    Pastime,
    /// <summary>They tell the child what to do.</summary>
    Task,
    /// <summary>They help a child who is stuck.</summary>
    Help,
    /// <summary>The child was right.</summary>
    Right,
    /// <summary>The child was wrong.</summary>
    Wrong,
    /// <summary>The game is over.</summary>
    End
}

public static class CommandKinds
{
    public static CommandKind Kind(this CharacterGameCommand command) => command switch
    {
        Idle or LongPause or LongPause2 or LongPauseHint or LongPauseHint2 => CommandKind.Pastime,
        SayTask or SayTask2 or SayTaskStartRound or SayTaskContinueRound => CommandKind.Task,
        SayHelp or SayHelp2 or SayHelp3 or SayHelp4 or SayHelp5 or SayHelp6 => CommandKind.Help,
        RightReaction or RightReaction2 => CommandKind.Right,
        WrongReaction or ManyWrongReactions => CommandKind.Wrong,
        Complete or Complete2 or FinishGame or FinishGame2 or CharacterGameCommand.Timeout or GoHome => CommandKind.End,
        _ => CommandKind.Other
    };

    /// <param name="command">The name of a command, which may also be a game's own.</param>
    public static CommandKind Of(string? command) => Enum.TryParse<CharacterGameCommand>(command, out var known) ? known.Kind() : CommandKind.Other;
}

/// <summary>Implemented by the component that sends commands to a graph. The graph reports here that it has carried one out.</summary>
public interface IGraphCallback
{
    /// <summary>A row can begin without a command.</summary>
    void OnCommandBegin(string command) { }
    void OnCommandFinish(string callBackName, string? param = null);
}
