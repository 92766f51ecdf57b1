using Game.Characters.Commands;

namespace Game.Characters;

/// <summary>
/// Called when a hand is done with a friend: as soon as he has stopped speaking, he goes back to what he was doing, and is free for scripts when he is there.
/// </summary>
public sealed class BreakCharacterController : Component, IInteractableObjectPriority
{
    CharacterBehaviorController character = null!;
    CharacterAnimationController characterAnimationController = null!;
    CharacterCommandRestoreSavedState? commandRestoreSavedState;
    bool needRestore;

    /// <summary>Off, he stays where the hand has left him.</summary>
    public bool RestoreAfterInteraction { get; set; } = true;
    /// <summary>His place among those who hear of touches; lower ones hear first.</summary>
    public int Priority { get; set; }

    public override void OnWake()
    {
        Priority = 20;
        (character, characterAnimationController) = (Object.Get<CharacterBehaviorController>()!, Object.Get<CharacterAnimationController>()!);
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
    }

    /// <summary>Free at once, where he stands.</summary>
    public void EmptyRestore() => OnStateRestored();

    /// <summary>Forgets what he was doing: somebody else has plans for him.</summary>
    public void ResetCharacterActions() => character.SavedState.SavedActions.Clear();

    public bool CanRestore() => !characterAnimationController.HasActiveAction<ActionSpeak>();

    public void OnStateRestored() => character.ChangeState(CharacterStateEnum.Available);

    public override void OnFrame()
    {
        if (!needRestore || !CanRestore()) return;
        needRestore = false;
        commandRestoreSavedState = new(character, character.SavedState, OnStateRestored);
    }

    public override void OnDestroyed() => commandRestoreSavedState?.Cancel();
}
