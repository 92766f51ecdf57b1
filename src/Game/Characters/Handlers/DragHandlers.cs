namespace Game.Characters.Handlers;

// Drags for scenes with special needs.

/// <summary>He moves on an upright plane that runs into the picture.</summary>
public sealed class SpecialVerticalCharacterDragHandler : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.SpecialVerticalDrag;
    protected override DragType DragType => DragType.SpecialVertical;
}

/// <summary>He hangs right before the child, as far away as the scene says.</summary>
public sealed class CharacterDragHandlerLogo : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DragLogoScene;
    protected override DragType DragType => DragType.SpecialLogo;
    protected override float ExtraDistance => sharedObject.AddingDragRangeZ;
}

/// <summary>The other friends don't stop to watch.</summary>
public sealed class FreeSceneCharacterDragHandler : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.FreeSceneDrag;
    protected override bool Calms(CharacterBehaviorController other) => false;
}

/// <summary>The drag doesn't interrupt his script, and he stays available.</summary>
public sealed class CharacterDragHandlerNoInterrupt : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DragNoInterrupt;
    protected override void Interrupt() { }
}

/// <summary>Scripts don't wait for him, and the friend who is linked to him doesn't stop to watch.</summary>
public sealed class CharacterDragHandlerWithFollower : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DragWithFollower;
    protected override void Interrupt() => interruption.CancelRestoring();
    protected override bool Calms(CharacterBehaviorController other) => other.Object.Get<CharacterAnimationController>() != sharedObject.AssociatedCharacter;
}

/// <summary>Doesn't move him. It only makes his object report drags to other components.</summary>
public sealed class ProxyCharacterDragHandler : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.ProxyDrag;
    public override void OnInteractableInput(InputType type, InteractableObject target) { }
}
