namespace Game.Animation.Actions;

/// <summary>Sinks into the floor and sticks there until another action takes over.</summary>
public sealed class ActionFallInsideFloor : FloorAction
{
    /// <summary>Metres a frame. He is about a metre tall, so if he sank much faster, nobody would see it.</summary>
    const float fallSpeed = 0.05f;

    readonly bool instant;
    bool falls;

    /// <param name="targetPoint">Where his feet come to rest, below the floor.</param>
    /// <param name="instant">He sticks at once, where he is.</param>
    public ActionFallInsideFloor(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, bool instant = false, bool enableReplics = true)
        : base(character, targetPoint, onComplete, onCancel)
    {
        (this.instant, this.enableReplics) = (instant, enableReplics);
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        if (IsInFloor)
        {
            OnComplete?.Invoke();
            return;
        }
        EnterFloor();
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex, instant ? 1 : 0);
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex2, 0);
        if (instant) OnComplete?.Invoke();
    }

    public override void Update()
    {
        if (!IsActive || !falls || !StepTo(targetPoint, fallSpeed)) return;
        falls = false;
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex, 1);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive) return;
        if (state is FallInsideFloorFallStartAnimatorStateBehaviour) falls = true;
        else if (state is FallInsideFloorFallLandAnimatorStateBehaviour) OnComplete?.Invoke();
    }
}
