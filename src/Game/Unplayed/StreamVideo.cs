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

/// <summary>Shows one picture of several, as a graph or an animation asks for it by its number; -1 shows none.</summary>
public sealed class SlidePlayer : Component, INodeActivated
{
    public List<Picture> Slides { get; set; } = [];
    public Speaker? AudioSource { get; set; }

    public void Init(float num)
    {
        var sprite = Object.Get<Sprite>()!;
        sprite.Enabled = num >= 0;
        if (num < 0) return;
        sprite.Picture = Slides[(int)num];
        AudioSource?.Play();
    }
}
