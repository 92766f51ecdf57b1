namespace Engine.Walking;

/// <summary>Walkers that would bump into each other give way a little to the right, early, as people do on a pavement.</summary>
static class Crowd
{
    const float Foresight = 1.5f;

    /// <param name="me">Who walks.</param>
    /// <param name="want">The speed that it would have alone.</param>
    /// <param name="left">What is left of its way: the nearer its goal, the less it minds others, or nobody could ever stand beside a friend.</param>
    public static Vector3 MakeWay(Walker me, Vector3 want, float left)
    {
        var aside = Vector3.Zero;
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
            if (way.Length() < room) aside -= Calc.Normal(way) * (1 - way.Length() / room);
        }
        return Vector3.Normalize(want + aside * (me.Speed * calm * 1.2f) + want * 0.01f) * want.Length();
    }
}
