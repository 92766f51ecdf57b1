namespace Game.Audio.Rhythm;

/// <summary>A tune of several parts for a game: each part is played once, and a last one can tell that the game is lost.</summary>
public sealed class RhythmCompoundTrackService : RhythmCompoundTrackBase
{
    /// <summary>The list is used up while it plays.</summary>
    public void SetTrackList(List<RhythmGamePresetMelody> list) => trackList = list;

    public override void StartNextTrack()
    {
        if (trackList.Count == 0) return;
        var next = trackList[0];
        trackList.RemoveAt(0);
        SetTrack(next);
    }

    public void PlayLose(RhythmGamePresetMelody loseTrack)
    {
        trackList.Clear();
        rhythmService.Stop();
        SetTrack(loseTrack);
    }
}
