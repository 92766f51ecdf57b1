namespace Game.Core.Settings;

/// <summary>The web package: the one that came with the game, the downloaded one in use, and one that waits for its turn.</summary>
[SettingsGroup("Download")]
public sealed class DownloadSettings : SettingsAsset<DownloadSettings>
{
    [SettingsValue(Mutable = true)] public StringValue FileNameBase = new();
    [SettingsValue(Mutable = true)] public StringValue LocalFileHash = new();
    [SettingsValue(Mutable = true)] public StringValue DownloadedActiveFileHash = new();
    [SettingsValue(Mutable = true)] public StringValue DownloadedNewFileHash = new();
    /// <summary>In seconds.</summary>
    [SettingsValue(Mutable = true)] public IntValue Timeout = new();
    /// <summary>How often a download is tried.</summary>
    [SettingsValue(Mutable = true)] public IntValue Calls = new();
    /// <summary>The text of the video player's page.</summary>
    [SettingsValue(Mutable = true)] public StringValue IndexVideoPlayer = new();
}
