using Game.Ui.Result;

namespace Places.Games.Drawing.MirrorDrawingGame;

public sealed class MirrorDrawingGameOutputParameters : GameOutputParametersBase, IScreenshotGameOutputParameters
{
    /// <summary>Strokes, and those that began in the middle of the sky.</summary>
    public int tries, brushClickCount;
    [System.Text.Json.Serialization.JsonIgnore] public Texture? screenShot;

    public Picture? GetScreenShot() => screenShot is { } picture ? new(picture) : null;
}
