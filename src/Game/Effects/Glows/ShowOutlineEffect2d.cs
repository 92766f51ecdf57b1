namespace Game.Effects.Glows;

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
