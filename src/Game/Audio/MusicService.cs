using Game.Parents;

namespace Game.Audio;

/// <summary>
/// Plays the background music. It follows the mood of the state: pieces for that mood play one after another, and a short sound introduces each of them.
/// A menu and the start of the app have moods of their own, which come before that of the state.
/// </summary>
public sealed class MusicService : ComponentService, IStateLoad
{
    /// <summary><see cref="MoveToEnd"/> goes to so many seconds before the end of a piece.</summary>
    const float Last = 2;
    /// <summary>Seconds after the start of the app before more music is loaded, so that nobody has to wait for it.</summary>
    const float LoadAfter = 10;

    /// <summary>Lets the parents switch off all music at once, also the tunes that a place brings along.</summary>
    static readonly SoundGroup Switch = new("Music switch", SoundGroup.Master);

    public static readonly SoundGroup Group = new("Music", Switch);

    /// <summary>For the tune that a place brings along: it rests whenever the music does, during a fanfare, say, a film, or a visit of the parents.</summary>
    public static readonly SoundGroup PlaceGroup = new("Music of places", Group);

    readonly Dictionary<string, Sound> clipsDictionary = new(StringComparer.Ordinal);
    Speaker noiseChannel = null!, musicChannelLoader = null!;
    Sound? transitionClip, next;
    [Inspected] StateMusicType currentCategory = StateMusicType.Silence, stateCategory = StateMusicType.Silence;
    [Inspected(Mutable = true)] StateMusicType overrideCategory = StateMusicType.Silence;

    public Speaker musicChannel { get; private set; } = null!;

    /// <summary>Seconds for fading a piece in and out.</summary>
    public float fadeTime { get; set; } = 1.5f;

    /// <summary>Fades out the current piece. No other one begins until this is false again.</summary>
    [Inspected(Mutable = true)] public bool Pause { get; set; }

    [Inspected] public float Valume => musicChannel.Volume;

    /// <summary>True when music plays or is about to begin.</summary>
    public bool IsHeard => musicChannel.Playing || noiseChannel.Playing || musicChannelLoader.Playing;

    static bool Allowed => CommonSettings.Instance.MusicEnable.Value;

    public StateMusicType GetRealCategory() => overrideCategory != StateMusicType.Silence ? overrideCategory : stateCategory;

    public override void OnWake()
    {
        base.OnWake();
        (musicChannel, noiseChannel, musicChannelLoader) = (Channel(), Channel(), Channel());
        Speaker Channel() => Object.Add<Speaker>(s => s.Group = Group);
    }

    public override void OnStart()
    {
        Log.Info("MUSC start");
        StartRoutine(LoadMusic());
        transitionClip = GetMusicClipByCategory(StateMusicType.Transition, useDefault: false);
    }

    IEnumerator<Wait> LoadMusic()
    {
        yield return Wait.Seconds(LoadAfter);
        Log.Info("MUSC LoadMusic");
        yield return Wait.For(Flow.States.Bundles.BundleLoaderHelper.DownloadAssetsByLabel<Sound>("music", (_, loaded) =>
        {
            Log.Info("MUSC LoadMusic complete");
            foreach (var clip in (IReadOnlyList<Sound>)loaded!) clipsDictionary[clip.Name] = clip;
        }, null, error => Log.Error($"MUSC LoadMusic error {error}"), returnList: true));
    }

    // ---- what others ask for ----

    // The moods are followed also while music is off, so that it begins as soon as it is switched on.

    public void LoadState()
    {
        if (ServiceLocator.Resolve<StateService>()?.CurrentData is not { } state) return;
        stateCategory = state.MusicType;
        Log.Info($"Music , LoadState : {stateCategory}");
        Pause = ServiceLocator.Resolve<ParentControlService>()?.LetMusicWait() == true;
    }

    public void UnloadState() { }

    public void OnMenu(bool enable)
    {
        Log.Info($"MSRV , OnMenu : {enable}");
        overrideCategory = enable ? StateMusicType.Scenario : StateMusicType.Silence;
    }

    /// <summary>Plays the tune for the start of the app, once and without fading.</summary>
    public void OnLoader()
    {
        if (!Allowed) return;
        Log.Info("Music , OnLoader");
        overrideCategory = StateMusicType.Loader;
        musicChannel.Sound = null;
        Begin(musicChannelLoader, GetMusicClipByCategory(StateMusicType.Loader, useDefault: true), 1);
    }

    public bool IsLoaderPlaying() => overrideCategory == StateMusicType.Loader;

    public void InstantPause()
    {
        Pause = true;
        musicChannel.Stop();
    }

    /// <summary>Plays a piece for another mood at once. When it has ended, the music of the state goes on.</summary>
    public void PlayMusicInstant(StateMusicType state) => Begin(musicChannel, GetMusicClipByCategory(state, useDefault: true), 1);

    public void StopAll() => musicChannel.Sound = noiseChannel.Sound = null;

    [Inspected] public void MoveToEnd()
    {
        // A piece that is already near its end must not go back, which would make it longer.
        if (musicChannel is { Playing: true, Sound.Length: var length } && length - Last > musicChannel.Position) musicChannel.Position = length - Last;
    }

    public void PausePrivate() { }
    public void ResumePrivate() { }

    public void TraceStates() =>
        Log.Info($"MSRV currentCategory {currentCategory} stateCategory {stateCategory} overrideCategory {overrideCategory} realCategory {GetRealCategory()}");

    // ---- choosing ----

    public Sound? GetCurrentClip() => GetRealCategory() is var mood and not StateMusicType.Silence ? GetMusicClipByCategory(mood, useDefault: true) : null;

    /// <param name="useDefault">For a mood without music, uses the usual pieces.</param>
    public Sound? GetMusicClipByCategory(StateMusicType category, bool useDefault) =>
        GetMusicClipByName(MusicBank.Instance.GetMusicByCategory(category))
        ?? (useDefault ? GetMusicClipByName(MusicBank.Instance.GetMusicByCategory(StateMusicType.Default)) : null);

    public Sound? GetMusicClipByName(string? musicName) =>
        musicName is null ? null : Media.TryFind<Sound>(musicName, out var clip) ? clip : clipsDictionary.GetValueOrDefault(musicName);

    // ---- playing ----

    public override void OnFrame()
    {
        Switch.Volume = Allowed ? 1 : 0;
        PlaceGroup.Volume = Calc.MoveTowards(PlaceGroup.Volume, Pause ? 0 : 1, Clock.RealDelta / fadeTime);
        if (IsLoaderPlaying())
        {
            if (musicChannelLoader.Playing) return;
            musicChannelLoader.Sound = null;
            overrideCategory = StateMusicType.Silence;
        }
        var keep = !Pause && Allowed && GetRealCategory() == currentCategory;
        if (musicChannel.Playing)
        {
            if (keep) musicChannel.Volume = Swell(musicChannel);
            else if (musicChannel.Volume <= 0) musicChannel.Stop();
            else musicChannel.Volume = MathF.Max(0, musicChannel.Volume - Clock.RealDelta / fadeTime);
        }
        else if (keep) BeginNext();
        else (currentCategory, musicChannel.Sound, next) = (GetRealCategory(), null, null);
        if (noiseChannel.Playing) noiseChannel.Volume = Swell(noiseChannel);
    }

    /// <summary>Begins the next piece while the short sound before it is in its middle.</summary>
    void BeginNext()
    {
        next ??= GetCurrentClip();
        if (next is null) return;
        if (transitionClip is not null)
        {
            if (!noiseChannel.Playing)
            {
                Begin(noiseChannel, transitionClip, 0);
                return;
            }
            if (noiseChannel.Position < transitionClip.Length / 2) return;
        }
        Begin(musicChannel, next, 0);
        next = null;
    }

    static void Begin(Speaker channel, Sound? clip, float volume)
    {
        channel.Stop();
        (channel.Sound, channel.Volume) = (clip, volume);
        channel.Play();
    }

    /// <summary>The volume at this moment of a piece, which fades in and out.</summary>
    float Swell(Speaker channel) => Calc.Clamp01(MathF.Min(channel.Position, channel.Sound!.Length - channel.Position) / fadeTime);
}
