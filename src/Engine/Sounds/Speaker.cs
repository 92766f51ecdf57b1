namespace Engine.Sounds;

/// <summary>
/// Plays sounds on its object. The position is counted in frames of the world, with or without a sound device. So for the game a line always ends after its real
/// length. A speaker that is switched off is silent.
/// </summary>
public sealed class Speaker : Component
{
    Voice? voice;
    float position;
    readonly List<Shot> shots = [];
    sealed record Shot(Voice Voice) { public float Left = Voice.Sound.Length; }

    public Sound? Sound
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            Stop();
            field = value;
        }
    }

    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public SoundGroup Group { get; set; } = SoundGroup.Master;
    /// <summary>Plays when its object is switched on.</summary>
    public bool PlaysItself { get; set; }

    /// <summary>True from the call to <see cref="Play"/> to the real end of the sound, but not while it is paused.</summary>
    [NotCloned] public bool Playing { get; private set; }
    /// <summary>True when neither its sound nor one of <see cref="PlayOnce"/> is playing.</summary>
    public bool Silent => !Playing && shots.Count == 0;

    /// <summary>In seconds. It is the length after the sound has ended by itself, and 0 after a stop.</summary>
    [NotCloned]
    public float Position
    {
        get => position;
        set
        {
            position = Math.Clamp(value, 0, Sound?.Length ?? 0);
            if (this.voice is { } voice) SoundRunner.Mixer.Seek(voice, position);
        }
    }

    /// <summary>How loud the sound is at this moment, 0 to 1.</summary>
    public float Loudness => Playing ? Sound!.LoudnessAt(Position) * Volume : 0;

    /// <summary>Plays from the beginning, or from where it was paused.</summary>
    public void Play()
    {
        if (Sound is null || !On) return;
        if (voice is { Held: true, Over: false } held) held.Held = false;
        else
        {
            Drop(voice);
            position = 0;
            voice = Begin(Sound, Volume);
        }
        Playing = true;
        Tune();
    }

    /// <summary>
    /// Plays from as far in as another speaker is past this second of its sound. So the parts of a tune follow each other exactly, although a game only notices in its next frame that one is over.
    /// </summary>
    public void PlayAfter(Speaker other, float second)
    {
        if (Sound is null || !On) return;
        if (other.voice is not { } before) { Play(); return; }
        Drop(voice);
        position = Math.Clamp(other.Position - second, 0, Sound.Length);
        voice = new Voice(Sound, Group) { Gain = Volume, Pitch = Pitch, Loop = Loop };
        SoundRunner.Mixer.AddAfter(voice, before, second);
        SoundWorker.Wake();
        Playing = true;
    }

    public void Stop()
    {
        Drop(voice);
        voice = null;
        Playing = false;
        position = 0;
    }

    public void Pause(bool on)
    {
        if (on == (voice?.Held ?? true) || !on && voice is null) return;
        voice!.Held = on;
        Playing = !on;
    }

    /// <summary>Plays a sound at the same time as everything else, to its end and at the present volume.</summary>
    public void PlayOnce(Sound? sound, float volume = 1)
    {
        if (sound is null || !On) return;
        shots.Add(new(Begin(sound, Volume * volume)));
    }

    Voice Begin(Sound sound, float volume)
    {
        var voice = new Voice(sound, Group) { Gain = volume, Pitch = Pitch, Loop = false };
        SoundRunner.Mixer.Add(voice);
        SoundWorker.Wake();
        return voice;
    }

    static void Drop(Voice? voice) { if (voice is not null) SoundRunner.Mixer.Remove(voice); }

    internal override void Attach()
    {
        SoundRunner.Live.Add(this);
        if (PlaysItself) Play();
    }

    internal override void Detach()
    {
        Stop();
        foreach (var shot in shots) Drop(shot.Voice);
        shots.Clear();
        SoundRunner.Live.Remove(this);
    }

    void Tune()
    {
        if (voice is null) return;
        (voice.Gain, voice.Pitch, voice.Loop) = (Volume, Pitch, Loop);
    }

    internal void Advance(float seconds)
    {
        for (var i = shots.Count - 1; i >= 0; i--)
        {
            if ((shots[i].Left -= seconds * shots[i].Voice.Pitch) > 0) continue;
            Finish(shots[i].Voice);
            shots.RemoveAt(i);
        }
        if (!Playing) return;
        Tune();
        var (length, next) = (Sound!.Length, Position + seconds * Pitch);
        if (SoundDevice.Open)
        {
            var ahead = (float)(voice!.At / Sound.Rate) - SoundDevice.Delay - next;
            if (Loop && length > 0) ahead -= length * MathF.Round(ahead / length);
            // The device went on while the world stood still: the sound steps back to the world's time, or the lips would be late to the end.
            if (MathF.Abs(ahead) >= 0.5f) SoundRunner.Mixer.Seek(voice, next + SoundDevice.Delay);
            // It takes its time in blocks: lean gently towards where it really is.
            else if (MathF.Abs(ahead) > 0.02f) next += ahead * 0.1f;
        }
        next = MathF.Max(next, Position + seconds * Pitch * 0.25f);
        if (next < length - 1e-6f) position = next;
        else if (Loop && length > 0) position = next % length;
        else
        {
            (Playing, position) = (false, length);
            Finish(voice!);
            voice = null;
        }
    }

    /// <summary>An open device still plays the last block and then drops the voice by itself.</summary>
    static void Finish(Voice voice) { if (!SoundDevice.Open) Drop(voice); }
}
