using Game.Ui;

namespace Game.Application.Services;

/// <summary>How a device can be held. A desktop's picture only has two shapes.</summary>
public enum ScreenOrientation { None, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight }

/// <summary>
/// Turns the screen and waits until it has turned, so that what is loaded afterwards finds the new measures:
/// <c>yield return Wait.For(ScreenOrientationService.SetPortraitOrientation());</c>
/// </summary>
public static class ScreenOrientationService
{
    /// <summary>Seconds. If the screen hasn't changed its width by then, we stop waiting.</summary>
    const float Patience = 1;

    /// <summary>The last saved orientation, which is used again after a temporary one.</summary>
    public static ScreenOrientation savedOrientation { get; private set; }

    public static Signal OrientationChanged { get; set; } = new();

    /// <summary>There are displays that refuse to be turned.</summary>
    internal static Action<ScreenTurn, float> Turn { get; set; } = Screen.Shape;

    static ScreenOrientation Current => Screen.Turn == ScreenTurn.Portrait ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft;

    public static ScreenOrientation GetSavedOrientation() => savedOrientation;
    public static IEnumerator<Wait> SetPortraitOrientation() => SetOrientation(ScreenOrientation.Portrait, 1, -1, true);
    public static IEnumerator<Wait> SetLandscapeOrientation() => SetOrientation(ScreenOrientation.LandscapeLeft, 1, -1, true);

    /// <summary>The delays are real seconds before and after the turn.</summary>
    public static IEnumerator<Wait> SetOrientation(ScreenOrientation orientation, float preDelay, float postDelay, bool saveOrientation)
    {
        if (saveOrientation) savedOrientation = orientation;
        Log.Info($"PRNT SetOrientation {orientation}, Screen.orientation: {Current}");
        if (IsUpright(orientation) == IsUpright(Current))
        {
            Log.Info("PRNT Same Orientation");
            yield break;
        }
        Log.Info($"PRNT pre waiting for {DefaultConverter.ToString(preDelay)}");
        yield return Wait.RealSeconds(preDelay);
        Log.Info($"PRNT pre waiting complete {DefaultConverter.ToString(preDelay)}");

        var width = Screen.Width;
        var (longSide, shortSide) = (MathF.Max(Screen.Width, Screen.Height), MathF.Min(Screen.Width, Screen.Height));
        Turn(IsUpright(orientation) ? ScreenTurn.Portrait : ScreenTurn.Landscape, longSide / shortSide);
        Log.Info("PRNT orientation changed");
        ServiceLocator.Resolve<UIService>()?.SetMatchFactor(orientation == ScreenOrientation.Portrait ? 0.5f : 1);
        if (postDelay > 0)
        {
            Log.Info($"PRNT post waiting for {DefaultConverter.ToString(postDelay)}");
            yield return Wait.RealSeconds(postDelay);
            Log.Info($"PRNT post waiting complete {DefaultConverter.ToString(postDelay)}");
        }

        for (var until = Clock.RealNow + Patience; Screen.Width == width && Clock.RealNow < until;)
        {
            Log.Info($"PRNT Screen.width {Screen.Width} w {width}");
            yield return Wait.Frame;
        }
        Log.Info($"PRNT out of while Screen.width {Screen.Width} w {width}");
        Log.Info($"PRNT SetOrientation complete {Current}");
        OrientationChanged.Send();
        yield return Wait.Frame;
    }

    static bool IsUpright(ScreenOrientation orientation) => orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;
}
