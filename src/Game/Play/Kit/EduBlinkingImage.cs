namespace Game.Play.Kit;

/// <summary>Gives the first picture of its object a colour whose strength follows a curve.</summary>
public abstract class EduBlinking<TPicture> : Component where TPicture : Component, ITinted
{
    TPicture? picture;
    Tween? blink;

    /// <summary>Used when a call brings no curve of its own.</summary>
    public Curve curve { get; set; } = Curve.Smooth((0, 0), (0.5f, 1), (1, 0));
    protected TPicture? Blinks => picture ??= Object.GetBelow<TPicture>(sleeping: true);

    /// <param name="ignoreTimeout">It follows a curve that is longer than 1 to its end, and then stays as it is.</param>
    public void ChangeColorByCurve(Color color, float time, bool ignoreTimeout, Curve? animationCurve)
    {
        if (Blinks is not { } shown) return;
        blink?.Stop();
        var shape = animationCurve ?? curve;
        var length = ignoreTimeout ? MathF.Max(1, shape.Length) : 1;
        shown.Enabled = true;
        blink = Object.Value(0, length, time * length, share => shown.Tint = color with { A = shape.At(share) }).Ease(Ease.Linear);
        if (!ignoreTimeout) blink.Then(Ended);
    }

    protected virtual void Ended() { }
    protected void Stop() => blink?.Stop();
}

/// <summary>An image that appears for a moment.</summary>
public sealed class EduBlinkingImage : EduBlinking<Image>
{
    protected override void Ended() => Blinks?.Enabled = false;
}

/// <summary>A picture of the world that takes on a colour for a moment.</summary>
public sealed class EduBlinkingSprite : EduBlinking<Sprite>
{
    public void SetColorBack()
    {
        Stop();
        Blinks?.Tint = Color.White;
    }
}
