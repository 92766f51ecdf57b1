namespace Game.Edu.Kit;

public enum EduFXEffectType { None, RightAction, WrongAction, LevelComplete, Confetti, RedLight }

/// <summary>Effects that are seen everywhere: confetti, or a red light that blinks over the picture.</summary>
public sealed class EduFXEffectsControl : Component
{
    public Dictionary<EduFXEffectType, ParticleSource> Effects { get; } = [];

    public void PlayGlobalEffect(EduFXEffectType type)
    {
        if (Effects.GetValueOrDefault(type).Alive() is not { } effect) return;
        effect.Object.Active = true;
        effect.Play();
    }
}
