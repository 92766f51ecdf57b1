namespace Game.Ui;

/// <summary>Plays the pictures "1", "2"... of an atlas one after the other, like a flip-book.</summary>
public sealed class AnimatedImage : Component
{
    Atlas? atlas;
    float delay, timer;
    int currentSpriteIndex;

    public Image image { get; set; } = null!;

    /// <param name="imageName">The name of the atlas in the <see cref="AtlasBank"/>.</param>
    /// <param name="duration">Seconds for all pictures together.</param>
    /// <param name="locked">Shows it half faded.</param>
    public void ShowImage(string imageName, float duration, bool locked)
    {
        atlas = AtlasBank.Instance.GetAtlas(imageName);
        if (atlas is null or { Pictures.Count: 0 }) return;
        (delay, timer, currentSpriteIndex) = (duration / atlas.Pictures.Count, 0, 0);
        image.Tint = Color.White.Fade(locked ? 0.5f : 1);
        Next();
    }

    void Next()
    {
        currentSpriteIndex = currentSpriteIndex % atlas!.Pictures.Count + 1;
        image.Picture = atlas.Find(DefaultConverter.ToString(currentSpriteIndex));
    }

    public override void OnFrame()
    {
        if (atlas is not { Pictures.Count: > 0 } || (timer += Clock.Delta) < delay) return;
        timer = 0;
        Next();
    }
}
