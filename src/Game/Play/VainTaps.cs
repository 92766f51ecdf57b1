namespace Game.Play;

/// <summary>
/// Counts taps in a row. Small children tap what wants to be dragged, again and again, and each tap begins the quiet time anew, so that no help would ever come.
/// </summary>
public sealed class VainTaps
{
    const int Enough = 3;
    /// <summary>A finger that stays so near to where it came down, in pixels, has dragged nothing.</summary>
    const float Near = 40;

    Vector3 from;
    int taps;

    /// <summary>True from the third tap on, until the child drags something. To be asked in each frame, or in each step.</summary>
    public bool Many()
    {
        if (Hands.Down) from = Hands.Pointer;
        var drags = (Hands.Held || Hands.Up) && Vector3.Distance(from, Hands.Pointer) > Near;
        if (drags) taps = 0;
        else if (Hands.Up) taps++;
        return taps >= Enough;
    }

    public void Forget() => taps = 0;
}
