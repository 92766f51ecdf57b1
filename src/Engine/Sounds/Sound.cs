namespace Engine.Sounds;

/// <summary>
/// A clip. It stays compressed in memory and is decoded a little ahead of where it plays. What nobody has heard for some seconds is dropped again,
/// except for its beginning. So every clip can start at once, and hundreds of them need little memory.
/// </summary>
public sealed class Sound
{
    sealed class Piece(short[] samples) { public readonly short[] Samples = samples; public long Wanted = Environment.TickCount64; }

    const int KeptFor = 3000;  // milliseconds
    static readonly List<Sound> Unpacked = [];

    readonly OggClip? clip;
    readonly Piece?[] pieces;
    bool listed;

    /// <summary>Samples have 16 bits; those of the channels take turns.</summary>
    public Sound(string name, int channels, int rate, short[] samples)
    {
        (Name, Channels, Rate, Frames) = (name, channels, rate, samples.Length / channels);
        PieceLength = Math.Max(1, Frames);
        // One more frame at the end, as in the pieces of a compressed clip.
        pieces = [new([.. samples, .. samples.AsSpan(Math.Max(0, samples.Length - channels))])];
    }

    Sound(string name, OggClip clip)
    {
        Name = name;
        Channels = clip.Channels;
        Rate = clip.Rate;
        Frames = clip.Frames;
        this.clip = clip;
        PieceLength = OggClip.PieceLength;
        pieces = new Piece?[Math.Max(1, (Frames + PieceLength - 1) / PieceLength)];
    }

    public string Name { get; }
    public int Channels { get; }
    public int Rate { get; }
    internal int Frames { get; }
    /// <summary>In frames.</summary>
    internal int PieceLength { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>May be called on a worker.</summary>
    public static Sound Read(string name, byte[] ogg)
    {
        var sound = new Sound(name, new OggClip(ogg));
        SoundWorker.Prepare(sound);
        return sound;
    }

    /// <summary>
    /// Plays clips into a new one, for music that is written down as text. All of them must have the rate of the first. What gets too loud is cut off.
    /// <code>Sound.Mix("Cuckoo", 2, [new(high, At: 0, Length: 0.5f), new(low, At: 0.5f)])</code>
    /// </summary>
    public static Sound Mix(string name, float seconds, IReadOnlyList<MixedClip> clips)
    {
        if (clips.Count == 0) throw new ArgumentException("There is nothing to mix", nameof(clips));
        var (rate, channels) = (clips[0].Sound.Rate, clips.Max(clip => clip.Sound.Channels));
        var sum = new float[Math.Max(1, (int)(seconds * rate)) * channels];
        foreach (var clip in clips) clip.AddTo(sum, rate, channels);
        return new(name, channels, rate, Array.ConvertAll(sum, static sample => (short)Math.Clamp(sample, short.MinValue, short.MaxValue)));
    }

    /// <summary>How loud it is around a moment, 0 to 1. Mouths open by it.</summary>
    public float LoudnessAt(float seconds)
    {
        var half = Rate / 60;
        var middle = (int)(seconds * Rate);
        var (from, to) = (Math.Clamp(middle - half, 0, Frames), Math.Clamp(middle + half, 0, Frames));
        double sum = 0;
        var count = 0;
        for (var at = from; at < to; at += 4, count++)
        {
            if (Samples(at / PieceLength) is not { } samples) return 0;
            double sample = samples[at % PieceLength * Channels];
            sum += sample * sample;
        }
        return count == 0 ? 0 : MathF.Min(1, (float)Math.Sqrt(sum / count) / short.MaxValue * 3.5f);
    }

    /// <summary>When its last word or tone has faded away, in seconds. Some clips end with half a second of silence.</summary>
    public float FadedAt()
    {
        const float silent = 0.02f, step = 0.02f;
        var end = Length;
        while (end > 0 && LoudnessAt(end) <= silent) end -= step;
        return end;
    }

    /// <summary>
    /// The samples of a piece and the first frame after it. Null when the worker hasn't decoded the piece yet. Without a sound device there is no
    /// worker, and the piece is decoded at once.
    /// </summary>
    internal short[]? Samples(int piece) => pieces[piece]?.Samples ?? (SoundDevice.Open ? null : Unpack(piece));

    /// <summary>Marks a piece as needed soon. False when it still has to be decoded.</summary>
    internal bool Want(int piece)
    {
        if (pieces[piece] is not { } ready) return false;
        ready.Wanted = Environment.TickCount64;
        return true;
    }

    internal short[] Unpack(int piece)
    {
        lock (pieces)
        {
            if (pieces[piece] is { } ready) return ready.Samples;
            var samples = Decode(piece);
            pieces[piece] = new(samples);
            if (pieces.Length == 1) clip!.Rest();
            if (listed || pieces.Length == 1) return samples;
            listed = true;
            lock (Unpacked) Unpacked.Add(this);
            return samples;
        }
    }

    /// <summary>Decodes a piece. A broken one is silent, and the error is logged once.</summary>
    short[] Decode(int piece)
    {
        try { return clip!.Decode(piece); }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Log.Error($"The sound \"{Name}\" can't be unpacked: {e.Message}");
            return new short[(PieceLength + 1) * Channels];
        }
    }

    /// <summary>Decodes the beginning, which stays in memory so that the sound can answer a touch at once.</summary>
    internal void UnpackBeginning()
    {
        Unpack(0);
        lock (pieces) clip!.Rest();
    }

    /// <summary>Called now and then to drop what is no longer heard.</summary>
    internal static void Forget(int keptFor = KeptFor)
    {
        lock (Unpacked) for (var i = Unpacked.Count - 1; i >= 0; i--) if (Unpacked[i].Tidy(Environment.TickCount64 - keptFor)) Unpacked.RemoveAt(i);
    }

    bool Tidy(long before)
    {
        // Somebody is decoding it right now, so it is still needed.
        if (!Monitor.TryEnter(pieces)) return false;
        try
        {
            var rests = pieces[0] is not { } first || first.Wanted <= before;
            for (var i = 1; i < pieces.Length; i++)
                if (pieces[i] is { } piece && piece.Wanted <= before) pieces[i] = null;
                else rests &= pieces[i] is null;
            if (!rests) return false;
            clip!.Rest();
            listed = false;
            return true;
        }
        finally { Monitor.Exit(pieces); }
    }
}
