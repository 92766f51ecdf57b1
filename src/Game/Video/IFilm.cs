namespace Game.Video;

/// <summary>
/// A film that is played, not filmed: a scene with a story of its own. The television opens it by its name far from everything else, and shows what its camera sees.
/// </summary>
public interface IFilm
{
    /// <summary>Begins when the television plays it. Whoever jumps in it sees the right moment at once.</summary>
    Timeline Film { get; }
    Camera Eye { get; }
}
