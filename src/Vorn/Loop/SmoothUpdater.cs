namespace Vorn.Loop;

/// <summary>Runs everybody once in a period, but only a few in each frame: for many cheap checks that would be felt if they all came at once.</summary>
public sealed class SmoothUpdater : IUpdater, IUpdateItem<IUpdatable>, IUpdatable
{
    readonly UpdateList updatable = new();
    ReduceUpdateProxy<IUpdatable> updater;

    public SmoothUpdater(float delay) => updater = new(updatable.Items, delay, this);

    public void AddUpdatable(IUpdatable up) => updatable.Add(up);
    public void RemoveUpdatable(IUpdatable up) => updatable.Remove(up);
    public void ComputeUpdate() => updater.Update();
    public void ComputeUpdateItem(IUpdatable item) => item.ComputeUpdate();
}

/// <summary>Walks round a list, in each pass as many items as the frame's share of the period asks for. A null in the list is a gap to close.</summary>
public struct ReduceUpdateProxy<T>(List<T?> list, float delay, IUpdateItem<T> updater) where T : class
{
    float accumulator;
    int lastIndex, count;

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

    /// <summary>How many are due; time that isn't enough for one is kept.</summary>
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
