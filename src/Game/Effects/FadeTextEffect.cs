namespace Game.Effects;

/// <summary>Fades the text beside it in and out within a second.</summary>
public sealed class FadeTextEffect : Component
{
    public void FadeOut() => Object.FadeTo(0).Ease(Ease.Linear);
    public void FadeIn() => Object.FadeTo(1).Ease(Ease.Linear);
}
