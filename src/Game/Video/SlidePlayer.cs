namespace Game.Video;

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
