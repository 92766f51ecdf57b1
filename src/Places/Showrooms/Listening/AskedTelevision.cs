/*
 * Turns the requests of IVideoScene into calls on the film player of a LittleTelevision on the
 * same object; a search plays the same film, whatever its text says.
 */
using Game.Audio.Listening;

namespace Places.Showrooms.Listening;

/// <summary>A television that can be asked for something. It has one film for every wish.</summary>
public sealed class AskedTelevision : ComponentService<IVideoScene>, IVideoScene
{
    FilmPlayer film = null!;

    public override void OnWake()
    {
        base.OnWake();
        // LittleTelevision makes the screen with the film player when it wakes, so it has to come
        // before the search for that player.
        Object.Add<LittleTelevision>();
        film = Object.GetBelow<FilmPlayer>()!;
    }

    public bool IsVideoPlayerVisible() => true;
    public bool IsControlsActive() => true;
    public bool IsInterrupted() => false;
    public bool isFullScreen => false;

    public void PauseVideo(bool pause)
    {
        if (pause) film.Pause();
        else film.Play();
    }

    /// <summary>
    /// A volume of 50 becomes 0.5; without a Speaker nothing happens.
    /// </summary>
    public void SetVolume(int volume) => film.Object.Get<Speaker>()?.Volume = volume / 100f;

    public void SearchVideo(string searchString)
    {
        film.Stop();
        film.Play();
    }
}
