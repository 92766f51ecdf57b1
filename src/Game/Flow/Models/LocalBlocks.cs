using System.Text.Json;
using Game.Edu.Catalogue;

namespace Game.Flow.Models;

/// <summary>Block files: text resources that hold one block each. They are found by their name or by the block's id.</summary>
public static class LocalBlocks
{
    /// <summary>Below media/.</summary>
    public const string Folder = "Flow/Blocks";

    public static bool Exists(string name) => Media.Names<string>(Folder).Contains(name);

    public static LevelBlock? Load(string? name)
    {
        LevelBlock? block = null;
        try
        {
            if (!string.IsNullOrEmpty(name) && Text(name) is { } text) block = ConfigDeserializer.DeserializeLevelConfig(text);
        }
        catch (JsonException e) { Log.Error($"BlockDeserializer, {name}: {e.Message}"); }
        if (block is null) Log.Error($"LoadLevelAndRun, Cant deserialize {name}");
        else EduGameMockDataBuilder.FillIn(block);
        return block;
    }

    /// <summary>The whole block, with what it shares with others; null and a warning when there is no such file.</summary>
    public static string? Text(string name)
    {
        // The text loader warns of a missing file itself.
        if (FilesUtility.LoadTextFile(FileOf(name)) is not { } text) return null;
        return BlockParts.Read(text, FileOf(name), part => Media.TryFind<string>(part, out var common) ? common : null)?.ToJsonString() ?? text;
    }

    /// <summary>A number is the id of a block, unless a file has it for a name.</summary>
    static string FileOf(string name) =>
        !int.TryParse(name, out var id) || Media.TryFind<string>(name, out _) ? name : Media.Names<string>(Folder).FirstOrDefault(file => IdOf(file) == id) ?? name;

    static int IdOf(string file)
    {
        try { return Media.TryFind<string>(file, out var text) && Json.Parse(text) is Dictionary<string, object?> block ? JSonParseUtility.TryGetInt(block, "id", 0) : 0; }
        catch (JsonException) { return 0; }
    }

    /// <summary>For tools that edit blocks. A block without a name is saved under its id.</summary>
    public static void Save(LevelBlock block, string? fileName) =>
        FilesUtility.SaveTextFile(Json.Write(block), string.IsNullOrEmpty(fileName) ? DefaultConverter.ToString(block.id) : fileName, ".txt");
}
