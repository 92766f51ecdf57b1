namespace Game.Characters;

/// <summary>The friends of the scene, in the order in which they woke.</summary>
public sealed class CharactersService : ComponentService
{
    readonly List<CharacterBehaviorController> characters = [];

    public IReadOnlyList<CharacterBehaviorController> Characters => characters;
    public bool SomebodySpeaks => characters.Exists(static friend => friend.Object.Get<CharacterPivot>()!.AudioSource is { Playing: true });

    public void AddCharacter(CharacterBehaviorController character)
    {
        if (!characters.Contains(character)) characters.Add(character);
    }

    public void RemoveCharacter(CharacterBehaviorController character) => characters.Remove(character);

    public CharacterBehaviorController? GetCharacterByName(CharacterNamesEnum name) => characters.Find(c => c.CharacterName == name);
    public CharacterBehaviorController? GetFirstCharacter() => characters.Count > 0 ? characters[0] : null;

    /// <summary>Those who are switched on.</summary>
    public List<CharacterBehaviorController> GetAllCharacters() => characters.FindAll(c => c.Enabled && c.Object.ActiveInTree);
}
