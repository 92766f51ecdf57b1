namespace Game.Effects.Glows;

/// <summary>The line around a picture.</summary>
public sealed class ShowOutlineEffect2d : Component
{
    Sprite? sprite;
    Tween? pulse;

    public Color color { get; set; } = Color.White;

    public override void OnWake() => SetOutlineAlpha(0);

    /// <summary>The line comes and goes until one of the others is called.</summary>
    public void Pulse()
    {
        pulse?.Stop();
        pulse = Object.Value(0, 1, 1, SetOutlineAlpha).Ease(Ease.SineBoth).Loop(back: true);
    }

    public void EnableOutline() => Stay(1);
    public void DisableOutline() => Stay(0);

    void Stay(float alpha)
    {
        pulse?.Stop();
        SetOutlineAlpha(alpha);
    }

    public void SetOutlineAlpha(float value) => (sprite ??= Object.Get<Sprite>())?.Outline = color with { A = value };
}
