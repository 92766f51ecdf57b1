namespace Engine.Walking;

/// <summary>Keeps walkers from bumping into each other: they step aside to the right early, as people do on a pavement, and wait where it is narrow.</summary>
static class Crowd
{
    const float Foresight = 1.5f;

    /// <param name="me">Who walks.</param>
    /// <param name="want">The speed that it would have if it were alone.</param>
    /// <param name="left">The distance until it stops or jumps. Near its goal it cares less about others, or nobody could ever stand beside a friend.</param>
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
            // Two who meet head-on both step to their right. Otherwise each stays on the side on which he already is.
            var side = Vector3.Dot(miss, right) > room * 0.3f ? -right : right;
            aside += side * (1 - miss.Length() / room * 0.7f) * (1 - when / Foresight);
            if (way.Length() < room) aside -= Calc.Normal(way) * (1 - way.Length() / room) * 1.5f;
            // He keeps his distance from somebody who walks in front of him in the same direction.
            if (Vector3.Dot(Calc.Normal(way), Calc.Normal(want)) > 0.6f && Vector3.Dot(other.Velocity, want) > 0)
                pace = MathF.Min(pace, Math.Clamp((way.Length() / room - 0.7f) * 1.6f, 0.25f, 1));
        }
        return Vector3.Normalize(want * 1.01f + aside * (me.Speed * calm * 1.2f)) * want.Length() * float.Lerp(1, pace, calm);
    }

    /// <summary>True when somebody has just jumped off here, because they jump one after the other.</summary>
    public static bool BlocksLeap(Walker me)
    {
        foreach (var other in WalkRunner.Walkers)
            if (other.Jumping && (other.Object.Position - me.Object.Position).OnGround().Length() < (me.Radius + other.Radius) * 1.2f) return true;
        return false;
    }
}
