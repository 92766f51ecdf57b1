namespace Game.Unplayed;

public enum RepeatableStateType { None, WaitingActions, Waiting, InteractActions, WaitingInteractActionsFinish, Finish }

/// <summary>
/// Waits for touches of a thing and answers each, until there were enough of them, or until it has lasted long enough. A touch while it still answers the last
/// one lets the answer begin anew.
/// </summary>
public sealed class RepeatableState : GraphState
{
    InteractLayer? interactLayer;
    InteractableObject? interactableObject;
    float timer, timerSinceLastAction;
    RepeatableStateType state;

    /// <summary>In seconds; 0 is without a limit.</summary>
    public float MaxTime { get; init; }
    /// <summary>Seconds without a touch after which it ends; 0 is without a limit.</summary>
    public float TimeAfterLastInteraction { get; init; }
    /// <summary>The touch after the next one ends it: with 2 there are three answers, and the fourth touch is the last. 0 is without a limit.</summary>
    public int MaxCount { get; init; }
    public InteractType interact { get; init; }
    public Param<SceneObject?> target { get; init; } = new();
    /// <summary>Before the first touch, and again after each answer.</summary>
    public InTurn onEnterWaitingList { get; init; } = new();
    /// <summary>What the friends do after the touch.</summary>
    public InTurn afterInterractList { get; init; } = new();
    /// <summary>Begun when the state is left.</summary>
    public InTurn onExitList { get; init; } = new();

    public int currentCount { get; private set; }
    public override IReadOnlyList<GraphNode> Children => [onEnterWaitingList, afterInterractList, onExitList];
    protected override bool FinishesWithActions => false;

    public override void OnEnter()
    {
        Log.Info("RepeatableState: InitInteractableObject");
        (state, timer, timerSinceLastAction, currentCount) = (RepeatableStateType.WaitingActions, 0, 0, 0);
        if (target.Value.Alive() is { } thing)
        {
            interactableObject = thing.Get<InteractableObject>();
            interactLayer = thing.Get<InteractLayerController>()?.GetLayer(LayerEnum.ScenarioLayer);
            interactLayer?.EnableLayer(this, true);
            interactLayer?.SetInteractEnable(interact, true);
            thing.Get<Effects.BubbleEffect>()?.Hide(false);
            interactableObject?.OnInteractableInput += Touch;
        }
        OnUpdate();
    }

    public override void OnUpdate()
    {
        if (state == RepeatableStateType.Finish) return;
        var run = ThisRun;
        if (state != RepeatableStateType.WaitingInteractActionsFinish)
        {
            timer += Clock.Delta;
            timerSinceLastAction += Clock.Delta;
            if (MaxTime > 0 && timer >= MaxTime) Succeed("timer >= MaxTime");
            else if (TimeAfterLastInteraction > 0 && timerSinceLastAction >= TimeAfterLastInteraction) Succeed("timerSinceLastAction >= TimeAfterLastInteraction");
            else if (interactableObject.Alive() is null) Succeed("nothing is there to be touched");
        }
        var (list, next) = state switch
        {
            RepeatableStateType.WaitingActions => (onEnterWaitingList, RepeatableStateType.Waiting),
            RepeatableStateType.InteractActions => (afterInterractList, RepeatableStateType.WaitingActions),
            RepeatableStateType.WaitingInteractActionsFinish => (afterInterractList, RepeatableStateType.Finish),
            _ => (null, RepeatableStateType.None)
        };
        if (list is not null && TickChild(list) != GraphStatus.Running && StillIn(run)) ChangeState(next);
    }

    void Touch(InputType type, InteractableObject sender)
    {
        // The end of a drag isn't another touch.
        if (type == InputType.StopDrag || !interactLayer.Accepts(type, interact)) return;
        Log.Info($"RepeatableState: currentCount {currentCount}");
        if (MaxCount == 0 || currentCount <= MaxCount) ChangeState(RepeatableStateType.InteractActions);
        else Succeed("currentCount>MaxCount = FINISH");
    }

    void Succeed(string why)
    {
        Log.Info($"RepeatableState: {why}");
        Release();
        ChangeState(state == RepeatableStateType.InteractActions ? RepeatableStateType.WaitingInteractActionsFinish : RepeatableStateType.Finish);
    }

    void ChangeState(RepeatableStateType next)
    {
        Log.Info($"RepeatableState: ChangeState {next}");
        state = next;
        if (next == RepeatableStateType.InteractActions)
        {
            (timerSinceLastAction, currentCount) = (0, currentCount + 1);
            StopChild(onEnterWaitingList);
            StopChild(afterInterractList);
        }
        else if (next == RepeatableStateType.Finish) Finish();
    }

    public override void OnExit()
    {
        Release();
        TickChild(onExitList);
        StopChild(onExitList);
    }

    void Release()
    {
        interactLayer?.EnableLayer(this, false);
        interactLayer?.SetInteractEnable(interact, false);
        interactableObject.Alive()?.OnInteractableInput -= Touch;
        (interactLayer, interactableObject) = (null, null);
    }
}

/// <summary>Lasts two seconds.</summary>
public sealed class ReplyState : GraphState
{
    float timer;

    protected override bool FinishesWithActions => false;
    protected override void OnJoined() => Log.Info("Init");

    public override void OnEnter()
    {
        Log.Info("Enter");
        timer = 0;
        StopActions();
    }

    public override void OnUpdate()
    {
        if ((timer += Clock.Delta) >= 2) Finish();
    }

    public override void OnExit() => Log.Info("Exit");
    public override void OnPause(bool paused)
    {
        if (paused) Log.Info("Pause");
    }
}
