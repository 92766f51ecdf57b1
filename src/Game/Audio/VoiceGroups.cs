namespace Game.Audio;

/// <summary>Where voices flow in the mix. Each language has a group of its own, and a quiet one for when something else must be heard.</summary>
public static class VoiceGroups
{
    const float Low = 0.32f;  // 10 dB less

    public static readonly SoundGroup Voices = SoundGroup.Named("Voices");

    public static readonly SoundGroup English = new("Voices.English", Voices), EnglishLow = new("Voices.English.Low", Voices);
    public static readonly SoundGroup Russian = new("Voices.Russian", Voices), RussianLow = new("Voices.Russian.Low", Voices);

    /// <summary>A voice that somebody wakes speaks at once in the group of its language.</summary>
    public static SoundGroup Current => LocalizationService.GetLocaleCode() == "en" ? English : Russian;

    public static void Lower() => EnglishLow.Volume = RussianLow.Volume = Low;
}
