namespace Game.Core.Settings;

[SettingsGroup("Common")]
public sealed class CommonSettings : SettingsAsset<CommonSettings>
{
    [SettingsValue(Mutable = true)] public LanguageEnumValue Language = new();
    [SettingsValue(Mutable = true)] public BoolValue MusicEnable = new();
    [SettingsValue(Mutable = true)] public BoolValue SubtitlesEnable = new();
    /// <summary>In percent.</summary>
    [SettingsValue(Mutable = true)] public FloatValue GlobalVolumeVideo = new();

    /// <summary>Where a new user asks for his own server, for each <see cref="ServerType"/>.</summary>
    [SettingsValue] public StringValue ServerUrlDev = new();
    [SettingsValue] public StringValue ServerUrlStage = new();
    [SettingsValue] public StringValue ServerUrlProd = new();
    [SettingsValue(Mutable = true)] public StringValue ServerUrlCustom = new();

    /// <summary>"firstRun" from each start until the video scene is opened.</summary>
    [SettingsValue] public StringValue VideoSceneMode = new();

    /// <summary>Behave as if there were no network.</summary>
    [SettingsValue(Mutable = true)] public BoolValue ForceOffline = new();
    [SettingsValue(Mutable = true)] public BoolValue DebugDownloadScenes = new();
    /// <summary>Every answer of the server counts as a failure.</summary>
    [SettingsValue(Mutable = true)] public BoolValue ForceServerOffline = new();
    /// <summary>Requests and answers are written to files.</summary>
    [SettingsValue] public BoolValue SaveServerResponses = new();
    [SettingsValue] public BoolValue SaveBundleDepends = new();
    /// <summary>Told to the server in place of the system's own.</summary>
    [SettingsValue(Mutable = true)] public StringValue LocaleOverride = new();
    [SettingsValue] public BoolValue PlayTestBuild = new();
}
