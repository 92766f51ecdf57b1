namespace Engine.Content;

/// <summary>A folder that is being loaded: the jobs for the workers and how many of them are done.</summary>
sealed class MediaLoad
{
    readonly List<Task> _jobs = [];
    readonly List<Lazy<object?>> _others = [];
    int _all, _done;

    public Loading Loading { get; } = new();

    public MediaLoad() => Loading.Watch(() => _all == 0 ? 1 : _done / (float)_all);

    /// <summary>Adds one thing for a worker to make. Whoever needs it earlier can make it himself by reading its value.</summary>
    public void Add(Lazy<object?> thing)
    {
        _all++;
        _jobs.Add(Task.Run(() =>
        {
            _ = thing.Value;
            Step();
        }));
    }

    /// <summary>Adds things that are made together. The job calls <see cref="Step"/> after each of them.</summary>
    public void Add(int steps, Action job)
    {
        _all += steps;
        _jobs.Add(Task.Run(job));
    }

    public void Step() => Interlocked.Increment(ref _done);

    /// <summary>Adds a thing that another load is already making.</summary>
    public void Await(Lazy<object?> thing) => _others.Add(thing);

    public void Wait()
    {
        Task.WaitAll(_jobs);
        foreach (var thing in _others) _ = thing.Value;
    }

    public bool End()
    {
        if (!Loading.Ripe || !_jobs.TrueForAll(j => j.IsCompleted) || !_others.TrueForAll(o => o.IsValueCreated)) return false;
        Loading.Finish();
        return true;
    }
}
