namespace Game.Characters.Commands;

/// <summary>What a command was, for those who wait for its end. Levels and records know these by their numbers, so the order stays.</summary>
public enum ActiveObjectCommandEnum
{
    None, Idle, IdleBehavior, Move, RotateTo, Gesture, Speak, TakeItem, PutItem, Drag, FallSimple, Teleport, __NOT_USED_GetTaken,
    __NOT_USED_GetReleased, __NOT_USED_BehaviorTree, RestoreSavedState, Emotion, LookAt, SimpleMove, MoveToFrustumPoint, ComplexFall, LookOutOfScreen,
    FallInsideFloor, EscapeFromInsideFloor, PushButton, PullFromInsideFloor, Tickling, TicklingEnd, Sit, SitEnd, AnimatedEmotion, Jump, ActionOnce,
    ScrollerGameControl, ChangeBlendShape, Tears, TargetedGesture, FakeTakeItem, GetPulledFromInsideFloor, ChangePaintbrush, ShowNumberBubble,
    SpecialTuneWithBreaking, SpecialTunePlugInWall, Sleep, WakeUp, WaitForFreeState, NoteStickGesture, CastDistantSpell, ComplexGesture,
    ThrowItemToCharacter, SitRotateTo, SpecialLookDown, JumpInAir, GestureWithAfterEmotion, JumpFollowing, FlyHeroDragToPoint
}
