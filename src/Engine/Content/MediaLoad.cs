namespace Engine.Content;

/// <summary>A folder that is being loaded: the jobs for the workers and how many of them are done.</summary>
sealed class MediaLoad
{
    readonly List<Task> jobs = [];
    readonly List<Lazy<object?>> others = [];
    int all, done;

    public Loading Loading { get; } = new();

    public MediaLoad() => Loading.Watch(() => all == 0 ? 1 : done / (float)all);

    /// <summary>Adds one thing for a worker to make. Whoever needs it earlier can make it himself by reading its value.</summary>
    public void Add(Lazy<object?> thing)
    {
        all++;
        jobs.Add(Task.Run(() =>
        {
            _ = thing.Value;
            Step();
        }));
    }

    /// <summary>Adds things that are made together. The job calls <see cref="Step"/> after each of them.</summary>
    public void Add(int steps, Action job)
    {
        all += steps;
        jobs.Add(Task.Run(job));
    }

    public void Step() => Interlocked.Increment(ref done);

    /// <summary>Adds a thing that another load is already making.</summary>
    public void Await(Lazy<object?> thing) => others.Add(thing);

    public void Wait()
    {
        Task.WaitAll(jobs);
        foreach (var thing in others) _ = thing.Value;
    }

    public bool End()
    {
        if (!Loading.Ripe || !jobs.TrueForAll(j => j.IsCompleted) || !others.TrueForAll(o => o.IsValueCreated)) return false;
        Loading.Finish();
        return true;
    }
}
