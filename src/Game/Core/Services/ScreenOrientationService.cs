namespace Game.Core.Services;

/// <summary>Turns the screen as a state wants it.</summary>
public static class ScreenOrientationService
{
    public static IEnumerator<Wait> SetPortraitOrientation() => Set(ScreenTurn.Portrait);
    public static IEnumerator<Wait> SetLandscapeOrientation() => Set(ScreenTurn.Landscape);

    static IEnumerator<Wait> Set(ScreenTurn turn)
    {
        if (Screen.Turn == turn) yield break;
        Screen.Shape(turn);
        yield return Wait.Frame;
    }
}
