namespace Game.Core.Data;

/// <summary>
/// How games read a block's parameters: the field's own value is the default, so the block changes only what it names. A value of another kind
/// counts as missing.
/// </summary>
public static class JSonParseUtility
{
    public static int TryGetInt(IReadOnlyDictionary<string, object?>? map, string key, int defaultValue) => Get(map, key) switch
    {
        long whole => unchecked((int)whole),
        double real => (int)real,
        _ => defaultValue,
    };

    public static float TryGetFloat(IReadOnlyDictionary<string, object?>? map, string key, float defaultValue) => Get(map, key) switch
    {
        long whole => whole,
        double real => (float)real,
        _ => defaultValue,
    };

    public static bool TryGetBool(IReadOnlyDictionary<string, object?>? map, string key, bool defaultValue) => Get(map, key) is bool value ? value : defaultValue;

    public static string? TryGetString(IReadOnlyDictionary<string, object?>? map, string key, string? defaultValue) => Get(map, key) as string ?? defaultValue;

    /// <summary>By number only.</summary>
    public static T TryGetEnum<T>(IReadOnlyDictionary<string, object?>? map, string key, T defaultValue) where T : struct, Enum =>
        (T)Enum.ToObject(typeof(T), TryGetInt(map, key, Convert.ToInt32(defaultValue)));

    static object? Get(IReadOnlyDictionary<string, object?>? map, string key) => map is not null && map.TryGetValue(key, out var value) ? value : null;
}
