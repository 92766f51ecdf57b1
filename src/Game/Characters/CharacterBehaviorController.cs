namespace Game.Characters;

public interface ICharacterBehaviorController
{
    CharacterStateEnum State { get; }
    Signal<(CharacterStateEnum NewState, ICharacterBehaviorController Controller)> OnStateChanged { get; set; }
}

/// <summary>A friend's root component: who he is, whether he is free to act, and what he was about to do.</summary>
public class CharacterBehaviorController : Component, ICharacterBehaviorController
{
    CharacterPivot? pivot;
    CharactersService? charactersService;

    public CharacterNamesEnum CharacterName { get; set; }
    /// <summary>Setting it directly doesn't raise an event.</summary>
    [Inspected] public CharacterStateEnum State { get; set; } = CharacterStateEnum.Available;
    /// <summary>True while the child plays with him and while he is on his way back. Nobody waits for a friend who was switched off or destroyed.</summary>
    public bool KeepsScriptsWaiting => this != null && Enabled && Object.ActiveInTree && State != CharacterStateEnum.Available;
    [NotCloned, Inspected] public CharacterSavedState SavedState { get; set; } = new();

    public Signal<(CharacterStateEnum NewState, ICharacterBehaviorController Controller)> OnStateChanged { get; set; } = new();

    public override void OnWake()
    {
        pivot = Object.Get<CharacterPivot>();
        charactersService = ServiceLocator.Resolve<CharactersService>();
        if (pivot is not null)
        {
            CharacterName = pivot.CharacterName;
            if (pivot.UseAsOriginalCharacter) charactersService?.AddCharacter(this);
        }
        SavedState.StartPosition = Object.Position;
    }

    public override void OnDestroyed() => charactersService.Alive()?.RemoveCharacter(this);

    public void ChangeState(CharacterStateEnum newState)
    {
        if (State == newState) return;
        State = newState;
        OnStateChanged.Send((newState, this));
    }
}
