/*
 * Polls the friend's state from the updater and reports completion once it is Available, or ends
 * without a report when his controller is gone.
 */
namespace Game.Characters.Commands;

/// <summary>Ends in the first frame in which the child doesn't play with the friend.</summary>
public sealed class CharacterCommandWaitForFreeState : CharacterCommandBase, IUpdatable, ICancellableCommand
{
    /// <summary>
    /// True while this wait is registered with the updater, so a second Stop, such as a Cancel
    /// after completion, removes nothing.
    /// </summary>
    bool waits = true;

    public CharacterCommandWaitForFreeState(CharacterBehaviorController behaviorController, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.WaitForFreeState;
        UpdateService.Instance.Updater.AddUpdatable(this);
    }

    public void ComputeUpdate()
    {
        if (behaviorController.Alive() is null) Stop();
        else if (behaviorController.State == CharacterStateEnum.Available)
        {
            // Stops first, so that the callback runs when this wait is already unregistered.
            Stop();
            OnActionComplete();
        }
    }

    public override void OnActionComplete() => InvokeComplete();
    public void Cancel() => Stop();

    public void Stop()
    {
        if (waits) UpdateService.Instance.Updater.RemoveUpdatable(this);
        waits = false;
    }
}
