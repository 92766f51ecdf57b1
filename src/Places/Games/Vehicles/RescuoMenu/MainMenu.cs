namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>Music and sounds of a menu. Each has a switch, and the next start remembers it.</summary>
public sealed class MainMenu : Component
{
    const string MusicKey = "MusicPlayer", SoundKey = "SoundPlayer";

    static IStorage Storage => OverrideSettingsStorage.Instance;

    public Speaker? musicPlayer { get; set; }
    public Speaker? soundPlayer { get; set; }
    public Sound? musicMain { get; set; }
    public Sound? soundClick { get; set; }
    public Sound? soundDialog { get; set; }
    public Toggle? musicToggleUI { get; set; }
    public Toggle? soundToggleUI { get; set; }

    public override void OnStart()
    {
        if (soundPlayer is null && (soundClick ?? soundDialog) is not null) soundPlayer = Object.Add<Speaker>();
        if (musicPlayer is null && musicMain is not null)
        {
            musicPlayer = Object.Add<Speaker>(m => (m.Sound, m.Loop) = (musicMain, true));
            musicPlayer.Play();
        }
        Restore(MusicKey, musicPlayer, musicToggleUI);
        Restore(SoundKey, soundPlayer, soundToggleUI);
    }

    static void Restore(string key, Speaker? player, Toggle? toggle)
    {
        if (player is null || !Storage.HasValue(key)) return;
        player.Enabled = Storage.GetInt(key) > 0;
        toggle?.Value = player.Enabled;
    }

    public void SetMusicActive(bool enabled)
    {
        Set(MusicKey, musicPlayer, musicToggleUI, enabled);
        if (enabled) musicPlayer?.Play();
    }

    public void SetSoundActive(bool enabled) => Set(SoundKey, soundPlayer, soundToggleUI, enabled);

    static void Set(string key, Speaker? player, Toggle? toggle, bool enabled)
    {
        if (player is null) return;
        player.Enabled = enabled;
        toggle?.Value = enabled;
        Storage.SetInt(key, enabled ? 1 : 0);
    }

    public void PlayMusic(Sound? clip)
    {
        if (musicPlayer is not { Enabled: true } || clip is null) return;
        musicPlayer.Sound = clip;
        musicPlayer.Play();
    }

    public void PlaySound(Sound? clip)
    {
        if (soundPlayer is { Enabled: true }) soundPlayer.PlayOnce(clip);
    }

    /// <summary>Opens a scene by its number in the list of all scenes, in place of those that are open.</summary>
    public void LoadLevel(int levelId)
    {
        Clock.Scale = 1;
        Scenes.Replace(Scenes.Names.ElementAt(levelId));
    }
}
