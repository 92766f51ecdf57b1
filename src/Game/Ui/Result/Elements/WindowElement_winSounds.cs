using Game.Audio;

namespace Game.Ui.Result.Elements;

/// <summary>A fanfare and applause.</summary>
public sealed class WindowElement_winSounds : ResultWindowElement
{
    Speaker musicSource = null!;

    public override void OnWake() => musicSource = Object.Add<Speaker>(s => (s.Sound, s.Group) = (Media.Find<Sound>(Sounds.Music_VictoryScreen_1), MusicService.Group));

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        // The game's own music must not play at the same time.
        if (ServiceLocator.Resolve<MusicService>() is { } music) music.Pause = true;
        musicSource.Play();
        PlayOnce(Sounds.FXUnique_VictoryScreen_applause_children, 0.8f);
        yield break;
    }

    public override void Reset() => musicSource.Stop();
}
