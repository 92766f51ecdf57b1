namespace Game.Animation.Actions;

/// <summary>Drops down from a peek.</summary>
public sealed class ActionFallFromLookOutOfScreen : CharacterActionBase
{
    public ActionFallFromLookOutOfScreen(CharacterAnimationController character, Action? onComplete = null) : base(character) => throw new NotImplementedException();
}
