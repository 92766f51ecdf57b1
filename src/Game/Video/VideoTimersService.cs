namespace Game.Video;

public enum VideoTimeType { ClipTime, SceneTime, SessionTime, TotalTime, Duration }

/// <summary>How long films have been watched, in seconds. A pause doesn't count.</summary>
public sealed class VideoTimersService : ComponentService
{
    const float updateTickDelaySeconds = 1;

    readonly float[] videoTimes = new float[Enum.GetValues<VideoTimeType>().Length];

    public float GetVideoTime(VideoTimeType type) => videoTimes[(int)type];
    public void SetVideoTime(VideoTimeType type, float value) => videoTimes[(int)type] = value;
    public void AddVideoTime(VideoTimeType type, float value) => videoTimes[(int)type] += value;

    public override void OnStart() => After(updateTickDelaySeconds, () =>
    {
        if (ServiceLocator.Resolve<VideoSceneController>()?.IsVideoPlaying() != true) return;
        for (var type = VideoTimeType.ClipTime; type <= VideoTimeType.TotalTime; type++) AddVideoTime(type, updateTickDelaySeconds);
    }, every: updateTickDelaySeconds);
}

/// <summary>Pairs of times that were noted.</summary>
public sealed class VideoTimePoints : ComponentService
{
    [Inspected] readonly HashSet<string> timerConditions = [];

    public void SetTimersCondition(float sceneTimer, float clipTimer) => timerConditions.Add(Key(sceneTimer, clipTimer));
    public bool HasTimersCondition(float sceneTimer, float clipTimer) => timerConditions.Contains(Key(sceneTimer, clipTimer));

    static string Key(float sceneTimer, float clipTimer) => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{sceneTimer:F2}_{clipTimer:F2}");
}
