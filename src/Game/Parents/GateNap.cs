namespace Game.Parents;

/// <summary>
/// After three wrong numbers the padlock sleeps for a while, each time longer until somebody knows the number: so no child gets in by hammering. All gates
/// share it, and who closes one in between doesn't begin anew.
/// </summary>
public sealed class GateNap
{
    const int Tries = 3;
    /// <summary>In seconds. Longer than the last one no parent should have to wait, however long a child has hammered.</summary>
    const float First = 30, Longest = 600;

    double wakes;
    int wrong, naps;

    /// <summary>Seconds until it wakes up; 0 when it is awake.</summary>
    public int Left => (int)Math.Ceiling(Math.Max(0, wakes - Clock.RealNow));

    /// <summary>A wrong number. True when the padlock falls asleep over it.</summary>
    public bool Wrong()
    {
        if (++wrong < Tries) return false;
        wrong = 0;
        wakes = Clock.RealNow + Math.Min(Longest, First * Math.Pow(2, naps++));
        return true;
    }

    public void Forget() => (wakes, wrong, naps) = (0, 0, 0);
}
