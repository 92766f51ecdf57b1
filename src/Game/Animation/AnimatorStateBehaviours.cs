namespace Game.Animation;

/// <summary>Marks a state of the friends' animator. His actions hear when it begins and ends, and know it by its class: many of them end with it.</summary>
public abstract class AnimatorStateBehaviourBase : StateMark
{
    public override void Entered(Animator by) => by.Object.GetAbove<CharacterAnimationController>()?.OnAnimatorStateEnter(this);
    public override void Left(Animator by) => by.Object.GetAbove<CharacterAnimationController>()?.OnAnimatorStateExit(this);
}

/// <summary>A one-shot action clip.</summary>
public sealed class ActionOnceAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>End of a box action.</summary>
public sealed class BoxActionEndAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Getting up after a complex fall.</summary>
public sealed class ComplexFallGetUpAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Sliding in a complex fall.</summary>
public sealed class ComplexFallSlideAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of a complex fall.</summary>
public sealed class ComplexFallStartFallAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>A complex gesture.</summary>
public sealed class ComplexGestureAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Fall in the jumping-platform game.</summary>
public sealed class ZoraraDadiFallAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of the jumping-platform game.</summary>
public sealed class ZoraraDadiStartAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>An animator emotion.</summary>
public sealed class EmotionAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>A fall.</summary>
public sealed class FallAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Change of flying direction under the floor.</summary>
public sealed class FallInsideFloorChangedFlyingDirectionAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Landing inside the floor.</summary>
public sealed class FallInsideFloorFallLandAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of falling into the floor.</summary>
public sealed class FallInsideFloorFallStartAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of flying out of the floor.</summary>
public sealed class FallInsideFloorFlyingStartAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Landing back after the escape.</summary>
public sealed class FallInsideFloorLandBackAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Trying to escape from the floor.</summary>
public sealed class FallInsideFloorTryEscapeAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>A gesture.</summary>
public sealed class GestureAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Hands back in idle.</summary>
public sealed class HandsIdleAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Hitting the ground.</summary>
public sealed class HitGroundAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>End of a jump.</summary>
public sealed class JumpEndAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>End of a jump onto a wall.</summary>
public sealed class JumpOnWallEndAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of a jump onto a wall.</summary>
public sealed class JumpOnWallStartAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of a jump.</summary>
public sealed class JumpStartAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of peeking in from a screen side.</summary>
public sealed class LookFromBottomEnterStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>End of peeking.</summary>
public sealed class LookFromBottomExitStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Second stage of peeking.</summary>
public sealed class LookFromBottomSecondStageEnterStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>The walking sub-state machine.</summary>
public sealed class MoveSubstateMachineAnimatorBehaviour : AnimatorStateBehaviourBase;
/// <summary>Putting an item down.</summary>
public sealed class PutAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Sitting down.</summary>
public sealed class SitDownAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Preparing the special run.</summary>
public sealed class SpecialMoveFluterRunPrepareAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Special look down.</summary>
public sealed class SpecialMoveLookDownAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Plugging into a wall.</summary>
public sealed class SpecialMovePlugInAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Plugging out of a wall.</summary>
public sealed class SpecialMovePlugOutAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Special move with a break.</summary>
public sealed class SpecialMoveWithBreakAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Standing up.</summary>
public sealed class StandUpAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Taking an item.</summary>
public sealed class TakeAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>A gesture toward a target.</summary>
public sealed class TargetedGestureAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>The tickling loop.</summary>
public sealed class TicklingCycleAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>End of tickling.</summary>
public sealed class TicklingEndAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Start of tickling.</summary>
public sealed class TicklingStartAnimatorStateBehaviour : AnimatorStateBehaviourBase;
/// <summary>Waking up.</summary>
public sealed class WakeUpAnimatorStateBehaviour : AnimatorStateBehaviourBase;
