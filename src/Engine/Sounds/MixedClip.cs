namespace Engine.Sounds;

/// <summary>A clip in a mix: from which second on it sounds, for how long, and how loud. What is cut short fades out quickly.</summary>
public readonly record struct MixedClip(Sound Sound, float At, float Length = float.MaxValue, float Volume = 1)
{
    const float Fade = 0.05f;

    internal void AddTo(float[] sum, int rate, int channels)
    {
        if (Sound.Rate != rate) throw new ArgumentException($"\"{Sound.Name}\" has {Sound.Rate} samples a second, and the first clip {rate}");
        var (first, wanted) = ((int)(At * rate), Length * rate);
        var frames = Math.Min(Math.Min(Sound.Frames, sum.Length / channels - first), (int)Math.Min(wanted, int.MaxValue));
        var fade = frames < Sound.Frames ? Fade * rate : 0;
        short[] samples = [];
        for (var frame = Math.Max(0, -first); frame < frames; frame++)
        {
            var at = frame % Sound.PieceLength;
            if (at == 0 || samples.Length == 0) samples = Sound.Unpack(frame / Sound.PieceLength);
            var volume = fade > 0 ? Volume * MathF.Min(1, (frames - frame) / fade) : Volume;
            for (var channel = 0; channel < channels; channel++) sum[(first + frame) * channels + channel] += samples[at * Sound.Channels + channel % Sound.Channels] * volume;
        }
    }
}
