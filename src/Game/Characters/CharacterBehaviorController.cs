namespace Game.Characters;

public enum CharacterStateEnum { None, Available, Busy, Unavailable }

/// <summary>A friend's root component: who he is and whether he is free to act.</summary>
public class CharacterBehaviorController : Component
{
    public CharacterNamesEnum Name { get; set; }
    public CharacterStateEnum State { get; private set; } = CharacterStateEnum.Available;

    public Signal<CharacterBehaviorController> OnStateChanged { get; set; } = new();

    public void SetState(CharacterStateEnum state)
    {
        if (State == state) return;
        State = state;
        OnStateChanged.Send(this);
    }
}
