/*
 * Keeps a set of touch handlers running for one object and exchanges the set when the state
 * changes. OnStart subscribes to the InteractableObject and enters the default state; from then on
 * each input and each frame is passed to the running handlers in turn. SetState compares the
 * wanted kinds with the running handlers, stops those that are no longer wanted and creates the
 * missing ones. Handlers receive this controller when they start, and share one
 * HandlersSharedObject that outlives changes of state. Calls to a handler go through Guard, so
 * that a failing one doesn't keep the others from their turn.
 */
namespace Game.Characters.Handlers;

/// <summary>
/// Stands beside an <see cref="InteractableObject"/> and lets small handlers react to touches. Each state has its own set of handlers.
/// <code>
/// lamp.Add&lt;ActiveObjectInputHandlersController&gt;(c => c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.ObjectTap])]);
/// </code>
/// <see cref="HandlerEvent"/> reports what they notice.
/// </summary>
public sealed class ActiveObjectInputHandlersController : Component, IInteractableObjectPriority
{
    // A change makes a new array, so that an input that is just being reported still reaches all old handlers.
    InputHandlerBase[] inputHandlers = [];
    /// <summary>
    /// Stays null when the object has none. The handlers then still start and get their updates,
    /// but no touches arrive.
    /// </summary>
    InteractableObject? interactableObject;
    [Inspected] HandlersSharedObject sharedObject = new();
    [Inspected] InputHandlersControllerStateEnum state;
    [Inspected] InputHandlersTypeEnum[] inputHandlersTypes => Array.ConvertAll(inputHandlers, handler => handler.Type);

    /// <summary>
    /// Settable before the start; OnStart then replaces the list and its groups with new ones, so a
    /// group object kept from earlier no longer has any effect here.
    /// </summary>
    public List<InputHandlersGroup> HandlersGroups { get; set; } = [];
    /// <summary>
    /// Read once, in OnStart. Later changes go through SetState.
    /// </summary>
    public InputHandlersControllerStateEnum DefaultState { get; set; } = InputHandlersControllerStateEnum.UserBreaking;
    public int Priority { get; set; } = 20;

    public Signal<InputHandlersControllerEventEnum> HandlerEvent { get; set; } = new();

    /// <summary>Exists before the first frame, for touches that come early.</summary>
    public HandlersSharedObject GetSharedObject() => sharedObject;
    /// <summary>
    /// While SetState is exchanging handlers this is still the old state.
    /// </summary>
    public InputHandlersControllerStateEnum GetState() => state;
    /// <summary>The handlers of the present state.</summary>
    public IReadOnlyList<InputHandlerBase> GetInputHandlers() => inputHandlers;

    public void FireHandlerEvent(InputHandlersControllerEventEnum happened) => HandlerEvent.Send(happened);

    public override void OnStart()
    {
        interactableObject = Object.Get<InteractableObject>();
        if (interactableObject is not null) interactableObject.OnInteractableInput += OnInteractableInput;
        // A cloned object must not change the groups of its original.
        HandlersGroups = HandlersGroups.ConvertAll(g => new InputHandlersGroup(g.Type, g.Handlers));
        // Also replaces a state that was set before the start. The groups must be copied by now,
        // since SetState may add one.
        SetState(DefaultState);
    }

    /// <summary>Handlers that are also in the new state keep running.</summary>
    public void SetState(InputHandlersControllerStateEnum state)
    {
        // A state without a group, or with a group whose list is null, gets an empty list, so
        // entering it stops all handlers.
        if (HandlersGroups.Find(g => g.Type == state) is not { Handlers: { } wanted }) SetGroup(state, wanted = []);
        // Walks the array as it was at the beginning, so the field can be replaced inside the
        // loop. With tap and drag running and drag and drop wanted, tap stops, drag goes on
        // untouched and drop is added below.
        foreach (var handler in inputHandlers)
        {
            if (wanted.Contains(handler.Type)) continue;
            Guard(handler, 0, static (h, _) => h.Stop(destroy: false));
            // Reached even if Stop failed, so a broken handler is removed all the same.
            inputHandlers = Array.FindAll(inputHandlers, h => h != handler);
        }
        // The missing kinds are collected before the first one starts, so a kind that is listed
        // twice and not yet running gets two handlers. New handlers come after the kept ones; the
        // order of calls can therefore differ from the order in the group.
        foreach (var kind in wanted.FindAll(kind => !Array.Exists(inputHandlers, h => h.Type == kind)))
        {
            // A kind that the switch doesn't know is passed over without a message.
            if (CreateHandlerByType(kind) is not { } handler) continue;
            Guard(handler, this, static (h, me) => h.Start(me));
            // Added after Start, so a handler doesn't find itself in GetInputHandlers while it
            // starts. One whose Start failed is added too and gets the later calls.
            inputHandlers = [.. inputHandlers, handler];
        }
        this.state = state;
    }

    /// <summary>Gives a state other handlers. If it is the present state, they start at once.</summary>
    public void SetHandlersGroup(InputHandlersControllerStateEnum state, List<InputHandlersTypeEnum> handlers)
    {
        SetGroup(state, handlers);
        // The new list must be stored first, because SetState reads it from the group. Handlers
        // that are in both lists aren't restarted.
        if (state == this.state) SetState(state);
    }

    /// <summary>
    /// Changes only the stored list; running handlers notice nothing until SetState runs.
    /// </summary>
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
        // If a handler changes the state here, the new handlers don't get this input; they begin
        // with the next one.
        foreach (var handler in inputHandlers) Guard(handler, (type, target), static (h, input) => h.OnInteractableInput(input.type, input.target));
    }

    public override void OnFrame()
    {
        // A handler that was stopped by an earlier one in this loop still gets this one update.
        foreach (var handler in inputHandlers) Guard(handler, 0, static (h, _) => h.Update());
    }

    public override void OnDestroyed()
    {
        // Unsubscribed first, so that no input reaches handlers that have already stopped.
        if (interactableObject is not null) interactableObject.OnInteractableInput -= OnInteractableInput;
        foreach (var handler in inputHandlers) Guard(handler, 0, static (h, _) => h.Stop(destroy: true));
        // The other friends watch until this is false.
        sharedObject.IsDragging = false;
    }

    /// <summary>
    /// What the call needs is handed over as a value, so the lambdas can be static and no closure
    /// is made for each handler in each frame. Calls that need nothing pass 0.
    /// </summary>
    void Guard<T>(InputHandlerBase handler, T told, Action<InputHandlerBase, T> call)
    {
        // The failure is logged with the object's path and the handler's class, and the caller's
        // loop goes on. The handler stays in the list, so one that fails in Update is called and
        // logged again in the next frame.
        try { call(handler, told); }
        catch (Exception e) { Log.Failure($"{Object.Path} ({handler.GetType().Name})", e); }
    }
}
