namespace Engine.Animation;

/// <summary>Where one layer of one animator stands, and how it goes on.</summary>
sealed class LayerPlayer(Animator owner, PlanLayer plan)
{
    const int MostTurnsPerFrame = 10_000;

    readonly List<StateMark> _open = [];
    long _changes;

    public readonly PlanLayer Plan = plan;
    public float Weight = plan.Weight;
    public PlanState? State { get; private set; }
    /// <summary>Passes of the clip since the state began: 1.5 is the middle of the second.</summary>
    public double Passed { get; private set; }
    /// <summary>How strongly it also moves what is not its own; see <see cref="AnimatorPlan.WholeWhile"/>.</summary>
    public float Reach;
    /// <summary>Seconds in which the motion before melts into this one; read and cleared by whoever shows it.</summary>
    public float Melting = -1;

    /// <summary>What is heard and seen of the state now: one clip, several in a blend, none in an empty state.</summary>
    public readonly StatePlay Play = new(owner);

    /// <summary>Begins anew with the next frame. Marks that are still open are then left as by a transition, so that nobody waits for ever.</summary>
    public void Rewind()
    {
        _changes++;
        (State, Passed) = (null, 0);
    }

    /// <summary>The plan is taken away: whoever waits for the end of a state hears of it now.</summary>
    public void End()
    {
        Rewind();
        while (_open.Count > 0)
        {
            var mark = _open[^1];
            _open.RemoveAt(_open.Count - 1);
            owner.Tell(mark, entered: false);
        }
    }

    public void Run(float seconds)
    {
        if (State is null) Begin(Plan.States[0], 0, 0);
        // Judged before time passes, so that a trigger of this frame shows in this frame. Whoever was led somewhere by a condition
        // stays there for a frame: the game can answer before the next one is judged.
        if (State is not null && Open(Passed) is { } way) Follow(way);
        Play.Weigh();
        for (var turn = 0; seconds > 0 && State is not null; turn++) seconds = Pass(seconds, turn < MostTurnsPerFrame);
    }

    /// <summary>
    /// The way that is open now. What is asked for by a trigger comes before what merely follows: a gesture that begins in the very moment
    /// in which another one ends still takes its place, and nobody hears of an end.
    /// </summary>
    /// <param name="from">Where this piece of time began; a loop's timed way is open only when it ends at the way's moment.</param>
    Way? Open(double from)
    {
        var (state, values) = (State!, owner.Values);
        foreach (var way in state.Ways) if (way.When.HasTrigger && IsDue(way, from) && way.IsOpen(state, values)) return way;
        foreach (var way in Plan.Enters) if (way.IsOpen(state, values)) return way;
        foreach (var way in state.Ways) if (IsDue(way, from) && way.IsOpen(state, values)) return way;
        return null;
    }

    bool IsDue(Way way, double from) => way.After < 0 || (Play.Loop ? NextGate(way, from) == Passed : Passed >= way.After);

    /// <summary>Plays up to the next moment at which a way may open, at most to the end of the time; returns what is left of it.</summary>
    float Pass(float seconds, bool mayTurn)
    {
        var state = State!;
        var rate = owner.SpeedOf(state) / MathF.Max(Play.Length, 0.001f);
        if (rate <= 0)
        {
            Passed += (double)seconds * rate;
            if (!Play.Loop) Passed = Math.Max(0, Passed);
            return 0;
        }
        var from = Passed;
        var end = from + (double)seconds * rate;
        var gate = double.PositiveInfinity;
        if (mayTurn)
            foreach (var timed in state.Ways)
                if (timed.After >= 0 && timed.Goal is not null) gate = Math.Min(gate, NextGate(timed, from));
        if (Travel(from, Math.Min(end, gate), out var reached) && reached == gate && Open(from) is { } way) Follow(way);
        return reached >= end ? 0 : seconds - (float)((reached - from) / rate);
    }

    double NextGate(Way way, double from)
    {
        if (!Play.Loop) return from < way.After ? way.After : double.PositiveInfinity;
        // The hair's breadth keeps rounding from finding the same gate twice.
        return Math.Floor(from - way.After + 1e-9) + 1 + way.After;
    }

    /// <summary>Moves on and tells the events on the way, each once per pass. False when one of them led elsewhere.</summary>
    bool Travel(double from, double to, out double reached)
    {
        reached = to;
        var changes = _changes;
        var (events, loop) = (Play.Events, Play.Loop);
        if (events.Count > 0)
        {
            var last = loop ? Math.Floor(to) : 0;
            for (var pass = loop ? Math.Floor(from) : 0; pass <= last; pass++)
            {
                for (var i = 0; i < events.Count; i++)
                {
                    var (at, happened) = events[i];
                    var point = pass + at;
                    // The first moment of a pass belongs to the pass that begins, every other one to the time that leads up to it.
                    if (at == 0 ? point < from || point >= to : point <= from || point > to) continue;
                    owner.Travel(Play, Passed, point);
                    Passed = point;
                    owner.Raise(happened);
                    if (_changes == changes) continue;
                    reached = point;
                    return false;
                }
            }
        }
        owner.Travel(Play, Passed, to);
        Passed = to;
        return true;
    }

    void Follow(Way way)
    {
        way.When.Consume(owner.Values);
        Begin(way.Goal!, 0, way.Blend);
    }

    /// <summary>
    /// The state changes first, then the marks hear of it; each may lead on to yet another state, and then the rest of this change is void.
    /// </summary>
    public void Begin(PlanState state, double at, float melting)
    {
        var change = ++_changes;
        (State, Passed, Melting) = (state, at, melting);
        Play.Take(state);
        while (change == _changes && _open.FindIndex(m => !state.Has(m.GetType())) is var gone and >= 0)
        {
            var mark = _open[gone];
            _open.RemoveAt(gone);
            owner.Tell(mark, entered: false);
        }
        foreach (var mark in state.Marks)
        {
            if (change != _changes) return;
            _open.RemoveAll(m => m.GetType() == mark.GetType());
            _open.Add(mark);
            owner.Tell(mark, entered: true);
        }
    }

    /// <summary>The open mark of that class, for whoever reports its end by hand.</summary>
    public StateMark? Close(Type mark)
    {
        var at = _open.FindIndex(m => m.GetType() == mark);
        if (at < 0) return null;
        var closed = _open[at];
        _open.RemoveAt(at);
        return closed;
    }
}
