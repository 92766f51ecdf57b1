namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>One pane of glass.</summary>
public sealed class TrianglesDrawGameSingleTriangle : Component
{
    /// <summary>Seconds until the pane itself has the new colour, which first grows over it.</summary>
    const float Dries = 0.25f;

    bool changed;

    public Sprite Pane { get; set; } = null!;
    public TrianglesGameBumpEffect BumpEffect { get; set; } = null!;
    /// <summary>The copy that takes a new colour first.</summary>
    public Sprite SecondTriangle { get; set; } = null!;
    /// <summary>None at first.</summary>
    public TrianglesDrawGameColorInfo? color { get; private set; }

    /// <summary>It can't be painted now.</summary>
    public bool Blocked
    {
        get;
        set
        {
            field = value;
            if (color is null) return;
            Tint(value ? color.BlockedColor : color.ActiveColor);
            Dusty = value && !IsPainted;
        }
    }

    public bool IsPainted => color is { index: > 0 };
    public bool IsChanged() => changed;
    public void SetUnchanged() => changed = false;

    /// <summary>One sees the garden through old dust, so nothing may lie over it.</summary>
    bool Dusty
    {
        set => (Pane.Picture, SecondTriangle.Enabled) = (Media.Find<Picture>(value ? Pictures.GlassDusty : Pictures.GlassPane), !value);
    }

    void Tint(Color tint) => Pane.Tint = SecondTriangle.Tint = tint;

    public void SetColorInstant(TrianglesDrawGameColorInfo color, bool change)
    {
        (this.color, changed) = (color, change);
        Tint(color.ActiveColor);
    }

    /// <returns>False when it has that colour already.</returns>
    public bool SetColorDynamic(TrianglesDrawGameColorInfo color, bool change)
    {
        changed = change;
        if (color == this.color) return false;
        this.color = color;
        SecondTriangle.Tint = color.ActiveColor;
        if (!Object.ActiveInTree) return true;
        BumpEffect.Bump();
        // It may have been painted again, or blocked, by then.
        After(Dries, () => { if (this.color == color && !Blocked) Pane.Tint = color.ActiveColor; });
        return true;
    }

    public void RestoreColor()
    {
        if (color is null) return;
        Tint(color.ActiveColor);
        Dusty = !IsPainted;
    }

    /// <summary>The sun stands behind the pane, and its light runs over the window in waves.</summary>
    public void Shine()
    {
        SecondTriangle.Glow = 1;
        StartRoutine(Shining());

        IEnumerator<Wait> Shining()
        {
            var place = Object.Parent!.LocalPosition + Object.LocalPosition;
            for (var time = 0f; ; time += Clock.Delta)
            {
                var wave = 0.5f + 0.5f * MathF.Sin(time * 2.2f - (place.X + place.Y) * 2.4f);
                SecondTriangle.Tint = color!.ActiveColor.Fade(Calc.Clamp01(time / 1.5f) * (0.1f + 0.4f * wave * wave));
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>It looks white, but remembers its colour.</summary>
    public void Clear()
    {
        Tint(Color.White);
        changed = false;
    }

    public TrianglesDrawGameSingleTriangleInfo GetInfo() => new() { colorIndex = color?.index ?? 0, changed = changed && IsPainted };

    /// <summary>It comes out of its lead and falls into the grass.</summary>
    public void Fall()
    {
        var (speed, spin) = (new Vector3(World.Looks.Float(-0.5f, 0.5f), World.Looks.Float(0.1f, 0.9f), 0), World.Looks.Float(-260, 260));
        Pane.Order += 3;
        StartRoutine(Falling());

        IEnumerator<Wait> Falling()
        {
            yield return Wait.Seconds(World.Looks.Float(0, 0.7f));
            for (var time = 0f; time < 1.4f; time += Clock.Delta)
            {
                speed.Y -= 5 * Clock.Delta;
                Object.LocalPosition += speed * Clock.Delta;
                Object.LocalAngles += new Vector3(0, 0, spin * Clock.Delta);
                yield return Wait.Frame;
            }
            Object.Active = false;
        }
    }
}
