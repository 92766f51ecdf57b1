namespace Game.Effects.Painters;

/// <summary>A line between two dots of a drawing.</summary>
public sealed class LineObject : EffectItem
{
    public Sprite spriteRenderer { get; set; } = null!;
    public Picture? defaultSpr { get; set; }
    public Picture? selectedSpr { get; set; }
    public Picture? debugSpr { get; set; }
    public Color spriteColor { get; set; } = Color.White;

    public void Select(bool enable) => spriteRenderer.Picture = enable ? selectedSpr : defaultSpr;
    public void Debug(bool enable) => spriteRenderer.Picture = enable ? debugSpr : defaultSpr;

    /// <summary>Fades in half a second.</summary>
    public void Hide()
    {
        spriteColor = spriteColor.Fade(1);
        StopEffects();
        effectCoroutine = EffectsUtility.EffectCallback(2, (share, _) => spriteRenderer.Tint = spriteColor = spriteColor.Fade(1 - share));
    }
}
