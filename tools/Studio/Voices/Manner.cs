using System.Security.Cryptography;
using System.Text;

namespace Studio.Voices;

/// <summary>
/// How a character sounds: the throat stays near the speaker's own, or words get lost; pitch (Hz), range of the melody and slowness tell them apart.
/// </summary>
sealed record Manner(double Throat, int Pitch, double Range, double Slowness)
{
    /// <summary>Count one up to have everything in that language spoken anew.</summary>
    static readonly Dictionary<string, int> Recipes = new() { ["en"] = 4, ["ru"] = 3 };

    static readonly Dictionary<string, Manner> Known = new()
    {
        ["Zimble"] = new(0.98, 240, 1.4, 1.08),
        ["Zuri"] = new(0.98, 275, 1.5, 1.00),
        ["Vavo"] = new(0.88, 145, 1.4, 1.14),
        ["Red"] = new(0.98, 320, 1.3, 1.00),
    };

    public static Manner Of(Clip clip)
    {
        var manner = Known.GetValueOrDefault(clip.Speaker) ?? throw new FormatException($"Nobody knows how {clip.Speaker} speaks");
        // The Russian speaker is a man: his throat must grow smaller to become one of ours.
        return clip.Language == "ru" ? manner with { Throat = manner.Throat * 1.08, Range = manner.Range * 0.8, Slowness = manner.Slowness * 0.97 } : manner;
    }

    /// <summary>The part that is kept of a line, or nothing when it is the whole line.</summary>
    static string Piece(string text) => text.IndexOf('[') is >= 0 and var from ? text[from..text.IndexOf(']')] : "";

    /// <summary>Another key, another sound: the clip has to be spoken again.</summary>
    public static string Key(Clip clip) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{Recipes[clip.Language]}|{Of(clip)}|{Words.Spell(clip)}{clip.Sounds}{Piece(clip.Text)}")))[..12];
}
