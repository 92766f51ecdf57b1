namespace Places.Showrooms;

/// <summary>Shows a glowing outline while it is held, and for a moment after that.</summary>
public sealed class GlowOnTouch : Component, IPress
{
    IReadOnlyList<Sprite> parts = [];

    public Color Color { get; set; } = Color.Of("#FFF3B0");

    public override void OnStart()
    {
        // Small parts inside the shape, such as windows, get no outline.
        parts = [.. Object.AllBelow<Sprite>().Where(s => s.DrawnSize.X > 0.5f)];
        foreach (var part in parts) part.OutlineWidth = 0.1f;
    }

    public void OnPress(Touch touch) => Object.Value(0, 1, 0.12f, Show);
    public void OnRelease(Touch touch) => Object.Value(1, 0, 0.9f, Show).Ease(Ease.SineIn);

    void Show(float share)
    {
        foreach (var part in parts) part.Outline = Color.Fade(share);
    }
}
