namespace Game.Animation.Actions;

/// <summary>Sticks in the floor and does something meanwhile. <see cref="ActionBase.OnComplete"/> is called after an attempt to get out, and at once for the rest.</summary>
public sealed class ActionIdleInsideFloor : FloorAction
{
    readonly FallInsideFloorIdleState idleState;

    public ActionIdleInsideFloor(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, FallInsideFloorIdleState idleState = FallInsideFloorIdleState.None, bool enableReplics = true)
        : base(character, targetPoint, onComplete, onCancel)
    {
        (this.idleState, this.enableReplics) = (idleState, enableReplics);
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        character.Object.Position = targetPoint;
        EnterFloor();
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex, 1);
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex2, idleState switch { FallInsideFloorIdleState.TryEscape => 1, FallInsideFloorIdleState.LookBehind => 3, _ => 0 });
        if (idleState != FallInsideFloorIdleState.TryEscape) OnComplete?.Invoke();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not FallInsideFloorTryEscapeAnimatorStateBehaviour) return;
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex2, 0);
        OnComplete?.Invoke();
    }
}
