namespace Places.Games.Music.PianoGame;

/// <summary>What the child has played.</summary>
public sealed class PianoGameOutputParameters : GameOutputParametersBase
{
    /// <summary>How often the child listened to what he had played, and how often to its end.</summary>
    public int replays, replaysCompleted;
    public PianoGameFreeTrackOutputParameters[] freeTracks = [];
    public PianoGameLearningTrackOutputParameters[] learningTracks = [];
}

/// <summary>A while of playing whatever one likes.</summary>
public sealed class PianoGameFreeTrackOutputParameters
{
    public int time;
    public PianoGameFreeTrackKeyInfoOutputParameters[] keys = [];
}

public sealed class PianoGameFreeTrackKeyInfoOutputParameters
{
    public int id;
    public int clicks;
}

/// <summary>A song that the child has begun to learn.</summary>
public sealed class PianoGameLearningTrackOutputParameters
{
    public int id;
    /// <summary>Seconds of its last part.</summary>
    public int time;
    /// <summary>All keys since the song began, also those beside the tune.</summary>
    public int rightClicks;
    public float keyTime;
    public bool success;
}
