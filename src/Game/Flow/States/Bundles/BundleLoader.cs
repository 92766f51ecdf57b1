using Game.DevTools.Overlay;

namespace Game.Flow.States.Bundles;

/// <summary>Opens a state's scenes beside the root scene.</summary>
public static class BundleLoader
{
    /// <summary>A scene that is open already stays as it is.</summary>
    public static IEnumerator<Wait> LoadState(string sceneName, string bundleName, bool download)
    {
        Log.Info($"STSRV LoadState, sceneName: {sceneName}, bundleName: {bundleName}, download: {download}");
        if (!IsLoaded(sceneName)) yield return Wait.For(download ? LoadSceneAsync(bundleName) : LoadScene(sceneName));
        if (!IsLoaded(sceneName)) Log.Error($"STSRV LoadState, scene is not there: {sceneName}");
    }

    /// <summary>A scene of the app itself.</summary>
    public static IEnumerator<Wait> LoadScene(string label)
    {
        var loading = Scenes.Open(label);
        while (!loading.Done)
        {
            GizmoText.Flow.Color(Color32Preset.Orange).Draw("     scene : ").Draw(label).Draw(" , progress : ").Draw(loading.Progress).Down();
            yield return Wait.Frame;
        }
    }

    /// <summary>A scene that comes with its content.</summary>
    public static IEnumerator<Wait> LoadSceneAsync(string label)
    {
        Log.Info($"STSRV LoadSceneAsync: {label}");
        var request = ContentBundles.Source.OpenScene(label);
        while (!request.Done)
        {
            GizmoText.Flow.Color(Color32Preset.Yellow).Draw("     scene bundle : ").Draw(label).Draw(" , progress : ").Draw(request.Progress).Down();
            yield return Wait.Frame;
        }
        Log.Info($"STSRV LoadSceneAsync: {label} {(request.Error is null ? "Complete" : $"Failed: {request.Error}")}");
    }

    public static bool IsLoaded(string sceneName) =>
        Scenes.Opened.Any(scene => string.Equals(SceneFieldUtility.GetSceneName(scene.Name), sceneName, StringComparison.OrdinalIgnoreCase));
}
