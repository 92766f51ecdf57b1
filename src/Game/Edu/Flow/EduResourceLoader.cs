namespace Game.Edu.Flow;

/// <summary>
/// Finds places and things by the names that exercises give them. They are templates in a register, so a name from outside never becomes a path. Whoever asks
/// is answered in a later frame.
/// </summary>
public static class EduResourceLoader
{
    const string Folder = "Assets/Templates/EDUGames/GamesTemplates";

    public static string GetBundleKeyByResourcePack(string pack) => $"edu{pack}";
    public static string GetBundleKeyBySoundPack(string pack) => $"edu{pack}";

    /// <summary>Under this name a place stands in the register.</summary>
    public static string GetLayoutKey(string layoutId) => $"{Folder}/Layouts/{layoutId}.template";
    public static string GetResourceKey(string itemId) => $"{Folder}/TargetTemplates/{itemId}.template";

    public static void LoadLayout(string layoutId, Action<Template> onComplete, Action<string>? onFail = null)
    {
        Log.Info("EDADB EDUResourceLoader LoadLayout");
        Load(GetLayoutKey(layoutId), onComplete, onFail);
    }

    public static void Load(string key, Action<Template> onComplete, Action<string>? onFail = null) => Later(() =>
    {
        Log.Info($"EDADB EDUResourceLoader Load {key}");
        if (Template.Named(key) is { } found)
        {
            Log.Info($"EDADB EDUResourceLoader, resource is loaded: {key}");
            onComplete(found);
        }
        else
        {
            Log.Error($"EDADB EDUResourceLoader, failed to load (2): {key}");
            onFail?.Invoke($"EDUResourceLoader, failed to load (2): {key}");
        }
    });

    /// <summary>All of them, or none when one is missing.</summary>
    public static void LoadResources(IReadOnlyList<string>? itemIds, Action<Dictionary<string, Template>> onComplete, Action<string>? onFail = null) => Later(() =>
    {
        if (itemIds is not { Count: > 0 })
        {
            onFail?.Invoke("EDUResourceLoader, itemIds is empty");
            return;
        }
        var loaded = new Dictionary<string, Template>(StringComparer.Ordinal);
        foreach (var id in itemIds.Distinct())
        {
            if (string.IsNullOrEmpty(id))
            {
                Log.Warning("EDUResourceLoader: itemId is null");
                continue;
            }
            if (Template.Named(GetResourceKey(id)) is not { } found)
            {
                Log.Error($"EDUResourceLoader, failed to load: {GetResourceKey(id)}");
                onFail?.Invoke("EDUResourceLoader, loading fails");
                return;
            }
            loaded[id] = found;
            Log.Info($"EDUResourceLoader, resource is loaded: {GetResourceKey(id)}");
        }
        onComplete(loaded);
    });

    static void Later(Action load)
    {
        if (ServiceLocator.Resolve<CoroutineService>() is { } service) service.WaitNextFrame(load);
        else load();
    }
}
