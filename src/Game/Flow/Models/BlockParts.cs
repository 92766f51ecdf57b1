using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Flow.Models;

/// <summary>
/// Many blocks share a part, which is written once in a file of Flow/BlockParts. A block names this file and adds only what is different:
/// <code>{ "like": "GameWays", "id": 765, "moduleName": "EatMeGame" }</code>
/// A piece of a block can do so, too: <c>"onClick": { "like": "EveningMenu" }</c>
/// A transition to "this" leads to the block itself, one to "After this" from EatMeGame to the block AfterEatMeGame. One to "next" leads where the block's own
/// <c>"next": "WorkoutGame"</c> says; if it says nothing, there is no such way. The local server reads block files with this class, too.
/// </summary>
static class BlockParts
{
    const string Like = "like", Itself = "this", Next = "next";
    static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <summary>The whole block; null when the text is none.</summary>
    /// <param name="name">The block's file.</param>
    /// <param name="part">Finds the text of a common part.</param>
    public static JsonObject? Read(string text, string name, Func<string, string?> part)
    {
        if (JsonNode.Parse(text, null, Lenient) is not JsonObject own) return null;
        var whole = (JsonObject)Whole(own, part)!;
        var next = whole[Next]?.GetValue<string>();
        whole.Remove(Next);
        LeadToItself(whole, name, whole["id"]?.DeepClone());
        LeadToNext(whole, next);
        return whole;
    }

    static JsonNode? Whole(JsonNode? node, Func<string, string?> part)
    {
        if (node is JsonArray list) return new JsonArray([.. list.Select(entry => Whole(entry, part))]);
        if (node is not JsonObject map) return node?.DeepClone();
        var own = new JsonObject(map.Where(pair => pair.Key != Like).Select(pair => KeyValuePair.Create(pair.Key, Whole(pair.Value, part))));
        if (map[Like]?.GetValue<string>() is not { } common) return own;
        if (part(common) is not { } text || Whole(JsonNode.Parse(text, null, Lenient), part) is not JsonObject shared) throw new JsonException($"there is no common part \"{common}\"");
        Put(own, shared);
        return shared;
    }

    /// <summary>Values of the block replace those of the shared part. Lists are replaced as a whole.</summary>
    static void Put(JsonObject own, JsonObject into)
    {
        foreach (var (key, value) in own)
            if (value is JsonObject inner && into[key] is JsonObject known) Put(inner, known);
            else into[key] = value?.DeepClone();
    }

    static void LeadToItself(JsonNode? node, string name, JsonNode? id)
    {
        if (node is JsonArray list) foreach (var entry in list) LeadToItself(entry, name, id);
        if (node is not JsonObject map) return;
        if (map["moduleName"] is JsonValue value && value.TryGetValue<string>(out var target))
        {
            if (target == Itself) (map["moduleName"], map["id"]) = (name, id?.DeepClone() ?? 0);
            else if (target.EndsWith($" {Itself}", StringComparison.Ordinal)) map["moduleName"] = target[..^(Itself.Length + 1)] + name;
        }
        foreach (var (_, child) in map.ToArray()) LeadToItself(child, name, id);
    }

    static void LeadToNext(JsonNode? node, string? next)
    {
        if (node is JsonArray list)
            foreach (var entry in list.ToArray())
                if (next is null && IsWayToNext(entry)) list.Remove(entry);
                else LeadToNext(entry, next);
        if (node is not JsonObject map) return;
        if (next is not null && map["moduleName"] is JsonValue name && name.TryGetValue<string>(out var target) && target == Next) map["moduleName"] = next;
        foreach (var (key, child) in map.ToArray())
            if (next is null && IsWayToNext(child)) map.Remove(key);
            else LeadToNext(child, next);
    }

    static bool IsWayToNext(JsonNode? node) => node is JsonObject && node["transitions"] is JsonArray { Count: 1 } ways && ways[0]?["moduleName"]?.GetValue<string>() == Next;
}
