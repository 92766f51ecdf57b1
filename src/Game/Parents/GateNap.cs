namespace Game.Parents;

/// <summary>
/// After three wrong numbers the padlock sleeps for a while, each time twice as long until somebody knows the number: so no child gets in by hammering. All
/// gates share it.
/// </summary>
public sealed class GateNap
{
    /// <summary>In seconds.</summary>
    const float First = 30;

    double wakes;
    int naps;

    /// <summary>Seconds until it wakes up; 0 when it is awake.</summary>
    public int Left => (int)Math.Ceiling(Math.Max(0, wakes - Clock.RealNow));

    public void Begin() => wakes = Clock.RealNow + First * Math.Pow(2, naps++);

    public void Forget() => (wakes, naps) = (0, 0);
}
