namespace Game.Effects.Cameras;

/// <summary>The shots of a scene. Each is named so in its <see cref="ShotSet"/>.</summary>
public enum CameraType { Static, LookAtTarget, ZoomInScene, ZoomOutScene, StaticSwitchOff, LookAtTarget2, LookAtTarget3, LookAtTarget4 }

/// <summary>
/// Shows a scene from one of its prepared shots and looks from one thing to the next, for scripts and friends. It stands beside the <see cref="ShotSet"/>:
/// <code>VirtualCamera.Instance?.SetState(CameraType.ZoomInScene, needSave: true, time: 1);</code>
/// </summary>
public sealed class VirtualCamera : Component
{
    ShotSet shots = null!;
    float timeFromMoveStart, moveTimeMax = 0.5f, savedLookTime;
    bool isChanging;

    /// <summary>The camera of the current scene.</summary>
    public static VirtualCamera? Instance { get; private set; }

    /// <summary>What all shots look at. It glides from one target to the next.</summary>
    public SceneObject? LookAtPoint { get; set; }
    public SceneObject? Target { get; private set; }
    public SceneObject? LastTarget { get; private set; }
    public SceneObject? SavedTarget { get; private set; }
    public CameraType SavedType { get; private set; }

    public override void OnWake() => (Instance, shots) = (this, Object.Get<ShotSet>()!);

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

    /// <summary>Looks at something else, or at nothing in particular.</summary>
    public void LookAtOtherTarget(SceneObject? newTarget, float time, bool needSave)
    {
        if (Target.Alive() is not null) LastTarget = Target;
        if (newTarget is null) LastTarget = null;
        (Target, shots.BlendTime, savedLookTime) = (newTarget, time, time);
        if (time > 0)
        {
            (isChanging, moveTimeMax, timeFromMoveStart) = (true, time, 0);
            shots.LookAt = LookAtPoint;
        }
        else
        {
            isChanging = false;
            if (newTarget is not null) LookAtPoint?.Position = newTarget.Position;
        }
        if (needSave) SavedTarget = Target;
    }

    /// <summary>Back to the last saved shot, with a cut.</summary>
    public void Restore()
    {
        LookAtOtherTarget(SavedTarget.Alive(), savedLookTime, needSave: false);
        SetState(SavedType, needSave: false, time: 0);
    }

    public override void OnFrame()
    {
        if (Target.Alive() is not { } target || LookAtPoint.Alive() is not { } point) return;
        timeFromMoveStart += Clock.Delta;
        isChanging &= LastTarget.Alive() is not null && timeFromMoveStart < moveTimeMax;
        point.Position = isChanging ? Vector3.Lerp(LastTarget!.Position, target.Position, timeFromMoveStart / moveTimeMax) : target.Position;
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
