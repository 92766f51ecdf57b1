using Game.Audio;

namespace Game.Ui.Result.Elements;

/// <summary>A fanfare and applause.</summary>
public sealed class WindowElement_winSounds : ResultWindowElement
{
    Speaker musicSource = null!;

    public override void OnWake() => musicSource = Object.Add<Speaker>(s => (s.Sound, s.Group) = (Media.Find<Sound>(Sounds.Music_VictoryScreen_1), MusicService.Group));

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        // The music of the game would sound against it.
        if (ServiceLocator.Resolve<MusicService>() is { } music) music.Pause = true;
        musicSource.Play();
        PlayOnce(Sounds.FXUnique_VictoryScreen_applause_children, 0.8f);
        yield break;
    }

    public override void Reset() => musicSource.Stop();
}
