using Game.Effects;

namespace Game.Unplayed;

/// <summary>Puts the upper end of the side panel's column where it belongs on a screen of this shape.</summary>
public sealed class PuzzleGame_itemsPanelPivotPosSetter : Component
{
    /// <summary>The height, from a narrow screen (0) to a wide one (1).</summary>
    public Curve? curve { get; set; }

    /// <param name="minElemsCount">The counts don't matter yet: three things are always visible.</param>
    public void Init(int minElemsCount, int maxElemsCount, int elemsCount)
    {
        if (curve is null) return;
        Object.LocalPosition = Object.LocalPosition with { Y = curve.At(Calc.InverseLerp(1.3f, 1.7f, ScreenWidthUtility.GetXPosMultiplier())) };
    }
}
