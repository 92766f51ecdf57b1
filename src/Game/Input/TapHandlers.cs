namespace Game.Input;

/// <summary>A tap on a thing is a tap.</summary>
public sealed class ObjectTapHandler : InputHandlerBase
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.ObjectTap;

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type == InputType.Click) controller.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
    }
}

/// <summary>A light switch also answers a finger that only slides over it, unless that one is carrying a friend along.</summary>
public sealed class LightSwitchTapHandler : InputHandlerBase
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.LightSwitchTap;

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type == InputType.DragOver && !SomebodyIsDragged()) controller.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
    }

    static bool SomebodyIsDragged() => ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters()
        .Exists(c => c.Object.Get<ActiveObjectInputHandlersController>()?.GetSharedObject().IsDragging == true) == true;
}
