using Game.Audio.Localized;

namespace Game.Unplayed;

/// <summary>Changes the texture of a body that has letters on it.</summary>
public sealed class LocalizedTexture : LocalizedContent
{
    public Texture? textureRu { get; set; }
    public Texture? textureEn { get; set; }

    protected override void Localize(Language language)
    {
        if (Object.Get<Model>() is { } model && Choose(language, textureRu, textureEn) is { } texture) model.Own().Texture = texture;
    }
}
