namespace Places.Games.Drawing.DotToDotGame;

/// <summary>Hears what happens on the cloth. A number is the one that stands on the dot.</summary>
public interface IDotsEngineDelegate
{
    void OnDotsComplete();
    /// <summary>The picture lies there free, and whoever is on it may get up.</summary>
    void OnAnimReadyToPlay();
    void OnDotConnected(int index, int number);
    void OnDotWrong(int index);
    /// <param name="index">That of the segment.</param>
    /// <param name="number">That of its last dot.</param>
    void OnSegmentComplete(int index, int number);
    void OnGameAlmostDone();
}
