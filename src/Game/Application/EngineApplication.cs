using Vorn.Logging;
using Vorn.Meta;

namespace Game.Application;

/// <summary>
/// Starts and ends the services, with the root scene in which it stands: they exist before any other component wakes there, and are initialised one
/// frame after the start. The loop is awake before it. Put its object first in the scene: then the services
/// are shut down while the other objects still exist.
/// </summary>
[Order(-90)]
public sealed class EngineApplication : Component
{
    bool initialised;

    public override void OnWake()
    {
        Log.Info("EngineApplication Awake Prepare");
        Logger.SetLogger(new EngineLogger());
        MetaService.Initialise();
        RuntimeServiceAttribute.CreateServices();
        CommonSettings.Instance.VideoSceneMode.Value = "firstRun";
        Log.Info("EngineApplication Awake Complete");
    }

    public override void OnStart() => StartRoutine(InitializeServices());

    IEnumerator<Wait> InitializeServices()
    {
        Log.Info("EngineApplication Start");
        yield return Wait.Frame;
        initialised = true;
        InitialisableUtility.Initialize(RuntimeServiceAttribute.GetServices());
        Log.Info("EngineApplication Start Complete");
    }

    public override void OnDestroyed()
    {
        // Who quits within the first frame has nothing to shut down.
        if (initialised) InitialisableUtility.Shutdown(RuntimeServiceAttribute.GetServices());
        RuntimeServiceAttribute.DestroyServices();
    }
}
