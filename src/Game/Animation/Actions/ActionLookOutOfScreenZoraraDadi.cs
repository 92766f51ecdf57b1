using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>A quick peek that ends by itself.</summary>
public sealed class ActionLookOutOfScreenZoraraDadi : CharacterActionBase
{
    public ActionLookOutOfScreenZoraraDadi(
        CharacterAnimationController character, FrustumSide side, SceneObject place, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
