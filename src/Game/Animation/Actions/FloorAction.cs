namespace Game.Animation.Actions;

/// <summary>Base of all actions of a friend who sticks in the floor. Physics would push him out of it, so these actions move him themselves.</summary>
public abstract class FloorAction : CharacterActionBase
{
    protected FloorAction(CharacterAnimationController character, Vector3 targetPoint, Action? onComplete, Action? onCancel) : base(character) =>
        (this.targetPoint, OnComplete, OnCancel) = (targetPoint, onComplete, onCancel);

    protected Vector3 targetPoint { get; }

    protected bool IsInFloor => character.BaseAnimationState == BaseCharacterAnimationState.FallInsideFloor;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        character.Object.Get<Body>()?.Kind = BodyKind.Kinematic;
        character.Object.Get<CharacterPivot>()?.EnableNavMeshAgent(false);
    }

    protected void EnterFloor()
    {
        if (IsInFloor) return;
        character.BaseAnimationState = BaseCharacterAnimationState.FallInsideFloor;
        character.Animator.Fire(AnimatorNames.FallInsideFloorTrigger);
    }

    /// <param name="speed">Metres a frame.</param>
    /// <returns>Whether he is there.</returns>
    protected bool StepTo(Vector3 place, float speed)
    {
        var arrives = Vector3.Distance(character.Object.Position, place) < speed;
        character.Object.Position = Calc.MoveTowards(character.Object.Position, place, speed);
        return arrives;
    }

    public override void Stop() => IsActive = false;
}
