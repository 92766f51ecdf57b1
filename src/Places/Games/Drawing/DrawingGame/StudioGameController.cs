using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.DrawingGame;

/// <summary>Free painting in the studio. Before the game ends, the model wants to see his portrait, and a small copy of it stays on the wall.</summary>
public sealed class StudioGameController : DrawingGameController
{
    protected override void OnScreenshotReady(Texture texture)
    {
        KeepPhoto(texture);
        SendCommand(CharacterGameCommand.Complete);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command != CharacterGameCommand.Complete) return base.Answered(command, param);
        ExitBlock(true);
        return true;
    }
}
