namespace Game.Flow.States.Bundles;

/// <summary>Things by label or name, given to a callback: <c>BundleLoaderHelper.LoadAssetByKeyAsync&lt;Template&gt;("Hat", (_, hat) => ...)</c>.</summary>
public static class BundleLoaderHelper
{
    static CoroutineService? Coroutine => ServiceLocator.Resolve<CoroutineService>();

    /// <summary>Calls back with the whole list, or with its first thing.</summary>
    public static IEnumerator<Wait> DownloadAssetsByLabel<T>(string label, Action<string, object?>? onComplete, Action<float>? onProgress = null, Action<string>? onFail = null, bool returnList = false) where T : class
    {
        var request = ContentBundles.Source.Load<T>(label);
        while (!request.Done)
        {
            onProgress?.Invoke(request.Progress);
            yield return Wait.Frame;
        }
        if (request.Error is not null)
        {
            Log.Error($"DNLD BundleLoader onFail {label}");
            onFail?.Invoke(label);
            yield break;
        }
        Log.Info($"DNLD {label} asset is loaded");
        onComplete?.Invoke(label, returnList ? request.Result : request.Result.FirstOrDefault());
    }

    public static void LoadAssetByKeyAsync<T>(string key, Action<string, object?>? onComplete, Action<float>? onProgress = null, Action<string>? onFail = null, bool returnList = false) where T : class =>
        Coroutine?.StartRoutine(DownloadAssetsByLabel<T>(key, onComplete, onProgress, onFail, returnList));

    /// <summary>One after another; a missing one doesn't hold up the rest.</summary>
    public static void LoadAssetsByKeysAsync<T>(IReadOnlyList<string>? keys, Action<string, object?>? onComplete, Action<float>? onProgress = null, Action<string>? onFail = null, Action? onCompleteAll = null) where T : class =>
        Coroutine?.StartRoutine(LoadAssetsByKeysRoutine<T>(keys, onComplete, onFail, onCompleteAll));

    static IEnumerator<Wait> LoadAssetsByKeysRoutine<T>(IReadOnlyList<string>? keys, Action<string, object?>? onComplete, Action<string>? onFail, Action? onCompleteAll) where T : class
    {
        foreach (var key in keys ?? []) yield return Wait.For(DownloadAssetsByLabel<T>(key, onComplete, null, onFail));
        onCompleteAll?.Invoke();
    }

    public static void AddClipToStateDictionary(Dictionary<string, Sound> dictionary, IReadOnlyList<Sound> clips)
    {
        foreach (var clip in clips)
        {
            Log.Info($"DNLD: add clip {clip.Name} in audio dictionary");
            dictionary[clip.Name] = clip;
        }
        Log.Info($"DNLD: add clips {clips.Count} in audio dictionary");
    }

    /// <summary>Whether a state's content can be had at all.</summary>
    public static void CheckBundle(string bundle, Action<bool> onResult) => Coroutine?.StartRoutine(CheckBundlePrivate(bundle, onResult));

    static IEnumerator<Wait> CheckBundlePrivate(string label, Action<bool> onResult)
    {
        Log.Info($"BNDL CheckBundlePrivate {label}");
        var request = ContentBundles.Source.Size(label);
        while (!request.Done) yield return Wait.Frame;
        if (request.Error is { } error) Log.Warning($"BNDL CheckBundlePrivate {label} ERROR {error}");
        else Log.Info($"BNDL CheckBundlePrivate {label} OK");
        onResult(request.Error is null);
    }
}

/// <summary>Looks into the catalogue, for tools.</summary>
public static class BundleLoaderUtility
{
    public static long BundleSize { get; private set; }
    public static bool IsExist { get; private set; }

    public static IEnumerator<Wait> GetBundleSize(string label, string owner)
    {
        BundleSize = 0;
        var request = ContentBundles.Source.Size(label);
        while (!request.Done) yield return Wait.Frame;
        if (request.Error is { } error) Log.Warning($"getDownloadSize, Error {owner} , bundle : {label} , ex : {error}");
        else BundleSize = request.Result;
    }

    public static IEnumerator<Wait> IsBundleExist(string label)
    {
        IsExist = false;
        var request = ContentBundles.Source.Size(label);
        while (!request.Done) yield return Wait.Frame;
        IsExist = request.Error is null;
        Log.Info(IsExist ? $"Found: {label}" : $"Didn't find: {label}");
    }
}
