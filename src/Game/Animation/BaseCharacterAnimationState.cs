namespace Game.Animation;

/// <summary>What the whole body is doing.</summary>
public enum BaseCharacterAnimationState
{
    Idle, Move, RotateAnimated, RotateSimple, ActionOnce, JumpOnWall, Sit, LookOutOfScreen, Drag, Fall, ComplexFall, FallInsideFloor, HitGround,
    Tickling, Jumping, LookOutOfScreenFall, SpecialMove, SpecialPlugInWall, ActionWithBox, Sleep, SpecialLookDown, FlyHeroDrag
}
