using Engine.Films;

namespace Game.Unplayed;

/// <summary>Plays a clip from the game's own media on an image.</summary>
public sealed class StreamVideo : Component
{
    const float Every = 0.1f;

    public Image rawImage { get; set; } = null!;
    public FilmPlayer videoPlayer { get; set; } = null!;
    public Film? videoClip { get; set; }

    /// <summary>The image is seen from the moment on in which the clip has its first picture.</summary>
    public void Play(Film? clip)
    {
        videoPlayer.Film = videoClip = clip;
        StartRoutine(Prepare());

        IEnumerator<Wait> Prepare()
        {
            while (!videoPlayer.Ready) yield return Wait.Seconds(Every);
            rawImage.Enabled = true;
            videoPlayer.Play();
        }
    }
}
