namespace Engine.Walking;

/// <summary>Walkers that would bump into each other give way a little to the right, early, as people do on a pavement, and wait their turn where it is narrow.</summary>
static class Crowd
{
    const float Foresight = 1.5f;

    /// <param name="me">Who walks.</param>
    /// <param name="want">The speed that it would have alone.</param>
    /// <param name="left">What is left until it stops or leaps: the nearer, the less it minds others, or nobody could ever stand beside a friend.</param>
    public static Vector3 MakeWay(Walker me, Vector3 want, float left)
    {
        var (aside, pace) = (Vector3.Zero, 1f);
        var calm = Calc.Clamp01(left / (me.Radius * 4));
        foreach (var other in WalkRunner.Walkers)
        {
            if (ReferenceEquals(me, other)) continue;
            var way = other.Object.Position - me.Object.Position;
            var room = (me.Radius + other.Radius) * 1.15f;
            if (MathF.Abs(way.Y) > 1 || way.Length() > room + me.Speed * Foresight * 2) continue;
            way.Y = 0;
            var closing = want - other.Velocity;
            var when = Math.Clamp(Vector3.Dot(way, closing) / MathF.Max(closing.LengthSquared(), 1e-4f), 0, Foresight);
            var miss = way - closing * when;
            if (miss.Length() >= room || when == 0 && way.Length() >= room) continue;
            var right = Calc.Normal(new(way.Z, 0, -way.X));
            // Those who meet head-on both go to their right; else each keeps the side that it is on already.
            var side = Vector3.Dot(miss, right) > room * 0.3f ? -right : right;
            aside += side * (1 - miss.Length() / room * 0.7f) * (1 - when / Foresight);
            if (way.Length() < room) aside -= Calc.Normal(way) * (1 - way.Length() / room) * 1.5f;
            // Behind somebody who goes the same way one keeps one's distance.
            if (Vector3.Dot(Calc.Normal(way), Calc.Normal(want)) > 0.6f && Vector3.Dot(other.Velocity, want) > 0)
                pace = MathF.Min(pace, Math.Clamp((way.Length() / room - 0.7f) * 1.6f, 0.25f, 1));
        }
        return Vector3.Normalize(want * 1.01f + aside * (me.Speed * calm * 1.2f)) * want.Length() * float.Lerp(1, pace, calm);
    }

    /// <summary>Somebody has just taken off here: one after the other.</summary>
    public static bool BlocksLeap(Walker me)
    {
        foreach (var other in WalkRunner.Walkers)
            if (other.Jumping && (other.Object.Position - me.Object.Position).OnGround().Length() < (me.Radius + other.Radius) * 1.2f) return true;
        return false;
    }
}
