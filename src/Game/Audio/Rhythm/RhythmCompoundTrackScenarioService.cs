namespace Game.Audio.Rhythm;

/// <summary>A tune of several parts for a story: at its end it can begin again.</summary>
public sealed class RhythmCompoundTrackScenarioService : RhythmCompoundTrackBase
{
    int index;
    bool loop, stopOnEnd;

    /// <summary>The clip of the part that was started last.</summary>
    public Sound? currentMelody { get; private set; }

    /// <param name="stopPrevious">Stops the melodies that are still playing.</param>
    public void SetTrackList(List<RhythmGamePresetMelody> tracks, bool loop, bool stopPrevious)
    {
        trackList = tracks;
        if (stopPrevious) rhythmService.Stop();
        (index, this.loop) = (0, loop);
    }

    public override void PlayTrackList()
    {
        rhythmService.MainTrackStoped -= OnTrackStoped;
        rhythmService.MainTrackStoped += OnTrackStoped;
        base.PlayTrackList();
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        rhythmService.Alive()?.MainTrackStoped -= OnTrackStoped;
    }

    public override void StartNextTrack()
    {
        if (index >= trackList.Count) return;
        var next = trackList[index++];
        if (loop && index == trackList.Count) index = 0;
        SetTrack(next);
    }

    public void OnTrackStoped(Sound? clip)
    {
        if (stopOnEnd) StartNextTrack();
    }

    public override void SetTrack(RhythmGamePresetMelody track)
    {
        (currentMelody, stopOnEnd) = (track.melody, track.stopOnEnd);
        base.SetTrack(track);
    }
}
