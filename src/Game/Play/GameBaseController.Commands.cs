using Game.Audio;
using Game.Script;

namespace Game.Play;

// How a game and its friends talk: it sends commands, they answer when they have carried one out.
public abstract partial class GameBaseController
{
    readonly OrderedDictionary<string, (string? ParamName, object? Param)> waitingLines = new(StringComparer.Ordinal);
    int commandsSent;

    /// <summary>The rows that the friends play. It knows which of them nothing may interrupt.</summary>
    public CommandGraph? Table { get; set; }

    /// <summary>The command that the friends carry out; none when they have called back.</summary>
    public string? currentCommand { get; private set; }

    /// <summary>
    /// Tells the friends what has happened. Whatever they were doing for the game ends, and no call back comes for it. Only when the game needs their answer,
    /// a word to pass the time is dropped, and a task or a help waits until they have answered. A friend who is just saying that it will be bedtime goes on with it
    /// unless there is a new task: for the rest the game gets its answer at once.
    /// </summary>
    /// <param name="paramName">A value that the graph reads by this name.</param>
    public void SendCommand(CharacterGameCommand command, string? paramName = null, object? param = null)
    {
        var kind = command.Kind();
        if (kind is CommandKind.Right or CommandKind.Wrong) ChildActed(right: kind == CommandKind.Right);
        if (kind == CommandKind.Right && EndButtonIsEarned) endButtonPicture.Alive()?.Object.Active = true;
        SendCommand($"{command}", paramName, param);
    }

    /// <summary>The child has done a part of his task. Who is so quick that the friends still explain the game hears them to their end.</summary>
    protected void PraisePart()
    {
        if (canBeInterrupted) SendCommand(CharacterGameCommand.RightReaction);
        else ChildActed(right: true);
    }

    /// <summary>The host cries something while he plays, without a row in the table: the next line of this group. He leaves it out while somebody still speaks, also himself.</summary>
    protected void Exclaim(string group) => Exclaim(SoundBank.Instance.GetSoundById(Host!.CharacterName, group));

    protected void Exclaim(Sound? line)
    {
        if (!isBeingInterrupted && line is not null && !CharactersService.SomebodySpeaks) _ = new ActionSpeak(Host!.Object.Get<CharacterAnimationController>(), line, priority: 50);
    }

    /// <summary>For the few games with commands of their own.</summary>
    protected void SendCommand(string command, string? paramName = null, object? param = null)
    {
        // The game's clock may still run behind the result window.
        if (exited) return;
        var kind = CommandKinds.Of(command);
        // Impatient fingers on the end button don't let the goodbye begin anew.
        if (kind == CommandKind.End && command == currentCommand) return;
        // The game needs the answer to what they are doing.
        if (Table?.IsNeeded(currentCommand) == true && command != currentCommand)
        {
            switch (kind)
            {
                case CommandKind.Pastime: return;
                case CommandKind.Task or CommandKind.Help:
                    waitingLines[command] = (paramName, param);
                    return;
                // A late touch doesn't keep the game from its end.
                case CommandKind.Right or CommandKind.Wrong when CommandKinds.Of(currentCommand) == CommandKind.End: return;
            }
        }
        // A friend is speaking of bedtime or dirt.
        if (isBeingInterrupted)
        {
            switch (kind)
            {
                case CommandKind.Pastime: return;
                case CommandKind.Right or CommandKind.Wrong or CommandKind.Help when Table?.IsNeeded(command) != true:
                    After(0, () => OnCommandFinish(command));
                    return;
            }
            FireInterruptBreak();
        }
        if (command == currentCommand && blackboard.Alive() is { } hears && Table?.AgainFor(command) is { } again)
        {
            SetValue(paramName, param);
            again(hears);
            return;
        }
        if (command == nameof(CharacterGameCommand.Idle))
        {
            // Before they stand about, they say what has waited, and what the child shall do.
            if (waitingLines.Count > 0)
            {
                (command, (paramName, param)) = waitingLines.GetAt(0);
                waitingLines.RemoveAt(0);
            }
            else if (OwesWish) (command, paramName, param) = (StandardRows.SayWish, StandardRows.Wish, wish[wishLinesSaid]);
        }
        Begin(command, paramName, param);
    }

    /// <summary>The friends stop what they are doing, and begin the row of this command.</summary>
    void Begin(string command, string? paramName, object? param)
    {
        var kind = CommandKinds.Of(command);
        // The last right answer often sends the end itself, so the hand is still there.
        if (kind == CommandKind.End) HideHand();
        UpdateWish(kind);
        Log.Info($"SendCommand {command}");
        currentCommand = command;
        commandsSent++;
        if (blackboard.Alive() is not { } board) return;
        board.Set(CommandGraph.ExternalCommand, command);
        SetValue(paramName, param);
        fsmOwner!.Restart();
    }

    public void SetValue(string? paramName = null, object? param = null)
    {
        if (paramName is not null) blackboard.Alive()?.Set(paramName, param);
    }

    /// <summary>Called when the friends have begun a row.</summary>
    public void OnCommandBegin(string command) => currentCommand = command;

    /// <summary>The friends are done. When the game has nothing to say to that, they stand about.</summary>
    public void OnCommandFinish(string callBackName, string? param = null)
    {
        Log.Info($"OnCommandFinish {callBackName} {param}");
        currentCommand = null;
        if (callBackName == StandardRows.SayWish) wishLinesSaid++;
        var before = commandsSent;
        var answered = callBackName != StandardRows.SayWish && Answered(callBackName, param);
        if (commandsSent != before || exited) return;
        // A delayed task or help is said before they stand about, and so is a wish.
        if (waitingLines.Count > 0 || OwesWish || !answered && Table?.LeadsOn(callBackName) != true) SendCommand(CharacterGameCommand.Idle);
    }

    /// <summary>What the game does when the friends have carried out a command. False when it does nothing: then they stand about.</summary>
    protected virtual bool Answered(CharacterGameCommand command, string? param) => false;
    /// <summary>The same for commands of the game's own.</summary>
    protected virtual bool Answered(string command, string? param) => Enum.TryParse<CharacterGameCommand>(command, out var known) && Answered(known, param);
}
