namespace Game.DevTools;

/// <summary>Plays a scene in fast time, for testers. Whatever he did to the clock ends with the app.</summary>
[RuntimeService(Order = 13)]
public sealed class FsmAccelerator : IInitialisable
{
    public void Initialize() { }
    public void Shutdown() => Clock.Scale = 1;
}
