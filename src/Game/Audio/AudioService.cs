namespace Game.Audio;

/// <summary>
/// Finds the clip of a spoken line in the current language and for a boy or a girl. It also speaks lines that belong to nobody on the screen:
/// <c>audio.PlayVoice("Menu.Hello", id => Open());</c>
/// </summary>
public sealed class AudioService : ComponentService
{
    Speaker channelVoice = null!;
    bool voiceStarted;
    Action<string>? onComplete;
    string voiceId = "";

    /// <summary>Clips by name that came with the content of states or with the child's name. They stay until the program ends.</summary>
    public Dictionary<string, Sound> clipsDictionary { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, Sound> GetStateClipsDictionary() => clipsDictionary;

    public override void OnWake()
    {
        base.OnWake();
        channelVoice = Object.Add<Speaker>();
    }

    /// <summary>The clip for a boy or a girl, or else the one for any child, or else the one with the same name as the line.</summary>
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

    /// <summary>A clip by its exact name. The game's own clips are searched first.</summary>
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

    /// <summary>Stops the last line, whose callback is then never called. A line without a clip ends in the next frame.</summary>
    public void PlayVoice(string reply, Action<string>? onComplete)
    {
        (this.onComplete, voiceId) = (onComplete, reply);
        var clip = GetVoiceAudioClip(reply);
        channelVoice.Stop();
        (channelVoice.Sound, channelVoice.Group) = (clip, VoiceGroups.Current);
        channelVoice.Play();
        voiceStarted = true;
    }

    /// <summary>Ends the line at once; its callback is not called.</summary>
    public void StopVoice()
    {
        channelVoice.Stop();
        (voiceStarted, onComplete) = (false, null);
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
