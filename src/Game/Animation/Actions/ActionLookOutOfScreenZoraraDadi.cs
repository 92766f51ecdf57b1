using Game.Characters.Walls;
using Game.Effects;

namespace Game.Animation.Actions;

/// <summary>A quick peek in the jumping-platform game, from a place that moves. It ends by itself.</summary>
public sealed class ActionLookOutOfScreenZoraraDadi : PeekAction
{
    const float timeToNextAnimationMin = 1, timeToNextAnimationMax = 2;

    readonly FrustumSide side;
    readonly SceneObject place;
    Quaternion startRotation;
    float timeToNextAnimation;
    bool positionIsSet, lookedOut;

    public ActionLookOutOfScreenZoraraDadi(
        CharacterAnimationController character, FrustumSide side, SceneObject place, Action? onComplete = null, Action? onCancel = null)
        : base(character, onComplete, onCancel)
    {
        (this.side, this.place) = (side, place);
        character.AddActionToChanels(this);
    }

    protected override bool Continues(ActionBase previousAction) => previousAction is ActionLookOutOfScreenZoraraDadi same && same.side == side;

    public override void Start()
    {
        (IsActive, startRotation) = (true, character.Object.Turn);
        character.Animator.Unfire(AnimatorNames.EnterZoraraDadiGameTrigger);
        character.Animator.Unfire(AnimatorNames.ZoraraDadiGameIdleTrigger);
        character.Object.Get<FlatBody>()?.Simulated = false;
        Come(side);
    }

    public override void Update()
    {
        if (!IsActive) return;
        if (place.Alive() is null)
        {
            End();
            return;
        }
        character.Object.Position = place.Position;
        character.Animator.Set(AnimatorNames.LookOutOfScreenInnerAnimationIndex, 0);
        if (lookedOut && (timeToNextAnimation -= Clock.Delta) <= 0) character.Animator.Set(AnimatorNames.IsLookingOutOfScreen, false);
    }

    public override void OnAnimatorStateEnter(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not LookFromBottomEnterStateBehaviour) return;
        (lookedOut, timeToNextAnimation) = (true, World.Looks.Float(timeToNextAnimationMin, timeToNextAnimationMax));
        if (positionIsSet || place.Alive() is null) return;
        positionIsSet = true;
        Stand(side, place.Position, CameraTransformService.MainCameraTransform);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is LookFromBottomExitStateBehaviour) End();
    }

    void End()
    {
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop()
    {
        if (!IsActive) return;
        base.Stop();
        character.Object.Turn = startRotation;
    }
}
