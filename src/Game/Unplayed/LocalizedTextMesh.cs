using Game.Audio;
using Game.Audio.Localized;

namespace Game.Unplayed;

/// <summary>The same for a label on another object.</summary>
public sealed class LocalizedTextMesh : LocalizedContent
{
    public Label? textField { get; set; }
    public string localizationKey { get; set; } = "";

    protected override void Localize(Language language) =>
        textField.Alive()?.Text = ServiceLocator.Resolve<LocalizationService>()!.GetLocalString(localizationKey);
}
