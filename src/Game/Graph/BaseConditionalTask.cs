namespace Game.Graph;

/// <summary>
/// Base of the game's conditions. A condition is true only while the scene runs, and only once. A derived class sets <see cref="conditionResult"/> when
/// the thing that it waits for has happened.
/// </summary>
public abstract class BaseConditionalTask : GraphCondition
{
    public bool conditionResult { get; set; }

    public ISceneController? SceneController { get; private set; }

    public override string? OnInit()
    {
        SceneController = ServiceLocator.Resolve<ISceneController>();
        return null;
    }

    public override bool OnCheck()
    {
        if (!conditionResult || SceneController.Alive()?.State != SceneState.Running) return false;
        StopWatching();
        return true;
    }
}
