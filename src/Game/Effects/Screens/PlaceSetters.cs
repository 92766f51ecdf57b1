namespace Game.Effects.Screens;

// Places. Curves go from the narrowest screen (0) to the widest (1); an axis without a curve stays as it is.

public sealed class ScreenResolutionPosSetter : ScreenSetterOnEnable
{
    public (Curve? X, Curve? Y, Curve? Z) Curves { get; set; }

    public override void Apply() => Place.Put(Object, Axes(Curves, ScreenShare.Wide, Object.Position));
}

public sealed class ScreenResolutionAnchoredPosSetter : ScreenSetterOnEnable
{
    public (Curve? X, Curve? Y, Curve? Z) Curves { get; set; }

    public override void Apply() => Object.Get<Box>()?.Anchored = Axes(Curves, ScreenShare.Wide, Object.Get<Box>()!.Anchored.Deep()).Flat();
}

public sealed class ScreentResolutionPositionSetter : ScreenSetter
{
    public Curve? curveX { get; set; }

    public override void Apply() => Object.Position = Object.Position with { X = Axis(curveX, ScreenShare.AlmostWide, Object.Position.X) };
}

public sealed class ScreenResolutionPositionSetter_curve : ScreenSetterOnEnable
{
    public Curve? curveX { get; set; }

    public override void Apply() => Place.Put(Object, Object.Position with { X = Axis(curveX, ScreenShare.Usual, Object.Position.X) });
}

/// <summary>Moves its object away from the middle.</summary>
public sealed class ScreenResolutionPositionSetter_legacy : ScreenSetter
{
    float? xStart;

    public override void Apply()
    {
        xStart ??= Object.Position.X;
        Place.Put(Object, Object.Position with { X = xStart.Value * ScreenShare.UsualMultiplier });
        Log.Info($"ScreenResolutionPositionSetter: object {Object.Name} update start pos {Object.Position}");
    }
}

/// <summary>One place for each of some shapes; the nearest one counts.</summary>
public sealed class ScreenResolutionPositionSetterWithPresets : ScreenSetter
{
    public List<float> resolutions { get; set; } = [1.33f, 1.6f, 1.77f];
    public List<float> sizes { get; set; } = [0, 0, 0];

    public override void Apply()
    {
        var nearest = resolutions.MinBy(resolution => MathF.Abs(resolution - ScreenShare.Aspect));
        Object.Position = Object.Position with { X = sizes[resolutions.IndexOf(nearest)] };
    }
}

static class Place
{
    /// <summary>A thing that can be dragged comes back here.</summary>
    public static void Put(SceneObject thing, Vector3 place)
    {
        thing.Position = place;
        if (thing.Get<EduDraggableMover>() is not null) thing.Get<IEduAnimated>()?.SetStartPosition(place);
    }
}
