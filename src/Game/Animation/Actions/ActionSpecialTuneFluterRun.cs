namespace Game.Animation.Actions;

/// <summary>Runs on the spot first, then off, and brakes.</summary>
public sealed class ActionSpecialTuneFluterRun : CharacterActionBase
{
    public ActionSpecialTuneFluterRun(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete = null, Action? onCancel = null, bool orientedLeft = true, bool needStop = true)
        : base(character) => throw new NotImplementedException();
}
