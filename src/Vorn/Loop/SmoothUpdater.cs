namespace Vorn.Loop;

/// <summary>Calls every object once in a period, but only a few of them in each frame. For many cheap checks that would take too long in a single frame.</summary>
public sealed class SmoothUpdater : IUpdater, IUpdateItem<IUpdatable>, IUpdatable
{
    [Inspected] readonly UpdateList updatable = new();
    [Inspected] ReduceUpdateProxy<IUpdatable> updater;

    public SmoothUpdater(float delay) => updater = new(updatable.Items, delay, this);

    public void AddUpdatable(IUpdatable up) => updatable.Add(up);
    public void RemoveUpdatable(IUpdatable up) => updatable.Remove(up);
    public void ComputeUpdate() => updater.Update();
    public void ComputeUpdateItem(IUpdatable item) => item.ComputeUpdate();
}

/// <summary>
/// Goes through a list again and again; in each frame it handles the part that belongs to this share of the period. It also removes nulls from the list.
/// </summary>
public struct ReduceUpdateProxy<T>(List<T?> list, float delay, IUpdateItem<T> updater) where T : class
{
    [Inspected] readonly List<T?> list = list;
    [Inspected] readonly float delay = delay;
    [Inspected] float accumulator;
    [Inspected] int lastIndex, count;

    public void Update()
    {
        if (list.Count == 0 || !Share()) return;
        while (count-- > 0 && list.Count > 0)
        {
            if (lastIndex >= list.Count) lastIndex = 0;
            if (list[lastIndex] is not { } item) { list.RemoveAt(lastIndex); continue; }
            try { updater.ComputeUpdateItem(item); }
            catch (Exception e) { Log.Failure(item.GetType().Name, e); }
            lastIndex++;
        }
    }

    /// <summary>Computes how many items are due. Time that isn't enough for one is kept for the next frame.</summary>
    bool Share()
    {
        if (delay == 0)
        {
            (count, lastIndex) = (list.Count, 0);
            return true;
        }
        accumulator += Clock.Delta;
        count = (int)(accumulator * list.Count / delay);
        if (count == 0) return false;
        accumulator -= delay * count / list.Count;
        count = Math.Min(count, list.Count);
        return true;
    }
}
