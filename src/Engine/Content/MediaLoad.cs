namespace Engine.Content;

/// <summary>One folder on its way: what workers do for it and how far they are.</summary>
sealed class MediaLoad
{
    readonly List<Task> _jobs = [];
    int _all, _done;

    public Loading Loading { get; } = new();

    public MediaLoad() => Loading.Watch(() => _all == 0 ? 1 : _done / (float)_all);

    /// <summary>The thing is made by whoever comes first: a worker, or somebody who can't wait for it.</summary>
    public void Add<T>(Lazy<T> thing)
    {
        _all++;
        _jobs.Add(Task.Run(() =>
        {
            _ = thing.Value;
            Step();
        }));
    }

    /// <summary>For a job of many parts: so many more to do.</summary>
    public void Expect(int steps) => _all += steps;
    public void Step() => Interlocked.Increment(ref _done);

    public void Wait() => Task.WaitAll(_jobs);

    public bool End()
    {
        if (!Loading.Ripe || !_jobs.TrueForAll(j => j.IsCompleted)) return false;
        Loading.Finish();
        return true;
    }
}
