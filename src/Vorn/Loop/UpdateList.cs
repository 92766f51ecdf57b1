namespace Vorn.Loop;

/// <summary>
/// The items of an updater. They can be added and removed while it runs: removing one only leaves a gap, which the next run closes. The order of the others
/// stays the same.
/// </summary>
sealed class UpdateList
{
    [Inspected] public List<IUpdatable?> Items { get; } = [];

    public void Add(IUpdatable up) => Items.Add(up);

    public void Remove(IUpdatable up)
    {
        var at = up is null ? -1 : Items.FindIndex(item => ReferenceEquals(item, up));
        if (at < 0) throw new Exception($"{up?.GetType().Name ?? "Nobody"} is not registered with this updater");
        Items[at] = null;
    }

    /// <summary>Calls all items once, including those that are added meanwhile.</summary>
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
