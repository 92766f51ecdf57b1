namespace Game.Characters.Handlers;

/// <summary>
/// For a friend who sticks in the floor: the child must pull him out before she can drag him. If she lets go too early, he sinks back. When he is out, the
/// other handlers of his group take over.
/// </summary>
public sealed class CharacterDragFromInsideFloorHandler : CharacterDragHandler
{
    bool isComplete;

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DragFromInsideFloor;

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (isComplete) return;
        if (type == InputType.StartDrag)
        {
            Interrupt();
            interruption.Reaction = new ActionStartPullFromInsideFloor(runner, OnDraggedFromFloor);
            Fire(InputHandlersControllerEventEnum.StartDragFromFloor);
        }
        else if (type == InputType.StopDrag)
        {
            LetGo();
            Fire(InputHandlersControllerEventEnum.StopDragFromFloor);
        }
    }

    void LetGo()
    {
        _ = new ActionIdleInsideFloor(runner, Object.Position);
        interruption.EmptyRestore();
    }

    void OnDraggedFromFloor()
    {
        // Drop handlers act only while IsDragging is set. Earlier they would let him fall out of the floor.
        (isComplete, sharedObject.IsDragging) = (true, true);
        _ = new CharacterCommandDrag(character, DragType.Default);
        interruption.Reaction = runner.GetActionInChannel(BodyChanelEnum.Base);
        Silence();
        Fire(InputHandlersControllerEventEnum.StartDrag);
    }

    public override void Stop(bool destroy)
    {
        base.Stop(destroy);
        if (!destroy && runner.HasActiveAction<ActionStartPullFromInsideFloor>()) LetGo();
    }
}
