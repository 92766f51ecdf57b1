using Game.Audio;

namespace Game.Unplayed;

/// <summary>Replaces the lines of a film on the same object by those in the current language. It does so once, before the film plays.</summary>
public sealed class TimelineLocalizationHelper : Component
{
    /// <summary>The ids of the lines. Sounds with other names aren't changed.</summary>
    public List<string> localizedClipsNames { get; set; } = [];

    public override void OnWake()
    {
        if (ServiceLocator.Resolve<AudioService>() is not { } audio || Object.Get<Timeline>() is not { } timeline) return;
        foreach (var clip in timeline.Sounds)
        {
            var end = clip.Name.IndexOf("_.", StringComparison.Ordinal);
            var id = end < 0 ? clip.Name : clip.Name[..end];
            if (localizedClipsNames.Contains(id)) clip.Sound = audio.GetVoiceAudioClip(id, false);
        }
    }
}
