namespace Game.Effects;

/// <summary>Lets the text beside it come and go within a second.</summary>
public sealed class FadeTextEffect : Component
{
    public void FadeOut() => Object.FadeTo(0).Ease(Ease.Linear);
    public void FadeIn() => Object.FadeTo(1).Ease(Ease.Linear);
}
