using Game.Characters.Faces;

namespace Game.Characters;

/// <summary>A picture for a feeling.</summary>
/// <param name="Offset">From the friend's head.</param>
public sealed record EmotionImageSettings(EmotionTypeEnum emotion, Template effectTemplate, Vector3 Offset, float Scale = 1);

/// <summary>Shows a feeling as a picture over the friend's head: a heart, a question mark. One at a time; a feeling without a picture hides the last.</summary>
public sealed class EmotionImageEffect : Component
{
    SceneObject? spawnedEffect;

    public List<EmotionImageSettings> EmotionImages { get; set; } = [];

    public void SetEmotion(EmotionTypeEnum emotion)
    {
        spawnedEffect?.Destroy();
        spawnedEffect = null;
        var settings = EmotionImages.Find(e => e.emotion == emotion);
        Object.Active = settings is not null;
        if (settings is null) return;
        spawnedEffect = settings.effectTemplate.Create(Object);
        spawnedEffect.LocalScale = new(settings.Scale);
        Object.Get<Follower>()?.Offset = settings.Offset;
    }
}
