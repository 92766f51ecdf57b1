namespace Game.Audio;

/// <summary>
/// The music behind everything. It follows the state's mood: pieces of that mood play one after another, each led in by a short sound. A menu and the
/// start of the app have moods of their own, which count before the state's.
/// </summary>
public sealed class MusicService : ComponentService, IStateLoad
{
    /// <summary>Seconds before a piece's end that <see cref="MoveToEnd"/> goes to.</summary>
    const float Last = 2;
    /// <summary>More music is fetched when the start is over and nobody waits.</summary>
    const float LoadAfter = 10;

    public static readonly SoundGroup Group = SoundGroup.Named("Music");

    readonly Dictionary<string, Sound> clipsDictionary = new(StringComparer.Ordinal);
    Speaker noiseChannel = null!, musicChannelLoader = null!;
    Sound? transitionClip, next;
    StateMusicType currentCategory = StateMusicType.Silence, stateCategory = StateMusicType.Silence, overrideCategory = StateMusicType.Silence;

    public Speaker musicChannel { get; private set; } = null!;

    /// <summary>Seconds in which a piece comes and goes.</summary>
    public float fadeTime { get; set; } = 1.5f;

    /// <summary>The running piece fades out, and none begins until this is false again.</summary>
    public bool Pause { get; set; }

    public float Valume => musicChannel.Volume;

    /// <summary>Music is heard or about to be.</summary>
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

    public void LoadState()
    {
        if (!Allowed || ServiceLocator.Resolve<StateService>()?.CurrentData is not { } state) return;
        stateCategory = state.MusicType;
        Log.Info($"Music , LoadState : {stateCategory}");
        Pause = false;
    }

    public void UnloadState() { }

    public void OnMenu(bool enable)
    {
        if (!Allowed) return;
        Log.Info($"MSRV , OnMenu : {enable}");
        overrideCategory = enable ? StateMusicType.Scenario : StateMusicType.Silence;
    }

    /// <summary>The start's own tune, once and whole.</summary>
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

    /// <summary>Another mood's piece right now; when it has ended, the state's music goes on.</summary>
    public void PlayMusicInstant(StateMusicType state) => Begin(musicChannel, GetMusicClipByCategory(state, useDefault: true), 1);

    public void StopAll() => musicChannel.Sound = noiseChannel.Sound = null;

    public void MoveToEnd()
    {
        // A short piece is all end; going back in it would make it longer.
        if (musicChannel is { Playing: true, Sound.Length: var length } && length - Last > musicChannel.Position) musicChannel.Position = length - Last;
    }

    public void PausePrivate() { }
    public void ResumePrivate() { }

    public void TraceStates() =>
        Log.Info($"MSRV currentCategory {currentCategory} stateCategory {stateCategory} overrideCategory {overrideCategory} realCategory {GetRealCategory()}");

    // ---- choosing ----

    public Sound? GetCurrentClip() => GetRealCategory() is var mood and not StateMusicType.Silence ? GetMusicClipByCategory(mood, useDefault: true) : null;

    /// <param name="useDefault">A mood without pieces takes the usual ones.</param>
    public Sound? GetMusicClipByCategory(StateMusicType category, bool useDefault) =>
        GetMusicClipByName(MusicBank.Instance.GetMusicByCategory(category))
        ?? (useDefault ? GetMusicClipByName(MusicBank.Instance.GetMusicByCategory(StateMusicType.Default)) : null);

    public Sound? GetMusicClipByName(string? musicName) =>
        musicName is null ? null : Media.TryFind<Sound>(musicName, out var clip) ? clip : clipsDictionary.GetValueOrDefault(musicName);

    // ---- playing ----

    public override void OnFrame()
    {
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
            else musicChannel.Volume = MathF.Max(0, musicChannel.Volume - Clock.Delta / fadeTime);
        }
        else if (keep) BeginNext();
        else (currentCategory, musicChannel.Sound, next) = (GetRealCategory(), null, null);
        if (noiseChannel.Playing) noiseChannel.Volume = Swell(noiseChannel);
    }

    /// <summary>A piece comes in while the short sound before it is at its middle.</summary>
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

    /// <summary>Soft at both ends.</summary>
    float Swell(Speaker channel) => Calc.Clamp01(MathF.Min(channel.Position, channel.Sound!.Length - channel.Position) / fadeTime);
}
