namespace Game.Audio.Localized;

/// <summary>Keeps the voices of its object in the right groups.</summary>
public sealed class AudioMixerLocalizator : Component
{
    LocalizationService? localizationManager;

    public Language savedLanguage { get; private set; }

    public override void OnStart()
    {
        localizationManager = ServiceLocator.Resolve<LocalizationService>();
        if (localizationManager is null) return;
        SetLocalization(localizationManager.CurrentLanguage);
        localizationManager.LanguageChanged += SetLocalization;
    }

    public override void OnDestroyed()
    {
        if (localizationManager is not null) localizationManager.LanguageChanged -= SetLocalization;
    }

    public void SetLocalization(Language language)
    {
        savedLanguage = language;
        SetMixers(language);
    }

    public void SetLow(bool low) => SetMixers(savedLanguage, low);

    /// <summary>The current language decides, whatever the first argument says.</summary>
    public void SetMixers(Language language, bool low = false)
    {
        if (ServiceLocator.Resolve<AudioMixerLocalizationService>() is not { } mixer) return;
        foreach (var source in Object.All<Speaker>()) mixer.LocalizeAudioSourceMixer(source, low);
    }
}
