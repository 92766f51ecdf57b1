namespace Game.Effects;

/// <summary>Gives access to the cameras of the scene.</summary>
[RuntimeService(Order = 6)]
public sealed class CameraTransformService : IInitialisable, IUpdatable
{
    /// <summary>The main camera's object. Between two scenes it keeps its last value.</summary>
    public static SceneObject? MainCameraTransform { get; set; }
    /// <summary>Cameras that show another part of the scene. For a touch, the first of them is asked before the main camera.</summary>
    public static List<Camera> SecondaryCameras { get; } = [];

    /// <summary>The camera of a game that plays behind its friends in a world of its own.</summary>
    public static Camera? World
    {
        get
        {
            for (var i = 0; i < Camera.All.Count; i++) if (Camera.All[i] is { Minor: true, Target: null } world) return world;
            return null;
        }
    }

    /// <summary>The camera that shows this place, main or <see cref="World"/>: their worlds lie far apart.</summary>
    public static Camera? Showing(Vector3 place) => Camera.Main is { } main && World is { } world
        && Vector3.DistanceSquared(world.Object.Position, place) < Vector3.DistanceSquared(main.Object.Position, place) ? world : Camera.Main;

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
