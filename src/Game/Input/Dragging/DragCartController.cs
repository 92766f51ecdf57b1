using Game.Characters.Commands;
using Game.Graph;
using Game.Graph.Hints;
using Game.Ui;

namespace Game.Input.Dragging;

/// <summary>
/// A cart that wants to be pulled to the right. Who only looks on for a while is shown how. What its pull sets going is up to whoever calls
/// <see cref="Init"/>; it does not move by itself.
/// </summary>
public sealed class DragCartController : Component
{
    const float Enough = 0.2f, HintWay = 0.3f;

    InteractableObject? interactable;
    ICoordinatesGetter? inputService;
    Vector3 savedPosition;
    Plane plane;
    Action? OnComplete;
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

    public void Init(Action? onComplete) => (OnComplete, isActive) = (onComplete, true);

    public void Disable()
    {
        if (interactable is not null) interactable.OnInteractableInput -= OnInteractableInput;
        isActive = false;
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
        // The sums of pixels must not cost the last hair's breadth.
        if (isDragging && Finger.X - savedPosition.X >= Enough - 1e-5f)
        {
            isDragging = false;
            Disable();
            OnComplete?.Invoke();
        }
        if (!isActive || isDragging || (idleTime += Clock.Delta) < idleTimeMax) return;
        idleTime = 0;
        if (dragHintCommand is null) ShowHint();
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

    public override void OnDestroyed() => HideHint();
}

/// <summary>Waits until the cart has been pulled.</summary>
public sealed class TaskDragCart : WaitableTask
{
    public Param<SceneObject?> DragCartController { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete) => DragCartController.Value.Alive()!.Get<DragCartController>()!.Init(onComplete);
}
