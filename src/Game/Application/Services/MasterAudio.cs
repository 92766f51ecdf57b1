using Game.Audio;
using Game.Audio.Localized;

namespace Game.Application.Services;

/// <summary>The volume of everything.</summary>
public sealed class MasterAudio : ComponentService
{
    public List<MixerSettingsLanguage> masterList { get; set; } =
        [new(Language.English, VoiceGroups.English, VoiceGroups.EnglishLow), new(Language.Russian, VoiceGroups.Russian, VoiceGroups.RussianLow)];

    /// <summary>The group of the current language.</summary>
    public SoundGroup? master { get; private set; }
    public float originalMasterVolume { get; private set; } = 1;

    public override void OnStart()
    {
        originalMasterVolume = SoundGroup.Master.Volume;
        if (ServiceLocator.Resolve<LocalizationService>() is not { } localization) return;
        localization.LanguageChanged += SetLocalization;
        SetLocalization(localization.CurrentLanguage);
    }

    public void SetLocalization(Language language) => master = masterList.Find(entry => entry.language == language)?.group ?? master;

    public void Mute(bool enable) => SoundGroup.Master.Volume = enable ? 0 : originalMasterVolume;
}
