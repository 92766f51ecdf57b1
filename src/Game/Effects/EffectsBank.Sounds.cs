namespace Game.Effects;

/// <param name="Timeout">Seconds after its end before it can be played again.</param>
public sealed record SingleAudioEffectParams(string Name, string Clip, float Timeout = 0, float Volume = 1);

public sealed partial class EffectsBank
{
    /// <summary>Sounds that are played only once at a time, however many things want to play them.</summary>
    public List<SingleAudioEffectParams> SingleAudioEffects { get; } =
    [
        new("Star", Sounds.Star_1, 0.05f), new("Sparkle", Sounds.Sparkle, 0.2f), new("Pop", Sounds.Pop_1), new("Bubble", Sounds.Bubble_1, 0.05f),
        new("Splash", Sounds.Splash, 0.1f), new("Drop", Sounds.Drop_1, 0.05f), new("Thud", Sounds.Thud_1, 0.1f), new("Boing", Sounds.Boing_1, 0.1f),
        new("Whoosh", Sounds.Whoosh_1, 0.1f), new("Right", Sounds.Right, 0.2f), new("Wrong", Sounds.Wrong, 0.2f), new("Win", Sounds.Win, 1),
        new("Twirl", Sounds.Whoosh_2, Volume: 0.25f),
    ];
}
