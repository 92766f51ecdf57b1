using System.Runtime.InteropServices;
using Studio.Sound;

namespace Studio.Voices;

/// <summary>From what a speaker has said to a clip in the game.</summary>
static class Recording
{
    static readonly string[] Raw = ["-t", "f32", "-r", $"{Spoken.Rate}", "-c", "1"];
    /// <summary>Less bass, more treble, and soft sounds nearer to the loud ones: the Russian speakers become clearer by it, the English ones don't.</summary>
    static readonly string[] Polish = "gain -12 highpass 90 bass -3 250 treble +4 4000 equalizer 2800 1.2q +2 compand 0.01,0.12 -60,-60,-30,-18,0,-4 0 -60 0.05".Split(' ');

    public static async Task Write(float[] samples, bool polish, double fade, string ogg)
    {
        var file = Path.GetTempFileName();
        if (polish)
        {
            Save();
            var polished = Path.GetTempFileName();
            await Tools.Run("sox", ["-R", .. Raw, file, .. Raw, polished, .. Polish]);
            samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(polished)).ToArray();
            File.Delete(polished);
        }
        var gain = Loudness.Line / Math.Max(1e-4, Loudness.Of(Spoken.Rate, samples));
        for (var i = 0; i < samples.Length; i++) samples[i] = Loudness.Bend(samples[i] * gain);
        Instruments.Ends(samples, 0.005, fade, Spoken.Rate);
        Save();
        await Tools.Run("sox", ["-R", .. Raw, file, "-C", "3", ogg]);
        File.Delete(file);

        void Save() => File.WriteAllBytes(file, MemoryMarshal.AsBytes(samples.AsSpan()).ToArray());
    }
}
