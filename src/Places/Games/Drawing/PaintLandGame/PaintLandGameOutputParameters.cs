using System.Text.Json.Serialization;
using Game.Ui.Result;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>There are no stars for a spring. The child sees it again in a golden frame.</summary>
public sealed class PaintLandGameOutputParameters : GameOutputParametersBase, IScreenshotGameOutputParameters
{
    [JsonIgnore] public Picture? Photo { get; set; }

    public Picture? GetScreenShot() => Photo;
}
