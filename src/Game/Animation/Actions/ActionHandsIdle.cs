namespace Game.Animation.Actions;

/// <summary>Takes the hands back from whatever they do.</summary>
public sealed class ActionHandsIdle : CharacterActionBase
{
    public ActionHandsIdle(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character) => throw new NotImplementedException();
}
