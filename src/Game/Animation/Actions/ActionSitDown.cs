namespace Game.Animation.Actions;

/// <summary>Sits down and stays seated.</summary>
public sealed class ActionSitDown : CharacterActionBase
{
    public ActionSitDown(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, SitDownTypeEnum sitDownType = SitDownTypeEnum.Left, bool immediate = false)
        : base(character) => throw new NotImplementedException();
}
