namespace Places.Garden.Props;

/// <summary>Clouds that follow one another, like the first one. 0 stops them, 1 lets them go on.</summary>
public sealed class CloudsController : Component, INodeActivated
{
    readonly List<SceneObject> spawnedObjects = [];
    float pause, timeToSpawn;
    bool paused;

    /// <summary>When its colour changes, theirs does, too.</summary>
    public SceneObject CloudsInstance { get; set; } = null!;
    /// <summary>Metres a second to the right.</summary>
    public float speed { get; set; } = 0.1f;
    /// <summary>New clouds appear so far to the left, and so far apart.</summary>
    public float range { get; set; } = 10;

    public override void OnStart()
    {
        pause = range / speed;
        spawnedObjects.Add(CloudsInstance);
    }

    public void Init(float num) => paused = num switch { 0 => true, 1 => false, _ => paused };

    public override void OnFrame()
    {
        if (paused) return;
        var color = CloudsInstance.Get<Sprite>()!.Tint;
        foreach (var cloud in spawnedObjects)
        {
            cloud.LocalPosition += new Vector3(speed * Clock.Delta, 0, 0);
            cloud.Get<Sprite>()!.Tint = color;
        }
        if ((timeToSpawn -= Clock.Delta) >= 0) return;
        timeToSpawn = pause;
        var next = CloudsInstance.Clone(Object);
        next.LocalPosition = new(-range, 0, 0);
        spawnedObjects.Add(next);
    }
}
