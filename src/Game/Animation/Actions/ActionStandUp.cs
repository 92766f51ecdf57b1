namespace Game.Animation.Actions;

/// <summary>Gets up from a seat.</summary>
public sealed class ActionStandUp : CharacterActionBase
{
    public ActionStandUp(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character) => throw new NotImplementedException();
}
