namespace Engine.Interface;

/// <summary>A value that is set by moving a handle along the control's box. A touch anywhere on the box brings the handle there.</summary>
public sealed class Slider : Control, IDrag
{
    public float Least { get; set { field = value; Value = Value; } }
    public float Most { get; set { field = value; Value = Value; } } = 1;
    /// <summary>Allows only whole numbers.</summary>
    public bool Whole { get; set; }
    /// <summary>Goes from the bottom to the top instead of from left to right.</summary>
    public bool Upright { get; set { field = value; Show(); } }

    /// <summary>Moves with the value; it must be directly below the slider.</summary>
    public Box? Handle { get; set { field = value; Show(); } }
    /// <summary>Is filled up to the handle.</summary>
    public Image? Filled { get; set { field = value; Show(); } }

    /// <summary>Every change is reported, also one made by code.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(Whole ? MathF.Round(value) : value, Least, MathF.Max(Least, Most));
            if (field == value) return;
            field = value;
            Show();
            Changed.Send(value);
        }
    }

    public Signal<float> Changed { get; set; } = new();

    /// <summary>The value as a share of its range, 0 to 1.</summary>
    public float Share => Calc.InverseLerp(Least, Most, Value);

    public Slider() => Softness = 0.03f;

    public override void OnWake() => Show();

    void Show()
    {
        if (Filled is { } filled) filled.Fill = Share;
        if (Handle is not { } handle) return;
        var anchor = Upright ? new Vector2(0.5f, Share) : new Vector2(Share, 0.5f);
        (handle.AnchorMin, handle.AnchorMax, handle.Anchored) = (anchor, anchor, Vector2.Zero);
    }

    private protected override void Press(Touch touch) => Follow(touch);
    void IDrag.OnDragStart(Touch touch) { }
    void IDrag.OnDragMove(Touch touch) => Follow(touch);
    void IDrag.OnDragEnd(Touch touch) { }

    void Follow(Touch touch)
    {
        var box = (Box)Object.Placer!;
        if (!Usable || box.FromScreen(touch.Position) is not { } place) return;
        var area = box.Area;
        Value = Calc.Lerp(Least, Most, Upright ? (place.Y - area.Y) / area.Height : (place.X - area.X) / area.Width);
    }
}
