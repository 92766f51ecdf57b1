namespace Game.Audio.Localized;

/// <summary>Shows one of the app's own texts on the label beside it: <c>title.Add&lt;LocalizedTextField&gt;(t => t.localizationKey = "loading");</c></summary>
public sealed class LocalizedTextField : LocalizedContent
{
    public string localizationKey { get; set; } = "";

    protected override void Localize(Language language)
    {
        if (Object.Get<Label>() is { } label) label.Text = ServiceLocator.Resolve<LocalizationService>()!.GetLocalString(localizationKey);
    }
}
