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
            if (color is not null) Tint(value ? color.BlockedColor : color.ActiveColor);
        }
    }

    public bool IsPainted => color is { index: > 0 };
    public bool IsChanged() => changed;
    public void SetUnchanged() => changed = false;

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
        if (color is not null) Tint(color.ActiveColor);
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
