namespace Game.Core.Settings;

/// <summary>What statistics have already told, so that nothing is told twice. Times are seconds since 1970, universal time.</summary>
[SettingsGroup("Stat")]
public sealed class StatSettings : SettingsAsset<StatSettings>
{
    [SettingsValue(Mutable = true)] public IntValue LastBlockPlayTimePoint = new();
    [SettingsValue(Mutable = true)] public IntValue LastBlockHourlyEventsCount = new();
    /// <summary>The day of the month.</summary>
    [SettingsValue(Mutable = true)] public IntValue LastBlockDayOfEventSent = new();
    [SettingsValue(Mutable = true)] public IntValue LastBlockDailyEventsCount = new();
    [SettingsValue(Mutable = true)] public IntValue InstallAppTimeStamp = new();
    [SettingsValue(Mutable = true)] public BoolValue EventSentRetentionD1 = new();
    [SettingsValue(Mutable = true)] public BoolValue EventSentRetentionD3 = new();
    [SettingsValue(Mutable = true)] public BoolValue EventSentRetentionD7 = new();
    [SettingsValue(Mutable = true)] public BoolValue EventSentRetentionD14 = new();
    [SettingsValue(Mutable = true)] public BoolValue EventSentRetentionD30 = new();
    [SettingsValue(Mutable = true)] public IntValue LastSleepWarningTimeStamp = new();
    [SettingsValue(Mutable = true)] public BoolValue FirstRunBlockSent = new();
}
