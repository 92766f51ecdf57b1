namespace Game.DevTools;

/// <summary>Plays a scene in fast time, for testers. Whatever he did to the clock ends with the app.</summary>
[RuntimeService(Order = 13)]
public sealed class FsmAccelerator : IInitialisable
{
    const float Haste = 10;

    /// <summary>Until the running state of the scene's graph is left.</summary>
    public bool IsFast
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Clock.Scale = value ? Haste : 1;
        }
    }

    public void ActionSpeakStarted(Speaker audioSource)
    {
        if (IsFast) audioSource.Pitch = Haste;
    }

    public void OnExitFsmState() => IsFast = false;
    public void OnSceneDestroyed() => IsFast = false;

    public void Initialize() { }
    public void Shutdown() => Clock.Scale = 1;
}
