namespace Game.Script;

/// <summary>
/// Base of the game's conditions. A condition is true only while the scene runs, and only once. A derived class sets <see cref="conditionResult"/> when
/// the thing that it waits for has happened.
/// </summary>
public abstract class BaseConditionalTask : GraphCondition, IExtendedTask
{
    public bool conditionResult { get; set; }

    public CharacterBehaviorController? CharacterBehaviorController { get; set; }
    public CharacterAnimationController? CharacterAnimationController { get; set; }
    public ISceneController? SceneController { get; set; }
    public virtual SceneObject? GetCharacterTransform() => null;

    public override string? OnInit()
    {
        TaskHelper.Init(this);
        return null;
    }

    public override bool OnCheck()
    {
        if (!conditionResult || SceneController.Alive()?.State != SceneState.Running) return false;
        StopWatching();
        return true;
    }
}
