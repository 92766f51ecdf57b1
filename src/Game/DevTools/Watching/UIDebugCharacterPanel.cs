using Game.Ui;

namespace Game.DevTools.Watching;

/// <summary>What one friend does, and why he may be busy.</summary>
public sealed class UIDebugCharacterPanel : UIWindow
{
    CharacterBehaviorController? characterController;
    ActiveObjectBehaviorController? actions;
    InteractableObject? hands;
    ActiveObjectCommandEnum? told;
    double since;

    public string charNameText { get; private set; } = "";
    public string stateText { get; private set; } = "";
    public string lastActionText { get; private set; } = "";
    public string lastEventText { get; private set; } = "";
    public string lastUserInputText { get; private set; } = "";

    public CharacterStateEnum state { get; private set; }

    public void Initialise(CharacterBehaviorController characterController)
    {
        Clear();
        (this.characterController, charNameText) = (characterController, characterController.Object.Name);
        (actions, hands) = (characterController.Object.Get<ActiveObjectBehaviorController>(), characterController.Object.Get<InteractableObject>());
        ShowState(characterController.State);
        actions?.OnActionComplete += OnActionComplete;
        hands?.OnInteractableInput += OnInput;
    }

    public void Clear()
    {
        actions.Alive()?.OnActionComplete -= OnActionComplete;
        hands.Alive()?.OnInteractableInput -= OnInput;
        charNameText = stateText = lastActionText = lastEventText = lastUserInputText = "";
        (characterController, actions, hands, told) = (null, null, null, null);
    }

    public override void OnDestroyed() => Clear();

    public override void OnFrame()
    {
        if (characterController.Alive() is not { } friend) return;
        if (friend.State != state) ShowState(friend.State);
        if (friend.SavedState.SavedActions is [.., var newest]) CharacterDoAction(newest.Type);
    }

    /// <summary>How long he has been busy, and whether that holds up the scene.</summary>
    public string Duration => state == CharacterStateEnum.Available ? "" : $"for {Clock.Now - since:0} s{(characterController is { KeepsScriptsWaiting: true } ? ", and the scene waits for him" : "")}";

    void ShowState(CharacterStateEnum now) => (state, stateText, since) = (now, now.ToString(), Clock.Now);

    void CharacterDoAction(ActiveObjectCommandEnum command)
    {
        if (command == told) return;
        told = command;
        CharacterDoAction(command.ToString());
    }

    public void CharacterDoAction(string command) => lastActionText = $"Last Command: {command}";
    public void CharacterUserInput(string command) => lastUserInputText = $"User Input: {command}";

    void OnActionComplete((ActiveObjectCommandEnum Type, IActiveObjectBehaviorController Who) ended) => lastEventText = $"Completed: {ended.Type}";
    void OnInput(InputType type, InteractableObject target) => CharacterUserInput(type.ToString());
}
