namespace Game.Ui.Widgets;

/// <summary>Makes a picture as large as the screen, or a square by the longer side.</summary>
public sealed class UI_AutoSizeChanger : Component
{
    public bool isSquare { get; set; }
    public bool isReactangle { get; set; }
    /// <summary>For the square, as a share of the screen.</summary>
    public float squareOffcetInPercent { get; set; } = 1;

    public override void OnEnabled()
    {
        if (Object.Get<Box>() is not { } box) return;
        if (isSquare) box.Size = new(MathF.Max(MathF.Truncate(squareOffcetInPercent * Screen.Width), MathF.Truncate(squareOffcetInPercent * Screen.Height)));
        else if (isReactangle && box.Width > 0) box.Size *= Screen.Width / box.Width;
    }
}

/// <summary>A square frame for photos: four bars cover everything outside of the photo.</summary>
public sealed class FotoFrame : ComponentService
{
    bool inited;

    public Box canvas { get; set; } = null!;
    public Image left { get; set; } = null!;
    public Image right { get; set; } = null!;
    public Image up { get; set; } = null!;
    public Image down { get; set; } = null!;
    /// <summary>The side of the square, as a share of the height.</summary>
    public float hCoeff { get; set; } = 0.9f;

    public void ShowPanel(bool enable)
    {
        foreach (var bar in new[] { left, right, up, down }) bar.Object.Active = enable;
        if (!enable || inited) return;
        inited = true;
        var side = canvas.Height * hCoeff;
        var (beside, above) = ((canvas.Width - side) / 2, (canvas.Height - side) / 2);
        left.Box.Pin(0, 0).Size = new(beside, canvas.Height);
        right.Box.Pin(1, 0).Size = new(beside, canvas.Height);
        down.Box.Pin(0, 0, beside).Size = new(side, above);
        up.Box.Pin(0, 1, beside).Size = new(side, above);
    }

    /// <summary>The part of the screen that the photo shows, in pixels.</summary>
    public Rect GetFotoRect()
    {
        var side = hCoeff * Screen.Height;
        return new((Screen.Width - side) / 2, (Screen.Height - side) / 2, side, side);
    }
}
