using Game.Flow.Server;
using Game.Flow.States.Bundles;

namespace Game.Audio;

/// <summary>
/// How the friends call the child. The clips of a name come as content of their own, "Masha_ru"; until they are there, or for a name that nobody has
/// recorded, the friends do without it.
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
        var label = $"{key}_{(string.IsNullOrEmpty(locale) ? "ru" : locale)}";
        Log.Info($"LoadNameBundle label {label}");
        StartRoutine(Load());

        IEnumerator<Wait> Load()
        {
            // Many names have no recordings, and that is no error.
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

    /// <summary>Says the name at once, over the music. False when there is no clip of it.</summary>
    public bool SayName(string name)
    {
        if (SoundBank.Instance.GetNameById(CharacterNamesEnum.Zimble, Case.Im, name) is not { } clip || ServiceLocator.Resolve<MusicService>()?.musicChannel is not { } channel)
        {
            Log.Info("ChildNameService: name clip is null");
            return false;
        }
        // A sound keeps the volume that it began with.
        var volume = channel.Volume;
        channel.Volume = 1;
        channel.PlayOnce(clip);
        channel.Volume = volume;
        return true;
    }
}
