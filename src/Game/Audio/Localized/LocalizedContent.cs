namespace Game.Audio.Localized;

/// <summary>The base of components whose object looks or reads differently in each language. It changes as soon as the language does.</summary>
public abstract class LocalizedContent : Component
{
    LocalizationService? service;

    public override void OnStart()
    {
        service = ServiceLocator.Resolve<LocalizationService>();
        if (service is null) return;
        service.LanguageChanged += Localize;
        Localize(service.CurrentLanguage);
    }

    public override void OnEnabled()
    {
        if (ServiceLocator.Resolve<LocalizationService>() is { } known) Localize(known.CurrentLanguage);
    }

    public override void OnDestroyed()
    {
        if (service is not null) service.LanguageChanged -= Localize;
    }

    protected abstract void Localize(Language language);

    /// <summary>The version for this language; null for a language without one, and then nothing changes.</summary>
    protected static T? Choose<T>(Language language, T? russian, T? english) where T : class =>
        language switch { Language.Russian => russian, Language.English => english, _ => null };
}
