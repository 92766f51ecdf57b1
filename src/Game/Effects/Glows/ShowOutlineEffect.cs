namespace Game.Effects.Glows;

/// <summary>
/// Flashes or shows the line around a thing. Parts of the game may want it at the same time: until it is hidden again, callers with a lower priority are ignored.
/// </summary>
public sealed class ShowOutlineEffect : Component
{
    const float Half = 0.5f;

    Tween? flash;
    int lastCallPriority;

    public Outline? Outline => field ??= Object.Get<Outline>() ?? Object.GetBelow<Outline>();
    public Color color { get; private set; }
    public bool isActive { get; private set; }

    /// <summary>Flashes once, or until it is hidden.</summary>
    /// <param name="ignoreTimeout">True: it goes on flashing. So it does when its object is switched off.</param>
    public void ShowOutilneByCurve(Color color, bool ignoreTimeout = false, int priority = 0)
    {
        if (!Accepts(priority)) return;
        (this.color, isActive, Enabled, Outline!.Enabled) = (color, true, true, true);
        if (ignoreTimeout || !Object.ActiveInTree) flash = Object.Value(0, 1, 1, SetOutlineAlpha).Ease(Ease.SineBoth).Loop(back: true);
        else flash = Object.Value(0, 1, Half, SetOutlineAlpha).Ease(Ease.SineBoth).Then(() => flash = Object.Value(1, 0, Half, SetOutlineAlpha).Ease(Ease.SineBoth));
    }

    public void ShowOutilne(Color color, int priority = 0)
    {
        if (!Accepts(priority)) return;
        (this.color, isActive, Enabled, Outline!.Enabled, Outline.Tint) = (color, false, true, true, color);
    }

    public void HideOutline(int priority = 0)
    {
        if (!Accepts(priority)) return;
        (isActive, Enabled, lastCallPriority) = (false, false, 0);
        SetOutlineAlpha(0);
    }

    public void SetOutlineAlpha(float value) => Outline?.Tint = color with { A = value };

    bool Accepts(int priority)
    {
        if (Outline is null || priority < lastCallPriority) return false;
        lastCallPriority = priority;
        flash?.Stop();
        return true;
    }
}

/// <summary>The line around a picture.</summary>
public sealed class ShowOutlineEffect2d : Component
{
    Sprite? sprite;
    Tween? pulse;

    public Color color { get; set; } = Color.White;

    public override void OnStart()
    {
        sprite = Object.Get<Sprite>();
        SetOutlineAlpha(0);
    }

    public void Pulse() => pulse = Object.Value(0, 1, 1, SetOutlineAlpha).Ease(Ease.SineBoth).Loop(back: true);
    public void EnableOutline() => Stay(1);
    public void DisableOutline() => Stay(0);

    void Stay(float alpha)
    {
        pulse?.Stop();
        SetOutlineAlpha(alpha);
    }

    public void SetOutlineAlpha(float value) => sprite?.Outline = color with { A = value };
}
