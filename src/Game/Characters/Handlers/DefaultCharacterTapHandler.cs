namespace Game.Characters.Handlers;

/// <summary>When he is poked, he giggles and then goes on with what he was doing. If he sticks in a wall, a poke gets him out of it instead.</summary>
public sealed class DefaultCharacterTapHandler : CharacterInputHandler
{
    bool isSpecialBreaking;

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DefaultTap;

    bool IsInWall => runner.HasActiveAction<ActionSpecialTuneWithBreaking>() || runner.HasActiveAction<ActionSpecialTunePlugInWall>();

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type != InputType.Click || sharedObject.IsDragging || isSpecialBreaking || !MayBegin) return;
        interruption.CancelRestoring();
        if (IsInWall || runner.HasActiveAction<ActionSpecialTunePlugOutOfWall>()) TapOnSpecialAction();
        else
        {
            // A friend in the middle of a jump must come down first.
            _ = new CharacterActionIdle(runner, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: runner.BaseAnimationState != BaseCharacterAnimationState.Jumping);
            interruption.Reaction = new ActionGesture(runner, GestureTypeEnum.TapReaction, OnTapComplete);
        }
        Silence();
        MakeUnavailable();
        Fire(InputHandlersControllerEventEnum.Tap);
    }

    void TapOnSpecialAction()
    {
        if (!IsInWall)
        {
            // He is on his way out already.
            interruption.Reaction = runner.GetActiveAction<ActionSpecialTunePlugOutOfWall>();
            return;
        }
        isSpecialBreaking = true;
        interruption.Reaction = new ActionSpecialTunePlugOutOfWall(runner, OnTapComplete, () => isSpecialBreaking = false);
    }

    void OnTapComplete()
    {
        isSpecialBreaking = false;
        if (!sharedObject.IsDragging) interruption.RestoreSavedState();
    }
}
