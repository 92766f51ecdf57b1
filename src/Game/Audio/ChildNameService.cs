using Game.Flow.Server;
using Game.Flow.States.Bundles;

namespace Game.Audio;

/// <summary>
/// Lets the friends call the child by name. The clips of a name are a download of their own, "Masha_ru". Until they are there, and for a name that was never
/// recorded, the friends leave the name out.
/// </summary>
public sealed class ChildNameService : ComponentService
{
    public override void OnStart()
    {
        if (UserSettings.Instance.Name.Value is { Length: > 0 } name) LoadNameBundle(name, UserSettings.Instance.Locale.Value);
    }

    public void LoadNameBundle(string? key, string? locale, Action<string>? onComplete = null, Action? onFail = null)
    {
        if (string.IsNullOrEmpty(key)) return;
        if (string.IsNullOrEmpty(locale)) locale = "ru";
        // The download is called by the name in the letters of its language.
        var label = $"{SoundBank.Instance.NameIn(LocalizationService.GetLanguageByString(locale), key) ?? key}_{locale}";
        Log.Info($"LoadNameBundle label {label}");
        StartRoutine(Load());

        IEnumerator<Wait> Load()
        {
            // Many names were never recorded, so this is no error.
            var known = ContentBundles.Source.Size(label);
            while (!known.Done) yield return Wait.Frame;
            if (known.Error is null) yield return Wait.For(BundleLoaderHelper.DownloadAssetsByLabel<Sound>(label, (_, clips) => Keep((IReadOnlyList<Sound>)clips!), null, Fail, returnList: true));
            else Fail(label);
        }

        void Keep(IReadOnlyList<Sound> clips)
        {
            foreach (var clip in clips)
            {
                Log.Info($"ChildNameService: add in bank clip {clip.Name}");
                if (ServiceLocator.Resolve<AudioService>() is { } audio) audio.clipsDictionary[clip.Name] = clip;
            }
            onComplete?.Invoke(key);
        }

        void Fail(string _)
        {
            Log.Info("ChildNameService: child name not load");
            onFail?.Invoke();
        }
    }

    public void LoadNameBundleWithCurrentLocale(string? key, Action<string>? onComplete = null, Action? onFail = null) =>
        LoadNameBundle(key, UserSettings.Instance.Locale.Value, onComplete, onFail);

    /// <summary>To be called before the new record is stored.</summary>
    public void UpdateUserFromServer(User user)
    {
        if (user.name != UserSettings.Instance.Name.Value || user.locale != UserSettings.Instance.Locale.Value) LoadNameBundle(user.name, user.locale);
    }

    /// <summary>Says the name at once while the music plays on. False when there is no clip of it.</summary>
    public bool SayName(string name)
    {
        if (SoundBank.Instance.GetNameById(CharacterNamesEnum.Zimble, Case.Im, name) is not { } clip || ServiceLocator.Resolve<MusicService>()?.musicChannel is not { } channel)
        {
            Log.Info("ChildNameService: name clip is null");
            return false;
        }
        // The name is played at full volume, also when the music is off. The channel's own settings can be restored at once, because a sound keeps those it has
        // started with.
        var (volume, group) = (channel.Volume, channel.Group);
        (channel.Volume, channel.Group) = (1, SoundGroup.Master);
        channel.PlayOnce(clip);
        (channel.Volume, channel.Group) = (volume, group);
        return true;
    }
}
