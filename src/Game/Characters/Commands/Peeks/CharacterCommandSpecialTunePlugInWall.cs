/*
 * Throws on creation, after the base constructor. Inside this namespace the short name means this
 * class, not the one in Moving that plays the action.
 */
namespace Game.Characters.Commands.Peeks;

/// <summary>Runs into the wall and sticks in it.</summary>
public sealed class CharacterCommandSpecialTunePlugInWall : CharacterCommandBase
{
    public CharacterCommandSpecialTunePlugInWall(
        CharacterBehaviorController behaviorController, Vector3 position, Action? onComplete = null, bool orientedLeft = true, bool endOnBeginFall = false,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
