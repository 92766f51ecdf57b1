namespace Game.Animation.Actions;

/// <summary>Looks down from a height.</summary>
public sealed class ActionSpecialLookDown : CharacterActionBase
{
    public ActionSpecialLookDown(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, SpecialMoveLookDownTypeEnum lookDownType = SpecialMoveLookDownTypeEnum.None)
        : base(character) => throw new NotImplementedException();
}
