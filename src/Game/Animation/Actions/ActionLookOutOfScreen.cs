using Game.Characters.Walls;
using Game.Effects;

namespace Game.Animation.Actions;

/// <summary>Peeks into the picture from behind an edge, and goes on until he hides or another action takes over.</summary>
public sealed class ActionLookOutOfScreen : PeekAction
{
    const float timeToNextAnimationMin = 3, timeToNextAnimationMax = 7;

    readonly FrustumSide side;
    readonly Vector3 place;
    readonly SceneObject? cameraTransform;
    readonly bool shortVersion;
    readonly float extraYAngle;
    float timeToNextAnimation;
    bool positionIsSet;

    /// <param name="place">Where on the edge his feet are; from the upper one he hangs head down.</param>
    /// <param name="cameraTransform">The camera into which he looks; null means the main one.</param>
    /// <param name="extraYAngle">Turns him further to the right, in degrees.</param>
    public ActionLookOutOfScreen(
        CharacterAnimationController character, FrustumSide side, Vector3 place, Action? onComplete = null, Action? onCancel = null, SceneObject? cameraTransform = null, bool enableReplics = true, bool shortVersion = false, float extraYAngle = 0)
        : base(character, onComplete, onCancel)
    {
        this.side = side;
        this.place = place;
        this.cameraTransform = cameraTransform;
        this.enableReplics = enableReplics;
        this.shortVersion = shortVersion;
        this.extraYAngle = extraYAngle;
        character.AddActionToChanels(this);
    }

    protected override bool Continues(ActionBase previousAction) => previousAction is ActionLookOutOfScreen same && same.side == side;

    public override void Start()
    {
        IsActive = true;
        Come(side, shortVersion);
        timeToNextAnimation = World.Looks.Float(timeToNextAnimationMin, timeToNextAnimationMax);
        // The clip begins behind the edge. Until it plays he must be out of sight.
        character.Object.Position = Backstage;
    }

    public override void OnAnimatorStateEnter(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || positionIsSet || state is not LookFromBottomEnterStateBehaviour) return;
        positionIsSet = true;
        Stand(side, place, cameraTransform.Alive() ?? CameraTransformService.MainCameraTransform);
        character.Object.Angles += new Vector3(0, extraYAngle, 0);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is LookFromBottomEnterStateBehaviour) OnComplete?.Invoke();
    }

    /// <summary>Now and then he does something else for a moment.</summary>
    public override void Update()
    {
        if (!IsActive) return;
        var plays = (timeToNextAnimation -= Clock.Delta) <= 0;
        if (plays) timeToNextAnimation = World.Looks.Float(timeToNextAnimationMin, timeToNextAnimationMax);
        character.Animator.Set(AnimatorNames.LookOutOfScreenInnerAnimationIndex, plays ? 1 : 0);
    }
}
