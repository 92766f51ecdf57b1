using System.Text.Json.Serialization;
using Game.DevTools;

namespace Game.Flow.SceneControl;

/// <summary>Names a scene in the table of states.</summary>
public sealed class SceneField
{
    public string id = "";
    /// <summary>As the list of scenes knows it.</summary>
    public string sceneName = "";

    [JsonIgnore] public string Id => id;
    [JsonIgnore] public string SceneName => sceneName;
}

/// <summary>For build tools.</summary>
public sealed record SceneInfo(string Name, string Id);

/// <summary>From states to scenes and back.</summary>
public static class SceneFieldUtility
{
    public const string assetTag = "Assets/";
    public const string extTag = ".scene";

    /// <summary>A scene's path without the folder of all assets and without its ending.</summary>
    public static string GetSceneName(string scenePath)
    {
        if (scenePath.StartsWith(assetTag, StringComparison.OrdinalIgnoreCase)) scenePath = scenePath[assetTag.Length..];
        return scenePath.EndsWith(extTag, StringComparison.OrdinalIgnoreCase) ? scenePath[..^extTag.Length] : scenePath;
    }

    public static string GetScenePath(string sceneName) => assetTag + sceneName + extTag;

    /// <summary>Reports a state that is missing in the table or is there twice.</summary>
    public static StateData? GetStateByStateName(string stateName)
    {
        var states = StateSettingsData.All.Where(state => state.Name == stateName).Take(2).ToArray();
        if (states.Length == 0) Log.Error($"GetScenePathByState, no state: {stateName}");
        if (states.Length > 1) Log.Error($"GetScenePathByState, multiple states with name: {stateName}");
        return states.FirstOrDefault();
    }

    public static string? GetScenePathByState(string stateName) => GetStateByStateName(stateName)?.Scene.sceneName;
    public static List<string?> GetScenesListFromStates(IEnumerable<string> stateNames) => [.. stateNames.Select(GetScenePathByState)];

    /// <summary>Whether the state's scenes come with its content, which must be asked for first.</summary>
    public static bool IsStateDownloadable(string? stateName) => stateName is null || !ScenesListApp.sceneInBuildList.Contains(stateName);
}
