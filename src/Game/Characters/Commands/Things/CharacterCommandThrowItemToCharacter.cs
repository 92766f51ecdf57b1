namespace Game.Characters.Commands.Things;

/// <summary>Throws what he carries to a friend, who catches it.</summary>
public sealed class CharacterCommandThrowItemToCharacter : CharacterCommandBase
{
    public CharacterCommandThrowItemToCharacter(
        CharacterBehaviorController behaviorController, CharacterBehaviorController? targetCharacter, SceneObject? item = null,
        SceneObject? holdPoint = null, TakeTypeEnum takeType = TakeTypeEnum.None, float flySpeed = 1, float maxHeigh = 0, Action? onComplete = null,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
