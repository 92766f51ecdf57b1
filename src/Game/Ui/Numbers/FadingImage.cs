namespace Game.Ui.Numbers;

/// <summary>Lets its picture grow and fade, and removes it.</summary>
public sealed class FadingImage : Component
{
    Image image = null!;
    Vector3 baseScale;
    float timer;

    public float timerMax { get; set; } = 0.5f;
    public float maxScale { get; set; } = 4;
    /// <summary>How much the picture lets shine through, at the end and at the beginning.</summary>
    public float startAlpha { get; set; } = 0.8f;
    public float endAlpha { get; set; }

    public override void OnStart() => (image, baseScale, timer) = (Object.Get<Image>()!, Object.LocalScale, timerMax);

    public override void OnFrame()
    {
        timer -= Clock.Delta;
        var share = Calc.Clamp01(1 - timer / timerMax);
        image.Tint = image.Tint with { A = 1 - Calc.Lerp(startAlpha, endAlpha, 1 - share) };
        Object.LocalScale = baseScale * Calc.Lerp(1, maxScale, share);
        if (share >= 1) Object.Destroy();
    }
}
