namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>
/// Waits in the floor for the child, who pulls him out, carries him about and drops him. It fails when the child lets go too early. His handlers must
/// listen for drags, or no finger gets hold of him: <see cref="InputHandlersTypeEnum.ProxyDrag"/>.
/// </summary>
public sealed class CharacterCommandGetPulledFromInsideFloor : CharacterCommandBase
{
    readonly InteractableObject? interactableObject;
    readonly SceneObject? dragAnchor;
    bool success, goesOn;

    /// <param name="dragAnchor">He is dragged at the distance of this object; null keeps his own.</param>
    public CharacterCommandGetPulledFromInsideFloor(
        CharacterBehaviorController behaviorController, SceneObject? dragAnchor = null, Action? onComplete = null, Action? onFail = null, Guid id = default)
        : base(behaviorController, onComplete, onFail, newId: id)
    {
        (Type, this.dragAnchor, interactableObject) = (ActiveObjectCommandEnum.GetPulledFromInsideFloor, dragAnchor, behaviorController.Object.Get<InteractableObject>());
        if (interactableObject is null)
        {
            Log.Warning($"{behaviorController.Object.Path} can't be touched, so nobody will pull him out of the floor");
            OnActionFail();
            return;
        }
        interactableObject.OnInteractableInput += OnInteractableInput;
        GoOn(() => _ = new ActionIdleInsideFloor(animationController, behaviorController.Object.Position, onCancel: OnCancel));
    }

    void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type == InputType.StartDrag) GoOn(() => _ = new ActionStartPullFromInsideFloor(animationController, PullComplete, OnCancel));
        else if (type == InputType.StopDrag && success) GoOn(() => _ = new ActionFallCharacter(animationController, OnActionComplete, OnCancel));
        else if (type == InputType.StopDrag) GoOn(() => _ = new ActionIdleInsideFloor(animationController, behaviorController.Object.Position, OnActionFail, OnCancel));
    }

    void PullComplete()
    {
        success = true;
        GoOn(() => _ = new ActionDragCharacter(animationController, DragType.Default, onCancel: OnCancel, anchor: dragAnchor));
    }

    /// <summary>Each action of this command displaces the one before. Their OnCancel must not cancel the command.</summary>
    void GoOn(Action next)
    {
        goesOn = true;
        next();
        goesOn = false;
    }

    void OnCancel()
    {
        if (!goesOn) OnActionCancel();
    }

    void Clear() => interactableObject?.OnInteractableInput -= OnInteractableInput;

    public override void OnActionComplete()
    {
        Clear();
        base.OnActionComplete();
    }

    public override void OnActionFail()
    {
        Clear();
        base.OnActionFail();
    }

    public override void OnActionCancel()
    {
        Clear();
        base.OnActionCancel();
    }
}
