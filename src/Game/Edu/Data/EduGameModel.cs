using System.Text.Json;

namespace Game.Edu.Data;

/// <summary>
/// A whole exercise, as a block carries it: which rules, which place, what is said, and the rounds. The names of all fields and kinds are those of the files.
/// </summary>
public sealed class EduGameModel
{
    /// <summary>Which rules: "Tap", "Drag" or "DrawLine".</summary>
    public string? template;
    /// <summary>Its name in the catalogue, such as "numbers1to5.check".</summary>
    public string? gameName;
    /// <summary>Its title, for people.</summary>
    public string? alias;
    /// <summary>Its place in a row of exercises.</summary>
    public bool isFirst, isLast;
    /// <summary>What the place is like, by <see cref="LayoutParam"/>.</summary>
    public Dictionary<string, object?> layout = [];
    /// <summary>Wrong answers that end the exercise; below 1 there is no limit.</summary>
    public int maxFails = -1;
    /// <summary>Seconds without a touch until a hint comes.</summary>
    public float hintTimeout = 3;
    public string? backId;
    /// <summary>Packs of pictures and of voices that must be there before the exercise begins.</summary>
    public List<string>? resourcePacks;
    public List<string>? soundPacks;
    public EduVoiceData? voiceData;
    /// <summary>What is in a round depends on the rules: see <see cref="Rounds{T}"/>.</summary>
    public List<object?>? rounds;

    /// <summary>The name of the place, from its parameters: "Empty.Drag.IL_10".</summary>
    public string GetLayoutName()
    {
        var parts = new List<string>();
        foreach (var kind in new[] { LayoutParam.Type, LayoutParam.Mechanics }) if (layout.TryGetValue($"{kind}", out var value)) parts.Add($"{value}");
        foreach (var limit in InName) if (layout.TryGetValue($"{limit}", out var value)) parts.Add($"{string.Concat($"{limit}".Where(char.IsUpper))}_{value}");
        if (layout.GetValueOrDefault($"{LayoutParam.HasCounter}") is true) parts.Add("HC");
        var name = string.Join('.', parts);
        Log.Info($"layoutName: {name}");
        return name;
    }

    /// <summary>The folders below "Edu" from which its things come.</summary>
    public IEnumerable<string> ContentPacks() =>
        AllRounds().Cast<IEduResources>().SelectMany(round => round.GetUsedResources()).SelectMany(EduElements.PacksOf).Where(pack => pack.Length > 0).Distinct();

    static readonly LayoutParam[] InName =
    [
        LayoutParam.ItemsView, LayoutParam.TargetsView, LayoutParam.ItemsTopology, LayoutParam.TargetsTopology, LayoutParam.ItemsLimit, LayoutParam.TargetsLimit,
        LayoutParam.ItemsCountLimit, LayoutParam.TargetsCountLimit
    ];

    /// <summary>The rounds, whatever the rules are.</summary>
    public IReadOnlyList<RoundData> AllRounds() => template switch
    {
        nameof(TemplateType.Tap) => Rounds<EduTapCorrectRoundData>(),
        nameof(TemplateType.Drag) => Rounds<EduDragToCountRoundData>(),
        _ => Rounds<EduLineCorrectRoundData>()
    };

    /// <summary>The rounds as these rules read them. One that can't be read is empty and so isn't played, but the others keep their numbers, and with them their questions.</summary>
    public List<T> Rounds<T>() where T : class, new() => [.. (rounds ?? []).Select(Read<T>)];

    T Read<T>(object? round) where T : class, new()
    {
        try { return Json.Map<T>(round) ?? new(); }
        catch (JsonException e)
        {
            Log.Warning($"{gameName}: a round can't be read and is left out: {e.Message}");
            return new();
        }
    }
}

/// <summary>What the host says, as ids of lines. A number is said as such, and "name" is the child's name.</summary>
public sealed class EduVoiceData
{
    public List<string>? settingIntro;
    public List<string>? gameIntro;
    public List<string>? outro;
    /// <summary>After a lost exercise.</summary>
    public List<string>? outro1;
    public List<string>? outro2;
    /// <summary>The question of each round.</summary>
    public List<List<string>>? roundVoices;
}

public enum TemplateType { None, Tap, Drag, DrawLine }

public enum LayoutParam
{
    None, Type, Mechanics, ItemsTopology, TargetsTopology, ItemsView, TargetsView, ItemsLimit, TargetsLimit, ItemsCountLimit, TargetsCountLimit, NotClearContent, FixSize,
    CameraType, HasCounter
}
