namespace Game.Input;

/// <summary>
/// One small answer of an object to hands: a tap, a drag, a bubble. An <see cref="ActiveObjectInputHandlersController"/> creates it for the states that
/// name its <see cref="Type"/>.
/// </summary>
public abstract class InputHandlerBase
{
    /// <summary>The object that is touched.</summary>
    protected SceneObject Object { get; private set; } = null!;
    protected ActiveObjectInputHandlersController controller { get; private set; } = null!;
    protected HandlersSharedObject sharedObject { get; private set; } = null!;
    // A friend has these; other things have none.
    protected BreakCharacterController? breakCharacterController { get; private set; }
    protected CharacterBehaviorController? characterBehaviorController { get; private set; }
    protected CharacterAnimationController? characterAnimationController { get; private set; }

    public virtual InputHandlersTypeEnum Type => InputHandlersTypeEnum.None;

    /// <summary>An override must call the base first.</summary>
    public virtual void Start(ActiveObjectInputHandlersController controller)
    {
        (this.controller, Object, sharedObject) = (controller, controller.Object, controller.GetSharedObject());
        breakCharacterController = Object.Get<BreakCharacterController>();
        characterBehaviorController = Object.Get<CharacterBehaviorController>();
        characterAnimationController = Object.Get<CharacterAnimationController>();
    }

    public virtual void Update() { }
    /// <summary>The state has changed, or the object itself is destroyed.</summary>
    public virtual void Stop(bool destroy) { }
    public virtual void OnInteractableInput(InputType type, InteractableObject target) { }
}

/// <summary>The handlers of one state.</summary>
public sealed class InputHandlersGroup(InputHandlersControllerStateEnum type, List<InputHandlersTypeEnum> handlers)
{
    public InputHandlersControllerStateEnum Type { get; } = type;
    public List<InputHandlersTypeEnum> Handlers { get; set; } = handlers;
}
