namespace Engine.Animation;

/// <summary>Plays one layer of one animator.</summary>
sealed class LayerPlayer(Animator owner, PlanLayer plan)
{
    const int MostTurnsPerFrame = 10_000;

    readonly List<StateMark> open = [];
    long changes;

    public readonly PlanLayer Plan = plan;
    public float Weight = plan.Weight;
    public PlanState? State { get; private set; }
    /// <summary>How often the clip was played since the state began: 1.5 is the middle of the second time.</summary>
    public double Passed { get; private set; }
    /// <summary>How strongly the layer also moves things outside its own list; see <see cref="AnimatorPlan.WholeWhile"/>.</summary>
    public float Reach;
    /// <summary>Seconds in which the last motion changes into this one, or -1. Whoever shows the motion reads and resets it.</summary>
    public float Melting = -1;

    /// <summary>What the current state plays: one clip, several in a blend, none in an empty state.</summary>
    public readonly StatePlay Play = new(owner);

    /// <summary>Starts again with the next frame. Marks that are still open are closed as by a transition, so that nobody waits for them for ever.</summary>
    public void Rewind()
    {
        changes++;
        (State, Passed) = (null, 0);
    }

    /// <summary>The plan is taken away. Whoever waits for the end of a state is told now.</summary>
    public void End()
    {
        Rewind();
        while (open.Count > 0)
        {
            var mark = open[^1];
            open.RemoveAt(open.Count - 1);
            owner.Tell(mark, entered: false);
        }
    }

    public void Run(float seconds)
    {
        if (State is null) Begin(Plan.States[0], 0, 0);
        // Checked before time passes, so that a trigger shows in the frame in which it was set. A state that was entered by a condition lasts
        // at least one frame: so the game can react before the next condition is checked.
        if (State is not null && Open(Passed) is { } way) Follow(way);
        Play.Weigh();
        for (var turn = 0; seconds > 0 && State is not null; turn++) seconds = Pass(seconds, turn < MostTurnsPerFrame);
    }

    /// <summary>
    /// Finds the transition that is possible now. One with a trigger comes before all others: a gesture that begins in the same moment
    /// in which another one ends still replaces it, and nobody is told about an end.
    /// </summary>
    /// <param name="from">Where this piece of time began. In a loop, a transition with a set time is possible only when the piece ends at that time.</param>
    Way? Open(double from)
    {
        var (state, values) = (State!, owner.Values);
        foreach (var way in state.Ways) if (way.When.HasTrigger && IsDue(way, from) && way.IsOpen(state, values)) return way;
        foreach (var way in Plan.Enters) if (way.IsOpen(state, values)) return way;
        foreach (var way in state.Ways) if (IsDue(way, from) && way.IsOpen(state, values)) return way;
        return null;
    }

    bool IsDue(Way way, double from) => way.After < 0 || (Play.Loop ? NextGate(way, from) == Passed : Passed >= way.After);

    /// <summary>Plays up to the next moment at which a transition may become possible, or to the end of the time. Returns the time that is left.</summary>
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
        // The tiny number keeps rounding errors from finding the same moment twice.
        return Math.Floor(from - way.After + 1e-9) + 1 + way.After;
    }

    /// <summary>Moves on and raises the events in between, each once for every time the clip is played. False when a listener changed the state.</summary>
    bool Travel(double from, double to, out double reached)
    {
        reached = to;
        var changes = this.changes;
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
                    // An event at the very begin of a clip belongs to the round that begins; any other one belongs to the time that leads up to it.
                    if (at == 0 ? point < from || point >= to : point <= from || point > to) continue;
                    if (happened.Once && pass > 0) continue;
                    owner.Travel(Play, Passed, point);
                    Passed = point;
                    owner.Raise(happened);
                    if (this.changes == changes) continue;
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
    /// The state changes first, then the marks are told. Each of them may change the state again; then the rest of this change is dropped.
    /// </summary>
    public void Begin(PlanState state, double at, float melting)
    {
        var change = ++changes;
        (State, Passed, Melting) = (state, at, melting);
        Play.Take(state);
        while (change == changes && open.FindIndex(m => !state.Has(m.GetType())) is var gone and >= 0)
        {
            var mark = open[gone];
            open.RemoveAt(gone);
            owner.Tell(mark, entered: false);
        }
        foreach (var mark in state.Marks)
        {
            if (change != changes) return;
            open.RemoveAll(m => m.GetType() == mark.GetType());
            open.Add(mark);
            owner.Tell(mark, entered: true);
        }
    }

    /// <summary>Closes the open mark of that class and returns it, for whoever reports its end by hand.</summary>
    public StateMark? Close(Type mark)
    {
        var at = open.FindIndex(m => m.GetType() == mark);
        if (at < 0) return null;
        var closed = open[at];
        open.RemoveAt(at);
        return closed;
    }
}
