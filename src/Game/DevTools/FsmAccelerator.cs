namespace Game.DevTools;

public enum FsmAccelerationType
{
    None,
    /// <summary>Until the running state of the scene's graph is left.</summary>
    OneState,
    /// <summary>Until somebody stops it.</summary>
    All
}

/// <summary>
/// Plays a scene ten times as fast, for testers. In developer mode Space hurries to the next state of the scene's graph, X hurries on and on, and Z ends that.
/// </summary>
[RuntimeService(Order = 13)]
public sealed class FsmAccelerator : IInitialisable, IUpdatable
{
    const float DefaultPitch = 1, AccelerationPitch = 10, AccelerationTimeScale = 10;

    public FsmAccelerationType state { get; private set; }

    // Late in the frame, because where Space jumps the scene takes that key for itself.
    public void Initialize()
    {
        UpdateService.Instance.LateUpdater.AddUpdatable(this);
        state = FsmAccelerationType.None;
    }

    public void Shutdown()
    {
        UpdateService.Instance.LateUpdater.RemoveUpdatable(this);
        StopAcceleration();
    }

    public void ComputeUpdate()
    {
        if (DeveloperMode.Pressed(Key.Space)) Begin(FsmAccelerationType.OneState);
        else if (DeveloperMode.Pressed(Key.X)) Begin(FsmAccelerationType.All);
        else if (DeveloperMode.Pressed(Key.Z)) AccelerateStop();
    }

    /// <summary>For a button: the first press hurries to the next state, the second one ends that.</summary>
    public void ChangeAcceleration()
    {
        Log.Info("change acceleration");
        if (state == FsmAccelerationType.None) Begin(FsmAccelerationType.OneState);
        else StopAcceleration();
    }

    public void OnExitFsmState()
    {
        if (state == FsmAccelerationType.OneState) StopAcceleration();
    }

    public void ActionSpeakStarted(Speaker audioSource)
    {
        if (state != FsmAccelerationType.None) audioSource.Pitch = AccelerationPitch;
    }

    public void OnSceneDestroyed() => AccelerateStop();

    public void AccelerateStop()
    {
        if (state != FsmAccelerationType.None) StopAcceleration();
    }

    public void StartAcceleration()
    {
        SetPitch(AccelerationPitch);
        Clock.Scale = AccelerationTimeScale;
    }

    public void StopAcceleration()
    {
        SetPitch(DefaultPitch);
        state = FsmAccelerationType.None;
        Clock.Scale = 1;
    }

    void Begin(FsmAccelerationType kind)
    {
        if (state != FsmAccelerationType.None) return;
        state = kind;
        StartAcceleration();
    }

    /// <summary>Of those who are speaking. Lines that begin later ask for their pitch.</summary>
    static void SetPitch(float pitch)
    {
        foreach (var friend in ServiceLocator.Resolve<ISceneController>()?.CharacterControllers ?? [])
            if (friend.Alive()?.Object.Get<CharacterPivot>()?.AudioSource is { Playing: true } voice) voice.Pitch = pitch;
    }
}
