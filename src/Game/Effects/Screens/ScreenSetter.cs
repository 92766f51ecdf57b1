namespace Game.Effects.Screens;

/// <summary>The shape of the screen as a share: 0 is as narrow as an old television, 1 as wide as screens get.</summary>
public static class ScreenShare
{
    public static float Aspect => (float)Screen.Width / Screen.Height;

    /// <summary>1 is the widest phone.</summary>
    public static float Wide => Of(1.71f);
    /// <summary>1 is nearly the widest phone.</summary>
    public static float AlmostWide => Of(1.7f);
    /// <summary>1 is already a usual screen.</summary>
    public static float Usual => Calc.InverseLerp(1, 1.3f, UsualMultiplier);

    /// <summary>How much further apart the things of an exercise stand than on a narrow screen: up to 1.3.</summary>
    public static float UsualMultiplier => Calc.Lerp(1, 1.3f, Calc.InverseLerp(1.33f, 1.77f, Aspect));

    static float Of(float widest) => Calc.InverseLerp(1, widest, ScreenWidthUtility.GetXPosMultiplier());
}

/// <summary>Fits something on its object to the shape of the screen, when it starts. Call <see cref="Apply"/> after you have changed the layout.</summary>
public abstract class ScreenSetter : Component
{
    public override void OnStart() => Apply();
    public abstract void Apply();

    protected static float Axis(Curve? curve, float share, float otherwise) => curve?.At(share) ?? otherwise;

    protected static Vector3 Axes((Curve? X, Curve? Y, Curve? Z) curves, float share, Vector3 otherwise) =>
        new(Axis(curves.X, share, otherwise.X), Axis(curves.Y, share, otherwise.Y), Axis(curves.Z, share, otherwise.Z));
}

/// <summary>The same, each time it is switched on.</summary>
public abstract class ScreenSetterOnEnable : ScreenSetter
{
    public override void OnStart() { }
    public override void OnEnabled() => Apply();
}
