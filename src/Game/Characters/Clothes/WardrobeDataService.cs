using Game.Flow.Models;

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
        // When the wardrobe is played alone, there is no block, and it offers what it has at home.
        foreach (var block in (Director.CurrentBlock ?? LocalBlocks.Load("House"))?.commonModel?.additionalBlocks ?? [])
            if (block.moduleName == "HouseWardrobe" && block.commonModel?.data?.GetValueOrDefault("wardrobe") is { } offer)
                wardrobeData = ConfigDeserializer.Deserialize<WardrobeData>(offer as string ?? Json.Write(offer)) ?? wardrobeData;
    }

    public void UnloadState() { }

    public List<string>? GetWardrobeClothesByType(CharacterClothes clothesType) => wardrobeData?.clothes?.GetValueOrDefault(clothesType);
}
