namespace Engine.Walking;

/// <summary>
/// Finds a way over the <see cref="WalkFloor"/>s and moves its object along it. With <see cref="Leads"/> off it only computes <see cref="NextPosition"/>, and
/// something else moves the object there, such as an animation.
/// When the goal can't be reached, it goes to the nearest point that can. Several walkers make way for each other.
/// </summary>
public sealed class Walker : Component
{
    /// <summary>A walker that is switched on beside the floor walks onto it if it is this near.</summary>
    const float SnapDistance = 2;

    Route? route;
    Vector3? wish;
    int leg;
    long version;
    float patience, leap;
    Vector3 from;

    /// <summary>Units per second.</summary>
    public float Speed { get; set; } = 1.5f;
    public float Acceleration { get; set; } = 8;
    /// <summary>Degrees per second at which it turns to where it goes; with 0 something else has to turn it.</summary>
    public float TurnSpeed { get; set; } = 480;
    public float Radius { get; set; } = 0.25f;
    /// <summary>It has arrived when it is this near to the goal.</summary>
    public float StopDistance { get; set; }
    /// <summary>Makes it stand still without forgetting its goal.</summary>
    public bool Stopped { get; set; }
    /// <summary>Whether it moves its object itself.</summary>
    public bool Leads { get; set; } = true;

    /// <summary>Where it should go, or null. The route is known as soon as this is set.</summary>
    public Vector3? Destination
    {
        get => wish;
        set
        {
            if (value == wish && route is not null) return;
            (wish, route) = (value, null);
            if (value is not null) Stopped = false;
        }
    }

    /// <summary>The remaining length of the route. It is 0 on arrival, also when the goal itself can't be reached.</summary>
    public float Remaining
    {
        get
        {
            if (wish is null || !On || Way() is not { } legs) return 0;
            var (at, sum) = (Object.Position, 0f);
            for (var i = leg; i < legs.Count; i++)
            {
                sum += Vector3.Distance(at, legs[i].Point);
                at = legs[i].Point;
            }
            return sum;
        }
    }

    public bool Arrived => wish is not null && Remaining <= MathF.Max(StopDistance, 1e-3f);

    /// <summary>Where the object should be after this frame.</summary>
    public Vector3 NextPosition { get; private set; }
    public Vector3 Velocity { get; private set; }
    /// <summary>Whether there is a floor under it.</summary>
    public bool OnFloor { get; private set; }
    /// <summary>True while it jumps from one floor to another, so that an animation can show it.</summary>
    public bool Jumping => leap > 0;

    internal override void Attach()
    {
        WalkRunner.Walkers.Add(this);
        (route, leap, Velocity) = (null, 0, Vector3.Zero);
        OnFloor = WalkFloor.Nearest(Object.Position, SnapDistance, out var place);
        if (OnFloor) Object.Position = Object.Position with { Y = place.Y };
        NextPosition = Object.Position;
    }

    internal override void Detach() => WalkRunner.Walkers.Remove(this);

    List<Route.Leg>? Way()
    {
        if (this.wish is not { } wish) return null;
        // When things around it move, it searches a new route a few times a second, but never during a jump.
        if (route is null || version != WalkRunner.Version && patience <= 0 && !Jumping)
        {
            (route, leg) = (new(Object.Position, wish, Radius, Object), 0);
            (version, patience) = (WalkRunner.Version, 0.2f);
        }
        return route.Legs;
    }

    internal void Go(float seconds)
    {
        patience -= seconds;
        NextPosition = Object.Position;
        if (Way() is not { Count: > 0 } legs || Stopped) Velocity = Vector3.Zero;
        else if (leg < legs.Count && legs[leg].Jump) Leap(legs[leg], seconds);
        else Step(legs, seconds);
        if (Leads && NextPosition != Object.Position) Object.Position = NextPosition;
        var ahead = Velocity with { Y = 0 };
        if (TurnSpeed > 0 && ahead.Length() > 0.05f) Object.Turn = Turns.Towards(Object.Turn, Turns.Look(ahead), TurnSpeed * seconds);
    }

    void Step(List<Route.Leg> legs, float seconds)
    {
        var at = Object.Position;
        var stride = Speed * seconds;
        // Skips corners when the next one is already visible. A jump, however, begins exactly at the edge.
        while (leg < legs.Count - 1 && !legs[leg + 1].Jump && legs[leg].Ground.Clear(at.OnGround(), legs[leg + 1].Point.OnGround())) leg++;
        var (goal, ground) = (legs[leg].Point, legs[leg].Ground);
        var way = (goal - at) with { Y = 0 };
        // A jump may begin a little before the edge, because others may stand there.
        var leaps = leg < legs.Count - 1 && legs[leg + 1].Jump;
        if (leg < legs.Count - 1 && way.Length() <= MathF.Max(stride, leaps ? Radius * 0.7f : 0))
        {
            if (leaps && Crowd.BlocksLeap(this))
            {
                Velocity = Vector3.Zero;
                return;
            }
            if (!leaps) NextPosition = goal;
            from = NextPosition;
            leg++;
            return;
        }
        var left = Remaining - StopDistance;
        if (left <= stride || way.Length() <= stride)
        {
            NextPosition = left <= 0 ? at : StopDistance > 0 ? at + Calc.Normal(way) * left : goal;
            Velocity = Vector3.Zero;
            return;
        }
        // It slows down towards the end and doesn't stop abruptly.
        var want = Calc.Normal(way) * MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * left));
        want = Crowd.MakeWay(this, want, leaps ? way.Length() : left);
        Velocity = Calc.MoveTowards(Velocity, want, (left < Speed * 0.3f ? 4 : 1) * Acceleration * seconds);
        var next = (at + Velocity * seconds).OnGround();
        if (!ground.Free(next)) next = ground.PushFree(next);
        // In a narrow place one edge pushes it over another.
        if (!ground.Free(next)) next = ground.Nearest(at.OnGround()) ?? next;
        // If a walker beside the floor were put onto it, it would knock over all who stand on its way.
        NextPosition = Calc.MoveTowards(at with { Y = ground.Height }, next.At(ground.Height), stride);
        // Whoever was switched on far away has come back by now.
        OnFloor = true;
    }

    void Leap(in Route.Leg leg, float seconds)
    {
        var way = leg.Point - from;
        leap += Speed * seconds / MathF.Max(way.Length(), 0.1f);
        Velocity = Calc.Normal(way) * Speed;
        // It flies like a thrown ball: up to the top, then down faster and faster.
        var top = MathF.Max(from.Y, leg.Point.Y) + leg.Height;
        var (up, down) = (MathF.Sqrt(top - from.Y), MathF.Sqrt(top - leg.Point.Y));
        var fall = up - (up + down) * MathF.Min(leap, 1);
        NextPosition = Vector3.Lerp(from, leg.Point, MathF.Min(leap, 1)) with { Y = top - fall * fall };
        if (leap < 1) return;
        (leap, NextPosition) = (0, leg.Point);
        // The last point stays in the list, because the walker stands there now.
        route!.Legs[this.leg] = leg with { Jump = false };
    }
}
