using Game.Audio;

namespace Places.Garden.Props;

/// <summary>A thing of a story that shows up with an effect, while a friend says something about it.</summary>
public abstract class SpokenProp : Component, INodeActivated
{
    public List<SceneObject> parts { get; set; } = [];
    public ParticleSource? effect { get; set; }
    /// <summary>Who speaks, and the id of his line.</summary>
    public SceneObject? character { get; set; }
    public string replic { get; set; } = "";

    public abstract void Init(float num);

    /// <summary>Nothing waits for the end of the line.</summary>
    protected void Speak()
    {
        if (character.Alive()?.Get<CharacterAnimationController>() is { } body && ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(replic, logError: false) is { } clip)
            _ = new ActionSpeak(body, clip);
    }

    protected void PlayEffect()
    {
        if (effect.Alive() is null) return;
        effect!.Object.Active = true;
        effect.Play();
    }
}
