using Engine.Interface;

namespace Engine.Core;

/// <summary>Decides in which order components wake, start, run and end.</summary>
static class Lives
{
    public static readonly Roster Steps = new(Hook.Step, c => c.OnStep());
    public static readonly Roster Frames = new(Hook.Frame, c => c.OnFrame());
    public static readonly Roster LateFrames = new(Hook.LateFrame, c => c.OnLateFrame());

    static readonly Queue<Action> FrameEnd = [];
    static List<Component> fresh = [], starting = [];
    static long serial;
    static int building;

    /// <summary>True inside the builder of a scene or template: nothing wakes there.</summary>
    public static bool Building => building > 0;

    /// <summary>Runs a builder and then wakes everything it made, before the caller goes on. <paramref name="made"/> is called between the two.</summary>
    public static T Build<T>(Func<T> builder, Action? made = null)
    {
        T built;
        var before = fresh.Count;
        building++;
        try { built = builder(); }
        catch
        {
            // What a failed builder has already made never wakes.
            fresh.RemoveRange(before, fresh.Count - before);
            throw;
        }
        finally { building--; }
        if (building > 0) return built;
        var parts = fresh;
        fresh = [];
        made?.Invoke();
        Rouse(parts);
        return built;
    }

    public static void Born(Component part)
    {
        part.Serial = ++serial;
        if (Building) fresh.Add(part);
        else Rouse([part]);
    }

    /// <summary>
    /// Wakes components that were never awake and switches on those that are enabled, by <see cref="OrderAttribute"/>. In a builder this waits until its end.
    /// </summary>
    public static void Rouse(List<Component> parts)
    {
        if (Building)
        {
            fresh.AddRange(parts.Where(p => p.Awake));
            return;
        }
        if (parts.Count > 1 && parts.Exists(p => Calls.Of(p.GetType()).Order != 0))
            parts = [.. parts.OrderBy(p => Calls.Of(p.GetType()).Order)];
        foreach (var part in parts)
        {
            // Skips components whose settings are still being applied, and those on an object that is being destroyed.
            if (part.Gone || part.Leaving || part.Serial == 0 || part.Object.Gone || !part.Object.ActiveInTree) continue;
            if (!part.Awake)
            {
                part.Awake = true;
                Calls.Guard(part, static p => p.OnWake());
            }
            if (part.On || part.Gone || !part.Enabled || !part.Object.ActiveInTree) continue;
            part.On = true;
            var hooks = Calls.Of(part.GetType()).Hooks;
            if (!part.Started && (hooks & Hook.Start) == 0) part.Started = true;
            if (!part.Started) starting.Add(part);
            if ((hooks & Hook.Step) != 0) Steps.Add(part);
            if ((hooks & Hook.Frame) != 0) Frames.Add(part);
            if ((hooks & Hook.LateFrame) != 0) LateFrames.Add(part);
            Calls.Guard(part, static p => p.Attach());
            Calls.Guard(part, static p => p.OnEnabled());
        }
    }

    /// <summary>Switches components off. First the engine ends their contacts and touches, so that each start has its end; then their hooks are called.</summary>
    public static void Rest(List<Component> parts, bool objectsToo = false)
    {
        foreach (var part in parts)
        {
            // What is being destroyed has left already.
            if (!part.On || part.Gone) continue;
            Pointers.LetGo(part);
            Calls.Guard(part, static p => p.Detach());
        }
        foreach (var part in parts)
        {
            if (objectsToo) part.StopRoutines();
            if (!part.On || part.Gone) continue;
            part.On = false;
            Calls.Guard(part, static p => p.OnDisabled());
            // One of the hooks may have switched it on again.
            if (part.Enabled && part.Object.ActiveInTree) Rouse([part]);
        }
    }

    /// <summary>Marks them as destroyed: from now on they equal null, and only the hooks for their end are still called.</summary>
    public static void Condemn(List<Component> parts)
    {
        // While one part ends, it may switch another one on again. Without this mark the engine would go on calling that one for ever.
        foreach (var part in parts) part.Leaving = true;
        foreach (var part in parts) if (part.On && !part.Gone) Calls.Guard(part, static p => p.Detach());
        foreach (var part in parts)
        {
            part.Gone = true;
            part.StopRoutines();
        }
    }

    public static void Bury(List<Component> parts)
    {
        foreach (var part in parts)
        {
            if (!part.On) continue;
            part.On = false;
            Calls.Guard(part, static p => p.OnDisabled());
        }
        foreach (var part in parts)
        {
            if (!part.Awake || part.ToldDestroyed) continue;
            part.ToldDestroyed = true;
            Calls.Guard(part, static p => p.OnDestroyed());
        }
    }

    public static void AtFrameEnd(Action end) => FrameEnd.Enqueue(end);

    public static void EndFrame()
    {
        while (FrameEnd.TryDequeue(out var end)) end();
    }

    /// <summary>Starts all components that wait for it, including those that are created by a start.</summary>
    public static void Start()
    {
        for (var round = 0; starting.Count > 0 && round < 100; round++)
        {
            var parts = starting;
            starting = [];
            foreach (var part in parts.OrderBy(p => Calls.Of(p.GetType()).Order).ThenBy(p => p.Serial))
            {
                if (!part.On || part.Started || part.Gone) continue;
                part.Started = true;
                Calls.Guard(part, static p => p.OnStart());
            }
        }
    }

    public static void Clear()
    {
        Steps.Clear();
        Frames.Clear();
        LateFrames.Clear();
        FrameEnd.Clear();
        (fresh, starting, serial, building) = ([], [], 0, 0);
    }
}

/// <summary>All switched-on components that have one hook, in order. A component that is added while it runs is called from the next run on.</summary>
sealed class Roster(Hook hook, Action<Component> call)
{
    readonly List<Component> row = [], @new = [];

    public void Add(Component part)
    {
        if ((part.Listed & hook) != 0) return;
        part.Listed |= hook;
        @new.Add(part);
    }

    public void Run()
    {
        if (@new.Count > 0)
        {
            row.AddRange(@new);
            @new.Clear();
            row.Sort(static (a, b) =>
            {
                var order = Calls.Of(a.GetType()).Order.CompareTo(Calls.Of(b.GetType()).Order);
                return order != 0 ? order : a.Serial.CompareTo(b.Serial);
            });
        }
        var kept = 0;
        for (var i = 0; i < row.Count; i++)
        {
            var part = row[i];
            if (!part.On) { part.Listed &= ~hook; continue; }
            row[kept++] = part;
            if (part.Started && !part.Gone) Calls.Guard(part, call);
        }
        row.RemoveRange(kept, row.Count - kept);
    }

    public void Clear() { row.Clear(); @new.Clear(); }
}
