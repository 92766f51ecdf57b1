namespace Game.Graph.Tasks;

/// <summary>True from the moment at which a child has touched any friend who plays in the scene.</summary>
public sealed class OnAnyCharacterInputHandlerEventTask : BaseConditionalTask
{
    readonly List<ActiveObjectInputHandlersController> watched = [];

    public List<InputHandlersControllerEventEnum> eventTypes { get; init; } =
        [InputHandlersControllerEventEnum.Tap, InputHandlersControllerEventEnum.Swipe, InputHandlersControllerEventEnum.StartDrag];

    public override void OnEnable()
    {
        OnDisable();
        conditionResult = false;
        foreach (var character in TaskHelper.Players())
            if (character.Object.Get<ActiveObjectInputHandlersController>() is { } hands)
            {
                hands.HandlerEvent += OnEvent;
                watched.Add(hands);
            }
    }

    public override void OnDisable()
    {
        foreach (var hands in watched) if (hands.Alive() is not null) hands.HandlerEvent -= OnEvent;
        watched.Clear();
    }

    void OnEvent(InputHandlersControllerEventEnum type) => conditionResult |= eventTypes.Contains(type);

    /// <summary>Unlike other conditions it is also true while the scene doesn't run, and more than once.</summary>
    public override bool OnCheck() => conditionResult;

    // For states that use this condition without a transition.
    public void OnEnablePublic() => OnEnable();
    public void OnDisablePublic() => OnDisable();
    public bool OnCheckPublic() => OnCheck();
}
