namespace Game.Script;

// Graphs know these by name and blocks by number, so both stay.

/// <summary>What a game may ask of its friends. What they do then stands in the game's graph.</summary>
public enum CharacterGameCommand
{
    Idle, StartGame, StartGameLate, StartRound, RightReaction, WrongReaction, ManyWrongReactions, LongPause, LongPauseHint, LongPauseHint2, Complete, Timeout,
    SayTask, SayTaskStartRound, SayTaskContinueRound, SayHelp, SayHelp2, FinishGame, PickObject, GoHome, StartGame2, SayHelp3, SayHelp4, SayHelp5, SayHelp6,
    RightReaction2, Complete2, StartGame3, StartGame4, SayTask2, FinishGame2, LongPause2
}

/// <summary>Implemented by the component that sends commands to a graph. The graph reports here that it has carried one out.</summary>
public interface IGraphCallback
{
    /// <summary>A row can begin without a command.</summary>
    void OnCommandBegin(string command) { }
    void OnCommandFinish(string callBackName, string? param = null);
}
