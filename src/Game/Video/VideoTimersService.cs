namespace Game.Video;

public enum VideoTimeType { ClipTime, SceneTime, SessionTime, TotalTime, Duration }

/// <summary>How long videos have been played, in seconds. The player writes it; until one plays, all stands at 0.</summary>
public sealed class VideoTimersService : ComponentService
{
    readonly float[] times = new float[Enum.GetValues<VideoTimeType>().Length];

    public float GetVideoTime(VideoTimeType type) => times[(int)type];
    public void SetVideoTime(VideoTimeType type, float seconds) => times[(int)type] = seconds;
}
