namespace Game.Input.Dragging;

public enum ShapesGameShape { None, Circle, Triangle, Square }

/// <summary>A thing that a game deals out, to be carried somewhere.</summary>
public interface IDraggableObject
{
    void Init(Vector3 dragZPoint);
    void Activate(bool enable);
    void GoBack(bool isAnimated, Action? onComplete);
    void Kill();
    Signal<IDraggableObject> OnStartDrag { get; set; }
    Signal<IDraggableObject> OnStopDrag { get; set; }
    SceneObject Object { get; }
    ShapesGameShape GetObjectType();
}

/// <summary>
/// Follows the finger from the press to its end: a hat, a shape. The game calls <see cref="Init"/> and <see cref="Activate"/>, hears where it is let
/// go, and sends it home: <c>hat.GoBack(true, null);</c> It needs an <see cref="InteractableObject"/> and an <see cref="ActiveObjectAnimationController"/>.
/// </summary>
public sealed class DraggableObject : Component, IDraggableObject
{
    InteractableObject? interactableObject;
    ActiveObjectAnimationController activeObjectAnimationController = null!;
    Vector3 dragAnchor, originalPosition;
    bool active, dragged;

    public ShapesGameShape objectType { get; set; }
    public int index { get; set; }
    public bool mustBeInUpperRow { get; set; }
    /// <summary>For the statistics.</summary>
    public string objName { get; set; } = "";
    /// <summary>Metres a second.</summary>
    public float MoveBackSpeed { get; set; } = 10;

    public Signal<IDraggableObject> OnStartDrag { get; set; } = new();
    public Signal<IDraggableObject> OnStopDrag { get; set; } = new();

    public ShapesGameShape GetObjectType() => objectType;

    /// <summary>Its home is where it stands now. It can be dealt out again.</summary>
    /// <param name="dragZPoint">How far away it is dragged.</param>
    public void Init(Vector3 dragZPoint)
    {
        (dragAnchor, originalPosition) = (dragZPoint, Object.Position);
        activeObjectAnimationController = Object.Get<ActiveObjectAnimationController>()!;
        Unsubscribe();
        interactableObject = Object.Get<InteractableObject>();
        if (interactableObject is not null) interactableObject.OnInteractableInput += OnInteractableInput;
    }

    /// <summary>False: it can't be dragged, and a running drag ends.</summary>
    public void Activate(bool enable)
    {
        active = enable;
        if (!enable) LetGo();
    }

    public bool Draggable => active;

    public void MoveTo(Vector3 position, Action? onComplete = null) => _ = new ActionMoveTo(activeObjectAnimationController, position, MoveBackSpeed, onComplete);

    /// <summary>Without a flight its end isn't reported.</summary>
    public void GoBack(bool isAnimated, Action? onComplete)
    {
        Log.Info($"GoBack {isAnimated} {Object.Position}");
        if (isAnimated) MoveTo(originalPosition, onComplete);
        else Object.Position = originalPosition;
    }

    // For games that have a hand of their own.
    public void StartDragOutside() => _ = new ActionDrag(activeObjectAnimationController, dragAnchor);
    public void StopDragOutside() => _ = new ActionIdle(activeObjectAnimationController);

    public void Kill() => Object.Destroy();

    void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (active && type == InputType.MouseDown)
        {
            dragged = true;
            StartDragOutside();
            OnStartDrag.Send(this);
            Statistics.SendEvent(StatEvent.ClickOnInteractableObj, new() { ["location"] = "Wardrobe", ["eventName"] = "startDrag_hat", ["hat_name"] = objName });
        }
        if (type == InputType.MouseUp) LetGo();
    }

    void LetGo()
    {
        if (!dragged) return;
        dragged = false;
        StopDragOutside();
        OnStopDrag.Send(this);
    }

    public override void OnDisabled()
    {
        // A destroyed thing is dropped nowhere.
        if (this.Alive() is not null) LetGo();
    }

    public override void OnDestroyed() => Unsubscribe();

    void Unsubscribe()
    {
        if (interactableObject is not null) interactableObject.OnInteractableInput -= OnInteractableInput;
    }
}

/// <summary>Where a shape belongs.</summary>
public sealed class DragTarget : Component
{
    public ShapesGameShape objectType { get; set; }
}
