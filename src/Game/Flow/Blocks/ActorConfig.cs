using System.Text.Json.Serialization;

namespace Game.Flow.Blocks;

/// <summary>What one of the friends does beside a video.</summary>
public sealed class ActorConfig
{
    public CharacterNamesEnum name;
    public ActionConfig? onClick;
    public int autoClickTimer;
    public List<TimeEventConfig>? timeEvents;
}

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum TimeEventType { Engagement, Interruption, IdleMode, AutoClick }

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum TimerType { Scene, Video }

/// <summary>Something a friend does by himself after a while. All times are seconds.</summary>
public sealed class TimeEventConfig
{
    public TimeEventType type;
    /// <summary>What the graph knows it by; one of them is chosen once and kept.</summary>
    public List<string>? names;
    /// <summary>Seconds until it happens; below 1 it happens at once.</summary>
    public int timeout;
    /// <summary>Seconds until it happens again; below 1 it never does.</summary>
    public int repeatTimeout;
    /// <summary>If fewer seconds of the video are left, it waits for the video's end.</summary>
    public int freezeTimerUntilVideoEnds;
    public bool pauseVideo;
    /// <summary>Breaks into the running show.</summary>
    public bool immediately;
    public TimerType timerType;
    public ActionConfig? onFired;
    public int sayReplyId;

    [JsonIgnore] public CharacterNamesEnum characterName;
    [JsonIgnore] public int firedCount;
    [JsonIgnore] public string? nameChosen;

    public string? name => nameChosen ??= ActionConfig.AnyOf(names);

    public override string ToString() => $"{type} {name}, after {timeout} s, again after {repeatTimeout} s of {timerType}";
}
