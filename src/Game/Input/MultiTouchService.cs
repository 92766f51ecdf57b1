namespace Game.Input;

/// <summary>Which thing lies under which finger.</summary>
[RuntimeService(Order = 17)]
public sealed class MultiTouchService : IInitialisable
{
    public void Initialize() { }
    public void Shutdown() { }
}
