using Game.Script.Hints;
using Game.Script;
using Game.Ui;

namespace Game.Input.Dragging;

/// <summary>
/// A cart that wants to be pulled to the right. A child who only watches for a while is shown how. The cart does not move by itself: whoever calls
/// <see cref="Init"/> decides what the pull sets going, and calls it again for the next pull.
/// </summary>
public sealed class DragCartController : Component
{
    const float Enough = 0.2f, HintWay = 0.3f;

    InteractableObject? interactable;
    ICoordinatesGetter? inputService;
    Vector3 savedPosition;
    Plane plane;
    Action? OnComplete { get; set; }
    bool isDragging, isActive;
    float idleTime;
    DragHintCommand? dragHintCommand;

    /// <summary>In seconds.</summary>
    public float idleTimeMax { get; set; } = 10;

    public override void OnStart()
    {
        (inputService, interactable) = (ServiceLocator.Resolve<ICoordinatesGetter>(), Object.Get<InteractableObject>());
        if (interactable is not null) interactable.OnInteractableInput += OnInteractableInput;
        plane = DragPlane.Through(Object.Position);
    }

    public void Init(Action? onComplete) => (OnComplete, isActive, idleTime) = (onComplete, true, 0);

    public void Disable()
    {
        (isActive, isDragging) = (false, false);
        HideHint();
    }

    Vector3 Finger => inputService?.GetCoordinates(plane, DragPlane.WholeScreen) ?? default;

    void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (!isActive) return;
        if (type == InputType.StartDrag)
        {
            (savedPosition, isDragging) = (Finger, true);
            HideHint();
        }
        if (type == InputType.StopDrag) isDragging = false;
    }

    public override void OnFrame()
    {
        // Rounding must not make an exact pull too short.
        if (isDragging && Finger.X - savedPosition.X >= Enough - 1e-5f)
        {
            Disable();
            OnComplete?.Invoke();
        }
        if (!isActive || isDragging || (idleTime += Clock.Delta) < idleTimeMax) return;
        idleTime = 0;
        if (!ParagraphsService.Runs(dragHintCommand)) ShowHint();
    }

    void ShowHint()
    {
        var from = Object.Position;
        dragHintCommand = new(0, from, from + Vector3.UnitX * HintWay, null, HintTypeEnum.Drag, null);
        if (ServiceLocator.Resolve<ParagraphsService>() is { } script) script.StartCommand(dragHintCommand);
        else dragHintCommand.Start();
    }

    void HideHint()
    {
        dragHintCommand?.Cancel();
        dragHintCommand = null;
    }

    public override void OnDestroyed()
    {
        if (interactable is not null) interactable.OnInteractableInput -= OnInteractableInput;
        HideHint();
    }
}

/// <summary>Waits until the cart has been pulled.</summary>
public sealed class TaskDragCart : WaitableTask
{
    public Param<SceneObject?> DragCartController { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete) => DragCartController.Value.Alive()!.Get<DragCartController>()!.Init(onComplete);
}
