namespace Game.Animation.Actions;

/// <summary>Runs and brakes hard.</summary>
public sealed class ActionSpecialTuneWithBreaking : CharacterActionBase
{
    public ActionSpecialTuneWithBreaking(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete = null, Action? onCancel = null, bool orientedLeft = true, bool needStop = true)
        : base(character) => throw new NotImplementedException();
}
