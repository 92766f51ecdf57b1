using System.Text.Json.Serialization;

namespace Game.Video;

/// <summary>What a player reports, with a text: the seconds of a time, the number of a state or of an error.</summary>
public enum VideoPlayerEvent { PlayerReady, CurrentTime, Duration, SwitchFullScreen, VideoComplete, VideoLoaded, VideoStateChanged, Error, ErrorBuffering }

public enum VideoStatus { NotStarted = -1, Finished, Playing, Pause, Buffering, Reply }

/// <summary>A message of the player's page.</summary>
public sealed class VideoViewResponse
{
    public string? status;
    public string? value;
    public int code;
}
