using Game.Effects;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

// For scenes with a help button, with an end that depends on the score, or in which the child takes him himself by the hand.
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

    /// <summary>For something that the child touches. Who lets go of it lets him fall.</summary>
    public void OnCharacterInput(InputType inputType, InteractableObject touched)
    {
        if (gameEnded || isFalling) return;
        if (inputType == InputType.MouseDown || !gameStarted && transport is null) StartDrag();
        else if (inputType == InputType.MouseUp && gameStarted) Drop();
    }

    void Drop()
    {
        FlyEffect.Play(false);
        dragInstance = transport is { } rocket ? new ActionFallFlyHeroGameTransport(rocket, Landed) : new ActionFallCharacter(character, Landed, rotateTo: CameraTransformService.MainCameraTransform);

        void Landed()
        {
            Stand();
            ShowAll();
        }
    }

    public void CheckLvlComplete()
    {
        if (currentScore >= targetScores) ExitBlock(true);
    }
}
