namespace Game.Animation;

/// <summary>What several actions do with a friend's body.</summary>
public static class CharacterMoves
{
    /// <summary>Smaller turns need no step.</summary>
    public const float MinimumAnimationAngle = 5;
    const float TurnWithoutClip = 0.5f;

    public static void StartWalking(this CharacterAnimationController character, WalkSettings manner)
    {
        if (character.BaseAnimationState != BaseCharacterAnimationState.Move)
        {
            character.BaseAnimationState = BaseCharacterAnimationState.Move;
            character.Animator.Fire(AnimatorNames.StartWalkTrigger);
        }
        character.Animator.Set(AnimatorNames.IsWalking, true);
        character.Animator.Set(AnimatorNames.WalkIndex, manner.AnimationIndex);
        character.Animator.Set(AnimatorNames.WalkMultiplier, manner.AnimationSpeed);
    }

    /// <summary>Begins the clip of a turn; returns the degrees a second with which the turn lasts as long as it.</summary>
    public static float StartTurning(this CharacterAnimationController character, float angle)
    {
        if (MathF.Abs(angle) >= MinimumAnimationAngle)
        {
            character.BaseAnimationState = BaseCharacterAnimationState.RotateAnimated;
            character.Animator.Set(AnimatorNames.RotateAngle, angle);
            character.Animator.Fire(AnimatorNames.RotateTrigger);
        }
        return SpeedOfTurn(character, AnimatorNames.GetRotateAnimationClipNameByAngle(angle), angle);
    }

    public static float SpeedOfTurn(CharacterAnimationController character, string clip, float angle) =>
        MathF.Abs(angle) / MathF.Max(character.GetClip(clip)?.Length ?? TurnWithoutClip, 1e-3f);

    /// <summary>How high he is on his way through a jump, as a share of its height: quickly up, and down again from the middle on.</summary>
    public static float Rise(float way) => MathF.Sqrt(1 - 2 * MathF.Abs(0.5f - way));

    /// <summary>The gesture of somebody who casts a spell.</summary>
    public static void PlayCastClip(this CharacterAnimationController character)
    {
        character.Animator.Fire(AnimatorNames.GestureActionTrigger);
        character.Animator.Set(AnimatorNames.GestureActionIndex, (int)GestureTypeEnum.CastSpell);
        character.Animator.Set(AnimatorNames.IsInGestureAction, false);
    }

    /// <summary>Lets him run on the spot again when something else, such as an idle, has taken him out of it.</summary>
    public static void ReturnToTheRun(this CharacterAnimationController character)
    {
        if (!character.Animator.State().StartsWith("Runner", StringComparison.Ordinal)) character.Animator.Fire(AnimatorNames.EnterScrollerGameTrigger);
    }

    /// <summary>Whether his body is on a seat, or just getting there.</summary>
    public static bool Sits(this CharacterAnimationController character) => character.Animator.State().StartsWith("Sit", StringComparison.Ordinal);

    /// <summary>Switches his colliders. Without them the child can't pull him out of a box or a car.</summary>
    public static void BeTouchable(this CharacterAnimationController character, bool on)
    {
        foreach (var shape in character.Object.All<Collider>()) shape.Enabled = on;
    }

    /// <summary>Degrees from where somebody faces to a place, positive to the right.</summary>
    public static float AngleTo(this SceneObject from, Vector3 place) => Calc.SignedAngle(from.Forward, Calc.Normal(place - from.Position), Vector3.UnitY);
}
