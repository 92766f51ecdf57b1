using Game.Input.Pads;

namespace Places.Games.Learning.QuizGame;

// What the buttons or the script of a scene can ask for.
public sealed partial class QuizGameController
{
    bool menuShown;

    /// <summary>Other things to do. The village school has none: it only has the button that ends the game.</summary>
    public PadGroupController? menu { get; set; }

    public void ShowMenu()
    {
        menu?.ShowAll(PadGroupAnimationType.Random);
        if (menuShown) return;
        menuShown = true;
        SendCommand(CharacterGameCommand.SayHelp);
    }

    public void HideMenu()
    {
        menu?.HideAll(PadGroupAnimationType.Simultaneously);
        menuShown = false;
    }

    public void Timeout() => ResetCards();

    /// <summary>The same letter is asked for, but its card lies in another place, among other ones.</summary>
    public void ResetCards()
    {
        After(1, () =>
        {
            foreach (var card in cards) (card.IsOpen, card.isComplete) = (false, true);
        });
        After(2, () =>
        {
            if (currentRound >= levelsList.Count) return;
            FillCards();
            PlaySoundOneShot(CardsCloseSound);
        });
    }

    /// <summary>Shows which card is the right one.</summary>
    public void FillCardBacks()
    {
        foreach (var card in cards) card.SetColor(card == RightCard ? Right : Wrong);
    }

    /// <summary>Who touches the teacher gives no answer.</summary>
    public void OnCharacterInput(InputType type, InteractableObject character) { }
}
