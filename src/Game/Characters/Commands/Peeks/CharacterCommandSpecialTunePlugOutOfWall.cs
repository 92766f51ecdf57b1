/*
 * Creating it throws NotImplementedException. The working command has the same name in Moving, so
 * the imported namespace matters.
 */
namespace Game.Characters.Commands.Peeks;

/// <summary>Gets out of the wall.</summary>
public sealed class CharacterCommandSpecialTunePlugOutOfWall : CharacterCommandBase
{
    public CharacterCommandSpecialTunePlugOutOfWall(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
