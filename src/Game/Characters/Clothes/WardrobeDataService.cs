namespace Game.Characters.Clothes;

/// <summary>The names of the things that lie in the wardrobe.</summary>
public sealed class WardrobeData
{
    public Dictionary<CharacterClothes, List<string>>? clothes;
}

/// <summary>Remembers what the wardrobe of the house offers; a block brings the list along.</summary>
public sealed class WardrobeDataService : ComponentService, IStateLoad
{
    WardrobeData? wardrobeData;

    public void LoadState()
    {
        foreach (var block in Director.CurrentBlock?.commonModel?.additionalBlocks ?? [])
            if (block.moduleName == "HouseWardrobe" && block.commonModel?.data?.GetValueOrDefault("wardrobe") is { } offer)
                wardrobeData = ConfigDeserializer.Deserialize<WardrobeData>(offer as string ?? Json.Write(offer)) ?? wardrobeData;
    }

    public void UnloadState() { }

    public List<string>? GetWardrobeClothesByType(CharacterClothes clothesType) => wardrobeData?.clothes?.GetValueOrDefault(clothesType);
}
