namespace Vorn.Loop;

/// <summary>Calls all objects in each pass, in the order in which they were added. Some rely on that: the touch dispatcher must run before the gestures.</summary>
public sealed class Updater : IUpdater, IUpdatable
{
    [Inspected] readonly UpdateList updatable = new();

    public void AddUpdatable(IUpdatable up) => updatable.Add(up);
    public void RemoveUpdatable(IUpdatable up) => updatable.Remove(up);
    public void ComputeUpdate() => updatable.Run();
}

/// <summary>Calls all objects once in a while. The first time is random, so that several updaters don't all run in the same frame.</summary>
public sealed class DelayUpdater(float delay) : IUpdater, IUpdatable
{
    [Inspected] readonly UpdateList updatable = new();
    [Inspected] float accumulator = World.Looks.Float(0, delay);

    public void AddUpdatable(IUpdatable up) => updatable.Add(up);
    public void RemoveUpdatable(IUpdatable up) => updatable.Remove(up);

    public void ComputeUpdate()
    {
        accumulator += Clock.Delta;
        if (accumulator < delay) return;
        accumulator = 0;
        updatable.Run();
    }
}
