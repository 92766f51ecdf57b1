namespace Game.Audio.Localized;

/// <summary>The sound groups of one language.</summary>
public sealed record MixerSettingsLanguage(Language language, SoundGroup? group, SoundGroup? groupLow);

/// <summary>The sound groups for one kind of voice in all languages.</summary>
public sealed record MixerSettings(params IReadOnlyList<MixerSettingsLanguage> languagesSettings);

/// <summary>Recordings are not equally loud in all languages, so each voice plays in the sound group of the current language.</summary>
public sealed class AudioMixerLocalizationService : ComponentService
{
    public List<MixerSettings> AudioMixerSettings { get; } =
        [new(new(Language.English, VoiceGroups.English, VoiceGroups.EnglishLow), new(Language.Russian, VoiceGroups.Russian, VoiceGroups.RussianLow))];

    public override void OnWake()
    {
        base.OnWake();
        VoiceGroups.Lower();
    }

    /// <summary>Moves a speaker to the group of the current language. One whose group belongs to no kind of voice stays where it is.</summary>
    /// <param name="low">Uses the quieter group, for when something else must be heard.</param>
    public void LocalizeAudioSourceMixer(Speaker audioSource, bool low = false)
    {
        var family = AudioMixerSettings.Find(s => s.languagesSettings.Any(l => l.group == audioSource.Group || l.groupLow == audioSource.Group));
        var language = ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage;
        if (family?.languagesSettings.FirstOrDefault(l => l.language == language) is { group: { } normal } groups)
            audioSource.Group = low ? groups.groupLow ?? normal : normal;
    }
}
