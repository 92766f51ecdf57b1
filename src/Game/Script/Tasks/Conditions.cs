using Game.Effects;
using Game.Effects.Switches;
using Game.Parents;
using Game.Ui.Progress;

namespace Game.Script.Tasks;

// What a state machine can wait for.

/// <summary>True from the moment at which a child has touched any friend who plays in the scene.</summary>
public sealed class OnAnyCharacterInputHandlerEventTask : BaseConditionalTask
{
    readonly List<ActiveObjectInputHandlersController> watched = [];

    public List<InputHandlersControllerEventEnum> eventTypes { get; init; } =
        [InputHandlersControllerEventEnum.Tap, InputHandlersControllerEventEnum.Swipe, InputHandlersControllerEventEnum.StartDrag];

    public override void OnEnable()
    {
        OnDisable();
        conditionResult = false;
        foreach (var character in TaskHelper.Players())
            if (character.Object.Get<ActiveObjectInputHandlersController>() is { } hands)
            {
                hands.HandlerEvent += OnEvent;
                watched.Add(hands);
            }
    }

    public override void OnDisable()
    {
        foreach (var hands in watched) if (hands.Alive() is not null) hands.HandlerEvent -= OnEvent;
        watched.Clear();
    }

    void OnEvent(InputHandlersControllerEventEnum type) => conditionResult |= eventTypes.Contains(type);

    /// <summary>Unlike other conditions it is also true while the scene doesn't run, and more than once.</summary>
    public override bool OnCheck() => conditionResult;

    // For states that use this condition without a transition.
    public void OnEnablePublic() => OnEnable();
    public void OnDisablePublic() => OnDisable();
    public bool OnCheckPublic() => OnCheck();
}

/// <summary>A friend has said his line.</summary>
public sealed class OnAnyCharacterActionSpeak : BaseConditionalTask
{
    IReadOnlyList<CharacterBehaviorController> friends = [];

    public override void OnEnable()
    {
        conditionResult = false;
        friends = [.. SceneController.Alive()?.CharacterControllers ?? []];
        foreach (var friend in friends) friend.Object.Get<ActiveObjectBehaviorController>()?.OnActionComplete += Hear;
    }

    public override void OnDisable()
    {
        foreach (var friend in friends) friend.Alive()?.Object.Get<ActiveObjectBehaviorController>()?.OnActionComplete -= Hear;
        friends = [];
    }

    void Hear((ActiveObjectCommandEnum Type, IActiveObjectBehaviorController Who) done) => conditionResult |= done.Type == ActiveObjectCommandEnum.Speak;
}

/// <summary>A clip of a friend has reached the moment of this name.</summary>
public sealed class OnCharacterAnimatorEvent(Thing characterTransform, string eventName) : BaseConditionalTask
{
    ActiveObjectAnimationController? body;

    public override SceneObject? GetCharacterTransform() => characterTransform.In(Board);

    public override void OnEnable()
    {
        conditionResult = false;
        body = GetCharacterTransform().Alive()?.Get<ActiveObjectAnimationController>();
        body?.OnAnimatorEvent += Hear;
    }

    public override void OnDisable()
    {
        body.Alive()?.OnAnimatorEvent -= Hear;
        body = null;
    }

    void Hear(string name) => conditionResult |= name == eventName;
}

/// <summary>The child has touched a thing so. While it is waited for, nobody else gets these touches.</summary>
public sealed class OnInteractTask(Thing target, InteractType interact) : BaseConditionalTask, IInteractiveCondition
{
    Script.Commands.WaitInteractCommand? command;

    public override void OnEnable()
    {
        conditionResult = false;
        if (target.In(Board).Alive() is not { } thing || thing.Get<InteractableObject>() is not { } hands) return;
        thing.Get<BubbleEffect>()?.Hide(false);
        command = new(interact, hands) { OnComplete = () => conditionResult = true };
        command.Start();
    }

    public override void OnDisable() => command?.Cancel();
    public override bool OnCheck() => conditionResult;
}

public sealed class OnMultiSceneChanged(string sceneName) : GraphCondition
{
    public override bool OnCheck()
    {
        var active = ServiceLocator.Resolve<MultiSceneService>()?.ActiveScene == sceneName;
        Log.Info($"OnMultiSceneChanged, OnCheck {active}");
        return active;
    }
}

/// <summary>So much of the work is done.</summary>
/// <param name="percent">From 0 to 1.</param>
public sealed class OnProgressTask(Thing target, float percent) : BaseConditionalTask, IInteractiveCondition
{
    public override bool OnCheck() => conditionResult = target.In(Board).Alive()?.Get<IProgress>()?.GetProgress() >= percent;
}

/// <summary>The work hasn't gone on for so many seconds.</summary>
public sealed class OnNoProgressTask(Thing target, float time) : BaseConditionalTask, IInteractiveCondition
{
    float lastProgress;
    double lastProgressTime;

    public override void OnEnable() => (conditionResult, lastProgress, lastProgressTime) = (false, 0, Clock.Now);

    public override bool OnCheck()
    {
        var progress = target.In(Board).Alive()?.Get<IProgress>()?.GetProgress() ?? 0;
        if (progress > lastProgress) (lastProgress, lastProgressTime) = (progress, Clock.Now);
        return conditionResult = Clock.Now - lastProgressTime > time;
    }
}

/// <summary>A thing was tapped while the scene runs.</summary>
public sealed class OnObjectInput(Thing target) : BaseConditionalTask
{
    InteractableObject? hands;

    public override void OnEnable()
    {
        conditionResult = false;
        hands = target.In(Board).Alive()?.Get<InteractableObject>();
        hands?.OnInteractableInput += Hear;
    }

    public override void OnDisable()
    {
        hands.Alive()?.OnInteractableInput -= Hear;
        hands = null;
    }

    void Hear(InputType type, InteractableObject sender) => conditionResult |= type == InputType.Click;

    public override bool OnCheck() => conditionResult && SceneController.Alive()?.State == SceneState.Running;
}

public enum SleepState { None, GoSleep, Sleeping, WakeUp }

/// <summary>Where the night is: the friends go to bed, they sleep, or it is time to get up.</summary>
public sealed class OnSleepStateCharacter(SleepState state) : BaseConditionalTask
{
    public override bool OnCheck() => Director.CurrentBlock?.moduleType == ModuleType.Sleep && ServiceLocator.Resolve<Director>() is { } director && state switch
    {
        SleepState.GoSleep => !director.goingToSleepOnStartUp && !director.wakingUpOnCurrentScene,
        SleepState.Sleeping => director.goingToSleepOnStartUp,
        SleepState.WakeUp => ServiceLocator.Resolve<DayLimitService>()?.IsSleepStatus() != true,
        _ => false
    };
}

/// <summary>One thing is inside the zone of another.</summary>
public sealed class OnTriggerEnter(Thing target, Thing checkObject) : GraphCondition
{
    public override bool OnCheck() => checkObject.In(Board).Alive() is { } thing && target.In(Board).Alive()?.Get<TriggerZoneController>()?.CollidesWith(thing) == true;
}
