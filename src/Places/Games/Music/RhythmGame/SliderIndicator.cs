namespace Places.Games.Music.RhythmGame;

/// <summary>The strip on which the finger steers, and a mark for where he is.</summary>
public sealed class SliderIndicator : Component
{
    public SceneObject LeftPoint { get; set; } = null!;
    public SceneObject RightPoint { get; set; } = null!;
    public SceneObject Indicator { get; set; } = null!;
    /// <summary>Where a hand would hold the mark.</summary>
    public SceneObject Grip { get; set; } = null!;

    /// <param name="value">0 is the left end, 1 the right one.</param>
    public void SetProgress(float value) =>
        Indicator.Position = Indicator.Position with { X = float.Lerp(LeftPoint.Position.X, RightPoint.Position.X, Calc.Clamp01(value)) };
}

/// <summary>Slides to and fro for ever, to show how one steers.</summary>
public sealed class RhythmGameHint : Component
{
    float translateTime;
    Vector3 middle;
    bool toRight;

    public float amplitude { get; set; } = 150;
    public float translateTimeMax { get; set; } = 0.7f;

    public override void OnStart() => middle = Object.LocalPosition;

    public override void OnFrame()
    {
        if ((translateTime += Clock.Delta) >= translateTimeMax) (translateTime, toRight) = (0, !toRight);
        var way = Ease.CubicOut.At(translateTime / translateTimeMax) * 2 - 1;
        Object.LocalPosition = middle + new Vector3(amplitude * (toRight ? way : -way), 0, 0);
    }
}

/// <summary>A part of a hint that is seen only inside a frame.</summary>
public sealed class RhythmGameHidableHintElement : Component
{
    Image? image;

    public Box center { get; set; } = null!;

    public override void OnStart() => image = Object.Get<Image>();
    public override void OnFrame() => image?.Enabled = center.Contains(Object.Position);
}
