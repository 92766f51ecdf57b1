namespace Game.Characters.Handlers;

// Scenes and scripts keep these by number, so the order stays.

/// <summary>One kind of answer to hands.</summary>
public enum InputHandlersTypeEnum
{
    None, DefaultTap, DefaultDrag, DefaultDrop, DefaultSwipe, ForcedDrop, DefaultBubbleController, DragFromInsideFloor, DragOnFrustumWall, HiddenSwipe,
    SimpleBubbleController, ProxyDrag, LightSwitchTap, SimpleBubbleControllerPrecise, SimpleTap, SpecialVerticalDrag, FreeSceneDrag, SittingTap, JumpDrop,
    DragWithFollower, SaltoDrop, DropWithFollowerJump, DragLogoScene, DragNoInterrupt, ObjectTap
}

/// <summary>What decides about touches on an object at the moment: the child may interrupt it, it protests with a bubble, or a script uses it.</summary>
public enum InputHandlersControllerStateEnum { None, UserBreaking, Bubble, Scenario }

/// <summary>What a handler tells the scene.</summary>
public enum InputHandlersControllerEventEnum
{
    None, Tap, Swipe, StartDrag, StartDragFromFloor, StopDragFromFloor, Drop, LandStart, LandOnGround, LandOnWall, DropWithFollower
}

/// <summary>Marks handlers that let a friend be dragged.</summary>
public interface ICharacterDragHandler;
