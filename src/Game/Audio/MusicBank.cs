using System.Text.Json.Serialization;

namespace Game.Audio;

public sealed class MusicBankCategory
{
    public StateMusicType category;
    public string[] clips = [];
}

/// <summary>Lists the pieces of music for each mood.</summary>
public sealed class MusicBank : SettingsAsset<MusicBank>
{
    public MusicBankCategory[] MusicBankCategoryList = [];

    [JsonIgnore] public Dictionary<StateMusicType, int> lastIndices { get; } = [];

    /// <summary>A piece for this mood, never the same one twice in a row if there are others. Null for a mood without music.</summary>
    public string? GetMusicByCategory(StateMusicType category)
    {
        if (Array.Find(MusicBankCategoryList, c => c.category == category) is not { clips: { Length: > 0 } clips }) return null;
        if (clips.Length == 1) return clips[0];
        var last = lastIndices.GetValueOrDefault(category, -1);
        var index = World.Looks.Int(0, last < 0 ? clips.Length : clips.Length - 1);
        if (last >= 0 && index >= last) index++;
        lastIndices[category] = index;
        return clips[index];
    }
}
