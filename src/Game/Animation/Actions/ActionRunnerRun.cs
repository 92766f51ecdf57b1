namespace Game.Animation.Actions;

/// <summary>The run of a game that moves the world towards him.</summary>
public sealed class ActionRunnerRun : LaneRunAction
{
    public ActionRunnerRun(CharacterAnimationController character, Vector3 desiredPosition, float speed, Action? onPositionReached = null)
        : base(character, desiredPosition, speed, onPositionReached) { }

    public override void Start()
    {
        character.ReturnToTheRun();
        character.Animator.Set(AnimatorNames.IsScrollerGameRunning, true);
        character.Animator.Set(AnimatorNames.ScrollerGameMoveIndex, 2);
    }
}
