using System.Text.Json.Nodes;
using Game.Flow.Models;

namespace LocalServer;

/// <summary>The game's own block files, as a server would choose among them.</summary>
sealed class Blocks(string mediaFolder)
{
    readonly (string Name, JsonObject Block)[] all = [.. Read(mediaFolder)];

    public IEnumerable<(string Name, JsonObject Block)> All => all;

    /// <summary>All states, in the order in which a child may get to them.</summary>
    public string[] States => [.. all.Select(b => b.Block["moduleName"]?.GetValue<string>()).OfType<string>().Distinct()];

    /// <summary>The block with this name, for this state or with this number, or else the first one.</summary>
    public JsonObject Choose(string? name, int id, string first)
    {
        var found = all.FirstOrDefault(b => b.Name == name);
        if (found.Block is null) found = all.FirstOrDefault(b => name is not null && b.Block["moduleName"]?.GetValue<string>() == name);
        if (found.Block is null) found = all.FirstOrDefault(b => id > 0 && b.Block["id"]!.GetValue<int>() == id);
        if (found.Block is null) found = all.FirstOrDefault(b => b.Name == first);
        if (found.Block is null) found = all.FirstOrDefault(b => b.Name.EndsWith(".main", StringComparison.Ordinal));
        return (JsonObject)(found.Block ?? throw new InvalidOperationException("There are no block files")).DeepClone();
    }

    /// <summary>What follows this block. A game that has filled in an exercise by itself learns it only from here.</summary>
    public JsonObject Ends(int id)
    {
        var block = all.FirstOrDefault(b => b.Block["id"]!.GetValue<int>() == id).Block ?? [];
        return new(new[] { "endActions", "onComplete", "onFailure" }.Where(block.ContainsKey).Select(key => KeyValuePair.Create(key, block[key]?.DeepClone())));
    }

    /// <summary>Reads the blocks from Flow/Blocks, or from the folder itself when it has no such folder. Blocks without a number get one.</summary>
    static IEnumerable<(string, JsonObject)> Read(string mediaFolder)
    {
        var folder = Path.Combine(mediaFolder, "Flow", "Blocks");
        var id = 1000;
        foreach (var file in Directory.GetFiles(Directory.Exists(folder) ? folder : mediaFolder, "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (BlockParts.Read(File.ReadAllText(file), name, part => Common(mediaFolder, part)) is not { } block || block["moduleType"] is null) continue;
            id++;
            if (block["id"] is null) block["id"] = id;
            yield return (name, block);
        }
    }

    static string? Common(string mediaFolder, string part)
    {
        var file = Path.Combine(mediaFolder, "Flow", "BlockParts", part + ".json");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }
}
