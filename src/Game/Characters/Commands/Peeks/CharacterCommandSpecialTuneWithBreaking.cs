/*
 * Its constructor only throws, after the base part has run. A caller that wants the braking run
 * needs the class from the Moving namespace.
 */
namespace Game.Characters.Commands.Peeks;

/// <summary>Runs there and brakes hard.</summary>
public sealed class CharacterCommandSpecialTuneWithBreaking : CharacterCommandBase
{
    public CharacterCommandSpecialTuneWithBreaking(
        CharacterBehaviorController behaviorController, Vector3 position, Action? onComplete = null, bool orientedLeft = true, bool needStop = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
