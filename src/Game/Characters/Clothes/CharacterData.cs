using System.Text.Json.Serialization;

namespace Game.Characters.Clothes;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum CharacterClothes { None, Hat, Shoes }

/// <summary>What a friend wears and how dirty he is, as blocks and the server tell it.</summary>
public sealed class CharacterData
{
    public Dictionary<CharacterClothes, string>? clothes;
    /// <summary>Its whole part is the stage.</summary>
    public float dirt;

    /// <summary>Without a name he takes it off.</summary>
    public void AddClothes(CharacterClothes clothesType, string? itemName)
    {
        clothes ??= [];
        if (string.IsNullOrEmpty(itemName)) clothes.Remove(clothesType);
        else clothes[clothesType] = itemName;
    }

    public void CleanDirt() => dirt = 0;
}
