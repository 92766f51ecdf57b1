using System.Security.Cryptography;
using System.Text;

namespace Studio.Voices;

/// <summary>
/// Whose voice a character has, and what becomes of it: a smaller throat has a larger number. Pitch and speed are factors of the speaker's own, as they are heard in the end.
/// </summary>
sealed record Manner(string Speaker, double Throat, double Pitch, double Speed)
{
    /// <summary>Count one up to have everything in that language spoken anew.</summary>
    static readonly Dictionary<string, int> Recipes = new() { ["en"] = 5, ["ru"] = 4 };

    // English: wanted pitch by the speaker's own, both in Hz.
    static readonly Dictionary<string, Manner> Known = new()
    {
        ["Zimble.en"] = new("af_heart 0.6 am_fenrir 0.4", 1.12, 235 / 165.7, 0.78),
        ["Zuri.en"] = new("af_kore 1", 1.12, 275 / 145.9, 0.80),
        ["Red.en"] = new("af_nova 1", 1.20, 320 / 150.2, 0.85),
        ["Vavo.en"] = new("am_santa 1", 0.95, 130 / 160.3, 0.76),
        ["Zimble.ru"] = new("Anna", 1.12, 1.12, 0.8848),
        ["Zuri.ru"] = new("Elena", 1.12, 1.288, 0.952),
        ["Red.ru"] = new("Irina", 1.20, 1.68, 0.984),
        ["Vavo.ru"] = new("Aleksandr", 0.95, 0.95, 0.874),
    };

    /// <summary>All English speakers: "af_heart 0.6 am_fenrir 0.4" is a mixture of two.</summary>
    public static IEnumerable<string> English => Known.Where(k => k.Key.EndsWith(".en")).SelectMany(k => k.Value.Speaker.Split(' ').Chunk(2)).Select(part => part[0]);

    public static Manner Of(Clip clip)
    {
        var manner = Known.GetValueOrDefault($"{clip.Speaker}.{clip.Language}") ?? throw new FormatException($"Nobody knows how {clip.Speaker} speaks");
        // Slowed down, the English speakers blur single words.
        return clip.Language == "en" && clip.Text.Split(' ').Length < 3 ? manner with { Speed = Math.Max(manner.Speed, 0.95) } : manner;
    }

    /// <summary>Another key, another sound: the clip has to be spoken again.</summary>
    public static string Key(Clip clip, string reading) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{Recipes[clip.Language]}|{Of(clip)}|{reading}|{clip.Piece}")))[..12];
}
