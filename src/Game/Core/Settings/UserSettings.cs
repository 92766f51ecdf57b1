namespace Game.Core.Settings;

/// <summary>Who plays, and what the server and the game remember of him. Moments are seconds since 1970, universal time; lengths are seconds.</summary>
[SettingsGroup("User")]
public sealed class UserSettings : SettingsAsset<UserSettings>
{
    [SettingsValue(Mutable = true)] public StringValue Uid = new();
    /// <summary>Secret: it is kept apart and belongs into no log.</summary>
    [SettingsValue(Mutable = true)] public StringValue AuthToken = new();
    [SettingsValue(Mutable = true)] public StringValue ServerUrl = new();
    [SettingsValue(Mutable = true)] public IntValue id = new();

    [SettingsValue(Mutable = true)] public StringValue CurrentVideoId = new();
    [SettingsValue(Mutable = true)] public FloatValue CurrentVideoTime = new();
    [SettingsValue(Mutable = true)] public FloatValue CurrentVideoDuration = new();

    /// <summary>The limits were changed here and the server doesn't know yet.</summary>
    [SettingsValue(Mutable = true)] public BoolValue UserDirty = new();
    /// <summary>What else parents have changed here and the server doesn't know yet, as JSON.</summary>
    [SettingsValue(Mutable = true)] public StringValue UnsentChanges = new();
    [SettingsValue(Mutable = true)] public IntValue StartSessionTime = new();
    [SettingsValue(Mutable = true)] public FloatValue DayPlayTime = new();
    [SettingsValue(Mutable = true)] public FloatValue TotalPlayTime = new();
    [SettingsValue(Mutable = true)] public FloatValue TotalVideoTime = new();
    [SettingsValue(Mutable = true)] public IntValue SessionTimeLimit = new();
    [SettingsValue(Mutable = true)] public StringValue TransitionEdition = new();
    /// <summary>The video that the server wants to be played next.</summary>
    [SettingsValue(Mutable = true)] public StringValue ForceVideoId = new();
    /// <summary>How long the pause after a session's limit is.</summary>
    [SettingsValue(Mutable = true)] public IntValue UnavailableTimeLimit = new();
    /// <summary>Until when that pause lasts.</summary>
    [SettingsValue(Mutable = true)] public IntValue UnavailableTime = new();

    [SettingsValue(Mutable = true)] public StringValue Name = new();
    [SettingsValue(Mutable = true)] public StringValue Locale = new();
    [SettingsValue(Mutable = true)] public StringValue Gender = new();
    [SettingsValue(Mutable = true)] public StringValue Email = new();
    [SettingsValue(Mutable = true)] public BoolValue OnboardingComplete = new();
    [SettingsValue(Mutable = true)] public BoolValue IsParent = new();
    [SettingsValue(Mutable = true)] public IntValue BaseBlockId = new();
    [SettingsValue(Mutable = true)] public StringValue PushToken = new();
    [SettingsValue(Mutable = true)] public IntValue DirtStage = new();
    [SettingsValue(Mutable = true)] public StringValue DirtConfig = new();
    /// <summary>The hat that Zimble wears.</summary>
    [SettingsValue(Mutable = true)] public StringValue Hat = new();

    /// <summary>The window that recommends our other game may not open. Players' stores know it by a name with a Cyrillic first letter.</summary>
    [SettingsValue(Mutable = true, StoredAs = "\u0421allToActionRestricted")] public BoolValue CallToActionRestricted = new();
}
