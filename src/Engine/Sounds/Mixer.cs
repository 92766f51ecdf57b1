namespace Engine.Sounds;

/// <summary>One clip that is playing. The world sets how it should sound; the mixer only moves <see cref="At"/> on.</summary>
sealed class Voice(Sound sound, SoundGroup group)
{
    public readonly Sound Sound = sound;
    public readonly SoundGroup Group = group;
    public double At;             // in frames of the clip
    public float Gain, LastGain;  // changes are spread over a block, so that nothing clicks
    public float Pitch = 1;
    public bool Loop, Held, Over;
}

/// <summary>Mixes all voices, group by group. The result of <see cref="Mix"/> depends only on its voices, so a test can check exact samples.</summary>
sealed class Mixer
{
    public const int Rate = 48000;
    readonly List<Voice> voices = [];
    readonly Lock gate = new();

    /// <summary>When this is on, time goes on but nothing is heard.</summary>
    public bool Deaf { get; set; }

    public void Add(Voice voice) { voice.LastGain = voice.Gain; lock (gate) voices.Add(voice); }
    /// <summary>The new voice begins as far in as the other one is past this second of its sound.</summary>
    public void AddAfter(Voice voice, Voice other, float second)
    {
        voice.LastGain = voice.Gain;
        lock (gate)
        {
            voice.At = Math.Max(0, other.At / other.Sound.Rate - second) * voice.Sound.Rate;
            voices.Add(voice);
        }
    }

    public void Remove(Voice voice) { lock (gate) voices.Remove(voice); }
    public void Clear() { lock (gate) voices.Clear(); }

    /// <summary>Goes on from another second of its sound, softly; a voice that had come to its end begins to sound again.</summary>
    public void Seek(Voice voice, float seconds)
    {
        lock (gate)
        {
            (voice.At, voice.LastGain) = (seconds * voice.Sound.Rate, 0);
            if (!voice.Over) return;
            voice.Over = false;
            voices.Add(voice);
        }
    }

    /// <summary>Fills the buffer with samples for left and right by turns. The sound device calls it on its own thread.</summary>
    public void Mix(Span<float> into)
    {
        lock (gate)
        {
            var groups = SoundGroup.All;
            for (var i = 0; i < groups.Count; i++)
            {
                if (groups[i].Buffer.Length < into.Length) groups[i].Buffer = new float[into.Length];
                Array.Clear(groups[i].Buffer, 0, into.Length);
            }
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                var voice = voices[i];
                if (!voice.Held) Add(voice, voice.Group.Buffer.AsSpan(0, into.Length));
                if (voice.Over) voices.RemoveAt(i);
            }
            // A group is always newer than its parent. So going backwards mixes each group into its parent before the parent is needed.
            for (var i = groups.Count - 1; i >= 0; i--)
                Flow(groups[i], groups[i].Parent is { } parent ? parent.Buffer.AsSpan(0, into.Length) : into, groups[i].Parent is null, Deaf);
        }
    }

    static void Add(Voice voice, Span<float> into)
    {
        var sound = voice.Sound;
        var step = voice.Pitch * sound.Rate / Rate;
        var gain = voice.LastGain / short.MaxValue;
        var slope = (voice.Gain - voice.LastGain) / short.MaxValue / (into.Length / 2);
        voice.LastGain = voice.Gain;
        var right = sound.Channels > 1 ? 1 : 0;
        var at = voice.At;
        for (var i = 0; i < into.Length;)
        {
            if (at >= sound.Frames)
            {
                if (!voice.Loop || sound.Frames == 0) { voice.Over = true; break; }
                at %= sound.Frames;
            }
            var piece = (int)at / sound.PieceLength;
            // This piece isn't decoded yet. The voice continues here with the next block.
            if (sound.Samples(piece) is not { } samples) break;
            double first = piece * sound.PieceLength, end = Math.Min(first + sound.PieceLength, sound.Frames);
            for (; i < into.Length && at < end; i += 2, at += step, gain += slope)
            {
                var whole = (int)(at - first);
                var share = (float)(at - first - whole);
                var (a, b) = (whole * sound.Channels, (whole + 1) * sound.Channels);
                into[i] += (samples[a] + (samples[b] - samples[a]) * share) * gain;
                (a, b) = (a + right, b + right);
                into[i + 1] += (samples[a] + (samples[b] - samples[a]) * share) * gain;
            }
        }
        voice.At = at;
    }

    /// <summary>The piece of a sound that will be missing first. It also marks all the others as still needed.</summary>
    public (Sound Sound, int Piece)? Missing(out bool idle)
    {
        const int ahead = 3;
        (Sound, int)? missing = null;
        lock (gate)
        {
            idle = voices.Count == 0;
            for (var (i, soonest) = (0, int.MaxValue); i < voices.Count; i++)
            {
                var (voice, sound) = (voices[i], voices[i].Sound);
                var (pieces, now) = ((sound.Frames - 1) / sound.PieceLength + 1, (int)voice.At / sound.PieceLength);
                for (var next = 0; next <= ahead; next++)
                {
                    var piece = now + next;
                    if (piece >= pieces && !voice.Loop || pieces == 0) break;
                    if (!sound.Want(piece % pieces) && next < soonest) (missing, soonest) = ((sound, piece % pieces), next);
                }
            }
        }
        return missing;
    }

    static void Flow(SoundGroup group, Span<float> into, bool last, bool deaf)
    {
        if (group.LowPass > 0)
        {
            var share = 1 - MathF.Exp(-MathF.Tau * group.LowPass / Rate);
            for (var i = 0; i < into.Length; i += 2)
            {
                group.Passed += (new Vector2(group.Buffer[i], group.Buffer[i + 1]) - group.Passed) * share;
                (group.Buffer[i], group.Buffer[i + 1]) = (group.Passed.X, group.Passed.Y);
            }
        }
        var (gain, slope) = (group.LastGain, (group.Volume - group.LastGain) / (into.Length / 2));
        group.LastGain = group.Volume;
        for (var i = 0; i < into.Length; i += 2, gain += slope)
        {
            into[i] = (last ? 0 : into[i]) + group.Buffer[i] * gain;
            into[i + 1] = (last ? 0 : into[i + 1]) + group.Buffer[i + 1] * gain;
        }
        if (!last) return;
        if (deaf) into.Clear();
        // When many sounds play at once, the sum is limited softly and doesn't crackle.
        for (var i = 0; i < into.Length; i++)
            if (MathF.Abs(into[i]) > 0.7f) into[i] = MathF.CopySign(0.7f + 0.3f * MathF.Tanh((MathF.Abs(into[i]) - 0.7f) / 0.3f), into[i]);
    }
}
