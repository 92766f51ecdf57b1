using Game.Audio;
using Game.Ui;

namespace Game.Flow.States.Bundles;

/// <summary>
/// Finds out what a state needs and fetches it: before the state opens, or beforehand while the child still plays another one.
/// What can't be had is passed over; the state then runs with the rest.
/// </summary>
public static class StateDownloader
{
    public static IEnumerator<Wait> DownloadSceneBundles(StateData stateData, bool showProgress)
    {
        Log.Info("DNLD: DownloadSceneBundles");
        Statistics.SendEvent(StatEvent.BundleLoadingStart, showProgress ? null : new() { ["parallel"] = true });
        var begun = Clock.Now;

        // Each label once, in the order in which it was first met.
        var sceneLabels = new OrderedSet();
        var soundLabels = new OrderedSet();
        foreach (var name in GetAllScenes(stateData))
        {
            sceneLabels.Add(GetAllBundlesForScene(name));
            soundLabels.Add(GetAllSoundBundles(StateSettingsData.GetStateDataByName(name)));
        }

        BundleDownloader.ResetSizes();
        yield return Wait.For(BundleDownloader.FillBundleSizesList(sceneLabels.Items));
        yield return Wait.For(BundleDownloader.FillBundleSizesList(soundLabels.Items));
        BundleDownloader.CalculateTotalSize();

        var window = showProgress ? ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>() : null;
        void Show(float progress)
        {
            if (window is not null) window.DownloadProgress = progress;
        }
        Show(0);
        if (sceneLabels.Items.Count > 0)
            yield return Wait.For(BundleDownloader.DownloadSceneBundles(sceneLabels.Items, Show, null, null, parallel: !showProgress));
        if (soundLabels.Items.Count > 0 && ServiceLocator.Resolve<AudioService>()?.clipsDictionary is { } clips)
        {
            var before = clips.Count;
            yield return Wait.For(BundleDownloader.DownloadSoundBundles(soundLabels.Items, clips, Show, null, null, parallel: !showProgress));
            Log.Info($"DNLD sounds downloaded count: {clips.Count - before}, total: {clips.Count}");
        }

        var time = (float)(Clock.Now - begun);
        var report = new Dictionary<string, object?> { ["time"] = time };
        if (!showProgress) report["parallel"] = true;
        Statistics.SendEvent(StatEvent.BundleLoadingFinish, report);
        Log.Info($"DNLD: End loading {DefaultConverter.ToString(time)}");
    }

    /// <summary>The state itself, those that the server wants along with it, and the scenes that its block brings.</summary>
    public static IReadOnlyList<string> GetAllScenes(StateData stateData)
    {
        var names = new OrderedSet();
        names.Add([stateData.Name, .. GetScenesListToDownload(), .. stateData.AdditionalScenes ?? []]);
        return names.Items;
    }

    public static IReadOnlyList<string> GetScenesListToDownload() =>
        ServiceLocator.Resolve<Director>()?.downloadScenes is not { Count: > 0 } wanted ? []
            : [.. StateSettingsData.All.Select(state => state.Name).Where(name => name != "Empty" && SceneFieldUtility.IsStateDownloadable(name) && wanted.Contains(name))];

    public static IReadOnlyList<string> GetAllBundlesForScene(string name)
    {
        if (StateSettingsData.GetStateDataByName(name) is { } state)
            return [name, .. (state.EduResourcePacks ?? []).Select(EduResourceLoader.GetBundleKeyByResourcePack)];
        Log.Error($"BNDL cant find state from name: {name}");
        return [];
    }

    public static IReadOnlyList<string> GetAllSoundBundles(StateData? stateData)
    {
        if (stateData is null) return [];
        Log.Info("DNLD GetAllSoundBundles");
        Log.Info("DNLD add main bundle by default");
        List<string> labels = [.. (stateData.SoundBundles ?? []).Select(SoundBundleNameWithCurrentLocale).OfType<string>()];
        Log.Info($"DNLD add additional sound bundles labels, total: {labels.Count}");
        foreach (var label in (stateData.EduSoundPacks ?? []).Select(EduResourceLoader.GetBundleKeyBySoundPack))
        {
            Log.Info($"DNLD load EDUGames sound pack: {label}");
            labels.Add(label);
        }
        Log.Info($"DNLD add edu sound bundles labels, total: {labels.Count}");
        if (labels.Count == 0) Log.Info("DNLD no sounds to download");
        return labels;
    }

    public static string? SoundBundleNameWithCurrentLocale(string name) => SoundBundleName(name, LocalizationService.GetLocaleCode());

    /// <summary>What all states share is there from the start.</summary>
    public static string? SoundBundleName(string name, string locale) => name == "common0" ? null : $"{name}_sound_{locale}";

    sealed class OrderedSet
    {
        readonly HashSet<string> known = [];
        public List<string> Items { get; } = [];
        public void Add(IEnumerable<string> names) => Items.AddRange(names.Where(known.Add));
    }
}
