using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>Peeks into the picture from behind an edge.</summary>
public sealed class ActionLookOutOfScreen : CharacterActionBase
{
    public ActionLookOutOfScreen(
        CharacterAnimationController character, FrustumSide side, Vector3 place, Action? onComplete = null, Action? onCancel = null, SceneObject? cameraTransform = null, bool enableReplics = true, bool shortVersion = false, float extraYAngle = 0)
        : base(character) => throw new NotImplementedException();
}
