namespace Game.Characters.Handlers;

/// <summary>He giggles, but stays available: his script doesn't wait.</summary>
public sealed class SimpleCharacterTapHandler : CharacterInputHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.SimpleTap;

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type != InputType.Click || !MayBegin) return;
        interruption.CancelRestoring();
        _ = new CharacterActionIdle(runner, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        _ = new ActionGesture(runner, GestureTypeEnum.TapReaction);
        Silence();
        Fire(InputHandlersControllerEventEnum.Tap);
    }
}

/// <summary>For a friend who sits, sleeps or peeks: he giggles without getting up.</summary>
public sealed class SittingCharacterTapHandler : CharacterInputHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.SittingTap;

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type != InputType.Click || sharedObject.IsDragging || !MayBegin) return;
        interruption.CancelRestoring();
        interruption.Reaction = new ActionGesture(runner, GestureTypeEnum.TapReactionNoLegs, interruption.EmptyRestore);
        Silence();
        MakeUnavailable();
        Fire(InputHandlersControllerEventEnum.Tap);
    }
}
