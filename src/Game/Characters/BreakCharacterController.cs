namespace Game.Characters;

/// <summary>
/// Called when a hand is done with a friend: as soon as he has stopped speaking, he goes back to what he was doing, and is free for scripts when he is there.
/// </summary>
public sealed class BreakCharacterController : Component, IInteractableObjectPriority
{
    /// <summary>Seconds without anything that keeps him busy, after which he is free in any case.</summary>
    const float Patience = 3;

    CharacterBehaviorController character = null!;
    CharacterAnimationController characterAnimationController = null!;
    CharacterCommandRestoreSavedState? commandRestoreSavedState;
    ActiveObjectInputHandlersController? handlers;
    HandlersSharedObject? carriedFriend;
    readonly List<SavedAction> stoppedActions = [];
    bool needRestore, isHeld;
    float idleTime;

    /// <summary>Off, he stays where the hand has left him.</summary>
    public bool RestoreAfterInteraction { get; set; } = true;
    /// <summary>His place among those who hear of touches; lower ones hear first.</summary>
    public int Priority { get; set; }
    /// <summary>His answer to the hand. While it runs, nobody else may have him.</summary>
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

    /// <summary>He is touched again.</summary>
    public void CancelRestoring()
    {
        needRestore = false;
        commandRestoreSavedState?.Cancel();
        // The way back from his own adventure makes these again.
        carriedFriend = null;
        stoppedActions.Clear();
    }

    /// <summary>Free at once, where he stands.</summary>
    public void EmptyRestore() => OnStateRestored();

    /// <summary>Forgets what he was doing: somebody else has plans for him.</summary>
    public void ResetCharacterActions() => character.SavedState.Forget();

    public bool CanRestore() => !characterAnimationController.HasActiveAction<ActionSpeak>();

    public void OnStateRestored() => character.ChangeState(CharacterStateEnum.Available);

    /// <summary>Stops to see how somebody else is carried, and goes on when that one has landed. A line he says to its end.</summary>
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
            // His script may have gone on without it.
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

    /// <summary>Between the drag and the landing, as his handlers know it.</summary>
    bool IsDragging
    {
        get => handlers?.GetSharedObject().IsDragging == true;
        set => handlers?.GetSharedObject().IsDragging = value;
    }

    /// <summary>Who hangs from a finger that has gone isn't busy, but forgotten.</summary>
    bool IsBusy => isHeld || Reaction is { IsActive: true } and not ActionDragCharacter || commandRestoreSavedState is { IsWalking: true } || !CanRestore();

    /// <summary>
    /// A script has given him something to do in the middle of his answer or on his way back, and so nobody has told that he is done. He stays where he is
    /// by now; what he owes to those who wait for him he still does.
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
