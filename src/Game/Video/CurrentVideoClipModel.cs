namespace Game.Video;

/// <summary>What is on the television. The user's settings keep it, so the next evening goes on where this one ends.</summary>
public sealed class CurrentVideoClipModel
{
    public VideoClipModel? clipModel { get; private set; }

    static UserSettings Kept => UserSettings.Instance;

    /// <summary>What was watched last, or null.</summary>
    public VideoClipModel? LoadVideoModel()
    {
        if (Kept.CurrentVideoId.Value is not { Length: > 0 } id) return null;
        return clipModel = new() { id = id, timePosition = Kept.CurrentVideoTime.Value, duration = Kept.CurrentVideoDuration.Value };
    }

    public void SaveVideoModel(VideoClipModel clip)
    {
        clipModel = clip;
        Kept.CurrentVideoId.Value = clip.id;
        Kept.CurrentVideoTime.Value = clip.timePosition;
        Kept.CurrentVideoDuration.Value = clip.duration;
    }

    public void UpdateTime(float seconds)
    {
        if (clipModel is not null) Kept.CurrentVideoTime.Value = clipModel.timePosition = seconds;
    }

    public void UpdateDuration(float seconds)
    {
        if (clipModel is not null) Kept.CurrentVideoDuration.Value = clipModel.duration = seconds;
    }
}
