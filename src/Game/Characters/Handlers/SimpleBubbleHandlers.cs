using Game.Effects;

namespace Game.Characters.Handlers;

/// <summary>A touch only lets the bubble over him jump.</summary>
public class SimpleCharacterBubbleHandler : InputHandlerBase
{
    BubbleEffect? bubbleEffect;

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.SimpleBubbleController;

    protected virtual InputType BumpsAt => InputType.MouseDown;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        bubbleEffect = Object.GetBelow<BubbleEffect>(sleeping: true);
    }

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type == BumpsAt) bubbleEffect.Alive()?.Bump(stayVisible: false);
    }
}

/// <summary>Only a finger that was put down right on him counts, not one that slides over him.</summary>
public sealed class SimpleCharacterBubbleHandlerPrecise : SimpleCharacterBubbleHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.SimpleBubbleControllerPrecise;
    protected override InputType BumpsAt => InputType.MouseDownOnTarget;
}
