namespace Game.Graph.Tasks;

/// <summary>Lets a friend do one thing. When there is no such friend, the script goes on without it.</summary>
public abstract class FriendTask : CharacterTaskWithTimeout
{
    protected sealed override void OnExecuteCommand(Action? onComplete)
    {
        if (CharacterBehaviorController.Alive() is { } who) Do(who, onComplete);
        else
        {
            Log.Warning($"{Agent.Path}: nobody is there for {GetType().Name}");
            onComplete?.Invoke();
        }
    }

    protected abstract void Do(CharacterBehaviorController who, Action? onComplete);
}

/// <summary>Gives a friend a command for which there is no task of its own.</summary>
public sealed class CharacterTaskCommand(Func<CharacterBehaviorController, Action?, CharacterCommandBase> command) : FriendTask
{
    protected override void Do(CharacterBehaviorController who, Action? onComplete) => command(who, onComplete);
}
