using System.Globalization;
using Game.DevTools.Overlay;

namespace Game.Flow.States.Bundles;

/// <summary>
/// Fetches one label after another and tells how far all of them together are, by their sizes. The sizes are asked in the order in which the labels are
/// fetched. It keeps one sum for all, so only one download may run at a time.
/// </summary>
public static class BundleDownloader
{
    static readonly List<long> sizes = [];
    static int bundlesCounter;

    public static long totalBindlesSize { get; private set; }
    public static long alreadyLoaded { get; private set; }
    public static string? currentLoadingLabel { get; private set; }
    /// <summary>The download runs in the background while the child plays.</summary>
    public static bool parallelLoading { get; private set; }

    public static void ResetSizes()
    {
        sizes.Clear();
        totalBindlesSize = alreadyLoaded = bundlesCounter = 0;
    }

    public static IEnumerator<Wait> FillBundleSizesList(IEnumerable<string> labels)
    {
        foreach (var label in labels) yield return Wait.For(AddBundleSizeToSizesList(label));
    }

    /// <summary>A size that can't be told counts as 0, so that the order holds.</summary>
    public static IEnumerator<Wait> AddBundleSizeToSizesList(string label)
    {
        var request = ContentBundles.Source.Size(label);
        while (!request.Done) yield return Wait.Frame;
        var size = request.Error is null ? request.Result : 0;
        sizes.Add(size);
        Log.Info($"DNLD: size {label} {size}");
    }

    public static void CalculateTotalSize()
    {
        totalBindlesSize += sizes.Sum();
        Log.Info($"DNLD: Total size {totalBindlesSize}, bundles {sizes.Count}");
    }

    /// <summary>Not a number when there is nothing to fetch.</summary>
    public static float CalculateTotalProgress(float value, int index)
    {
        var loaded = (long)(value * sizes[index]);
        var progress = (alreadyLoaded + loaded) / (float)totalBindlesSize;
        if (DeveloperMode.On)
            GizmoText.Flow.Color(parallelLoading ? Color32Preset.Blue : Color32Preset.Yellow).Draw(currentLoadingLabel).Draw(string.Create(CultureInfo.InvariantCulture,
                $"\n bundles {sizes.Count} current {index} loaded {loaded:F3} progress {value:F3} size {sizes[index]} total {totalBindlesSize}")).Down();
        return progress;
    }

    public static IEnumerator<Wait> DownloadSceneBundles(IReadOnlyList<string> labels, Action<float>? onProgress, Action<string>? onFail, Action? onCompleteAll, bool parallel) =>
        InTurn(labels, onProgress, onCompleteAll, parallel, (label, progress) => DownloadScene(label, null, progress, onFail));

    /// <summary>The loaded clips go into the table, a new one in place of an old one of its name.</summary>
    public static IEnumerator<Wait> DownloadSoundBundles(IReadOnlyList<string> labels, Dictionary<string, Sound> clips, Action<float>? onProgress, Action<string>? onFail, Action? onCompleteAll, bool parallel) =>
        InTurn(labels, onProgress, onCompleteAll, parallel, (label, progress) => BundleLoaderHelper.DownloadAssetsByLabel<Sound>(
            label, (_, loaded) => BundleLoaderHelper.AddClipToStateDictionary(clips, (IReadOnlyList<Sound>)loaded!), progress, onFail, returnList: true));

    public static IEnumerator<Wait> DownloadScene(string label, Action<string, bool>? onComplete, Action<float>? OnProgress, Action<string>? onFail)
    {
        Log.Info($"DNLD LoadScene {label}");
        var request = ContentBundles.Source.Fetch(label);
        while (!request.Done)
        {
            OnProgress?.Invoke(request.Progress);
            yield return Wait.Frame;
        }
        Log.Info($"DNLD LoadScene {label} {(request.Error is null ? "Complete" : "Failed")}");
        if (request.Error is null) onComplete?.Invoke(label, request.Result);
        else onFail?.Invoke(label);
    }

    static IEnumerator<Wait> InTurn(IReadOnlyList<string> labels, Action<float>? onProgress, Action? onCompleteAll, bool parallel, Func<string, Action<float>, IEnumerator<Wait>> fetch)
    {
        Log.Info("DNLD Load scene bundles");
        parallelLoading = parallel;
        foreach (var label in labels)
        {
            var index = bundlesCounter;
            Log.Info($"DNLD: {label} {sizes[index]}");
            currentLoadingLabel = label;
            yield return Wait.For(fetch(label, part => onProgress?.Invoke(CalculateTotalProgress(part, index))));
            alreadyLoaded += sizes[index];
            bundlesCounter++;
        }
        onCompleteAll?.Invoke();
    }
}
