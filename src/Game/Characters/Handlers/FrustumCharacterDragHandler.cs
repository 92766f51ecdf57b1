using Game.Characters.Walls;

namespace Game.Characters.Handlers;

/// <summary>
/// The child can throw him onto an edge of the screen. He stays there and can't be dragged any more. Without a <see cref="FrustumSidesFallService"/> he
/// only falls to the floor.
/// </summary>
public sealed class FrustumCharacterDragHandler : CharacterDragHandler
{
    FrustumSidesFallService? fallService;
    bool landedOnWall;

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DragOnFrustumWall;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        fallService = ServiceLocator.Resolve<FrustumSidesFallService>();
        if (fallService is null)
        {
            Log.Error("FrustumSidesFallService not found!");
            return;
        }
        fallService.Enabled = true;
        fallService.Init(character, onFall: OnFall, onComplete: OnFrustumFallComplete);
    }

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (landedOnWall) return;
        if (type == InputType.StartDrag)
        {
            sharedObject.IsDragging = true;
            _ = new CharacterCommandDrag(character, DragType.Default);
        }
        else if (type == InputType.StopDrag && sharedObject.IsDragging)
        {
            sharedObject.IsDragging = false;
            _ = new CharacterCommandFallSimple(character, interruption.EmptyRestore);
        }
    }

    void OnFall() => landedOnWall = true;

    void OnFrustumFallComplete()
    {
        sharedObject.IsDragging = false;
        Fire(InputHandlersControllerEventEnum.LandOnWall);
        interruption.EmptyRestore();
    }

    /// <summary>A fall to an edge that has begun is completed; otherwise the service stops watching him.</summary>
    public override void Stop(bool destroy)
    {
        base.Stop(destroy);
        if (!landedOnWall) fallService.Alive()?.Enabled = false;
    }
}
