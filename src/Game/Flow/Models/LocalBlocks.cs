namespace Game.Flow.Models;

/// <summary>Block files: text resources that hold one block each.</summary>
static class LocalBlocks
{
    public static LevelBlock? Load(string? name)
    {
        // The text loader warns of a missing file itself.
        var block = string.IsNullOrEmpty(name) ? null : FilesUtility.LoadTextFile(name) is { } text ? ConfigDeserializer.DeserializeLevelConfig(text) : null;
        if (block is null) Log.Error($"LoadLevelAndRun, Cant deserialize {name}");
        return block;
    }

    /// <summary>For whoever edits blocks: the file is named by the block's id when it has no other name.</summary>
    public static void Save(LevelBlock block, string? fileName) =>
        FilesUtility.SaveTextFile(Json.Write(block), string.IsNullOrEmpty(fileName) ? DefaultConverter.ToString(block.id) : fileName, ".txt");
}
