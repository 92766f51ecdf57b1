namespace Game.Effects.Cameras;

/// <summary>The shots of a scene. Scripts know them by these names.</summary>
public enum CameraType { Static, LookAtTarget, ZoomInScene, ZoomOutScene, StaticSwitchOff, LookAtTarget2, LookAtTarget3, LookAtTarget4 }

/// <summary>
/// Shows a scene from one of its prepared shots, for scripts and friends. The shots that are called LookAtTarget follow what it looks at, and glide from one target
/// to the next.
/// <code>
/// Put("Shots").Add&lt;VirtualCamera&gt;(shots =>
/// {
///     shots.Put(CameraType.Static, new(0, 1, -5));
///     shots.Put(CameraType.LookAtTarget, new(0, 1.5f, -4), fieldOfView: 18);
/// });
/// VirtualCamera.Instance?.LookAtOtherTarget(zuri, time: 1, needSave: false);
/// VirtualCamera.Instance?.SetState(CameraType.LookAtTarget, needSave: false, time: 1);
/// </code>
/// </summary>
public sealed class VirtualCamera : Component
{
    readonly List<Shot> looking = [];
    ShotSet shots = null!;
    float timeFromMoveStart, moveTimeMax = 0.5f, savedLookTime;
    bool isChanging;

    /// <summary>The camera of the current scene.</summary>
    public static VirtualCamera? Instance { get; private set; }

    /// <summary>It glides from one target to the next.</summary>
    public SceneObject LookAtPoint { get; private set; } = null!;
    public SceneObject? Target { get; private set; }
    public SceneObject? LastTarget { get; private set; }
    public SceneObject? SavedTarget { get; private set; }
    public CameraType SavedType { get; private set; }

    /// <summary>Adds a shot. The first one is shown at the beginning.</summary>
    /// <param name="fieldOfView">In degrees; without it the camera keeps its own.</param>
    public Shot Put(CameraType type, Vector3 place, Vector3 angles = default, float? fieldOfView = null) =>
        new SceneObject($"{type}", Object) { Position = place, Angles = angles }.Add<Shot>(s => s.FieldOfView = fieldOfView);

    public override void OnWake()
    {
        (Instance, shots) = (this, Object.Get<ShotSet>() ?? Object.Add<ShotSet>());
        LookAtPoint = new("LookAtPoint", Object);
        looking.AddRange(Object.AllBelow<Shot>(sleeping: true).Where(shot => shot.Object.Name.StartsWith(nameof(CameraType.LookAtTarget), StringComparison.Ordinal)));
    }

    public override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    /// <param name="needSave">True: <see cref="Restore"/> comes back to it.</param>
    /// <param name="time">In seconds; 0 is a cut.</param>
    public void SetState(CameraType type, bool needSave, float time)
    {
        shots.Take($"{type}", time);
        if (needSave) (SavedTarget, SavedType) = (Target, type);
    }

    /// <summary>Looks at something else. With null it stays as it is, whatever the last target does.</summary>
    public void LookAtOtherTarget(SceneObject? newTarget, float time, bool needSave)
    {
        LastTarget = newTarget is null ? null : Target.Alive() ?? LastTarget;
        (Target, shots.BlendTime, savedLookTime) = (newTarget, time, time);
        (isChanging, moveTimeMax, timeFromMoveStart) = (time > 0, time, 0);
        if (needSave) SavedTarget = Target;
        if (newTarget is null) return;
        if (!isChanging || LastTarget is null) LookAtPoint.Position = newTarget.Position;
        foreach (var shot in looking)
        {
            shot.LookAt = LookAtPoint;
            if (!isChanging) shot.Jump();
        }
    }

    /// <summary>Back to the last saved shot, with a cut.</summary>
    public void Restore()
    {
        LookAtOtherTarget(SavedTarget.Alive(), savedLookTime, needSave: false);
        SetState(SavedType, needSave: false, time: 0);
    }

    public override void OnFrame()
    {
        if (Target.Alive() is not { } target) return;
        timeFromMoveStart += Clock.Delta;
        isChanging &= LastTarget.Alive() is not null && timeFromMoveStart < moveTimeMax;
        LookAtPoint.Position = isChanging ? Vector3.Lerp(LastTarget!.Position, target.Position, timeFromMoveStart / moveTimeMax) : target.Position;
    }
}

/// <summary>Chooses shots by the triggers of an animator, for clip events and buttons. It begins with the near one.</summary>
public sealed class CameraAnimator : Component
{
    public Animator? animator { get; set; }

    public override void OnStart() => After(0.1f, f3);

    public void f1() => animator?.Fire("LookAtZimble");
    public void f2() => animator?.Fire("Static");
    public void f3() => animator?.Fire("ZoomIn");
}

/// <summary>Turns its object to the camera.</summary>
public sealed class LookAtCamera : Component
{
    public override void OnStep()
    {
        if (Camera.Main is { } camera) Object.LookAt(camera.Object.Position);
    }
}
