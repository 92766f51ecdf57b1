namespace Game.Animation.Actions;

/// <summary>Runs and brakes hard.</summary>
public sealed class ActionSpecialTuneWithBreaking : BrakingAction
{
    /// <param name="orientedLeft">Which of the two clips he runs in.</param>
    /// <param name="needStop">False: he doesn't brake but stands still as soon as he is near.</param>
    public ActionSpecialTuneWithBreaking(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete = null, Action? onCancel = null, bool orientedLeft = true, bool needStop = true)
        : base(character, standPosition, onComplete, onCancel, orientedLeft ? 1 : 0, needStop) => character.AddActionToChanels(this);
}
