/*
 * Turns input events into flags that a graph can poll. The three conditions clear their flag and
 * subscribe in OnEnable, a handler sets it when the awaited input comes, and OnCheck only returns
 * it, so a short press between two checks still counts. OnDisable unsubscribes from the object
 * kept in a field and leaves the flag as it is.
 */
namespace Game.Script.Tasks;

/// <summary>True once the child has pressed anywhere.</summary>
public sealed class OnEmptyTouchTask : BaseConditionalTask
{
    InputService? inputService;

    public override void OnEnable()
    {
        conditionResult = false;
        if ((inputService = ServiceLocator.Resolve<InputService>()) is null) return;
        // Both events are needed, as either one alone would miss some presses.
        inputService.OnEmptyMouseDown += OnActionClick;
        inputService.OnMouseDown += OnActionClick;
    }

    public override void OnDisable()
    {
        if (inputService is null) return;
        inputService.OnEmptyMouseDown -= OnActionClick;
        inputService.OnMouseDown -= OnActionClick;
    }

    void OnActionClick() => conditionResult = true;
    public override bool OnCheck() => conditionResult;
}

/// <summary>True once an object's handlers have told of this so many times.</summary>
public sealed class OnInputHandlerEventTask : BaseConditionalTask
{
    ActiveObjectInputHandlersController? controller;
    int eventsCountDone;

    public InputHandlersControllerEventEnum eventType { get; set; }
    public int eventsCount { get; set; } = 1;
    public Param<SceneObject?> target { get; init; } = new();

    public override void OnEnable()
    {
        (conditionResult, eventsCountDone) = (false, 0);
        // Without a living target or its controller nothing is subscribed, and the condition stays
        // false.
        controller = target.Value.Alive()?.Get<ActiveObjectInputHandlersController>();
        if (controller is not null) controller.HandlerEvent += OnControllerEvent;
    }

    public override void OnDisable()
    {
        if (controller is not null) controller.HandlerEvent -= OnControllerEvent;
    }

    void OnControllerEvent(InputHandlersControllerEventEnum type)
    {
        // Other event types don't count. With eventsCount 3, two matching events bring the counter
        // to 2 and the third sets the flag; 0 acts like 1, since the check runs only on an event.
        if (type == eventType && ++eventsCountDone >= eventsCount) conditionResult = true;
    }

    public override bool OnCheck() => conditionResult;
}

/// <summary>True once a finger has done this to an object.</summary>
public sealed class OnRawInputTask : BaseConditionalTask, IInteractiveCondition
{
    InteractableObject? touched;

    public InputType inputType { get; set; }
    public Param<SceneObject?> target { get; init; } = new();

    public override void OnEnable()
    {
        conditionResult = false;
        touched = target.Value.Alive()!.Get<InteractableObject>()!;
        touched.OnInteractableInput += OnActionClick;
    }

    public override void OnDisable()
    {
        if (touched is not null) touched.OnInteractableInput -= OnActionClick;
    }

    /// <summary>
    /// The |= keeps an earlier match when a different input follows.
    /// </summary>
    void OnActionClick(InputType inputType, InteractableObject interactable) => conditionResult |= inputType == this.inputType;
    public override bool OnCheck() => conditionResult;
}

/// <summary>Older scripts name it where they let the child play; nothing is left for it to do.</summary>
public sealed class InteractEnableTask : GraphTask
{
    public override void OnExecute() => EndAction();
}
