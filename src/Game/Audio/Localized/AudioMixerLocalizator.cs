namespace Game.Audio.Localized;

/// <summary>Keeps the voices on its object in the groups of the current language.</summary>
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

    /// <summary>Always uses the current language; the first argument is ignored.</summary>
    public void SetMixers(Language language, bool low = false)
    {
        if (ServiceLocator.Resolve<AudioMixerLocalizationService>() is not { } mixer) return;
        foreach (var source in Object.All<Speaker>()) mixer.LocalizeAudioSourceMixer(source, low);
    }
}
