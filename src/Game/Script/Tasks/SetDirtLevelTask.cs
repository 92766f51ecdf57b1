namespace Game.Script.Tasks;

/// <summary>Makes the friend this dirty, from 0 to 4.</summary>
public sealed class SetDirtLevelTask : CharacterTask
{
    public Param<int> dirtLevel { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        ServiceLocator.Resolve<DirtService>()?.SetDirtStage(dirtLevel.Value, sendToServer: true);
        CharacterBehaviorController.Alive()?.Object.Get<CharacterMaterialController>()?.RefreshTexture();
        onComplete?.Invoke();
    }
}
