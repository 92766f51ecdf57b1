namespace Vorn.Loop;

/// <summary>
/// The items of an updater. One may join or leave while it runs: who leaves only marks his place, and the next walk that comes by closes the gap,
/// keeping the order of the others.
/// </summary>
sealed class UpdateList
{
    public List<IUpdatable?> Items { get; } = [];

    public void Add(IUpdatable up) => Items.Add(up);

    public void Remove(IUpdatable up)
    {
        var at = up is null ? -1 : Items.FindIndex(item => ReferenceEquals(item, up));
        if (at < 0) throw new Exception($"{up?.GetType().Name ?? "Nobody"} is not registered with this updater");
        Items[at] = null;
    }

    /// <summary>One pass; who joins on the way has his turn in it.</summary>
    public void Run()
    {
        for (var i = 0; i < Items.Count;)
        {
            if (Items[i] is not { } item) { Items.RemoveAt(i); continue; }
            try { item.ComputeUpdate(); }
            catch (Exception e) { Log.Failure(item.GetType().Name, e); }
            i++;
        }
    }
}
