namespace Engine.Core;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(0.5f);</c></summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, EndOfFrame, Seconds, RealSeconds, Until, Steps }

    internal readonly Kind What;
    internal readonly float Length;
    internal readonly object? Thing;

    Wait(Kind what, float length = 0, object? thing = null) => (What, Length, Thing) = (what, length, thing);

    /// <summary>Waits until the next frame, never only until later in the same one.</summary>
    public static Wait Frame => new(Kind.Frame);
    /// <summary>Waits until the end of this frame.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);
    /// <summary>Waits in real time, also while the clock's scale is 0.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);
    /// <summary>Waits until the condition is true. It is checked once a frame, from the next frame on.</summary>
    public static Wait Until(Func<bool> met) => new(Kind.Until, 0, met);
    /// <summary>Waits until these steps are done. Their first part runs at once.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, 0, steps);
    public static Wait For(Loading loading) => Until(() => loading.Done);
    public static Wait For(Routine routine) => Until(() => !routine.Running);
    /// <summary>Waits until the motion has ended or was stopped.</summary>
    public static Wait For(Tween motion) => Until(() => !motion.Running);
}

/// <summary>Steps of a component that are running.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    readonly Stack<IEnumerator<Wait>> steps = new(1);
    internal int Turn;  // a wait counts only while the routine is still at the same turn

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps.Push(steps);
    }

    public bool Running { get; private set; } = true;

    /// <summary>Ends it without running the remaining steps, nested ones included.</summary>
    public void Stop()
    {
        if (!Running) return;
        Running = false;
        Owner.Routines?.Remove(this);
        // Steps that are running right now can't be closed from inside; they are just not continued.
        if (!inside) Close();
    }

    bool inside;

    void Close()
    {
        while (this.steps.TryPop(out var steps)) steps.Dispose();
    }

    internal void Go()
    {
        Turn++;
        inside = true;
        var before = Calls.Owner;
        Calls.Owner = Owner;
        try
        {
            while (Running && this.steps.TryPeek(out var steps))
            {
                if (!steps.MoveNext()) { this.steps.Pop(); continue; }
                if (!Running) break;
                var wait = steps.Current;
                if (wait.What != Wait.Kind.Steps)
                {
                    Timetable.Add(this, wait);
                    return;
                }
                this.steps.Push((IEnumerator<Wait>)wait.Thing!);
            }
        }
        catch (Exception e) { Calls.Failed(Owner, e); }
        finally
        {
            inside = false;
            Calls.Owner = before;
        }
        Stop();
        Close();
    }
}

/// <summary>A call that was ordered for later.</summary>
public sealed class Delayed
{
    internal Living? Owner;
    internal Action? Call;
    internal float Every;

    public void Cancel() => Call = null;
}

/// <summary>One queue for the waits of all routines and for all delayed calls, sorted by time. What begins in a frame never ends in the same frame.</summary>
static class Timetable
{
    record struct Entry(double Due, long Number, long Frame, Wait.Kind What, object Who, int Turn, Func<bool>? Met);

    static readonly List<Entry> Waiting = [], Due = [], FrameEnds = [];
    static long number;

    public static Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.Gone || !owner.Object.ActiveInTree)
        {
            Log.Warning($"{owner} can't start a routine: its object is not active");
            routine.Stop();
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        routine.Go();
        return routine;
    }

    public static Delayed Later(Living owner, float seconds, Action call, float every = 0)
    {
        var delayed = new Delayed { Owner = owner, Call = call, Every = every };
        Add(delayed, 0, Wait.Kind.Seconds, Clock.Now + seconds);
        return delayed;
    }

    public static void Add(Routine routine, Wait wait)
    {
        if (wait.What == Wait.Kind.EndOfFrame)
            FrameEnds.Add(new(0, 0, 0, wait.What, routine, routine.Turn, null));
        else
            Add(routine, routine.Turn, wait.What, wait.What switch
            {
                Wait.Kind.Seconds => Clock.Now + wait.Length,
                Wait.Kind.RealSeconds => Clock.RealNow + wait.Length,
                _ => Clock.Now,
            }, wait.Thing as Func<bool>);
    }

    static void Add(object who, int turn, Wait.Kind what, double due, Func<bool>? met = null) =>
        Waiting.Add(new(due, ++number, Clock.Frame, what, who, turn, met));

    public static void Run()
    {
        const double tiny = 1e-6;  // rounding errors in the sum of many frames must not delay a wait by one frame
        Due.Clear();
        var kept = 0;
        for (var i = 0; i < Waiting.Count; i++)
        {
            var entry = Waiting[i];
            // A call may be ordered for hours later. When its owner is destroyed it must not keep him, and with him his scene, in memory until then.
            if (entry.Who is Routine r ? !r.Running || r.Turn != entry.Turn : entry.Who is Delayed { Call: null } or Delayed { Owner.Gone: true }) continue;
            var late = entry.What == Wait.Kind.RealSeconds ? Clock.RealNow - entry.Due : Clock.Now - entry.Due;
            if (entry.Frame < Clock.Frame && late >= -tiny) Due.Add(entry with { Due = Clock.Now - late });
            else Waiting[kept++] = entry;
        }
        Waiting.RemoveRange(kept, Waiting.Count - kept);
        Due.Sort(static (a, b) => a.Due != b.Due ? a.Due.CompareTo(b.Due) : a.Number.CompareTo(b.Number));
        foreach (var entry in Due)
        {
            if (entry.Who is Delayed delayed) Call(delayed, entry.Due);
            else if (entry.Who is Routine routine && routine.Running && routine.Turn == entry.Turn)
            {
                if (entry.Met is null || IsMet(routine, entry.Met)) routine.Go();
                else if (routine.Running) Waiting.Add(entry with { Frame = Clock.Frame });
            }
        }
    }

    static bool IsMet(Routine routine, Func<bool> met)
    {
        try { return met(); }
        catch (Exception e)
        {
            Calls.Failed(routine.Owner, e);
            routine.Stop();
            return false;
        }
    }

    static void Call(Delayed delayed, double due)
    {
        if (delayed.Call is not { } call || delayed.Owner is { Gone: true }) return;
        if (delayed.Every > 0) Add(delayed, 0, Wait.Kind.Seconds, due + delayed.Every);
        else delayed.Call = null;
        Calls.Guard(delayed.Owner as Component, call);
    }

    public static void EndFrame()
    {
        if (FrameEnds.Count == 0) return;
        var entries = FrameEnds.ToArray();
        FrameEnds.Clear();
        foreach (var entry in entries)
            if (entry.Who is Routine { Running: true } routine && routine.Turn == entry.Turn) routine.Go();
    }

    public static void Clear()
    {
        Waiting.Clear();
        FrameEnds.Clear();
        number = 0;
    }
}
