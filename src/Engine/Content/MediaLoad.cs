namespace Engine.Content;

/// <summary>One folder on its way: what workers do for it and how far they are.</summary>
sealed class MediaLoad
{
    readonly List<Task> _jobs = [];
    readonly List<Lazy<object?>> _others = [];
    int _all, _done;

    public Loading Loading { get; } = new();

    public MediaLoad() => Loading.Watch(() => _all == 0 ? 1 : _done / (float)_all);

    /// <summary>One thing for a worker. Who can't wait for it may come first and make it himself.</summary>
    public void Add(Lazy<object?> thing)
    {
        _all++;
        _jobs.Add(Task.Run(() =>
        {
            _ = thing.Value;
            Step();
        }));
    }

    /// <summary>Things that are made together; the job calls <see cref="Step"/> for each.</summary>
    public void Add(int steps, Action job)
    {
        _all += steps;
        _jobs.Add(Task.Run(job));
    }

    public void Step() => Interlocked.Increment(ref _done);

    /// <summary>Another load is at work on this already.</summary>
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
