using System.Text.Json;

namespace Game.Play;

/// <summary>
/// Reads the difficulty that a block sets for a game. A value that is missing or can't be read stays as it is in the scene:
/// <code>
/// speed = gameData.Within("speed", speed, 1, 9);    // what lies outside of the limits is moved to them
/// mode = gameData.OneOf("gameMode", mode);
/// rounds = gameData.Each("rounds", rounds);         // a list of numbers, texts or records
/// </code>
/// </summary>
public static class Difficulty
{
    public static int Within(this IReadOnlyDictionary<string, object?>? gameData, string key, int now, int least, int most) =>
        (int)Clamp(key, JSonParseUtility.TryGetInt(gameData, key, now), now, least, most);

    public static float Within(this IReadOnlyDictionary<string, object?>? gameData, string key, float now, float least, float most) =>
        (float)Clamp(key, JSonParseUtility.TryGetFloat(gameData, key, now), now, least, most);

    /// <summary>The block gives the value by its number.</summary>
    public static T OneOf<T>(this IReadOnlyDictionary<string, object?>? gameData, string key, T now) where T : struct, Enum
    {
        var wanted = JSonParseUtility.TryGetEnum(gameData, key, now);
        if (Enum.IsDefined(wanted)) return wanted;
        Log.Warning($"The block's \"{key}\" is {wanted}, which is no {typeof(T).Name}: it stays {now}");
        return now;
    }

    /// <summary>An empty list counts as missing.</summary>
    public static List<T> Each<T>(this IReadOnlyDictionary<string, object?>? gameData, string key, List<T> now)
    {
        if (gameData is null || !gameData.TryGetValue(key, out var wanted)) return now;
        try
        {
            if (Json.Map<List<T>>(wanted) is { Count: > 0 } list) return list;
        }
        catch (JsonException e) { Log.Warning($"The block's \"{key}\" can't be read: {e.Message}"); }
        return now;
    }

    static double Clamp(string key, double wanted, double now, double least, double most)
    {
        if (!double.IsFinite(wanted)) wanted = now;
        var fits = Math.Clamp(wanted, least, most);
        if (fits != wanted) Log.Warning($"The block's \"{key}\" is {wanted}, but only {least} to {most} can be played: {fits} is taken");
        return fits;
    }
}
