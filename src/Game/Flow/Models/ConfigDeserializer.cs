using System.Text.Json;
using Game.Flow.Server;

namespace Game.Flow.Models;

/// <summary>Reads the records that steer the app. What can't be read gives null and one log line that says why.</summary>
public static class ConfigDeserializer
{
    /// <summary>The last error's text.</summary>
    public static string? Error { get; private set; }

    /// <summary>A block from a file.</summary>
    public static LevelBlock? DeserializeLevelConfig(string text) => Deserialize<LevelBlock>(text);
    /// <summary>A block from the server.</summary>
    public static LevelBlock? DeserializeBlock(object? parsed) => DeserializeParsed<LevelBlock>(parsed);
    public static User? DeserializeUser(object? parsed) => DeserializeParsed<User>(parsed);

    /// <summary>From a file's text, where a null counts.</summary>
    public static T? Deserialize<T>(string text) where T : class => Guard(() => Json.Read<T>(text));

    /// <summary>From a part of a parsed answer, where a null leaves the record's default alone.</summary>
    public static T? DeserializeParsed<T>(object? parsed) where T : class => Guard(() => Json.Map<T>(parsed));

    public static void ReturnError(string text)
    {
        Error = text;
        Log.Error($"BlockDeserializer: {text}");
    }

    static T? Guard<T>(Func<T?> read) where T : class
    {
        try { return read(); }
        catch (JsonException e)
        {
            ReturnError(e.Message);
            return null;
        }
    }
}
