namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>Brings a die, and takes it away when it has told its number.</summary>
public sealed class DiceGameController : Component
{
    const float StaysFor = 2;

    public DiceGameCube Dice { get; set; } = null!;

    public override void OnStart() => Dice.MoveComplete += OnDiceMoveComplete;

    public void ThrowDice()
    {
        Object.Active = true;
        StartRoutine(Rest());

        static IEnumerator<Wait> Rest() { yield return Wait.Seconds(1); }
    }

    public void OnDiceMoveComplete()
    {
        Log.Info($"The die shows {Dice.GetResult()}");
        After(StaysFor, () => Object.Active = false);
    }
}
