using Places.Garden.Props;

namespace Places.Garden.Watering;

/// <summary>Lasts until the plant has grown. When the child interrupts it, the plant later grows on from where it was.</summary>
public abstract class WateringTask<T>(Thing game) : CharacterBehaviourTask where T : WateringGame
{
    T? gameController;

    public int FinalStage { get; init; } = 1;
    /// <summary>In the end the can falls out of the hand.</summary>
    public bool DropOnFinish { get; init; }

    protected override void OnExecuteCommand(Action? onComplete) => (gameController = game.Get<T>(this)).Init(FinalStage, onComplete, DropOnFinish);

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        if (interrupted) gameController.Alive()?.Rest();
    }
}

public sealed class TaskWaterTreeGame(Thing WaterTreeGameController) : WateringTask<WaterTreeGameController>(WaterTreeGameController);

public sealed class TaskWaterGardenGame(Thing WaterGardenGameController) : WateringTask<WaterGardenBedGameController>(WaterGardenGameController);

/// <summary>The tree shows this stage. Lasts until it has grown.</summary>
public sealed class TaskGrowTree(Thing treeTransform, int stage) : CharacterBehaviourTask
{
    protected override void OnExecuteCommand(Action? onComplete) => treeTransform.Get<TreeAnimationController>(this).SetStage(stage, onComplete);
}
