namespace Game.Ui;

/// <summary>Blinks softly while it is switched on: its picture comes in a second and goes in another.</summary>
public sealed class WinkingImage : Component
{
    /// <summary>What blinks; one of the two may be missing.</summary>
    public Image? image { get; set; }
    public Sprite? sprite { get; set; }

    public override void OnEnabled() => image?.Object.Active = true;
    public override void OnFrame() => Show(Calc.PingPong((float)(Clock.Now % 2), 1));
    public override void OnDisabled() => Show(0);

    void Show(float alpha)
    {
        image?.Tint = image.Tint.Fade(alpha);
        sprite?.Tint = sprite.Tint.Fade(alpha);
    }
}
