namespace Game.Effects;

/// <summary>Fits a layout to screens of any shape, from the old television's to the widest.</summary>
public static class ScreenWidthUtility
{
    /// <summary>The narrowest and the widest screen, as width to height.</summary>
    public static float resolutionMin { get; set; } = 1.33f;
    public static float resolutionMax { get; set; } = 2.28f;
    /// <summary>What they give; the shapes between them give something in between.</summary>
    public static float multiplierMin { get; set; } = 1;
    public static float multiplierMax { get; set; } = 1.71f;

    /// <summary>How much further apart things may stand than on the narrowest screen.</summary>
    public static float GetXPosMultiplier() =>
        Calc.Lerp(multiplierMin, multiplierMax, Calc.InverseLerp(resolutionMin, resolutionMax, (float)Screen.Width / Screen.Height));
}
