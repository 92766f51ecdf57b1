using Game.Effects;

namespace Game.Audio.Noises;

/// <summary>Sounds that must not pile up: <c>effects.CreateEffect("Star")</c> does nothing while the last star still rings.</summary>
public sealed class SingleAudioEffectsService : ComponentService
{
    readonly Dictionary<string, SingleAudioEffect> singleEffects = new(StringComparer.Ordinal);

    public Template fxPlayer { get; set; } = new("SingleAudioEffect", () =>
    {
        var player = new SceneObject("SingleAudioEffect");
        player.Add<Speaker>();
        return player;
    });

    public void CreateEffect(string Name)
    {
        if (singleEffects.ContainsKey(Name) || EffectsBank.Instance.SingleAudioEffects.Find(e => e.Name == Name) is not { } settings) return;
        var player = fxPlayer.Create(Object);
        if (player.Get<Speaker>() is not { } speaker) return;
        (speaker.Sound, speaker.Volume, speaker.Loop) = (Media.Find<Sound>(settings.Clip), settings.Volume, false);
        speaker.Play();
        var effect = player.Add<SingleAudioEffect>(e => (e.Name, e.Timeout) = (Name, settings.Timeout));
        effect.OnRemove += OnEffectRemove;
        singleEffects[Name] = effect;
    }

    public void OnEffectRemove(SingleAudioEffect effect) => singleEffects.Remove(effect.Name);
}
