namespace Game.Animation.Actions;

/// <summary>Sits at the wheel and rides along.</summary>
public sealed class ActionSitInCar : CharacterActionBase
{
    public ActionSitInCar(
        CharacterAnimationController character, SceneObject sitPlace, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
