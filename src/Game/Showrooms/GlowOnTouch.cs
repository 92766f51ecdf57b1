namespace Game.Showrooms;

/// <summary>Shines around its whole shape while it is held, and for a moment after.</summary>
public sealed class GlowOnTouch : Component, IPress
{
    IReadOnlyList<Sprite> _parts = [];

    public Color Color { get; set; } = Color.Of("#FFF3B0");

    public override void OnStart()
    {
        // Little things inside the shape, like windows, have no edge of their own.
        _parts = [.. Object.AllBelow<Sprite>().Where(s => s.DrawnSize.X > 0.5f)];
        foreach (var part in _parts) part.OutlineWidth = 0.1f;
    }

    public void OnPress(Touch touch) => Object.Value(0, 1, 0.12f, Show);
    public void OnRelease(Touch touch) => Object.Value(1, 0, 0.9f, Show).Ease(Ease.SineIn);

    void Show(float share)
    {
        foreach (var part in _parts) part.Outline = Color.Fade(share);
    }
}
