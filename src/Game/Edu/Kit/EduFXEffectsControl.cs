namespace Game.Edu.Kit;

public enum EduFXEffectType { None, RightAction, WrongAction, LevelComplete, Confetti, RedLight }

/// <summary>Effects that are seen everywhere: confetti, or a red light that blinks over the picture.</summary>
public sealed class EduFXEffectsControl : Component
{
    const float Blink = 0.4f;

    /// <summary>Effects that stand where they are seen.</summary>
    public Dictionary<EduFXEffectType, ParticleSource> Effects { get; } = [];
    public EduBlinkingImage? redLightEffect { get; set; }

    public void PlayGlobalEffect(EduFXEffectType type)
    {
        if (type == EduFXEffectType.RedLight) redLightEffect.Alive()?.ChangeColorByCurve(Color.White, Blink, false, null);
        if (Effects.GetValueOrDefault(type).Alive() is not { } effect) return;
        effect.Object.Active = true;
        effect.Play();
    }
}
