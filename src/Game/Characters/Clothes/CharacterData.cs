using System.Text.Json.Serialization;

namespace Game.Characters.Clothes;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum CharacterClothes { None, Hat, Shoes }

/// <summary>What a friend wears and how dirty he is, as blocks and the server tell it.</summary>
public sealed class CharacterData
{
    public Dictionary<CharacterClothes, string>? clothes;
    /// <summary>The stage of dirt is this number without its fraction.</summary>
    public float dirt;

    /// <summary>Null takes it off.</summary>
    public void AddClothes(CharacterClothes clothesType, string? itemName)
    {
        clothes ??= [];
        if (string.IsNullOrEmpty(itemName)) clothes.Remove(clothesType);
        else clothes[clothesType] = itemName;
    }

    public void CleanDirt() => dirt = 0;
}
