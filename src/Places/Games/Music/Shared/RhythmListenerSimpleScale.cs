namespace Places.Games.Music.Shared;

/// <summary>With each of its beats a thing takes the next size.</summary>
public sealed class RhythmListenerSimpleScale : RhythmListenerBase
{
    Vector3 baseScale, fromScale, toScale;
    int stage;
    float translateTime;

    /// <summary>Factors of its own size; at least one.</summary>
    public List<Vector3> scales { get; set; } = [Vector3.One];

    public override void OnStart()
    {
        base.OnStart();
        baseScale = Object.LocalScale;
        fromScale = toScale = baseScale * scales[0];
    }

    public override void DoAction()
    {
        stage = (stage + 1) % scales.Count;
        (fromScale, toScale, translateTime) = (toScale, baseScale * scales[stage], backTactTime);
    }

    public override void OnFrame()
    {
        translateTime = MathF.Max(translateTime - Clock.Delta, 0);
        var way = Calc.Clamp01(Ease.CubicBoth.At(1 - translateTime / backTactTime));
        Object.LocalScale = fromScale + (toScale - fromScale) * way;
    }
}
