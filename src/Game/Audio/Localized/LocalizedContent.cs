namespace Game.Audio.Localized;

/// <summary>A part of its object that looks or reads differently in each language, and changes with it at once.</summary>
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

    /// <summary>Languages that have nothing of their own leave things as they are.</summary>
    protected static T? Choose<T>(Language language, T? russian, T? english) where T : class =>
        language switch { Language.Russian => russian, Language.English => english, _ => null };
}
