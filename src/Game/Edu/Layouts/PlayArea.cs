namespace Game.Edu.Layouts;

/// <summary>
/// The part of the picture in which the child plays: to the right of the host and his guest, below the buttons. Layouts are drawn for 14 units of width; on narrow screens all of
/// it is smaller.
/// </summary>
static class PlayArea
{
    const float HostEnds = 0.28f, Edge = 0.97f, Drawn = 14;

    /// <summary>Half the width of a board that is 10.8 high.</summary>
    public static float Side => 5.4f * Screen.Width / Screen.Height;
    public static float Width => (Edge - HostEnds) * 2 * Side;
    public static float Middle => (Edge + HostEnds - 1) * Side;
    public static float Scale => MathF.Min(1, Width / Drawn);
}
