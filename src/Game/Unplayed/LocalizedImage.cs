using Game.Audio.Localized;

namespace Game.Unplayed;

/// <summary>Changes a picture on the interface that has letters in it.</summary>
public sealed class LocalizedImage : LocalizedContent
{
    public Picture? spriteRu { get; set; }
    public Picture? spriteEn { get; set; }

    protected override void Localize(Language language)
    {
        if (Object.Get<Image>() is { } image && Choose(language, spriteRu, spriteEn) is { } picture) image.Picture = picture;
    }
}
