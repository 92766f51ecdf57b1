using Places.Games.Drawing.Shared;
using Places.Games.Drawing.Shared.Roof;

namespace Places.Games.Drawing.RoofDrawing;

/// <summary>Free painting on the roof.</summary>
public sealed class RoofDrawing : RoofScene
{
    protected override DrawingGameLegacyController PutRules(SceneObject game, Paper sheet) => game.Add<DrawingGameLegacyController>();
}
