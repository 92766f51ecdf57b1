namespace Game.Flow.Models;

/// <summary>
/// A block's data can depend on the child. The game finds the right value there and knows nothing of the others:
/// <code>
/// "page": { "next": [4, 1, 7] }                        // easy ones first: each success leads to the next one, the last success to the first again
/// "size": { "first": 2, "next": [3, 4] }               // for a beginner only: it never comes again
/// "letters": { "ru": ["А", "О"], "en": ["A", "O"] }    // in the child's language
/// </code>
/// Each stands for a value of any kind, also for the other. All lists of a block go on together: one number in the settings store tells how far the child is.
/// </summary>
public static class Levels
{
    const string First = "first", Next = "next", Russian = "ru", English = "en";

    /// <summary>How far the child is in this block; 0 is the beginning.</summary>
    public static int Of(LevelBlock block) => OverrideSettingsStorage.Instance.GetInt(Key(block));
    public static void Set(LevelBlock block, int level) => OverrideSettingsStorage.Instance.SetInt(Key(block), Math.Max(0, level));

    /// <summary>After a success; only the first report of it counts.</summary>
    public static void GoOn(LevelBlock? block)
    {
        if (block is not { HasLevels: true, Passed: false }) return;
        block.Passed = true;
        Set(block, Of(block) + 1);
    }

    /// <summary>When the child wants the same again after a success.</summary>
    public static void GoBack(LevelBlock? block)
    {
        if (block is { Passed: true }) Set(block, Of(block) - 1);
    }

    /// <summary>Puts the child's values into a block that has just been read.</summary>
    public static void FillIn(LevelBlock block)
    {
        block.HasLevels = Count(block) > 1;
        var level = Of(block);
        if (block.gameModel is { data: { } game } model) model.data = Choose(game, level);
        if (block.commonModel is { data: { } common } all) all.data = Choose(common, level);
    }

    internal static Dictionary<string, object?> Choose(Dictionary<string, object?> data, int level) => data.ToDictionary(entry => entry.Key, entry => Choose(entry.Value, level));

    /// <summary>The length of the longest list, as long as the block isn't filled in; 1 when it has none.</summary>
    internal static int Count(LevelBlock block) => Math.Max(Count(block.gameModel?.data), Count(block.commonModel?.data));

    static int Count(object? value) => value switch
    {
        Dictionary<string, object?> map => Math.Max(ListIn(map)?.Count ?? 1, map.Values.Select(Count).DefaultIfEmpty(1).Max()),
        List<object?> list => list.Select(Count).DefaultIfEmpty(1).Max(),
        _ => 1
    };

    static object? Choose(object? value, int level) => value switch
    {
        Dictionary<string, object?> map when ListIn(map) is { } turns => Choose(turns[Turn(level, turns.Count, once: map.ContainsKey(First) ? 1 : 0)], level),
        // While an exercise is just ending, the current language still is English.
        Dictionary<string, object?> { Count: 2 } map when map.ContainsKey(Russian) && map.ContainsKey(English) =>
            Choose(map[CommonSettings.Instance.Language.Value == Language.Russian ? Russian : English], level),
        Dictionary<string, object?> map => Choose(map, level),
        List<object?> list => list.ConvertAll(entry => Choose(entry, level)),
        _ => value
    };

    static int Turn(int level, int count, int once) => level < count ? level : once + (level - once) % (count - once);

    static List<object?>? ListIn(Dictionary<string, object?> map) => map.GetValueOrDefault(Next) is not List<object?> { Count: > 0 } list ? null
        : map.Count == 1 ? list : map.Count == 2 && map.TryGetValue(First, out var first) ? [first, .. list] : null;

    static string Key(LevelBlock block) => $"Level.{block.moduleName}.{block.id}";
}
