namespace Game.Input;

/// <summary>Shakes and jumps of the device.</summary>
[RuntimeService(Order = 4)]
public sealed class AccelerationService : IInitialisable
{
    public void Initialize() { }
    public void Shutdown() { }
}
