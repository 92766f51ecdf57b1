namespace Game.Effects;

/// <summary>
/// Draws a line around its object, to say "this one". Models get one line around all, flat pictures one each, unless they have a <see cref="FlatOutline"/>; light has no edge:
/// <c>toy.Add&lt;ShowOutlineEffect&gt;().ShowOutilneByCurve(Color.White, 1, false, null, 0);</c>
/// A line of a higher priority stays until a call of at least that priority hides it, or until its flash is over.
/// </summary>
public sealed class ShowOutlineEffect : Component
{
    const float Moment = 0.5f;

    Outline? outline;
    /// <summary>With the lines that they have themselves.</summary>
    List<(Sprite Picture, Color Own)> pictures = [];
    FlatOutline[] flat = [];
    Color color = Color.White;
    int lastCallPriority;
    Tween? pulse;

    /// <summary>A flash of a second, or without end.</summary>
    /// <param name="timeMax">The length of a curve; the usual flash doesn't need one.</param>
    /// <param name="ignoreTimeout">It pulses until it is hidden.</param>
    public void ShowOutilneByCurve(Color color, float timeMax, bool ignoreTimeout, Curve? animationCurve, int priority)
    {
        if (!Begin(color, priority)) return;
        if (ignoreTimeout || !Object.ActiveInTree) pulse = Object.Value(0, 1, 1, SetOutlineAlpha).Ease(Ease.SineBoth).Loop(back: true);
        else if (animationCurve is not null) pulse = Object.Value(0, 1, timeMax, SetOutlineAlpha).Ease(animationCurve).Then(Free);
        else pulse = Object.Value(0, 1, Moment, SetOutlineAlpha).Ease(Ease.SineBoth).Loop(back: true, times: 1).Then(Free);
    }

    /// <summary>A line that stays.</summary>
    public void ShowOutilne(Color color, int priority)
    {
        if (Begin(color, priority)) SetOutlineAlpha(color.A);
    }

    public void HideOutline(int priority)
    {
        if (priority < lastCallPriority) return;
        pulse?.Stop();
        SetOutlineAlpha(0);
        Free();
    }

    void Free() => lastCallPriority = 0;

    bool Begin(Color color, int priority)
    {
        if (priority < lastCallPriority) return false;
        pulse?.Stop();
        SetOutlineAlpha(0);
        (this.color, lastCallPriority) = (color, priority);
        // Games exchange pictures, so they are looked up each time.
        flat = [.. Object.AllBelow<FlatOutline>(sleeping: true)];
        pictures = [.. Object.AllBelow<Sprite>(sleeping: true).Where(picture => picture.Glow == 0 && picture.Object.GetAbove<FlatOutline>() is null).Select(picture => (picture, picture.Outline))];
        outline = Object.GetBelow<Outline>(sleeping: true);
        if (outline is null && Object.GetBelow<Model>(sleeping: true) is not null) outline = Object.Add<Outline>(o => o.Tint = Color.Clear);
        return true;
    }

    public void SetOutlineAlpha(float value)
    {
        var now = color with { A = value };
        outline.Alive()?.Tint = now;
        foreach (var line in flat) line.Alive()?.Color = now;
        foreach (var (picture, own) in pictures) picture.Alive()?.Outline = value > own.A ? now : own;
    }

    public override void OnDestroyed() => SetOutlineAlpha(0);
}
