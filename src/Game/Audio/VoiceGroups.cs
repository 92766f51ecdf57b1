namespace Game.Audio;

/// <summary>The sound groups for voices. Each language has two of them: a normal one, and a quiet one for when something else must be heard.</summary>
public static class VoiceGroups
{
    const float Low = 0.32f;  // 10 dB less

    public static readonly SoundGroup Voices = SoundGroup.Named("Voices");

    public static readonly SoundGroup English = new("Voices.English", Voices), EnglishLow = new("Voices.English.Low", Voices);
    public static readonly SoundGroup Russian = new("Voices.Russian", Voices), RussianLow = new("Voices.Russian.Low", Voices);

    /// <summary>The group for the current language, which new voices use from the start.</summary>
    public static SoundGroup Current => LocalizationService.OwnLocaleCode == "en" ? English : Russian;

    public static void Lower() => EnglishLow.Volume = RussianLow.Volume = Low;
}
