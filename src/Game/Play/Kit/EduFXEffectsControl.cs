namespace Game.Play.Kit;

public enum EduFXEffectType { None, RightAction, WrongAction, LevelComplete, Confetti, RedLight }

/// <summary>The effects by which a game answers: confetti over the whole picture, sparks at a thing, a red light that blinks.</summary>
public sealed class EduFXEffectsControl : Component
{
    const float Blink = 0.4f;

    // Their builders put them where they are seen when nobody names a place.
    public Template? rightActionEffect { get; set; }
    public Template? wrongActionEffect { get; set; }
    public Template? levelCompleteEffect { get; set; }
    public Template? confettiEffect { get; set; }
    /// <summary>Effects without a place of their own in the game go under this.</summary>
    public SceneObject? levelCompleteEffectPlace { get; set; }
    public EduBlinkingImage? redLightEffect { get; set; }

    /// <summary>Plays it where it belongs in this scene.</summary>
    public void PlayGlobalEffect(EduFXEffectType effectType)
    {
        if (effectType != EduFXEffectType.RedLight) EduEffect.Show(GetEffect(effectType), null, levelCompleteEffectPlace);
        else
        {
            Log.Info("red light!!!");
            redLightEffect.Alive()?.ChangeColorByCurve(Color.White, Blink, false, null);
        }
    }

    /// <summary>Plays it at a place in the world. The red light has none.</summary>
    public void PlayLocalEffect(EduFXEffectType effectType, Vector3 position) => EduEffect.Show(GetEffect(effectType), position);

    public Template? GetEffect(EduFXEffectType effect) => effect switch
    {
        EduFXEffectType.RightAction => rightActionEffect,
        EduFXEffectType.WrongAction => wrongActionEffect,
        EduFXEffectType.LevelComplete => levelCompleteEffect,
        EduFXEffectType.Confetti => confettiEffect,
        _ => null
    };
}
