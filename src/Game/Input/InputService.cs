namespace Game.Input;

/// <summary>
/// Makes gestures of what the fingers do, and hands them to the pressed thing as <see cref="InputType"/>s: taps, drags, and swipes, which are flicks
/// downwards. Whether a press on a friend may become one of these depends on whether any of his handlers listens for it.
/// </summary>
[RuntimeService(typeof(IInputManager), typeof(ICoordinatesGetter), Order = 21)]
public sealed partial class InputService : IInputManager, ICoordinatesGetter, IInitialisable, IUpdatable
{
    // In pixels of the logical screen, so that a tap is a tap on every display.
    const float dragStartDelta = 10, swipeStartDelta = 3;
    // Degrees away from straight down.
    const float dragMinimumAngle = 40, swipeMaximumAngle = 20;

    MultiTouchService? multiTouchService;
    Vector3 mouseDownCoordinates, lastCoordinates;
    bool wasSwipe, isMouseDown, isDragging, isSwiping;
    InteractableObject? actualCharacter;
    HandlersSharedObject? handlersSharedObject;
    readonly List<InteractableObject> draggedOverCharacters = [], draggedOverCharactersCurrent = [];
    bool guiMouseUp, mouseIsDown;

    /// <summary>A press, on whatever.</summary>
    public Signal OnMouseDown { get; set; } = new();
    public Signal OnMouseUp { get; set; } = new();
    /// <summary>A press on nothing that can be touched.</summary>
    public Signal OnEmptyMouseDown { get; set; } = new();
    public Signal OnEmptyMouseUp { get; set; } = new();

    public void Initialize()
    {
        multiTouchService = ServiceLocator.Resolve<MultiTouchService>();
        draggedOverCharacters.Clear();
        draggedOverCharactersCurrent.Clear();
        UpdateService.Instance.Updater.AddUpdatable(this);
    }

    public void Shutdown() => UpdateService.Instance.Updater.RemoveUpdatable(this);

    public void ComputeUpdate()
    {
        HandleInputListener(GetMouseCoords());
        HandleDragOver();
        guiMouseUp = false;
    }

    // ---- what the fingers do ----

    public void EmptyMouseDown()
    {
        OnEmptyMouseDown.Send();
        OnMouseDown.Send();
    }

    public void EmptyMouseUp()
    {
        if (!guiMouseUp) OnEmptyMouseUp.Send();
        OnMouseUp.Send();
    }

    public void MouseDown(InteractableObject interactable)
    {
        interactable.InjectInput(InputType.MouseDown);
        handlersSharedObject = interactable.Object.Get<ActiveObjectInputHandlersController>()?.GetSharedObject();
        actualCharacter = interactable;
        mouseDownCoordinates = lastCoordinates = GetMouseCoords();
        isMouseDown = true;
        isSwiping = isDragging = wasSwipe = false;
    }

    public void MouseDownOnTarget(InteractableObject interactable)
    {
        OnMouseDown.Send();
        interactable.InjectInput(InputType.MouseDownOnTarget);
    }

    public void MouseUp(InteractableObject? interactable)
    {
        OnMouseUp.Send();
        interactable?.InjectInput(InputType.MouseUp);
        var (pressed, dragged, swiped) = (isMouseDown, isDragging, isSwiping);
        isMouseDown = isDragging = isSwiping = wasSwipe = false;
        if (swiped || !pressed || actualCharacter.Alive() is not { } target) return;
        if (dragged) target.InjectInput(InputType.StopDrag);
        target.InjectInput(InputType.Click);
    }

    public void MouseOver(InteractableObject? interactable)
    {
        if (interactable is null) return;
        if (!draggedOverCharactersCurrent.Contains(interactable)) draggedOverCharactersCurrent.Add(interactable);
        if (draggedOverCharacters.Contains(interactable)) return;
        draggedOverCharacters.Add(interactable);
        interactable.InjectInput(InputType.DragOver);
    }

    public void SetMouseDown(bool down) => mouseIsDown = down;
    public bool MouseIsDown() => mouseIsDown;

    /// <summary>Ends the gesture as if the finger had been lifted over nothing.</summary>
    public void ResetInput() => MouseUp(null);

    /// <summary>The interface has answered this release: it is no touch of empty space.</summary>
    public void GUIMouseUp() => guiMouseUp = true;

    /// <summary>The pixel where the child points.</summary>
    public Vector3 GetMouseCoords() => multiTouchService?.GetActivePosition() ?? Hands.Pointer;

    // ---- what it means ----

    void HandleInputListener(Vector3 now)
    {
        if (!isMouseDown) return;
        if (actualCharacter.Alive() is not { } target)
        {
            isMouseDown = isDragging = isSwiping = false;
            return;
        }
        var sinceFrame = lastCoordinates - now;
        if (isDragging)
        {
            // Where the drag began is not moved along, so a finger that rests anywhere else goes on dragging.
            if (sinceFrame != default) target.InjectInput(InputType.OnDrag);
            return;
        }
        var distance = (mouseDownCoordinates - now).Length();
        lastCoordinates = now;
        if (handlersSharedObject is not { } listeners)
        {
            if (distance > dragStartDelta) StartDrag(target);
            return;
        }
        var angle = AngleFromDown(sinceFrame);
        if (listeners.SwipeListening) Swipe(target, angle, distance, now, mayRearm: isSwiping || !listeners.DragListening);
        if (listeners.DragListening && !isSwiping && angle > dragMinimumAngle && distance > dragStartDelta) StartDrag(target);
    }

    /// <summary>0 for a move straight down, 90 for a level one, and more for all that go up. A finger at rest counts as level.</summary>
    static float AngleFromDown(Vector3 back) => MathF.Abs(MathF.Atan2(back.Y, back.X) * Calc.ToDegrees - 90);

    void Swipe(InteractableObject target, float angle, float distance, Vector3 now, bool mayRearm)
    {
        // A move back up makes the hand ready for the next flick.
        if (mayRearm && angle > 180 - swipeMaximumAngle) (wasSwipe, mouseDownCoordinates) = (false, now);
        else if (angle < swipeMaximumAngle && distance > swipeStartDelta && !wasSwipe)
        {
            isSwiping = wasSwipe = true;
            target.InjectInput(InputType.Swipe);
            mouseDownCoordinates = now;
        }
    }

    void StartDrag(InteractableObject target)
    {
        isDragging = true;
        target.InjectInput(InputType.StartDrag);
    }

    void HandleDragOver()
    {
        for (var i = draggedOverCharacters.Count - 1; i >= 0; i--)
        {
            var left = draggedOverCharacters[i];
            if (draggedOverCharactersCurrent.Contains(left)) continue;
            draggedOverCharacters.RemoveAt(i);
            left.Alive()?.InjectInput(InputType.DragOut);
        }
        draggedOverCharactersCurrent.Clear();
    }
}
