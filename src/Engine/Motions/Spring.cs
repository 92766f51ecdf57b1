namespace Engine.Motions;

/// <summary>
/// A number on a spring: it moves fast to its goal, swings past it and comes to rest. The result doesn't depend on the length of the frames.
/// <code>height.Next(goal, Clock.Delta, swings: 2);</code>
/// </summary>
public struct Spring
{
    public float Value, Speed;

    /// <param name="swings">How often it swings in a second.</param>
    /// <param name="calm">With 0 it swings for ever, with 1 it doesn't swing past its goal.</param>
    public float Next(float goal, float seconds, float swings = 3, float calm = 0.25f)
    {
        var pace = swings * MathF.Tau;
        calm = Math.Clamp(calm, 0, 0.999f);
        var (fade, turn) = (pace * calm, pace * MathF.Sqrt(1 - calm * calm));
        var off = Value - goal;
        var side = (Speed + fade * off) / turn;
        var (sin, cos) = MathF.SinCos(turn * seconds);
        var left = MathF.Exp(-fade * seconds);
        Value = goal + left * (off * cos + side * sin);
        Speed = left * ((side * turn - fade * off) * cos - (off * turn + fade * side) * sin);
        return Value;
    }
}
