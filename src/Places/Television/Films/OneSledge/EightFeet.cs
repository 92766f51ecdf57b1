using Game.Video;

namespace Places.Television.Films.OneSledge;

/// <summary>A snowball that stands and runs on the feet of those who are in it.</summary>
public sealed class EightFeet : Component
{
    const float Small = 0.62f, Foot = 1.2f * Small, Apart = 0.4f, Stride = 0.2f, Lift = 0.3f, Round = 1.95f;

    /// <summary>From left to right, two for each friend.</summary>
    public SceneObject[] Feet { get; set; } = [];
    public SceneObject[] Legs { get; set; } = [];
    public SceneObject Ball { get; set; } = null!;
    /// <summary>How many friends have put their feet out.</summary>
    public Dial Out { get; set; } = null!;
    /// <summary>How high the ball is carried, and how deep below it the ground is.</summary>
    public Dial High { get; set; } = null!;
    public Dial Deep { get; set; } = null!;
    /// <summary>Steps that were made so far.</summary>
    public Dial Steps { get; set; } = null!;

    public override void OnLateFrame()
    {
        var runs = Steps.Now % 1 is > 0.001f and < 0.999f ? 1 : 0;
        var high = High.Now + 0.12f * runs * MathF.Abs(MathF.Sin(Steps.Now * MathF.Tau));
        Ball.LocalPosition = Ball.LocalPosition with { Y = high };
        for (var i = 0; i < Feet.Length; i++)
        {
            var step = Steps.Now * MathF.Tau + i * MathF.PI * 0.75f;
            var x = (i - 3.5f) * Apart + runs * Stride * MathF.Cos(step);
            // The outer legs are longer, because the ball is round.
            var hip = high + 0.25f + Round - MathF.Sqrt(Round * Round - x * x);
            var ground = runs * Lift * MathF.Max(0, MathF.Sin(step)) - Deep.Now;
            var sole = Calc.Lerp(hip, ground, Calc.Clamp01(Out.Now - i / 2));
            Feet[i].LocalPosition = new(x, sole + Foot, Feet[i].LocalPosition.Z);
            Legs[i].LocalPosition = new(x, hip, Legs[i].LocalPosition.Z);
            Legs[i].LocalScale = new(Small, MathF.Max(0, hip - sole - Foot * 0.7f), 1);
        }
    }
}
