using Game.Audio;

namespace Game.Ui.Result.Elements;

/// <summary>A fanfare and applause. The music of the game is silent meanwhile.</summary>
public sealed class WindowElement_winSounds : ResultWindowElement
{
    Speaker musicSource = null!;
    Delayed? goingOn;

    public override void OnWake() => musicSource = Object.Add<Speaker>(s => (s.Sound, s.Group) = (Media.Find<Sound>(Sounds.Music_VictoryScreen_1), MusicService.Group));

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        goingOn?.Cancel();
        if (ServiceLocator.Resolve<MusicService>() is { } music)
        {
            music.Pause = true;
            goingOn = After(musicSource.Sound?.Length ?? 0, () => music.Pause = false);
        }
        musicSource.Play();
        PlayOnce(Sounds.FXUnique_VictoryScreen_applause_children, 0.8f);
        yield break;
    }

    public override void Reset()
    {
        goingOn?.Cancel();
        musicSource.Stop();
    }
}
