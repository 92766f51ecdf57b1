namespace Game.Audio;

/// <summary>The music behind everything.</summary>
public sealed class MusicService : ComponentService
{
    /// <summary>The start's own tune; the first state waits for its end.</summary>
    public bool IsLoaderPlaying() => false;
}
