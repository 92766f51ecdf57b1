using Game.Effects.Screens;

namespace Game.Play.Kit;

/// <summary>How far things may stand apart, compared with the narrowest screen. Exercises grow only up to a usual screen: wider ones show more of the place around.</summary>
public static class EduGamesScreenWidthUtility
{
    public static float GetXPosMultiplier() => ScreenShare.UsualMultiplier;
}
