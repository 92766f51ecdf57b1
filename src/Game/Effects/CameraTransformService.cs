namespace Game.Effects;

/// <summary>Gives access to the cameras of the scene.</summary>
[RuntimeService(Order = 6)]
public sealed class CameraTransformService : IInitialisable, IUpdatable
{
    /// <summary>The main camera's object. Between two scenes it keeps its last value.</summary>
    public static SceneObject? MainCameraTransform { get; set; }
    /// <summary>Cameras that show another part of the scene. For a touch, the first of them is asked before the main camera.</summary>
    public static List<Camera> SecondaryCameras { get; } = [];

    public static void AddSecondaryCamera(Camera camera)
    {
        if (!SecondaryCameras.Contains(camera)) SecondaryCameras.Add(camera);
    }

    public static void RemoveSecondaryCamera(Camera camera) => SecondaryCameras.Remove(camera);

    public void Initialize() => UpdateService.Instance.Updater.AddUpdatable(this);
    public void Shutdown() => UpdateService.Instance.Updater.RemoveUpdatable(this);

    public void ComputeUpdate()
    {
        if (Camera.Main is { } camera) MainCameraTransform = camera.Object;
    }
}

/// <summary>Marks the camera beside it as one that shows another part of the scene, so that fingers reach the things there.</summary>
public sealed class SecondaryCamera : Component
{
    Camera? camera;

    public override void OnStart()
    {
        if ((camera = Object.Get<Camera>()) is not null) CameraTransformService.AddSecondaryCamera(camera);
    }

    public override void OnDestroyed()
    {
        if (camera is not null) CameraTransformService.RemoveSecondaryCamera(camera);
    }
}
