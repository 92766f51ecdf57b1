namespace Game.Script.Tasks;

public sealed class DialogTaskToggleSubtitles : BaseTask
{
    public bool showOrHide { get; init; }

    public override void OnExecute()
    {
        base.OnExecute();
        ServiceLocator.Resolve<DialogService>()?.ToggleSubtitles(showOrHide);
        EndActionBase(true);
    }
}
