namespace Game.Characters.Handlers;

/// <summary>
/// Beside an <see cref="InteractableObject"/>: answers hands by a set of small handlers, another set in each state.
/// <code>
/// lamp.Add&lt;ActiveObjectInputHandlersController&gt;(c => c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.ObjectTap])]);
/// </code>
/// What they notice is heard through <see cref="HandlerEvent"/>.
/// </summary>
public sealed class ActiveObjectInputHandlersController : Component, IInteractableObjectPriority
{
    // Replaced whole at each change, so that an input under way still reaches all who were there when it began.
    InputHandlerBase[] inputHandlers = [];
    InteractableObject? interactableObject;
    HandlersSharedObject sharedObject = new();
    InputHandlersControllerStateEnum state;

    public List<InputHandlersGroup> HandlersGroups { get; set; } = [];
    public InputHandlersControllerStateEnum DefaultState { get; set; } = InputHandlersControllerStateEnum.UserBreaking;
    public int Priority { get; set; } = 20;

    public Signal<InputHandlersControllerEventEnum> HandlerEvent { get; set; } = new();

    /// <summary>Known before the first frame, so that nobody who is touched early finds none.</summary>
    public HandlersSharedObject GetSharedObject() => sharedObject;
    public InputHandlersControllerStateEnum GetState() => state;
    /// <summary>Those at work now.</summary>
    public IReadOnlyList<InputHandlerBase> GetInputHandlers() => inputHandlers;

    public void FireHandlerEvent(InputHandlersControllerEventEnum happened) => HandlerEvent.Send(happened);

    public override void OnStart()
    {
        interactableObject = Object.Get<InteractableObject>();
        if (interactableObject is not null) interactableObject.OnInteractableInput += OnInteractableInput;
        // A copy has groups of its own to change.
        HandlersGroups = HandlersGroups.ConvertAll(g => new InputHandlersGroup(g.Type, g.Handlers));
        SetState(DefaultState);
    }

    /// <summary>Handlers that the new state has too go on untouched.</summary>
    public void SetState(InputHandlersControllerStateEnum state)
    {
        if (HandlersGroups.Find(g => g.Type == state) is not { Handlers: { } wanted }) SetGroup(state, wanted = []);
        foreach (var handler in inputHandlers)
        {
            if (wanted.Contains(handler.Type)) continue;
            Guard(handler, 0, static (h, _) => h.Stop(destroy: false));
            inputHandlers = Array.FindAll(inputHandlers, h => h != handler);
        }
        foreach (var kind in wanted.FindAll(kind => !Array.Exists(inputHandlers, h => h.Type == kind)))
        {
            if (CreateHandlerByType(kind) is not { } handler) continue;
            Guard(handler, this, static (h, me) => h.Start(me));
            inputHandlers = [.. inputHandlers, handler];
        }
        this.state = state;
    }

    /// <summary>Gives a state other handlers; in the present one they come at once.</summary>
    public void SetHandlersGroup(InputHandlersControllerStateEnum state, List<InputHandlersTypeEnum> handlers)
    {
        SetGroup(state, handlers);
        if (state == this.state) SetState(state);
    }

    void SetGroup(InputHandlersControllerStateEnum state, List<InputHandlersTypeEnum> handlers)
    {
        if (HandlersGroups.Find(g => g.Type == state) is { } group) group.Handlers = handlers;
        else HandlersGroups.Add(new(state, handlers));
    }

    /// <summary>A new kind of handler needs its line here.</summary>
    public static InputHandlerBase? CreateHandlerByType(InputHandlersTypeEnum kind) => kind switch
    {
        InputHandlersTypeEnum.DefaultTap => new DefaultCharacterTapHandler(),
        InputHandlersTypeEnum.DefaultDrag => new DefaultCharacterDragHandler(),
        InputHandlersTypeEnum.SpecialVerticalDrag => new SpecialVerticalCharacterDragHandler(),
        InputHandlersTypeEnum.DragLogoScene => new CharacterDragHandlerLogo(),
        InputHandlersTypeEnum.FreeSceneDrag => new FreeSceneCharacterDragHandler(),
        InputHandlersTypeEnum.DragNoInterrupt => new CharacterDragHandlerNoInterrupt(),
        InputHandlersTypeEnum.DragWithFollower => new CharacterDragHandlerWithFollower(),
        InputHandlersTypeEnum.ProxyDrag => new ProxyCharacterDragHandler(),
        InputHandlersTypeEnum.DragFromInsideFloor => new CharacterDragFromInsideFloorHandler(),
        InputHandlersTypeEnum.DragOnFrustumWall => new FrustumCharacterDragHandler(),
        InputHandlersTypeEnum.DefaultDrop => new DefaultCharacterDropHandler(),
        InputHandlersTypeEnum.DefaultSwipe => new DefaultCharacterSwipeHandler(),
        InputHandlersTypeEnum.ForcedDrop => new ForcedCharacterDropHandler(),
        InputHandlersTypeEnum.DefaultBubbleController => new DefaultCharacterBubbleControllerHandler(),
        InputHandlersTypeEnum.HiddenSwipe => new HiddenCharacterSwipeHandler(),
        InputHandlersTypeEnum.SimpleBubbleController => new SimpleCharacterBubbleHandler(),
        InputHandlersTypeEnum.SimpleBubbleControllerPrecise => new SimpleCharacterBubbleHandlerPrecise(),
        InputHandlersTypeEnum.SimpleTap => new SimpleCharacterTapHandler(),
        InputHandlersTypeEnum.SittingTap => new SittingCharacterTapHandler(),
        InputHandlersTypeEnum.JumpDrop => new DefaultCharacterDropToJumpHandler(),
        InputHandlersTypeEnum.SaltoDrop => new CharacterSaltoDropHandler(),
        InputHandlersTypeEnum.DropWithFollowerJump => new CharacterDropWithFollowerJumpHandler(),
        InputHandlersTypeEnum.LightSwitchTap => new LightSwitchTapHandler(),
        InputHandlersTypeEnum.ObjectTap => new ObjectTapHandler(),
        _ => null
    };

    void OnInteractableInput(InputType type, InteractableObject target)
    {
        foreach (var handler in inputHandlers) Guard(handler, (type, target), static (h, input) => h.OnInteractableInput(input.type, input.target));
    }

    public override void OnFrame()
    {
        foreach (var handler in inputHandlers) Guard(handler, 0, static (h, _) => h.Update());
    }

    public override void OnDestroyed()
    {
        if (interactableObject is not null) interactableObject.OnInteractableInput -= OnInteractableInput;
        foreach (var handler in inputHandlers) Guard(handler, 0, static (h, _) => h.Stop(destroy: true));
        // Others look on until he has landed.
        sharedObject.IsDragging = false;
    }

    void Guard<T>(InputHandlerBase handler, T told, Action<InputHandlerBase, T> call)
    {
        try { call(handler, told); }
        catch (Exception e) { Log.Failure($"{Object.Path} ({handler.GetType().Name})", e); }
    }
}
