namespace Game.Flow.SceneControl;

/// <summary>
/// On the one root object of a scene that shares its state with others. A scene that the block brought along sleeps until it is shown; everybody in it
/// has woken before, so that he can listen for that moment.
/// </summary>
[Order(100)]
public sealed class MultiSceneAgent : Component
{
    public bool isMainScene { get; private set; }
    public bool showOnLoad { get; private set; }
    public string sceneName { get; private set; } = "";
    /// <summary>Of the scene's graph; it finds the parameter under "inputParam".</summary>
    public Blackboard? blackboard { get; set; }

    public Signal<string?> OnSceneActivate { get; set; } = new();
    public Signal<string?> OnSceneDeactivate { get; set; } = new();

    static MultiSceneService? Service => ServiceLocator.Resolve<MultiSceneService>();

    public override void OnWake()
    {
        sceneName = Object.Scene.Name;
        showOnLoad = isMainScene = ServiceLocator.Resolve<StateService>()?.IsSceneAdditional(sceneName) != true;
        Service?.OnLoad(sceneName, this, isMainScene);
        Object.Active = showOnLoad;
    }

    public override void OnDestroyed() => Service?.OnUnload(sceneName);

    public void ChangeScene(string sceneName) => Service?.ChangeScene(sceneName);

    public void CloseModalScene()
    {
        OnSceneDeactivate.Send(Service?.ActiveScene);
        Service?.CloseModalScene();
    }

    public void OnActivate(string? param)
    {
        blackboard.Alive()?.Set("inputParam", param);
        OnSceneActivate.Send(param);
    }

    public void Pause() { }
}
