using Game.Script;

namespace Game.Play;

/// <summary>
/// Stands beside a game that explains itself in play: the first touch of the picture ends the friend's introduction. Children touch at once, so don't use it in a
/// game whose task must be heard.
/// </summary>
public sealed class GameIntroSkipper : Component
{
    /// <summary>Touches in these first seconds don't count, because the child may still be tapping on the curtain.</summary>
    const float Curtain = 1;

    float heard;

    public GameBaseController? controller { get; set; }

    public override void OnStart()
    {
        controller = Object.Get<IGraphCallback>() as GameBaseController;
        if (controller is null) Log.Error("cant find gameBaseController");
    }

    public override void OnFrame()
    {
        if (controller.Alive() is not { currentCommand: nameof(CharacterGameCommand.StartGame) or nameof(CharacterGameCommand.StartGame2)
            or nameof(CharacterGameCommand.StartGame3) or nameof(CharacterGameCommand.StartGame4) } game) return;
        if ((heard += Clock.Delta) < Curtain || !Pointers.Pressed) return;
        game.OnCommandFinish(game.currentCommand);
        // The friend stops speaking, unless the game has sent him on already.
        if (game.currentCommand is null) game.SendCommand(CharacterGameCommand.Idle);
    }
}
