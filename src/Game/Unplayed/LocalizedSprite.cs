using Game.Audio.Localized;

namespace Game.Unplayed;

/// <summary>Changes a picture in the world that has letters in it.</summary>
public sealed class LocalizedSprite : LocalizedContent
{
    public Picture? spriteRu { get; set; }
    public Picture? spriteEn { get; set; }

    protected override void Localize(Language language)
    {
        if (Object.Get<Sprite>() is { } sprite && Choose(language, spriteRu, spriteEn) is { } picture) sprite.Picture = picture;
    }
}
