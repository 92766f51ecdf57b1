namespace Game.Audio;

/// <summary>
/// Finds the clip of a spoken line for the current language and the child, and speaks lines that belong to nobody on the screen:
/// <c>audio.PlayVoice("Menu.Hello", id => Open());</c>
/// </summary>
public sealed class AudioService : ComponentService
{
    Speaker channelVoice = null!;
    bool voiceStarted;
    Action<string>? onComplete;
    string voiceId = "";

    /// <summary>What came with the states' content and the child's name, by name; it stays for the whole run.</summary>
    public Dictionary<string, Sound> clipsDictionary { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, Sound> GetStateClipsDictionary() => clipsDictionary;

    public override void OnWake()
    {
        base.OnWake();
        channelVoice = Object.Add<Speaker>();
    }

    /// <summary>The clip for this child, else the one for any child, else the one named like the line itself.</summary>
    public Sound? GetVoiceAudioClip(string? replyId, bool logError = true)
    {
        if (replyId is not null && ServiceLocator.Resolve<LocalizationService>() is { } localization)
        {
            var gender = GetGenderPostfix(UserSettings.Instance.Gender.Value);
            if (GetEffectAudio(localization.GetAudioFileNameForReply(replyId, gender)) is { } spoken) return spoken;
            if (gender.Length > 0 && GetEffectAudio(localization.GetAudioFileNameForReply(replyId, "")) is { } neutral) return neutral;
        }
        var bare = GetEffectAudio(replyId);
        if (bare is null) Log.Error($"cant find sound: {replyId}");
        return bare;
    }

    /// <summary>A clip by its exact name. What came with the game goes first.</summary>
    public Sound? GetEffectAudio(string? audioName, bool logError = true)
    {
        if (audioName is null)
        {
            Log.Error("AudioService: audioName is null");
            return null;
        }
        if (Media.TryFind<Sound>(audioName, out var clip) || Media.TryFind(audioName + ".", out clip)) return clip;
        var known = clipsDictionary.TryGetValue(audioName, out clip);
        Log.Info($"AudioService: audio dictionary contain {audioName}? {known}");
        return clip;
    }

    public static string GetGenderPostfix(string? gender) => gender == "female" ? "f." : "";

    /// <summary>Cuts off the line before, whose callback is then never called. A line without a clip is over in the next frame.</summary>
    public void PlayVoice(string reply, Action<string>? onComplete)
    {
        (this.onComplete, voiceId) = (onComplete, reply);
        var clip = GetVoiceAudioClip(reply);
        channelVoice.Stop();
        (channelVoice.Sound, channelVoice.Group) = (clip, VoiceGroups.Current);
        channelVoice.Play();
        voiceStarted = true;
    }

    public override void OnFrame()
    {
        if (!voiceStarted || channelVoice.Playing) return;
        voiceStarted = false;
        var complete = onComplete;
        onComplete = null;
        complete?.Invoke(voiceId);
    }
}
