using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>
/// A friend peeks in from behind an edge of the screen. He comes, comes further and hides again: each part is an action that continues the one before. Any other
/// action ends the peek.
/// </summary>
public abstract class PeekAction : CharacterActionBase
{
    /// <summary>A place far outside of the picture.</summary>
    protected static readonly Vector3 Backstage = new(-1000, 0, 0);

    protected PeekAction(CharacterAnimationController character, Action? onComplete, Action? onCancel) : base(character) => (OnComplete, OnCancel) = (onComplete, onCancel);

    protected bool Peeks => character.BaseAnimationState == BaseCharacterAnimationState.LookOutOfScreen;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    protected virtual bool Continues(ActionBase previousAction) => previousAction is PeekAction and not ActionHideOutOfScreen;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (!Continues(previousAction)) base.HandlePreviousAction(previousAction);
    }

    /// <summary>Calls for the clip of an edge, which begins out of sight.</summary>
    protected void Come(FrustumSide side, bool shortVersion = false)
    {
        character.Object.Get<Body>()?.Kind = BodyKind.Kinematic;
        character.Object.Get<CharacterPivot>()?.EnableNavMeshAgent(false);
        character.BaseAnimationState = BaseCharacterAnimationState.LookOutOfScreen;
        character.Animator.Fire(AnimatorNames.LookOutOfScreenTrigger);
        character.Animator.Set(AnimatorNames.LookOutOfScreenStageIndex, 1);
        var edge = side switch { FrustumSide.Bottom => 0, FrustumSide.Left => 1, FrustumSide.Right => 2, FrustumSide.Top => 3, _ => -1 };
        if (edge >= 0) character.Animator.Set(AnimatorNames.LookOutOfScreenAnimationIndex, edge + (shortVersion ? 4 : 0));
        Show(true);
    }

    /// <summary>Stands him on a place of the edge, head down on the upper one, and turns him to the child. At the left and right edges some friends lie on their side.</summary>
    protected void Stand(FrustumSide side, Vector3 place, SceneObject? eye)
    {
        character.Object.Position = place;
        var roll = FrustumHelper.GetAngleFromFrustumSide(side);
        var angles = eye.Alive() is { } child ? Turns.AnglesOf(Turns.Look(child.Position - place)) : new(0, 180, 0);
        if (side is FrustumSide.Left or FrustumSide.Right)
        {
            if (character.Object.Get<CharacterPivot>() is not { RotateOnLookOutOfScreen: true }) roll = 0;
            // When the camera looks down, the left and right edges of the picture lean in the world, and he leans with them.
            roll += ServiceLocator.Resolve<FrustumPhysics>()?.GetZAngleForPoint(place) ?? 0;
        }
        else angles.Y = (eye.Alive()?.Angles.Y ?? 0) + 180;
        character.Object.Angles = angles with { Z = roll };
    }

    /// <summary>While he peeks, the clips move his eyes, and he stands on nothing that could show his shadow.</summary>
    protected void Show(bool peeks)
    {
        character.Animator.Set(AnimatorNames.IsLookingOutOfScreen, peeks);
        character.Object.Get<CharacterPivot>()?.Eyes.Alive()?.Enabled = !peeks;
        character.Object.Get<Shadow>()?.Enabled = !peeks;
    }

    public override void Stop()
    {
        IsActive = false;
        Show(false);
    }
}
