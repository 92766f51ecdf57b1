namespace Game.Script.Tasks;

// Moments that were made as animations.

public sealed class AnimatorTriggerTask(Thing target, string triggerName) : TaskAtOnce(t => target.OrNull(t)?.Get<Animator>()?.Fire(triggerName));

public sealed class SetAnimatorFloatTask(Thing obj, string parameter, float value) : TaskAtOnce(t => obj.OrNull(t)?.Get<Animator>()?.Set(parameter, value), waits: false);

/// <summary>A puppet made of pictures plays a clip.</summary>
public sealed class PlaySkeletonAnimationTask(Thing target, string animationName) : TaskAtOnce(t => target.OrNull(t)?.GetBelow<Animator>()?.Play(animationName));

public sealed class PauseSkeletonAnimationTask(Thing target, bool pause = false) : TaskAtOnce(t => target.OrNull(t)?.GetBelow<Animator>()?.Speed = pause ? 0 : 1);

/// <summary>Plays a film in the scene to its end.</summary>
public sealed class TimelineTask(Thing directorObject) : WaitableTask
{
    Timeline? film;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        directorObject.Of(this).Active = true;
        film = directorObject.Awake<Timeline>(this);
        film.Enabled = true;
        film.Stopped += Over;
        film.Play();
    }

    void Over(Timeline stopped)
    {
        stopped.Enabled = false;
        Done?.Invoke();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        film.Alive()?.Stopped -= Over;
        film = null;
    }
}

public sealed class TimelinePauseTask(Thing directorObject, bool pause = true) : TaskAtOnce(t =>
{
    directorObject.Of(t).Active = true;
    var film = directorObject.Get<Timeline>(t);
    if (pause) film.Pause();
    else
    {
        // A film that has ended is off.
        film.Enabled = true;
        film.Play();
    }
}, waits: false);

/// <summary>A thing that moves with a friend, as a spade with whoever digs.</summary>
public interface ICharacterAnimatorEventsListener
{
    void Subscribe(ActiveObjectAnimationController controller);
    void Unsubscribe(ActiveObjectAnimationController controller);
}

/// <summary>From now on the thing hears what happens in the friend's clips, or no longer.</summary>
public sealed class SubscribeTargetToCharacterAnimatorEventsTask(Thing target, Thing character, bool subscribe = true) : TaskAtOnce(t =>
{
    var (listener, friend) = (target.Get<ICharacterAnimatorEventsListener>(t), character.Get<ActiveObjectAnimationController>(t));
    if (subscribe) listener.Subscribe(friend);
    else listener.Unsubscribe(friend);
});
