using Game.Audio;
using Game.Characters.Walls;

namespace Game.Script.Commands;

// What friends do, as steps for a composite command or a flow graph.

static class Interruption
{
    /// <summary>For the end of an action out of which the child takes him: the script goes on when he is free again.</summary>
    public static Action Freed(this CharacterBehaviorController friend, Action done) => () => _ = new CharacterCommandWaitForFreeState(friend, done);
}

public sealed class CharacterSimpleMoveCommand(CharacterBehaviorController behavior, Vector3 target, MoveType moveType, float speed)
    : StepCommand(done => _ = new CharacterCommandSimpleMove(behavior, target, moveType, done, speed));

public sealed class CharacterSimpleRotateCommand(CharacterBehaviorController behavior, Vector3 target, float speed)
    : StepCommand(done => _ = new CharacterCommandSimpleRotateTo(behavior, target, done, speed));

/// <summary>Walks to a place at the edge of the screen, at the speed of that walk.</summary>
public sealed class CharacterFrustumMoveCommand(CharacterBehaviorController behavior, FrustumPoint target, MoveType moveType)
    : StepCommand(done => _ = new CharacterCommandMoveToFrustumPoint(behavior, target, moveType, done));

public sealed class CharacterGestureCommand(CharacterBehaviorController character, GestureTypeEnum gesture)
    : StepCommand(done => _ = new CharacterCommandGesture(character, gesture, done));

public sealed class CharacterTakeCommand(CharacterBehaviorController behavior, ActiveObjectBehaviorController target, TakeTypeEnum takeType)
    : StepCommand(done => _ = new ActionTakeItem(behavior.Object.Get<CharacterAnimationController>()!, target, done, behavior.Freed(done), takeType));

public sealed class CharacterPutCommand(CharacterBehaviorController behavior)
    : StepCommand(done => _ = new ActionPutItem(behavior.Object.Get<CharacterAnimationController>()!, done, behavior.Freed(done)));

/// <summary>Puts him somewhere at once. When the child carries him off, he comes back there.</summary>
public sealed class DoActionTeleportCommand(CharacterBehaviorController controller, SceneObject target) : StepCommand(done =>
{
    (controller.Object.Position, controller.Object.Turn) = (target.Position, target.Turn);
    (controller.SavedState.Position, controller.SavedState.ForwardLook) = (target.Position, controller.Object.Forward);
    done();
});

/// <summary>Says a line, with its text below. A line that is cut off, or whose speaker disappears, has ended too.</summary>
/// <param name="disableIfHandled">True: when the child plays with him, he says nothing.</param>
public sealed class CharacterSpeakCommand(CharacterBehaviorController character, string replyId, int priority, bool disableIfHandled) : FrameCommand
{
    ActionSpeak? speech;

    static DialogService? Dialog => ServiceLocator.Resolve<DialogService>();

    public override void Start()
    {
        Cancel();
        Dialog?.ToggleSubtitles(true);
        Dialog?.CharacterSpeak(character, character.Object.Name, replyId, ServiceLocator.Resolve<LocalizationService>()?.GetText(replyId) ?? replyId);
        var clip = ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(replyId);
        speech = disableIfHandled && character.State != CharacterStateEnum.Available
            ? null : new(character.Object.Get<CharacterAnimationController>(), clip, highPriority: true, priority: priority);
        base.Start();
        if (speech is null) ComputeUpdate();
    }

    // A line that was displaced, or that a more important one didn't let begin, never reports its end. Then it no longer holds the head.
    protected override bool DoneInThisFrame() =>
        speech is null or { Begun: true, IsActive: false } || character.Alive() is not { Object.ActiveInTree: true }
        || character.Object.Get<CharacterAnimationController>()?.GetActionInChannel(BodyChanelEnum.Head) != speech;

    public override void Cancel()
    {
        if (!Runs) return;
        base.Cancel();
        Dialog?.ToggleSubtitles(false);
        speech?.Cancel();
    }
}

/// <summary>A step that consists of others, and begins and ends them all together.</summary>
public abstract class WrappedCommand(ICommand command) : ICommand
{
    /// <summary>Never called: nobody waits for these lines.</summary>
    public Action? OnComplete { get; set; }

    public void Start() => command.Start();
    public void Cancel() => CommandUtility.StopCommand(command);

    protected static ICommand Line(SceneObject target, string id, int priority, bool disableIfHandled = true) =>
        new CharacterSpeakCommand(target.Get<CharacterBehaviorController>()!, id, priority, disableIfHandled);

    /// <summary>Any of the lines, and then everything again.</summary>
    protected static ICommand ForEver(ICommand first, IEnumerable<ICommand> lines)
    {
        var all = new SequenceCommand([first]);
        return all.Add(new RandomCommand([.. lines.Select(line => new SequenceCommand([line, all]))]));
    }
}

/// <summary>Says one line of each group, in their order, with a pause before each.</summary>
public sealed class OrderedSpeakCommand(float delay, SceneObject target, IReadOnlyList<IReadOnlyList<string>> ids, int priority) : WrappedCommand(new SequenceCommand(
    [new WaitSecondsCommand(delay), .. ids.Where(group => group.Count > 0).SelectMany(group => new[] { Line(target, World.Looks.Of(group), priority), new WaitSecondsCommand(delay) })]));

/// <summary>Says any of the lines after each silence, until it is cancelled.</summary>
public sealed class RandomSpeakCommand(float delay, SceneObject target, IReadOnlyList<string> ids, int priority)
    : WrappedCommand(ForEver(new WaitSilenceCommand(delay), ids.Select(id => Line(target, id, priority))));

/// <summary>Says any of the lines whenever the child touches him, until it is cancelled.</summary>
public sealed class WaitInteractSpeakCommand(InteractType interact, SceneObject target, IReadOnlyList<string> ids)
    : WrappedCommand(ForEver(new WaitInteractCommand(interact, target.Get<InteractableObject>()!), ids.Select(id => Line(target, id, 0, disableIfHandled: false))));
