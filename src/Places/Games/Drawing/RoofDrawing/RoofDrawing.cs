using Places.Games.Drawing.Shared;
using Places.Games.Drawing.Shared.Roof;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.RoofDrawing;

/// <summary>Free painting on the roof.</summary>
public sealed class RoofDrawing : RoofScene
{
    protected override DrawingGameLegacyController PutRules(SceneObject game, Paper sheet) => game.Add<RoofDrawingController>();
}

/// <summary>After the first stroke Red has a wish for the picture.</summary>
public sealed class RoofDrawingController : DrawingGameLegacyController
{
    bool wished;

    public override void OnFrame()
    {
        base.OnFrame();
        if (!wished && ChildCanAct && Touches > 0 && !Canvas.Touched) wished = Talk(SayHelp2);
    }
}
