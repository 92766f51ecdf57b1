namespace Stage;

/// <summary>Writes what a run would let the child hear: a WAV file with 800 samples for each frame, so that a stroke can be compared with the frame it belongs to.</summary>
sealed class SoundTape : IDisposable
{
    const int PerFrame = Mixer.Rate / 60, Channels = 2, Head = 44;

    readonly float[] block = new float[PerFrame * Channels];
    readonly BinaryWriter file;

    public SoundTape(string name)
    {
        file = new(Output.Create(name));
        file.BaseStream.Position = Head;
    }

    /// <summary>False while the scene loads: sounds go on, but nothing is written.</summary>
    public bool Writes { get; set; }

    /// <summary>To be called before each frame: sounds that end in it are still heard.</summary>
    public void Listen()
    {
        SoundRunner.Mixer.Mix(block);
        if (!Writes) return;
        foreach (var sample in block) file.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    public void Dispose()
    {
        var length = (int)file.BaseStream.Length - Head;
        file.BaseStream.Position = 0;
        file.Write("RIFF"u8);
        file.Write(Head - 8 + length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);    // plain samples
        file.Write((short)Channels);
        file.Write(Mixer.Rate);
        file.Write(Mixer.Rate * Channels * sizeof(short));
        file.Write((short)(Channels * sizeof(short)));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(length);
        file.Dispose();
    }
}
