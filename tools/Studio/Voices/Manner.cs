using System.Security.Cryptography;
using System.Text;

namespace Studio.Voices;

/// <summary>
/// How a character sounds: the throat stays near the speaker's own, or words get lost; pitch (Hz), range of the melody and slowness tell them apart.
/// </summary>
sealed record Manner(double Throat, int Pitch, double Range, double Slowness)
{
    const int Recipe = 3;  // count up to have everything spoken anew

    static readonly Dictionary<string, Manner> Known = new()
    {
        ["Zimble"] = new(1.01, 240, 1.4, 1.08),
        ["Zuri"] = new(1.02, 285, 1.6, 1.00),
        ["Vavo"] = new(0.88, 145, 1.4, 1.14),
        ["Red"] = new(1.04, 330, 1.5, 1.00),
    };

    public static Manner Of(Clip clip)
    {
        var manner = Known.GetValueOrDefault(clip.Speaker) ?? throw new FormatException($"Nobody knows how {clip.Speaker} speaks");
        // The Russian speaker is a man: his throat must grow smaller to become one of ours.
        return clip.Language == "ru" ? manner with { Throat = manner.Throat * 1.08, Range = manner.Range * 0.8, Slowness = manner.Slowness * 0.97 } : manner;
    }

    public string Key(string spoken) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{Recipe}|{this}|{spoken}")))[..12];
}
