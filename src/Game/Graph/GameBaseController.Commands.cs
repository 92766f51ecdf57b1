namespace Game.Graph;

// How a game and its friends talk: it sends commands, they answer when they have carried one out.
public abstract partial class GameBaseController
{
    readonly Queue<(string Command, string? ParamName, object? Param)> waitingLines = [];
    int commandsSent;

    /// <summary>The rows that the friends play. It knows which of them nothing may interrupt.</summary>
    public CommandGraph? Table { get; set; }

    /// <summary>The command that the friends carry out; none when they have called back.</summary>
    public string? currentCommand { get; private set; }

    /// <summary>
    /// Tells the friends what has happened. Whatever they were doing for the game ends, and no call back comes for it. Only when the game needs their answer,
    /// a word to pass the time is dropped, and a task or a help waits until they have answered.
    /// </summary>
    /// <param name="paramName">A value that the graph reads by this name.</param>
    public void SendCommand(CharacterGameCommand command, string? paramName = null, object? param = null)
    {
        if (command is CharacterGameCommand.RightReaction or CharacterGameCommand.WrongReaction or CharacterGameCommand.ManyWrongReactions) ChildActed();
        SendCommand($"{command}", paramName, param);
    }

    /// <summary>For the few games with commands of their own.</summary>
    protected void SendCommand(string command, string? paramName = null, object? param = null)
    {
        if (Table?.IsNeeded(currentCommand) == true && command != currentCommand)
        {
            if (IsHelp(command)) waitingLines.Enqueue((command, paramName, param));
            if (IsHelp(command) || IsPastime(command)) return;
        }
        if (command == currentCommand && blackboard.Alive() is { } hears && Table?.AgainFor(command) is { } again)
        {
            again(hears);
            return;
        }
        if (command == nameof(CharacterGameCommand.Idle) && waitingLines.TryDequeue(out var line)) (command, paramName, param) = line;
        Log.Info($"SendCommand {command}");
        currentCommand = command;
        commandsSent++;
        if (blackboard.Alive() is not { } board) return;
        board.Set(CommandGraph.ExternalCommand, command);
        SetValue(paramName, param);
        fsmOwner!.Restart();
    }

    static bool IsPastime(string command) => command.StartsWith("LongPause", StringComparison.Ordinal) || command == nameof(CharacterGameCommand.Idle);
    static bool IsHelp(string command) => command.StartsWith("SayHelp", StringComparison.Ordinal) || command.StartsWith("SayTask", StringComparison.Ordinal);

    public void SetValue(string? paramName = null, object? param = null)
    {
        if (paramName is not null) blackboard.Alive()?.Set(paramName, param);
    }

    /// <summary>The friends have begun something by themselves.</summary>
    internal void OnCommandBegin(string command) => currentCommand = command;

    /// <summary>The friends are done. When the game has nothing to say to that, they stand about.</summary>
    public void OnCommandFinish(string callBackName, string? param = null)
    {
        Log.Info($"OnCommandFinish {callBackName} {param}");
        currentCommand = null;
        var before = commandsSent;
        var answered = Enum.TryParse<CharacterGameCommand>(callBackName, out var command) && Answered(command, param);
        if (commandsSent != before || exited) return;
        // What the child still has to hear comes before standing about.
        if (waitingLines.Count > 0 || !answered && Table?.LeadsOn(callBackName) != true) SendCommand(CharacterGameCommand.Idle);
    }

    /// <summary>What the game does when the friends have carried out a command. False when it does nothing: then they stand about.</summary>
    protected virtual bool Answered(CharacterGameCommand command, string? param) => false;
}
