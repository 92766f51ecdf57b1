namespace Game.Effects.Glows;

/// <summary>The thing begins to shine in a colour, or ceases to, a little in each frame. It rests as soon as the colour is reached: switch it on again to change it.</summary>
public sealed class GlowObjectCmd : Component
{
    Glow glow = null!;

    public Color GlowColor { get; set; } = Color.Clear;
    /// <summary>The share of the way to the new colour that it goes in a second.</summary>
    public float LerpFactor { get; set; } = 10;
    public Color CurrentColor { get; private set; } = Color.Clear;

    public override void OnStart()
    {
        glow = Object.Get<Glow>() ?? Object.Add<Glow>();
        glow.Tint = CurrentColor;
    }

    public override void OnFrame()
    {
        CurrentColor = Color.Lerp(CurrentColor, GlowColor, Calc.Clamp01(Clock.Delta * LerpFactor));
        // The last thousandth can't be seen.
        if ((CurrentColor.Vector - GlowColor.Vector).LengthSquared() < 1e-5f) (CurrentColor, Enabled) = (GlowColor, false);
        glow.Tint = CurrentColor;
    }
}

/// <summary>Two rays of light that turn against each other behind a thing.</summary>
public sealed class RotatingGlowEffectController : Component
{
    float alpha, goal;

    public Sprite? Sprite1 { get; set; }
    public Sprite? Sprite2 { get; set; }
    public float maxAlpha { get; set; } = 0.8f;
    /// <summary>In degrees per second.</summary>
    public float rotateSpeed { get; set; } = 30;
    /// <summary>It comes twice as fast as it goes.</summary>
    public float fadeSpeed { get; set; } = 2;

    public void Show() => goal = maxAlpha;
    public void Hide() => goal = 0;

    public override void OnFrame()
    {
        alpha = Calc.MoveTowards(alpha, goal, (goal > alpha ? fadeSpeed : 1) * Clock.Delta);
        if (Sprite1 is null || Sprite2 is null) return;
        Sprite1.Tint = Sprite2.Tint = Sprite1.Tint with { A = alpha };
        Sprite1.Object.TurnBy(0, 0, rotateSpeed * Clock.Delta);
        Sprite2.Object.TurnBy(0, 0, -rotateSpeed * Clock.Delta);
    }
}
