namespace Game.DevTools.Builds;

/// <summary>Which sounds a scene needs, and in which bundles they should lie.</summary>
public sealed class SceneSoundStat
{
    /// <summary>So many times smaller is a sound in a bundle.</summary>
    const int wavToBundleRate = 30;

    public string sceneName = "";
    public bool isGame;
    public int codeFilesCount, fsmFilesCount;
    public List<string> soundFileNames = [], duplicateFileNames = [];
    public long totalWavSize, duplicateWavSize;
    public int duplicates;
    public StateData? stateData;
    public bool moveUniqueFilesOnly;
    public int filesToMove;
    /// <summary>The numbers of the bundles that it shares with others.</summary>
    public HashSet<int> commons = [];
    public string? defaultSoundBundleName;

    public List<string> GetUniqueFiles() => [.. soundFileNames.Except(duplicateFileNames)];

    public void AddCommonsToStateSettings()
    {
        if (stateData?.SoundBundles is null) return;
        List<string> bundles = [.. commons.Select(number => $"common{number}")];
        if (!string.IsNullOrEmpty(defaultSoundBundleName) && filesToMove != 0) bundles.Insert(0, defaultSoundBundleName);
        Log.Info($"SNDST scene {sceneName} def {defaultSoundBundleName} filesToMove {filesToMove} commons {commons.Count}, total: {bundles.Count}");
        stateData.SoundBundles = [.. bundles];
    }

    public string Report(bool allSoundFiles)
    {
        var share = totalWavSize == 0 ? 0 : (int)((float)duplicateWavSize / totalWavSize * 100);
        var line = $"{sceneName} fsm {fsmFilesCount}, code {codeFilesCount}, total {fsmFilesCount + codeFilesCount} WAV size: {totalWavSize}, est bundle size: {totalWavSize / wavToBundleRate}, "
            + $"duplicate size: {share}% commons: {string.Concat(commons.Select(number => $"{number} "))}";
        return allSoundFiles ? $"{line}\n{string.Concat(soundFileNames.Select(name => name + "\n"))}\n" : line;
    }
}
