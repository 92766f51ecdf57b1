namespace Vorn.Loop;

/// <summary>Runs everybody at each pass, in the order of joining; the touch dispatcher must run before the gestures for the whole run.</summary>
public sealed class Updater : IUpdater, IUpdatable
{
    readonly UpdateList updatable = new();

    public void AddUpdatable(IUpdatable up) => updatable.Add(up);
    public void RemoveUpdatable(IUpdatable up) => updatable.Remove(up);
    public void ComputeUpdate() => updatable.Run();
}

/// <summary>Runs everybody once in a while. The first pass comes at a random moment, so that updaters made together don't all fire in one frame.</summary>
public sealed class DelayUpdater(float delay) : IUpdater, IUpdatable
{
    readonly UpdateList updatable = new();
    float accumulator = World.Looks.Float(0, delay);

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
