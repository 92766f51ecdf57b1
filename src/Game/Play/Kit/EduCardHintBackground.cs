namespace Game.Play.Kit;

/// <summary>The plate below a thing, which a hint can tint for a while.</summary>
public sealed class EduCardHintBackground : Component
{
    Sprite? spriteRenderer;
    Tween? tinting;

    Sprite? Plate => spriteRenderer.Alive() ?? (spriteRenderer = Object.GetBelow<Sprite>(sleeping: true));

    /// <summary>The colour at rest.</summary>
    public Color mainColor { get; set; } = Color.White;
    /// <summary>Used when a call brings no curve of its own.</summary>
    public Curve curve { get; set; } = Curve.Soft();

    public void SetColor(Color color)
    {
        mainColor = color;
        SetColorBack();
    }

    /// <summary>Where the curve is 0 the plate has its own colour, where it is 1 the other one.</summary>
    /// <param name="ignoreTimeout">Follows a curve that is longer than 1 to its end.</param>
    public void ChangeColorByCurve(Color color, float time, bool ignoreTimeout, Curve? animationCurve)
    {
        if (Plate is not { } plate) return;
        tinting?.Stop();
        var shape = animationCurve ?? curve;
        var length = ignoreTimeout ? MathF.Max(1, shape.Length) : 1;
        tinting = Object.Value(0, length, time * length, share => plate.Tint = Mixed(color, Calc.Clamp01(shape.At(share)))).Ease(Ease.Linear);
    }

    Color Mixed(Color other, float share) => new(Calc.Lerp(mainColor.R, other.R, share), Calc.Lerp(mainColor.G, other.G, share), Calc.Lerp(mainColor.B, other.B, share));

    public void SetColorBack()
    {
        tinting?.Stop();
        Plate?.Tint = mainColor;
    }
}
