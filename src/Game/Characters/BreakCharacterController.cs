namespace Game.Characters;

/// <summary>
/// Brings a friend back after the child has played with him: when he has finished speaking, he returns to what he was doing. Scripts can use him again when he is there.
/// </summary>
public sealed class BreakCharacterController : Component, IInteractableObjectPriority
{
    /// <summary>After so many seconds without anything to do he becomes available in any case.</summary>
    const float Patience = 3;

    CharacterBehaviorController character = null!;
    CharacterAnimationController characterAnimationController = null!;
    CharacterCommandRestoreSavedState? commandRestoreSavedState;
    ActiveObjectInputHandlersController? handlers;
    HandlersSharedObject? carriedFriend;
    readonly List<SavedAction> stoppedActions = [];
    bool needRestore, isHeld;
    float idleTime;

    /// <summary>False: he stays where the child has left him.</summary>
    public bool RestoreAfterInteraction { get; set; } = true;
    /// <summary>The order in which components hear of a touch: lower numbers hear it first.</summary>
    public int Priority { get; set; }
    /// <summary>How he reacts to the touch at the moment. While it runs, scripts must wait.</summary>
    public ActionBase? Reaction { get; set; }

    public override void OnWake()
    {
        Priority = 20;
        (character, characterAnimationController) = (Object.Get<CharacterBehaviorController>()!, Object.Get<CharacterAnimationController>()!);
    }

    public override void OnStart()
    {
        handlers = Object.Get<ActiveObjectInputHandlersController>();
        if (Object.Get<InteractableObject>() is { } touched) touched.OnInteractableInput += OnInteractableInput;
    }

    void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type is InputType.MouseDown or InputType.MouseUp) isHeld = type == InputType.MouseDown;
    }

    public void RestoreSavedState()
    {
        CancelRestoring();
        if (RestoreAfterInteraction) needRestore = true;
        else OnStateRestored();
    }

    /// <summary>Called when the child touches him again.</summary>
    public void CancelRestoring()
    {
        needRestore = false;
        commandRestoreSavedState?.Cancel();
        // They are saved commands, so they are made again on his way back.
        carriedFriend = null;
        stoppedActions.Clear();
    }

    /// <summary>Makes him available at once, where he stands.</summary>
    public void EmptyRestore() => OnStateRestored();

    /// <summary>Forgets what he was doing, because a script has something else for him.</summary>
    public void ResetCharacterActions() => character.SavedState.Forget();

    public bool CanRestore() => !characterAnimationController.HasActiveAction<ActionSpeak>();

    public void OnStateRestored() => character.ChangeState(CharacterStateEnum.Available);

    /// <summary>He stops and watches while another friend is dragged, and goes on when that one has landed. He finishes a line that he is speaking.</summary>
    public void Watch(HandlersSharedObject friend)
    {
        var running = character.SavedState.SavedActions.FindAll(a => !a.ExecuteEnded);
        _ = new CharacterActionIdle(characterAnimationController, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: false);
        carriedFriend = friend;
        stoppedActions.AddRange(running.Where(a => a.ExecuteEnded));
    }

    void Resume()
    {
        var stopped = stoppedActions.ToArray();
        carriedFriend = null;
        stoppedActions.Clear();
        foreach (var action in stopped)
        {
            // The script may have gone on without this command.
            if (action.Told || !character.SavedState.SavedActions.Contains(action)) continue;
            action.ExecuteEnded = false;
            action.Action();
        }
    }

    public override void OnFrame()
    {
        if (carriedFriend is { IsDragging: false }) Resume();
        if (needRestore && CanRestore())
        {
            needRestore = false;
            commandRestoreSavedState = new(character, character.SavedState, OnStateRestored);
        }
        idleTime = (character.State == CharacterStateEnum.Unavailable || IsDragging) && !IsBusy ? idleTime + Clock.Delta : 0;
        if (idleTime > Patience) Free();
    }

    /// <summary>True from the start of the drag until he has landed.</summary>
    bool IsDragging
    {
        get => handlers?.GetSharedObject().IsDragging == true;
        set => handlers?.GetSharedObject().IsDragging = value;
    }

    /// <summary>A drag doesn't count: if the finger is gone, nobody will end it.</summary>
    bool IsBusy => isHeld || Reaction is { IsActive: true } and not ActionDragCharacter || commandRestoreSavedState is { IsWalking: true } || !CanRestore();

    /// <summary>
    /// Needed when a script gives him a command while he reacts to a touch or walks back: then nothing reports that he is done. He stays where he is, but
    /// still does the commands for which scripts wait.
    /// </summary>
    void Free()
    {
        (IsDragging, idleTime) = (false, 0);
        if (characterAnimationController.HasActiveAction<ActionDragCharacter>())
        {
            _ = new CharacterCommandFallSimple(character, RestoreSavedState);
            Reaction = characterAnimationController.GetActionInChannel(BodyChanelEnum.Base);
            return;
        }
        if (commandRestoreSavedState is not { IsReplaying: true })
        {
            CancelRestoring();
            commandRestoreSavedState = new(character, character.SavedState, needRestorePosition: false);
        }
        OnStateRestored();
    }

    public override void OnDestroyed() => commandRestoreSavedState?.Cancel();
}
