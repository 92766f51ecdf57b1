namespace Engine.Walking;

/// <summary>
/// Finds its way over the <see cref="WalkFloor"/>s and says where its object should be next. It goes there by itself, or, with <see cref="Leads"/> off,
/// waits for whoever moves the object, such as an animation's root motion that copies <see cref="NextPosition"/>.
/// A wish that can't be reached means the nearest point that can. Several walkers make way for each other.
/// </summary>
public sealed class Walker : Component
{
    /// <summary>Who is switched on beside the floor steps onto it, if it is this near.</summary>
    const float SnapDistance = 2;

    Route? _route;
    Vector3? _wish;
    int _leg;
    long _version;
    float _patience, _leap;
    Vector3 _from;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 1.5f;
    public float Acceleration { get; set; } = 8;
    /// <summary>Degrees a second with which it turns to where it goes; 0 leaves turning to others.</summary>
    public float TurnSpeed { get; set; } = 480;
    public float Radius { get; set; } = 0.25f;
    /// <summary>It has arrived when no more than this remains.</summary>
    public float StopDistance { get; set; }
    /// <summary>Stands still and keeps its wish.</summary>
    public bool Stopped { get; set; }
    /// <summary>Whether it moves its object itself.</summary>
    public bool Leads { get; set; } = true;

    /// <summary>Where it wants to go; null for nowhere. The way is known at once.</summary>
    public Vector3? Destination
    {
        get => _wish;
        set
        {
            if (value == _wish && _route is not null) return;
            (_wish, _route) = (value, null);
            if (value is not null) Stopped = false;
        }
    }

    /// <summary>What is left of the way, along its bends; 0 on arrival, also where a wish beyond reach ends.</summary>
    public float Remaining
    {
        get
        {
            if (_wish is null || !On || Way() is not { } legs) return 0;
            var (at, sum) = (Object.Position, 0f);
            for (var i = _leg; i < legs.Count; i++)
            {
                sum += Vector3.Distance(at, legs[i].Point);
                at = legs[i].Point;
            }
            return sum;
        }
    }

    public bool Arrived => _wish is not null && Remaining <= MathF.Max(StopDistance, 1e-3f);

    /// <summary>Where the object should be after this frame.</summary>
    public Vector3 NextPosition { get; private set; }
    public Vector3 Velocity { get; private set; }
    /// <summary>Whether there is a floor under it.</summary>
    public bool OnFloor { get; private set; }
    /// <summary>In the air between two floors, for whoever plays the leap.</summary>
    public bool Jumping => _leap > 0;

    /// <summary>The points still ahead, for drawing and for tests.</summary>
    public IReadOnlyList<Vector3> Corners => Way() is { } legs ? [.. legs.Skip(_leg).Select(l => l.Point)] : [];

    internal override void Attach()
    {
        WalkRunner.Walkers.Add(this);
        (_route, _leap, Velocity) = (null, 0, Vector3.Zero);
        OnFloor = WalkFloor.Nearest(Object.Position, SnapDistance, out var place);
        if (OnFloor) Object.Position = place;
        NextPosition = Object.Position;
    }

    internal override void Detach() => WalkRunner.Walkers.Remove(this);

    List<Route.Leg>? Way()
    {
        if (_wish is not { } wish) return null;
        // A world in motion is looked at anew a few times a second, and never in the middle of a leap.
        if (_route is null || _version != WalkRunner.Version && _patience <= 0 && !Jumping)
        {
            (_route, _leg) = (new(Object.Position, wish, Radius, Object), 0);
            (_version, _patience) = (WalkRunner.Version, 0.2f);
        }
        return _route.Legs;
    }

    internal void Go(float seconds)
    {
        _patience -= seconds;
        NextPosition = Object.Position;
        if (Way() is not { Count: > 0 } legs || Stopped) Velocity = Vector3.Zero;
        else if (_leg < legs.Count && legs[_leg].Jump) Leap(legs[_leg], seconds);
        else Step(legs, seconds);
        if (Leads && NextPosition != Object.Position) Object.Position = NextPosition;
        var ahead = Velocity with { Y = 0 };
        if (TurnSpeed > 0 && ahead.Length() > 0.05f) Object.Turn = Turns.Towards(Object.Turn, Turns.Look(ahead), TurnSpeed * seconds);
    }

    void Step(List<Route.Leg> legs, float seconds)
    {
        var at = Object.Position;
        var stride = Speed * seconds;
        // Corners that no longer hide the next one are left out, but a leap begins exactly at its edge.
        while (_leg < legs.Count - 1 && !legs[_leg + 1].Jump && legs[_leg].Ground.Clear(at.OnGround(), legs[_leg + 1].Point.OnGround())) _leg++;
        var (goal, ground) = (legs[_leg].Point, legs[_leg].Ground);
        var way = (goal - at) with { Y = 0 };
        // Who is about to leap takes off where there is room.
        var leaps = _leg < legs.Count - 1 && legs[_leg + 1].Jump;
        if (_leg < legs.Count - 1 && way.Length() <= MathF.Max(stride, leaps ? Radius * 0.7f : 0))
        {
            if (leaps && Crowd.BlocksLeap(this))
            {
                Velocity = Vector3.Zero;
                return;
            }
            if (!leaps) NextPosition = goal;
            _from = NextPosition;
            _leg++;
            return;
        }
        var left = Remaining - StopDistance;
        if (left <= stride || way.Length() <= stride)
        {
            NextPosition = left <= 0 ? at : StopDistance > 0 ? at + Calc.Normal(way) * left : goal;
            Velocity = Vector3.Zero;
            return;
        }
        // Slower towards the end, so that it does not stop like a stone.
        var want = Calc.Normal(way) * MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * left));
        want = Crowd.MakeWay(this, want, leaps ? way.Length() : left);
        Velocity = Calc.MoveTowards(Velocity, want, (left < Speed * 0.3f ? 4 : 1) * Acceleration * seconds);
        var next = (at + Velocity * seconds).OnGround();
        NextPosition = (ground.Free(next) ? next : ground.PushFree(next)).At(ground.Height);
    }

    void Leap(in Route.Leg leg, float seconds)
    {
        var way = leg.Point - _from;
        _leap += Speed * seconds / MathF.Max(way.Length(), 0.1f);
        Velocity = Calc.Normal(way) * Speed;
        // As a thrown ball flies: up to the top, then faster and faster.
        var top = MathF.Max(_from.Y, leg.Point.Y) + leg.Height;
        var (up, down) = (MathF.Sqrt(top - _from.Y), MathF.Sqrt(top - leg.Point.Y));
        var fall = up - (up + down) * MathF.Min(_leap, 1);
        NextPosition = Vector3.Lerp(_from, leg.Point, MathF.Min(_leap, 1)) with { Y = top - fall * fall };
        if (_leap < 1) return;
        (_leap, NextPosition) = (0, leg.Point);
        // The last leg stays the one that it stands on.
        _route!.Legs[_leg] = leg with { Jump = false };
    }
}
