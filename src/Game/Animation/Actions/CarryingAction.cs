using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>
/// A finger drags a friend. He dangles, turns to the child and bumps into things until another action takes over: the code that lets him go starts his
/// fall. Derived actions decide where the finger leads him.
/// </summary>
public abstract class CarryingAction : CharacterActionBase
{
    readonly Body? rigidBody;
    readonly float angleToCamera;
    ICoordinatesGetter? coordinatesGetter;

    protected CharacterPivot? pivot { get; }

    /// <param name="angleToCamera">The way he faces meanwhile, in degrees; at 180 he looks at a camera that looks along z.</param>
    protected CarryingAction(CharacterAnimationController character, Action? onComplete, Action? onCancel, float angleToCamera) : base(character)
    {
        (OnComplete, OnCancel, this.angleToCamera) = (onComplete, onCancel, angleToCamera);
        (rigidBody, pivot) = (character.Object.Get<Body>(), character.Object.Get<CharacterPivot>());
        character.ScreenSide = FrustumSide.Bottom;
    }

    /// <summary>Where the finger wants his feet.</summary>
    protected abstract Vector3 Place(ICoordinatesGetter coordinatesGetter);

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        if (rigidBody.Alive() is { } body) (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
        pivot?.EnableNavMeshAgent(false);
        (character.BaseAnimationState, character.InAir) = (BaseCharacterAnimationState.Drag, true);
        character.Animator.Fire(AnimatorNames.DragTrigger);
    }

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null || rigidBody.Alive() is not { } body) return;
        var way = body.PullTo(Place(coordinatesGetter), angleToCamera);
        character.Animator.Set(AnimatorNames.DragSpeedX, way.X);
        character.Animator.Set(AnimatorNames.DragSpeedY, way.Y);
    }

    /// <summary>Leaves him in the air as he is, because the next action continues from here.</summary>
    public override void Stop() => IsActive = false;
}
