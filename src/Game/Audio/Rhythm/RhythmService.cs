using Game.Effects;

namespace Game.Audio.Rhythm;

/// <summary>
/// The clock of the music games: it plays a melody and tells its beats and markers. Everything follows the music itself and not the frames, so that nothing is ever beside the tune, not even after a
/// frame that took too long.
/// <code>
/// clock.Init(melody);
/// clock.MusicTact += beat => { if (beat.Divisor == 4) frog.Hop(); };    // every fourth beat
/// clock.StartMusic(2);                                                  // after a count-down of two seconds
/// </code>
/// </summary>
public sealed class RhythmService : ComponentService
{
    /// <summary>A beat may come so much early. Otherwise the last one of a part could get lost by rounding.</summary>
    const float Nearly = 1e-4f;

    static readonly int[] tacts = [1, 2, 4, 8, 16];

    static readonly Template Source = new("Music", () =>
    {
        var source = new SceneObject("Music");
        source.Add<Speaker>();
        return source;
    });

    List<RhythmMarkersListener> markersListeners = [];
    RhythmMarkersListener defaultListener = null!;
    float tactTime, lastMusicTime, musicOffsetLeft, stopPointTime;
    int currentTact;
    bool audioSourceStarted, hasStopPoint, melodyChanged, held;
    (Speaker Source, float Second)? passing;

    public Template audioSourceInstance { get; set; } = Source;
    public Sound? pauseSound { get; set; }

    public RhythmGamePresetMelody? melody { get; private set; }
    public List<MusicMarker> musicMarkers => melody?.musicMarkers ?? [];
    public bool IsPlaying { get; private set; }
    /// <summary>The newest is the current one; older ones play to their end.</summary>
    public List<Speaker> audioSources { get; } = [];
    public Speaker? currentAudioSource { get; private set; }

    /// <summary>
    /// A beat, for each divisor of its number: the eighth beat comes for 1, 2, 4 and 8. Phase: how far the clock was past it, in seconds, less one beat.
    /// </summary>
    public Signal<(int Divisor, float Phase)> MusicTact { get; set; } = new();
    public Signal<(string Name, int Index)> MusicMarker { get; set; } = new();
    /// <summary>How far the music has come since the last frame.</summary>
    public Signal<float> MusicUpdate { get; set; } = new();
    /// <summary>An earlier melody has played to its end.</summary>
    public Signal<Sound?> TrackStoped { get; set; } = new();
    /// <summary>Sent in each frame in which the current melody doesn't sound: during the count-down, and when it has ended.</summary>
    public Signal<Sound?> MainTrackStoped { get; set; } = new();

    public override void OnWake()
    {
        base.OnWake();
        defaultListener = new();
        defaultListener.MusicMarker += marker => FireMusicMarkerEvent(marker.Name, marker.Index);
        markersListeners = [defaultListener];
    }

    // ---- playing ----

    /// <summary>Makes a melody the current one. The one before plays to its end.</summary>
    public void Init(RhythmGamePresetMelody melody)
    {
        this.melody = melody;
        currentAudioSource = audioSourceInstance.Create(Object).Get<Speaker>()!;
        currentAudioSource.Sound = melody.melody;
        audioSources.Add(currentAudioSource);
        (defaultListener.currentMusicEventIndex, defaultListener.lastTime) = (0, 0);
        (tactTime, lastMusicTime, audioSourceStarted, held) = (0, 0, false, false);
    }

    /// <param name="offset">Seconds of a count-down before the music.</param>
    public void StartMusic(float offset)
    {
        hasStopPoint = false;
        Start(offset);
        melodyChanged = true;
    }

    /// <param name="stopPoint">The game counts the time that is left to this second. The music itself goes on.</param>
    public void StartMusic(float offset, float stopPoint)
    {
        (hasStopPoint, stopPointTime) = (true, stopPoint);
        Start(offset);
    }

    void Start(float offset)
    {
        (musicOffsetLeft, IsPlaying) = (offset, true);
        if (MathF.Abs(offset) < 1e-6f) Play();
        else audioSourceStarted = false;
    }

    /// <summary>Whoever starts a part at a marker of the one before hears no seam: the new one begins as far in as the old one is past the marker.</summary>
    public void Play()
    {
        if (passing is { } mark && currentAudioSource != mark.Source) currentAudioSource.Alive()?.PlayAfter(mark.Source, mark.Second);
        else currentAudioSource.Alive()?.Play();
        audioSourceStarted = true;
        SilenceBackground();
    }

    static void SilenceBackground()
    {
        if (ServiceLocator.Resolve<MusicService>() is { } background) background.Pause = true;
    }

    public void Stop()
    {
        foreach (var source in audioSources) source.Alive()?.Stop();
        (IsPlaying, audioSourceStarted, held) = (false, false, false);
    }

    public void Pause(bool withSound)
    {
        foreach (var source in audioSources) source.Alive()?.Pause(true);
        (IsPlaying, held) = (false, held || IsPlaying);
        if (withSound) PlaySingleSound(pauseSound);
    }

    /// <summary>Each melody goes on where it was. What was stopped before or meanwhile stays silent.</summary>
    public void Resume()
    {
        if (!held) return;
        foreach (var source in audioSources) source.Alive()?.Pause(false);
        (IsPlaying, held) = (true, false);
        SilenceBackground();
    }

    public void PlaySingleSound(Sound? clip) => FxPlayer.Template.Create(Object).Get<FxPlayer>()!.PlaySound(clip);

    // ---- where it is ----

    float Position => currentAudioSource.Alive()?.Position ?? 0;
    float Length => melody?.melody?.Length ?? 0;

    /// <summary>The seconds that are left of the count-down, and then those that were played.</summary>
    public float GetTime() => Position + musicOffsetLeft;
    public float GetPercent() => Length > 0 ? Position / Length : 0;
    public float GetTimeLeft() => (hasStopPoint ? stopPointTime : Length) - Position + musicOffsetLeft;
    /// <summary>The melody was played to its end; a paused one was not.</summary>
    public bool IsComplete() => audioSourceStarted && !held && currentAudioSource.Alive() is not { Playing: true };
    /// <summary>Also while it is paused, so that no story goes on without it.</summary>
    public bool IsPlayingTrack(Sound? clip)
    {
        return audioSources.Exists(source => source.Alive() is not null && ReferenceEquals(source.Sound, clip) && (source.Playing || IsHeldInside(source)));

        bool IsHeldInside(Speaker source) => held && source.Position > 0 && source.Position < clip!.Length;
    }

    public List<TactInfo> GetTactsInfo() => GetTactsInfo(melody is { tact: > 0 } ? (int)MathF.Ceiling(Length / melody.tact) : 0);

    /// <summary>So many beats of the current melody. A marker belongs to the first beat after it, or to one that is just over.</summary>
    public List<TactInfo> GetTactsInfo(int length)
    {
        var beats = new List<TactInfo>(length);
        var next = 0;
        for (var beat = 0; beat < length; beat++)
        {
            var time = beat * melody!.tact;
            var info = new TactInfo(beat, []);
            while (next < musicMarkers.Count && (time > musicMarkers[next].position || MathF.Abs(time - musicMarkers[next].position) < 0.2f * melody.tact)) info.markers.Add(musicMarkers[next++].name);
            beats.Add(info);
        }
        return beats;
    }

    // ---- who listens ----

    // Handlers add and remove listeners while these are told, so each change makes a new list.

    /// <summary>Hears each marker so many seconds before it comes.</summary>
    public RhythmMarkersListener AddTimedMarkersListener(float plusTime)
    {
        var listener = new RhythmMarkersListener(plusTime);
        markersListeners = [.. markersListeners.Append(listener).OrderByDescending(l => l.plusTime)];
        return listener;
    }

    public void AddMarkersListener(RhythmMarkersListener listener) => markersListeners = [.. markersListeners, listener];
    public void RemoveMarkersListener(RhythmMarkersListener listener) => markersListeners = [.. markersListeners.Where(l => l != listener)];
    /// <summary>Afterwards the service's own markers are silent, too.</summary>
    public void ClearMarkerListeners() => markersListeners = [];
    public void FireMusicMarkerEvent(string name, int index) => MusicMarker.Send((name, index));

    // ---- each frame ----

    public override void OnFrame()
    {
        melodyChanged = false;
        if (!IsPlaying || currentAudioSource.Alive()?.Sound is null) return;
        if (!audioSourceStarted)
        {
            if (musicOffsetLeft > 0) musicOffsetLeft -= Clock.Delta;
            else
            {
                musicOffsetLeft = 0;
                Play();
            }
        }
        if (!Sweep() || !audioSourceStarted) return;
        CountBeat();
        TellMarkers();
    }

    /// <summary>Removes earlier melodies that have ended. False when the current one doesn't sound.</summary>
    bool Sweep()
    {
        var current = currentAudioSource!;
        var sounds = current.Playing;
        // Usually there is only the current one, and then a frame asks for no memory.
        var over = audioSources.Count > 1 ? Ended(current) : null;
        if (!sounds) MainTrackStoped.Send(current.Sound);
        if (over is not null) foreach (var source in over)
        {
            var clip = source.Sound;
            audioSources.Remove(source);
            source.Object.Destroy();
            TrackStoped.Send(clip);
        }
        return sounds;
    }

    List<Speaker> Ended(Speaker current) => audioSources.FindAll(source => source != current && !source.Playing);

    void CountBeat()
    {
        var (now, tact) = (Position, melody!.tact);
        var delta = now - lastMusicTime;
        lastMusicTime = now;
        tactTime += delta;
        MusicUpdate.Send(delta);
        if (tact <= 0 || tactTime < tact - Nearly) return;
        tactTime -= tact;
        currentTact++;
        var phase = tactTime - tact;
        foreach (var divisor in tacts)
        {
            if (currentTact % divisor != 0) break;
            MusicTact.Send((divisor, phase));
        }
    }

    void TellMarkers()
    {
        var (source, markers, length) = (currentAudioSource!, musicMarkers, Length);
        foreach (var listener in markersListeners)
        {
            var now = Position - musicOffsetLeft + listener.plusTime;
            listener.lastTime = now > length ? now - length : now;
            while (!melodyChanged && listener.currentMusicEventIndex < markers.Count)
            {
                var marker = markers[listener.currentMusicEventIndex];
                if (listener.lastTime <= marker.position)
                {
                    listener.justCreated = false;
                    break;
                }
                var index = listener.currentMusicEventIndex;
                if (!listener.justCreated)
                {
                    passing = (source, marker.position - listener.plusTime);
                    listener.FireMusicMarkerEvent(marker.name, index);
                    passing = null;
                }
                // The handler may have begun another melody, which starts with its own first marker.
                if (!melodyChanged) listener.currentMusicEventIndex = index + 1;
            }
            if (melodyChanged) return;
        }
    }
}
