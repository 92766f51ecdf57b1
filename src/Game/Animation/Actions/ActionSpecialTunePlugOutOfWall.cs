namespace Game.Animation.Actions;

/// <summary>Gets out of the wall again.</summary>
public sealed class ActionSpecialTunePlugOutOfWall : CharacterActionBase
{
    public ActionSpecialTunePlugOutOfWall(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
