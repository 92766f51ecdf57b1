namespace Game.Animation;

/// <summary>Sits beside the animator and passes on to the friend's runner what clips call for and how far they carry him.</summary>
public sealed class CharacterAnimatorListener : Component, IClipEvents
{
    CharacterAnimationController? animationController;

    public override void OnWake()
    {
        animationController = Object.Parent?.Get<CharacterAnimationController>();
        // From here on it is the actions that say whether a step carries him.
        if (animationController is not null) Object.Get<Animator>()!.RootMoved = moved => animationController.AnimatorMove(moved.Seconds);
    }

    public void OnClipEvent(ClipEvent happened)
    {
        if (animationController.Alive() is not { } runner) return;
        switch (happened.Name)
        {
            case nameof(runner.AnimatorReplic): runner.AnimatorReplic(happened.Text); break;
            case nameof(runner.AnimatorReplicSingle): runner.AnimatorReplicSingle(happened.Text); break;
            case nameof(runner.AnimatorReplicSingleLinear): runner.AnimatorReplicSingleLinear(happened.Text); break;
            case nameof(runner.AnimatorFxSingle): runner.AnimatorFxSingle(happened.Text); break;
            case nameof(runner.AnimatorFx): runner.AnimatorFx(happened.Text); break;
            case nameof(runner.AnimatorEffect): runner.AnimatorEffect(happened.Text); break;
            case nameof(runner.AnimatorEvent): runner.AnimatorEvent(happened.Text); break;
            // "Jump" is short for the event of that text.
            default: runner.AnimatorEvent(happened.Name); break;
        }
    }
}
