using Game.Ui;

namespace Game.Script.Hints;

/// <summary>A hint that appears after a while and stays until it is cancelled, or until its thing is gone. Starting it again hides it and restarts the wait.</summary>
/// <param name="places">Places or things in the world, or pixels for a window of one's own.</param>
public abstract class DelayedHintCommand(HintTypeEnum type, float delay, UIHintWindow? hintWindow, params HintPlace[] places) : ICommand, IUpdatable
{
    double startTime;
    bool show, update;

    /// <summary>Never called, because a hint has no end of its own.</summary>
    public Action? OnComplete { get; set; }

    /// <summary>The game's own hint window, unless the command was given another one.</summary>
    UIHintWindow? Window => hintWindow.Alive() ?? ServiceLocator.Resolve<UIService>()?.GetWindow<UIHintWindow>();

    public void Start()
    {
        if (show) Hide();
        startTime = Clock.Now;
        if (!update) UpdateService.Instance.Updater.AddUpdatable(this);
        update = true;
    }

    public void ComputeUpdate()
    {
        if (places[0].Gone) Cancel();
        else if (!show && Clock.Now >= startTime + delay - 1e-6)
        {
            show = true;
            if (Window is { } window) ShowOn(window);
        }
    }

    protected HintTypeEnum Type => type;
    protected virtual void ShowOn(UIHintWindow window) => window.Show(type, InWorld, null, null, null, places);
    protected virtual bool InWorld => hintWindow is null;

    protected virtual void Hide()
    {
        if (show) Window?.Hide(type);
        show = false;
    }

    public void Cancel()
    {
        Hide();
        if (update) UpdateService.Instance.Updater.RemoveUpdatable(this);
        update = false;
    }
}

/// <summary>A hand that taps a place or a thing.</summary>
public class HintCommand(float delay, HintPlace position, bool convertCoordinates, UIHintWindow? hintWindow = null, HintTypeEnum type = HintTypeEnum.Tap)
    : DelayedHintCommand(type, delay, hintWindow, position)
{
    protected override bool InWorld => convertCoordinates;
}

/// <summary>A hand taps the arrow in the corner: whoever has played enough may go home.</summary>
public sealed class HintCommandWayHome(float delay) : HintCommand(delay, new Vector3(102, Screen.Height - 100, 0), convertCoordinates: false);

/// <summary>The same hand, for a tap anywhere on the screen.</summary>
public sealed class HintCommandTapScreen(float delay, HintPlace position, bool convertCoordinates, UIHintWindow? hintWindow = null)
    : HintCommand(delay, position, convertCoordinates, hintWindow, HintTypeEnum.TapScreen);

/// <summary>A hand that drags from start to end.</summary>
public class DragHintCommand(
    float delay, HintPlace startPosition, HintPlace endPosition, UIHintWindow? hintWindow = null, HintTypeEnum type = HintTypeEnum.Drag, Camera? camera = null)
    : DelayedHintCommand(type, delay, hintWindow, startPosition, endPosition)
{
    protected override void ShowOn(UIHintWindow window) =>
        window.Show(Type, InWorld, share => Moved(Calc.Lerp(startPosition.Now, endPosition.Now, share)), Arrived, camera, startPosition, endPosition);
    /// <summary>Called with the place of the hand on its way from start to end.</summary>
    protected virtual void Moved(Vector3 place) { }
    protected virtual void Arrived() { }
}

/// <summary>The hand drags a copy of the thing, which disappears at the end of the way.</summary>
public sealed class DragHintWithObjectCommand(
    float delay, HintPlace startPosition, HintPlace endPosition, UIHintWindow? hintWindow, HintTypeEnum type, SceneObject? go, Camera? camera)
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
public sealed class DragHintMultiplePointsCommand(float delay, IReadOnlyList<Vector3> positions, UIHintWindow? hintWindow = null)
    : DelayedHintCommand(HintTypeEnum.DragMultiple, delay, hintWindow, [.. positions])
{
    protected override bool InWorld => true;
}

/// <summary>A hand that appears at once, taps a place, disappears and comes again.</summary>
public sealed class TapHintCommand(
    HintPlace position, float visibleDelay, float invisibleDelay, Camera? camera = null, bool convertCoordinates = true, float initialDelay = 0) : ICommand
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
