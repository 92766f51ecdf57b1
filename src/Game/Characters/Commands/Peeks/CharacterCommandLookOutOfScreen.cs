namespace Game.Characters.Commands.Peeks;

/// <summary>Peeks in from behind an edge of the picture.</summary>
public sealed class CharacterCommandLookOutOfScreen : CharacterCommandBase
{
    public CharacterCommandLookOutOfScreen(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool enableReplics = true, SceneObject? cameraTransform = null,
        bool shortVersion = false, float extraYAngle = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
