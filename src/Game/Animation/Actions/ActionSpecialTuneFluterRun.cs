namespace Game.Animation.Actions;

/// <summary>Runs on the spot for a moment, then to a place, where he brakes.</summary>
public sealed class ActionSpecialTuneFluterRun : BrakingAction
{
    bool runStarted;

    public ActionSpecialTuneFluterRun(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete = null, Action? onCancel = null, bool orientedLeft = true, bool needStop = true)
        : base(character, standPosition, onComplete, onCancel, orientedLeft ? 4 : 5, needStop)
    {
        speed = 3;
        character.AddActionToChanels(this);
    }

    protected override bool Prepares => !runStarted;

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (state is SpecialMoveFluterRunPrepareAnimatorStateBehaviour) runStarted = true;
        else base.OnAnimatorStateExit(state);
    }
}
