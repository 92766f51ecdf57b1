namespace Vorn.Loop;

/// <summary>
/// Calls plain objects in each frame. There is one in the root scene. It is used through <c>Instance</c> and not through the locator, so that objects can
/// still be removed while the application ends.
/// </summary>
[Order(-100)]
public sealed class UpdateService : Component
{
    public static UpdateService Instance { get; private set; } = null!;

    /// <summary>Runs in every frame, also while the clock's scale is 0.</summary>
    [Inspected] public Updater Updater { get; } = new();
    [Inspected] public SmoothUpdater OneSecondUpdater { get; } = new(1);
    [Inspected] public SmoothUpdater HalfSecondUpdater { get; } = new(0.5f);
    [Inspected] public Updater LateUpdater { get; } = new();
    /// <summary>Runs in every physics step.</summary>
    [Inspected] public Updater FixedUpdater { get; } = new();
    /// <summary>Runs whenever lines for developers are drawn.</summary>
    [Inspected] public Updater GizmoUpdater { get; } = new();

    public override void OnWake() => Instance = this;

    public override void OnFrame()
    {
        Updater.ComputeUpdate();
        OneSecondUpdater.ComputeUpdate();
        HalfSecondUpdater.ComputeUpdate();
    }

    public override void OnLateFrame() => LateUpdater.ComputeUpdate();
    public override void OnStep() => FixedUpdater.ComputeUpdate();
    public override void OnDebugDraw() => GizmoUpdater.ComputeUpdate();
}
