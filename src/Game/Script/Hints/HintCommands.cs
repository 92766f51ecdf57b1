using Game.Ui;

namespace Game.Script.Hints;

/// <summary>A hint that appears after a while and stays until it is cancelled. Starting it again hides it and restarts the wait.</summary>
public abstract class DelayedHintCommand(float delay, UIHintWindow? hintWindow) : ICommand, IUpdatable
{
    double startTime;
    bool show, update;

    /// <summary>Never called, because a hint has no end of its own.</summary>
    public Action? OnComplete { get; set; }

    /// <summary>The game's own hint window, unless the command was given another one.</summary>
    protected UIHintWindow? Window => hintWindow.Alive() ?? ServiceLocator.Resolve<UIService>()?.GetWindow<UIHintWindow>();
    protected bool OwnWindow => hintWindow is not null;

    public void Start()
    {
        if (show) Hide();
        startTime = Clock.Now;
        if (!update) UpdateService.Instance.Updater.AddUpdatable(this);
        update = true;
    }

    public void ComputeUpdate()
    {
        if (show || Clock.Now < startTime + delay - 1e-6) return;
        show = true;
        if (Window is { } window) ShowOn(window);
    }

    protected abstract void ShowOn(UIHintWindow window);
    protected abstract HintTypeEnum Type { get; }

    protected virtual void Hide()
    {
        if (show) Window?.Hide(Type);
        show = false;
    }

    public void Cancel()
    {
        Hide();
        if (update) UpdateService.Instance.Updater.RemoveUpdatable(this);
        update = false;
    }
}

/// <summary>A hand that taps a place.</summary>
public class HintCommand(float delay, Vector3 position, bool convertCoordinates, UIHintWindow? hintWindow = null) : DelayedHintCommand(delay, hintWindow)
{
    protected override HintTypeEnum Type => HintTypeEnum.Tap;
    protected override void ShowOn(UIHintWindow window) => window.Show(Type, convertCoordinates, null, null, null, position);
}

/// <summary>The same hand, for a tap anywhere on the screen.</summary>
public sealed class HintCommandTapScreen(float delay, Vector3 position, bool convertCoordinates, UIHintWindow? hintWindow = null)
    : HintCommand(delay, position, convertCoordinates, hintWindow)
{
    protected override HintTypeEnum Type => HintTypeEnum.TapScreen;
}

/// <summary>A hand that drags from start to end: places in the world, or pixels for a window of one's own.</summary>
public class DragHintCommand(
    float delay, Vector3 startPosition, Vector3 endPosition, UIHintWindow? hintWindow = null, HintTypeEnum type = HintTypeEnum.Drag, Camera? camera = null)
    : DelayedHintCommand(delay, hintWindow)
{
    protected override HintTypeEnum Type => type;
    protected override void ShowOn(UIHintWindow window) =>
        window.Show(type, !OwnWindow, share => Moved(Calc.Lerp(startPosition, endPosition, share)), Arrived, camera, startPosition, endPosition);
    /// <summary>Called with the place of the hand on its way from start to end.</summary>
    protected virtual void Moved(Vector3 place) { }
    protected virtual void Arrived() { }
}

/// <summary>The hand drags a copy of the thing, which disappears at the end of the way.</summary>
public sealed class DragHintWithObjectCommand(
    float delay, Vector3 startPosition, Vector3 endPosition, UIHintWindow? hintWindow, HintTypeEnum type, SceneObject? go, Camera? camera)
    : DragHintCommand(delay, startPosition, endPosition, hintWindow, type, camera)
{
    protected override void Moved(Vector3 place) => go.Alive()?.Position = place;
    protected override void Arrived() => Cancel();

    protected override void Hide()
    {
        go.Alive()?.Destroy();
        base.Hide();
    }
}

/// <summary>A hand that follows a path of places in the world.</summary>
public sealed class DragHintMultiplePointsCommand(float delay, IReadOnlyList<Vector3> positions, UIHintWindow? hintWindow = null) : DelayedHintCommand(delay, hintWindow)
{
    protected override HintTypeEnum Type => HintTypeEnum.DragMultiple;
    protected override void ShowOn(UIHintWindow window) => window.Show(Type, true, null, null, null, [.. positions]);
}

/// <summary>A hand that appears at once, taps a place, disappears and comes again.</summary>
public sealed class TapHintCommand(
    Vector3 position, float visibleDelay, float invisibleDelay, Camera? camera = null, bool convertCoordinates = true, float initialDelay = 0) : ICommand
{
    readonly UIHintWindow? hintWindow = ServiceLocator.Resolve<UIService>()?.GetWindow<UIHintWindow>();
    bool show;

    public Action? OnComplete { get; set; }

    public void Start()
    {
        if (show) return;
        show = true;
        Log.Info("Grumbo: TapHintCommand show");
        hintWindow.Alive()?.Show(HintTypeEnum.Tap, visibleDelay, invisibleDelay, convertCoordinates, initialDelay, null, null, camera, position);
    }

    public void Cancel()
    {
        if (show) hintWindow.Alive()?.Hide(HintTypeEnum.Tap);
        show = false;
    }
}

/// <summary>Shows that the device wants to be shaken.</summary>
public sealed class ShakeHintCommand : ICommand
{
    public Action? OnComplete { get; set; }

    public void Start() => ServiceLocator.Resolve<ShakeHintService>()?.StartAnimation();
    public void Cancel() => ServiceLocator.Resolve<ShakeHintService>()?.StopAnimation();
}
