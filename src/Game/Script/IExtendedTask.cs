namespace Game.Script;

/// <summary>What tasks and conditions of the game know of their scene.</summary>
public interface IExtendedTask
{
    /// <summary>The friend to whom it belongs, if there is one.</summary>
    CharacterBehaviorController? CharacterBehaviorController { get; set; }
    /// <summary>His actions, when it is his own graph.</summary>
    CharacterAnimationController? CharacterAnimationController { get; set; }
    ISceneController? SceneController { get; set; }
    /// <summary>The friend whom the graph of a scene names.</summary>
    SceneObject? GetCharacterTransform();
}

public static class TaskHelper
{
    public static void Init(IExtendedTask task) => task.SceneController = ServiceLocator.Resolve<ISceneController>();

    /// <summary>
    /// The friends who play in this scene, or all that are there when it hasn't said who does. Other friends may be pieces of a game, and scripts don't wait for those.
    /// </summary>
    public static List<CharacterBehaviorController> Players()
    {
        var all = ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters() ?? [];
        return ServiceLocator.Resolve<ISceneController>()?.CharacterControllers is { Count: > 0 } players ? all.FindAll(players.Contains) : all;
    }

    /// <summary>Chooses the friend: the one who runs the graph or, in the graph of a scene, the one whom the task names.</summary>
    public static void SetCharacter(IExtendedTask task, SceneObject? ownerAgentTransform) =>
        (task.CharacterBehaviorController, task.CharacterAnimationController) = (
            ownerAgentTransform.Alive()?.Get<CharacterBehaviorController>() ?? task.GetCharacterTransform().Alive()?.Get<CharacterBehaviorController>(),
            ownerAgentTransform.Alive()?.Get<CharacterAnimationController>());
}
