namespace Game.Edu.Kit;

/// <summary>An image that appears in a colour for a moment. Its strength follows a curve.</summary>
public sealed class EduBlinkingImage : Component
{
    Image? image;
    Tween? blink;

    /// <summary>Used when a call brings no curve of its own.</summary>
    public Curve curve { get; set; } = Curve.Smooth((0, 0), (0.5f, 1), (1, 0));

    /// <param name="ignoreTimeout">It follows a curve that is longer than 1 to its end.</param>
    public void ChangeColorByCurve(Color color, float time, bool ignoreTimeout, Curve? animationCurve)
    {
        if ((image ??= Object.GetBelow<Image>(sleeping: true)) is not { } picture) return;
        blink?.Stop();
        var shape = animationCurve ?? curve;
        var length = ignoreTimeout ? MathF.Max(1, shape.Length) : 1;
        picture.Enabled = true;
        blink = Object.Value(0, length, time * length, share => picture.Tint = color with { A = shape.At(share) }).Ease(Ease.Linear);
        blink.Then(() => picture.Enabled = false);
    }
}
