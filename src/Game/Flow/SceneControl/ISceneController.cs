namespace Game.Flow.SceneControl;

public enum SceneState { None, Loaded, Running, Interrupted }

/// <summary>The controller of the scene that is played now: <c>ServiceLocator.Resolve&lt;ISceneController&gt;()</c>.</summary>
public interface ISceneController
{
    IReadOnlyList<CharacterBehaviorController> CharacterControllers { get; }
    SceneState State { get; }
    void InitialiseScene(IEnumerable<CharacterBehaviorController> characterControllers);
    /// <summary>Whether all friends in the scene are free to act; the scene's state follows from it.</summary>
    bool CheckCharactersAvailability();
}
