namespace Game.Ui.Numbers;

/// <summary>Lets its picture grow and fade, and removes it.</summary>
public sealed class FadingImage : Component
{
    Image image = null!;
    Vector3 baseScale, basePlace;
    float timer;

    public float timerMax { get; set; } = 0.5f;
    public float maxScale { get; set; } = 4;
    /// <summary>How much the picture lets shine through, at the end and at the beginning.</summary>
    public float startAlpha { get; set; } = 0.8f;
    public float endAlpha { get; set; }
    /// <summary>What it is a copy of. It changes its picture with that, and is seen as long as that is.</summary>
    public Image? Original { get; set; }
    /// <summary>Digits with a common middle grow as one number. Without it each would grow over its neighbours.</summary>
    public Vector3? Middle { get; set; }

    public override void OnStart()
    {
        (image, baseScale, basePlace, timer) = (Object.Get<Image>()!, Object.LocalScale, Object.LocalPosition, timerMax);
        Follow();
    }

    void Follow()
    {
        if (Original.Alive() is { } original) (image.Picture, image.Enabled) = (original.Picture, original.Object.Active);
    }

    public override void OnFrame()
    {
        timer -= Clock.Delta;
        var share = Calc.Clamp01(1 - timer / timerMax);
        var growth = Calc.Lerp(1, maxScale, share);
        Follow();
        image.Tint = image.Tint with { A = 1 - Calc.Lerp(startAlpha, endAlpha, 1 - share) };
        Object.LocalScale = baseScale * growth;
        if (Middle is { } middle) Object.LocalPosition = middle + (basePlace - middle) * growth;
        if (share >= 1) Object.Destroy();
    }
}
