namespace Game.Flow.Blocks;

/// <summary>What a block of any kind may carry.</summary>
public sealed class CommonModel
{
    /// <summary>The friends say "my friend" in place of the child's name.</summary>
    public bool avoidName;
    /// <summary>States whose scenes load beside the block's own.</summary>
    public List<string>? additionalScenes;
    /// <summary>The same, with data of their own.</summary>
    public List<LevelBlock>? additionalBlocks;
    public Dictionary<CharacterNamesEnum, CharacterData>? characters;
    public Dictionary<string, object?>? data;
    /// <summary>The hard game loop, in which some games behave otherwise.</summary>
    public bool isHGL;

    public void AddClothes(CharacterNamesEnum character, CharacterClothes clothesType, string? itemName) =>
        AddClothes(characters!, character, clothesType, itemName);

    public static void AddClothes(Dictionary<CharacterNamesEnum, CharacterData> characters, CharacterNamesEnum character, CharacterClothes clothesType, string? itemName) =>
        Of(characters, character).AddClothes(clothesType, itemName);

    public static void CleanDirt(Dictionary<CharacterNamesEnum, CharacterData> characters, CharacterNamesEnum character) =>
        Of(characters, character).CleanDirt();

    static CharacterData Of(Dictionary<CharacterNamesEnum, CharacterData> characters, CharacterNamesEnum character) =>
        characters.GetValueOrDefault(character) ?? (characters[character] = new());
}
