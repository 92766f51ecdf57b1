namespace Places.Garden.Berries;

/// <summary>Lasts until all berries have been picked. When the child interrupts it, it later goes on with those that are left.</summary>
public sealed class TaskCollectBerriesGame(Thing CollectBerriesGameController) : CharacterBehaviourTask
{
    CollectBerriesGameController? gameController;

    protected override void OnExecuteCommand(Action? onComplete) =>
        (gameController = CollectBerriesGameController.Get<CollectBerriesGameController>(this)).Init(onComplete);

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        if (interrupted) gameController.Alive()?.Rest();
    }
}
