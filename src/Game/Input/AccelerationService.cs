namespace Game.Input;

/// <summary>Shakes and jumps of the device.</summary>
[RuntimeService(Order = 4)]
public sealed class AccelerationService : IInitialisable
{
    /// <summary>A child that jumps or squats with the device in its hands; one can't be told from the other, so both come.</summary>
    public Signal OnJump { get; set; } = new();
    public Signal OnSit { get; set; } = new();

    public void Initialize() { }
    public void Shutdown() { }
}
