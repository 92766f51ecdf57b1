using Game.Flow.States;
using Game.Ui;

namespace Game.Flow.SceneControl;

/// <summary>A state may consist of several scenes, as a house of rooms; this shows one of them at a time.</summary>
public sealed class MultiSceneService : ComponentService
{
    readonly OrderedDictionary<string, MultiSceneAgent> scenes = new(StringComparer.Ordinal);
    string? mainScene;
    string? modalScene;

    /// <summary>Whether the scene that came last is a main scene.</summary>
    public bool IsMainScene { get; private set; }
    /// <summary>The scene that was shown last.</summary>
    public string? ActiveScene { get; set; }

    /// <summary>The scene's name, and the parameter that it is shown with.</summary>
    public Signal<(string Scene, string? Param)> OnSceneActivate { get; set; } = new();
    public Signal<string?> OnMainSceneActivate { get; set; } = new();

    public void OnLoad(string sceneName, MultiSceneAgent agent, bool isMainScene)
    {
        IsMainScene = isMainScene;
        if (isMainScene) mainScene = sceneName;
        else modalScene = sceneName;
        scenes[sceneName] = agent;
        Log.Info("MultiSceneService, TraceScenes:");
        foreach (var name in scenes.Keys) Log.Info(name);
    }

    public void OnUnload(string sceneName)
    {
        if (!scenes.Remove(sceneName)) return;
        if (mainScene == sceneName) mainScene = null;
        if (modalScene == sceneName) modalScene = null;
    }

    public bool Has(string sceneName) => scenes.ContainsKey(sceneName);

    /// <summary>Shows the scene as soon as the curtain has closed, and without a curtain one frame later; of several asked for at once the last one stays.</summary>
    public void ChangeScene(string? sceneName, string? param = null)
    {
        if (sceneName is not null && scenes.ContainsKey(sceneName)) StartRoutine(Change(sceneName, param));
        else Log.Error($"MultiSceneService, ChangeScene, no scene: {sceneName}");
    }

    public void OpenModalScene(string sceneName, string? param = null)
    {
        modalScene = sceneName;
        ChangeScene(sceneName, param);
    }

    /// <summary>Back to the main scene.</summary>
    public void CloseModalScene()
    {
        if (mainScene is null)
        {
            Log.Warning("CloseModalScene: no main scene");
            return;
        }
        ChangeScene(mainScene);
        modalScene = null;
    }

    IEnumerator<Wait> Change(string sceneName, string? param)
    {
        foreach (var (name, agent) in scenes.ToArray()) if (name != sceneName) agent.Pause();
        // Whoever leaves a room sees the same round curtain as on the way to any other place. When a state begins it is closed already.
        var leaves = scenes.Any(scene => scene.Key != sceneName && scene.Value.Object.Active);
        var curtain = leaves ? ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>() : null;
        curtain?.Visible = true;
        do yield return Wait.Frame; while (curtain is { Visible: true, Covers: false });
        foreach (var (name, agent) in scenes.ToArray())
        {
            agent.Object.Active = name == sceneName;
            if (name != sceneName) continue;
            agent.OnActivate(param);
            OnSceneActivate.Send((sceneName, param));
            if (sceneName == mainScene) OnMainSceneActivate.Send(param);
            ActiveScene = sceneName;
        }
        // A change of state that has begun meanwhile opens it itself, and so does whoever has written on it.
        if (curtain is { HasMessage: false } && ServiceLocator.Resolve<StateService>() is not { IsTransition: true }) curtain.Visible = false;
    }
}
