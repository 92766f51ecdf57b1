namespace Game.Ui.Progress;

/// <summary>A bar that fills from the left.</summary>
public sealed class LoadingBarControl : Component
{
    float loadBarWidth = -1;

    /// <summary>The part that grows. It is never narrower than its height, so that its round ends stay round.</summary>
    public Box maskRect { get; set; } = null!;
    public Box? backRect { get; set; }
    /// <summary>As wide as the full bar.</summary>
    public Box baseBarRect { get; set; } = null!;

    public float Progress { get; set { field = value; Resize(); } }

    public override void OnStart() => UpdateRect();

    /// <summary>Measures the bar again.</summary>
    public void UpdateRect()
    {
        loadBarWidth = baseBarRect.Width;
        backRect?.Width = loadBarWidth;
        Resize();
    }

    void Resize()
    {
        if (loadBarWidth >= 0) maskRect.Width = MathF.Max(maskRect.Height, loadBarWidth * Calc.Clamp01(Progress));
    }
}
