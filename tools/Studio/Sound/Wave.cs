using System.Diagnostics;

namespace Studio.Sound;

/// <summary>A piece of sound being made: two channels of samples that instruments add to.</summary>
sealed class Wave(double seconds)
{
    public const int Rate = 48000;
    public readonly float[] Left = new float[(int)(seconds * Rate)], Right = new float[(int)(seconds * Rate)];
    public int Length => Left.Length;

    /// <summary>Adds a single voice at a moment; side is -1 left to 1 right. What reaches over the end is cut, or begins again from the front in a loop.</summary>
    public void Add(float[] voice, double at, double volume = 1, double side = 0, bool loop = false)
    {
        var start = (int)(at * Rate);
        var (left, right) = ((float)(volume * Math.Cos((side + 1) * Math.PI / 4) * 1.414), (float)(volume * Math.Sin((side + 1) * Math.PI / 4) * 1.414));
        for (var i = 0; i < voice.Length; i++)
        {
            var to = start + i;
            if (to >= Length)
            {
                if (!loop) break;
                to %= Length;
            }
            Left[to] += voice[i] * left;
            Right[to] += voice[i] * right;
        }
    }

    /// <summary>A small friendly room: eight echoes that blur into each other. In a loop the tail runs on into the beginning.</summary>
    public Wave InRoom(double amount, double size = 1, bool loop = false)
    {
        foreach (var (channel, shift) in new[] { (Left, 0), (Right, 23) })
        {
            var wet = new float[channel.Length];
            foreach (var delay in new[] { 1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617 })
            {
                var line = new float[(int)((delay + shift) * size * Rate / 44100)];
                float dull = 0;
                var at = 0;
                for (var round = loop ? 0 : 1; round < 2; round++)
                    for (var i = 0; i < channel.Length; i++)
                    {
                        var old = line[at];
                        dull = old * 0.7f + dull * 0.3f;
                        line[at] = channel[i] + dull * 0.78f;
                        at = (at + 1) % line.Length;
                        if (round == 1) wet[i] += old;
                    }
            }
            foreach (var delay in new[] { 556, 441, 341, 225 })
            {
                var line = new float[delay + shift];
                var at = 0;
                for (var round = loop ? 0 : 1; round < 2; round++)
                    for (var i = 0; i < wet.Length; i++)
                    {
                        var old = line[at];
                        line[at] = wet[i] + old * 0.5f;
                        at = (at + 1) % line.Length;
                        if (round == 1) wet[i] = old - wet[i];
                    }
            }
            for (var i = 0; i < channel.Length; i++) channel[i] += wet[i] * (float)amount * 0.12f;
        }
        return this;
    }

    /// <summary>Brings the loudest moment to a level below full and bends what sticks out.</summary>
    public Wave Level(double peak)
    {
        var most = Math.Max(1e-6f, Math.Max(Left.Max(MathF.Abs), Right.Max(MathF.Abs)));
        // The tips of a wave carry little: a fifth of them may be bent away to gain body.
        var gain = peak * 1.25 / most;
        foreach (var channel in new[] { Left, Right })
            for (var i = 0; i < channel.Length; i++) channel[i] = (float)(Math.Tanh(channel[i] * gain / peak) / Math.Tanh(1.25) * peak);
        return this;
    }

    /// <summary>As loud as the others of its kind, or at least not louder.</summary>
    public Wave Even(double wanted, bool orSofter = false)
    {
        var gain = wanted / Math.Max(1e-6, Loudness.Of(Rate, Left, Right));
        return Louder(orSofter ? Math.Min(1, gain) : gain);
    }

    public Wave Louder(double gain)
    {
        foreach (var channel in new[] { Left, Right })
            for (var i = 0; i < channel.Length; i++) channel[i] = Loudness.Bend(channel[i] * gain);
        return this;
    }

    /// <summary>The same after so many seconds of silence.</summary>
    public Wave After(double seconds)
    {
        var later = new Wave(seconds + (double)Length / Rate);
        var start = later.Length - Length;
        Left.CopyTo(later.Left, start);
        Right.CopyTo(later.Right, start);
        return later;
    }

    public async Task Write(string file, bool oneChannel, int rate = Rate)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var wav = Path.GetTempFileName() + ".wav";
        await using (var to = new BinaryWriter(File.Create(wav)))
        {
            var bytes = Length * 4;
            to.Write("RIFF"u8); to.Write(36 + bytes); to.Write("WAVEfmt "u8); to.Write(16); to.Write((short)1); to.Write((short)2);
            to.Write(Rate); to.Write(Rate * 4); to.Write((short)4); to.Write((short)16); to.Write("data"u8); to.Write(bytes);
            for (var i = 0; i < Length; i++)
            {
                to.Write((short)(Math.Clamp(Left[i], -1, 1) * 32767));
                to.Write((short)(Math.Clamp(Right[i], -1, 1) * 32767));
            }
        }
        // -R: the same sound is the same file, down to the last byte.
        string[] words = oneChannel ? ["-R", wav, "-C", "4", "-r", $"{rate}", file, "channels", "1"] : ["-R", wav, "-C", "3", file];
        await Tools.Run("sox", words);
        File.Delete(wav);
    }
}
