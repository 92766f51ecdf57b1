namespace Game.Effects.Screens;

// Sizes. Curves go from the narrowest screen (0) to the widest (1); an axis without a curve stays as it is.

public sealed class ScreenResolutionScaleSetter : ScreenSetter
{
    public (Curve? X, Curve? Y, Curve? Z) Curves { get; set; }

    /// <summary>Each from its size on the narrowest screen to that on the widest.</summary>
    public void Init(Vector2 rangeX, Vector2 rangeY, Vector2 rangeZ)
    {
        Curves = (Curve.Soft(rangeX.X, rangeX.Y), Curve.Soft(rangeY.X, rangeY.Y), Curve.Soft(rangeZ.X, rangeZ.Y));
        Apply();
    }

    public override void Apply()
    {
        Log.Info($"ScaleSetter: multipl = {ScreenWidthUtility.GetXPosMultiplier()}");
        Log.Info($"ScaleSetter: percent = {ScreenShare.AlmostWide}");
        Object.LocalScale = Axes(Curves, ScreenShare.AlmostWide, Object.LocalScale);
    }
}

/// <summary>Its curves tell the width itself, but height and depth as factors.</summary>
public sealed class ScreenResolutionScaleSetter_legacy : ScreenSetter
{
    Vector3? baseScale;

    public (Curve? X, Curve? Y, Curve? Z) Curves { get; set; }

    public override void Apply()
    {
        var scale = baseScale ??= Object.LocalScale;
        Object.LocalScale = new(Axis(Curves.X, ScreenShare.Usual, scale.X), scale.Y * Axis(Curves.Y, ScreenShare.Usual, 1), scale.Z * Axis(Curves.Z, ScreenShare.Usual, 1));
    }
}

/// <summary>For boxes of the interface. Its neighbours may need the size when they start, so it comes earlier.</summary>
public sealed class ScreenResolutionRectSizeSetter : ScreenSetter
{
    public Curve? widthCurve { get; set; }
    public Curve? heightCurve { get; set; }

    public override void OnWake() => Apply();
    public override void OnStart() { }
    public override void Apply() =>
        Object.Get<Box>()?.Size = new(Axis(widthCurve, ScreenShare.Wide, Object.Get<Box>()!.Width), Axis(heightCurve, ScreenShare.Wide, Object.Get<Box>()!.Height));
}

/// <summary>For pictures that can be stretched.</summary>
public sealed class ScreenResolutionSpriteSizeSetter_curve : ScreenSetter
{
    public Curve? curveX { get; set; }

    public override void Apply()
    {
        if (Object.Get<Sprite>() is { } sprite && sprite.DrawnSize is var size) sprite.DrawnSize = size with { X = Axis(curveX, ScreenShare.Usual, size.X) };
    }
}

/// <summary>Touch boxes grow with the distances between things.</summary>
public sealed class ScreenResolutionColliderSizeSetter : ScreenSetter
{
    public bool expandX { get; set; } = true;
    public bool expandY { get; set; } = true;
    public bool expandZ { get; set; } = true;

    Vector3? baseSize;

    public override void OnWake() => Apply();
    public override void OnStart() { }

    public override void Apply()
    {
        if (Object.Get<BoxShape>() is not { } box) return;
        var wider = ScreenShare.UsualMultiplier;
        box.Size = (baseSize ??= box.Size) * new Vector3(expandX ? wider : 1, expandY ? wider : 1, expandZ ? wider : 1);
    }
}

public sealed class ScreenResolutionColliderSizeSetter_curve : ScreenSetter
{
    public (Curve? X, Curve? Y, Curve? Z) Curves { get; set; }
    public (Curve? X, Curve? Y, Curve? Z) OffcetCurves { get; set; }

    public void Init(Vector3 minSize, Vector3 maxSize, Vector3 minOffcet, Vector3 maxOffcet)
    {
        (Curves, OffcetCurves) = (Between(minSize, maxSize), Between(minOffcet, maxOffcet));
        Apply();
        if (Object.Get<BoxShape>() is { } box) box.Center = Axes(OffcetCurves, ScreenShare.AlmostWide, box.Center);

        static (Curve?, Curve?, Curve?) Between(Vector3 min, Vector3 max) => (Curve.Soft(min.X, max.X), Curve.Soft(min.Y, max.Y), Curve.Soft(min.Z, max.Z));
    }

    public override void Apply()
    {
        if (Object.Get<BoxShape>() is { } box) box.Size = Axes(Curves, ScreenShare.AlmostWide, box.Size);
    }
}

public sealed class ScreenResolutionColliderSizeSetter_curve_legacy : ScreenSetter
{
    public (Curve? X, Curve? Y, Curve? Z) Curves { get; set; }

    public override void Apply()
    {
        if (Object.Get<BoxShape>() is { } box) box.Size = Axes(Curves, ScreenShare.Usual, box.Size);
    }
}
