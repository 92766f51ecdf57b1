namespace Game.Audio;

/// <summary>
/// The music behind everything. It follows the state's mood: pieces of that mood play one after another, each led in by a short sound. A menu and the
/// start of the app have moods of their own, which count before the state's.
/// </summary>
public sealed class MusicService : ComponentService, IStateLoad
{
    static readonly SoundGroup Music = SoundGroup.Named("Music");

    Speaker musicChannel = null!, noiseChannel = null!, musicChannelLoader = null!;
    StateMusicType currentCategory = StateMusicType.Silence, stateCategory = StateMusicType.Silence, overrideCategory = StateMusicType.Silence;
    string? next;

    /// <summary>Seconds in which a piece comes and goes.</summary>
    public float fadeTime { get; set; } = 1.5f;

    /// <summary>Music is heard or about to be.</summary>
    public bool IsHeard => musicChannel.Playing || noiseChannel.Playing || musicChannelLoader.Playing;

    static bool Allowed => CommonSettings.Instance.MusicEnable.Value;
    StateMusicType Wanted => overrideCategory != StateMusicType.Silence ? overrideCategory : stateCategory;

    public override void OnWake()
    {
        base.OnWake();
        (musicChannel, noiseChannel, musicChannelLoader) = (Channel(), Channel(), Channel());
        Speaker Channel() => Object.Add<Speaker>(s => s.Group = Music);
    }

    public void LoadState()
    {
        if (!Allowed || ServiceLocator.Resolve<StateService>()?.CurrentData is not { } state) return;
        stateCategory = state.MusicType;
        Log.Info($"Music , LoadState : {stateCategory}");
    }

    public void UnloadState() { }

    public void OnMenu(bool enable)
    {
        if (Allowed) overrideCategory = enable ? StateMusicType.Scenario : StateMusicType.Silence;
    }

    /// <summary>The start's own tune, once and whole.</summary>
    public void OnLoader()
    {
        if (!Allowed) return;
        Log.Info("Music , OnLoader");
        overrideCategory = StateMusicType.Loader;
        musicChannel.Sound = null;
        musicChannelLoader.Sound = Piece(Pick(StateMusicType.Loader));
        musicChannelLoader.Play();
    }

    public bool IsLoaderPlaying() => overrideCategory == StateMusicType.Loader;

    public override void OnFrame()
    {
        if (IsLoaderPlaying())
        {
            if (musicChannelLoader.Playing) return;
            musicChannelLoader.Sound = null;
            overrideCategory = StateMusicType.Silence;
        }
        var stays = Allowed && Wanted == currentCategory;
        if (musicChannel.Playing)
        {
            if (stays) musicChannel.Volume = Swell(musicChannel);
            else if ((musicChannel.Volume -= Clock.Delta / fadeTime) <= 0) musicChannel.Sound = null;
        }
        else if (stays) Begin();
        else (currentCategory, next) = (Wanted, null);
        if (noiseChannel.Playing) noiseChannel.Volume = Swell(noiseChannel);
    }

    /// <summary>A piece comes in while the short sound before it is at its middle; workers fetch it meanwhile.</summary>
    void Begin()
    {
        if (next is null)
        {
            next = Pick(currentCategory);
            if (next is null) return;
            Media.Prepare<Sound>(next);
            noiseChannel.Sound = Piece(MusicBank.Instance.GetMusicByCategory(StateMusicType.Transition));
            noiseChannel.Play();
        }
        if (noiseChannel.Playing && noiseChannel.Position < noiseChannel.Sound!.Length / 2) return;
        musicChannel.Sound = Piece(next);
        musicChannel.Volume = 0;
        musicChannel.Play();
        next = null;
    }

    /// <summary>A mood without pieces takes the usual ones.</summary>
    static string? Pick(StateMusicType category) => category == StateMusicType.Silence ? null
        : MusicBank.Instance.GetMusicByCategory(category) ?? MusicBank.Instance.GetMusicByCategory(StateMusicType.Default);

    static Sound? Piece(string? name) => name is null ? null : Media.Find<Sound>(name);

    /// <summary>Soft at both ends.</summary>
    float Swell(Speaker channel) => Calc.Clamp01(MathF.Min(channel.Position, channel.Sound!.Length - channel.Position) / fadeTime);
}
