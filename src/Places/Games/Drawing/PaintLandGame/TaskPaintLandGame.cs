namespace Places.Games.Drawing.PaintLandGame;

/// <summary>In a friend's own graph: he belongs to the game until his graph has something else for him.</summary>
public sealed class TaskPaintLandGame(Thing PaintLandGameController) : CharacterBehaviourTask
{
    public PaintLandGameController? gameController { get; private set; }

    protected override void OnExecuteCommand(Action? onComplete) => gameController = PaintLandGameController.Get<PaintLandGameController>(this);
}
