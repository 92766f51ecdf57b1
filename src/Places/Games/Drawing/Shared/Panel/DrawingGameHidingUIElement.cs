namespace Places.Games.Drawing.Shared;

/// <summary>A part of the interface that slides out of the picture and back.</summary>
public sealed class DrawingGameHidingUIElement : Component, IPress
{
    const float speed = 2000;

    Vector2 desiredPosition;
    bool inited;

    /// <summary>Distances from its anchor.</summary>
    public Vector2 showPosition { get; set; }
    public Vector2 hidePosition { get; set; }
    /// <summary>True while a finger is on it.</summary>
    public bool IsActive { get; private set; }

    Box Box => Object.Get<Box>()!;

    public override void OnWake() => desiredPosition = showPosition;

    public void Init() => inited = true;

    public override void OnFrame()
    {
        if (!inited) return;
        var way = desiredPosition - Box.Anchored;
        var step = speed * Clock.Delta;
        Box.Anchored = way.Length() <= step ? desiredPosition : Box.Anchored + Vector2.Normalize(way) * step;
    }

    public void Show(bool show) => desiredPosition = show ? showPosition : hidePosition;
    public void HideInstant() => Box.Anchored = hidePosition;

    public void OnPress(Touch touch) => IsActive = true;
    public void OnRelease(Touch touch) => IsActive = false;
}
