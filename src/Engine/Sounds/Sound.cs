using NVorbis;

namespace Engine.Sounds;

/// <summary>A decoded clip. Samples are 16 bit, the channels by turns.</summary>
public sealed class Sound(string name, int channels, int rate, short[] samples)
{
    public string Name { get; } = name;
    public int Channels { get; } = channels;
    public int Rate { get; } = rate;
    internal short[] Samples { get; } = samples;
    internal int Frames { get; } = samples.Length / channels;

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>May be called on a worker.</summary>
    public static Sound Read(string name, Stream ogg)
    {
        using var reader = new VorbisReader(ogg, false);
        var samples = new short[reader.TotalSamples * reader.Channels];
        var buffer = new float[4096 * reader.Channels];
        var at = 0;
        for (int got; at < samples.Length && (got = reader.ReadSamples(buffer, 0, buffer.Length)) > 0;)
            for (var i = 0; i < got && at < samples.Length; i++) samples[at++] = (short)(Math.Clamp(buffer[i], -1, 1) * short.MaxValue);
        return new Sound(name, reader.Channels, reader.SampleRate, samples);
    }

    /// <summary>How loud it is around a moment, 0 to 1; a mouth opens by it.</summary>
    public float LoudnessAt(float seconds)
    {
        var half = Rate / 60;
        var middle = (int)(seconds * Rate);
        var (from, to) = (Math.Clamp(middle - half, 0, Frames), Math.Clamp(middle + half, 0, Frames));
        if (to <= from) return 0;
        double sum = 0;
        for (var i = from; i < to; i += 4) sum += (double)Samples[i * Channels] * Samples[i * Channels];
        return MathF.Min(1, (float)Math.Sqrt(sum / ((to - from + 3) / 4)) / short.MaxValue * 3.5f);
    }
}
