/*
 * Can't be created: the constructor throws once the base constructor has run. The class of the
 * same name in the Moving namespace does start a run.
 */
namespace Game.Characters.Commands.Peeks;

/// <summary>Runs on the spot first, then off, and brakes.</summary>
public sealed class CharacterCommandSpecialTuneFluterRun : CharacterCommandBase
{
    public CharacterCommandSpecialTuneFluterRun(
        CharacterBehaviorController behaviorController, Vector3 position, Action? onComplete = null, bool orientedLeft = true, bool needStop = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
