namespace Places.Games.Arcade.FlyHeroGame;

// For scenes with a help button, or with an end that depends on the score.
public sealed partial class FlyHeroGameController
{
    int targetScores = 2000;

    public void OnHelpButton()
    {
        if (gameStarted && !character.HasActiveAction<ActionSpeak>()) SendCommand(CharacterGameCommand.SayHelp);
    }

    /// <summary>He has come to himself after a push, and hovers.</summary>
    public void PushComplete()
    {
        isFalling = false;
        StopDrag();
    }

    public void CheckLvlComplete()
    {
        if (currentScore >= targetScores) ExitBlock(true);
    }
}
