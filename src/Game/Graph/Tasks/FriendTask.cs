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
