using Game.DevTools;

namespace Game.Flow.SceneControl;

/// <summary>A scene whose story is a graph: it begins and ends with the scene. A game in it begins then too.</summary>
public class ScenarioSceneController : SceneController
{
    /// <summary>The scene's graph; its object is inactive until the scene runs.</summary>
    public GraphOwner? fsmOwner { get; set; }

    public Signal OnStartScene { get; set; } = new();

    public override void RunScene()
    {
        if (fsmOwner.Alive() is { } graph)
        {
            graph.Object.Active = true;
            if (Director.CurrentBlock?.scenarioModel?.videoId is { Length: > 0 } video) graph.Board.Set("videoId", video);
        }
        CheckCharactersAvailability();
        OnStartScene.Send();
    }

    public override void StopScene() => fsmOwner.Alive()?.Object.Active = false;

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        ServiceLocator.Resolve<FsmAccelerator>()?.OnSceneDestroyed();
    }
}
