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
        if (carriedFriend is not null) Resume(begin: false);
    }

    /// <summary>Free at once, where he stands.</summary>
    public void EmptyRestore() => OnStateRestored();

    /// <summary>Forgets what he was doing: somebody else has plans for him.</summary>
    public void ResetCharacterActions() => character.SavedState.SavedActions.Clear();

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

    /// <param name="begin">Off, they are only remembered: the way back from the child's hand makes them again.</param>
    void Resume(bool begin)
    {
        var saved = character.SavedState.SavedActions;
        carriedFriend = null;
        foreach (var action in stoppedActions)
        {
            // His script hasn't waited.
            if (saved.Exists(a => a.SingleAction && a.OriginalTime > action.OriginalTime)) continue;
            if (!saved.Contains(action)) saved.Add(action);
            action.ExecuteEnded = false;
            if (begin) action.Action();
        }
        stoppedActions.Clear();
    }

    public override void OnFrame()
    {
        if (carriedFriend is { IsDragging: false }) Resume(begin: true);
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
