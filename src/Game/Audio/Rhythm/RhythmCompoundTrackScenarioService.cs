namespace Game.Audio.Rhythm;

/// <summary>Plays short melodies one after the other, for stories.</summary>
public sealed class RhythmCompoundTrackScenarioService : ComponentService
{
    List<RhythmGamePresetMelody> trackList = [];
    Speaker? speaker;
    int index;
    bool loop;
    bool playing;

    /// <param name="stopPrevious">Stops the melodies that are still playing.</param>
    public void SetTrackList(List<RhythmGamePresetMelody> tracks, bool loop, bool stopPrevious)
    {
        (trackList, index, this.loop, playing) = (tracks, 0, loop, false);
        if (stopPrevious) speaker?.Stop();
    }

    public void PlayTrackList()
    {
        speaker ??= Object.Get<Speaker>() ?? Object.Add<Speaker>();
        playing = true;
        StartNextTrack();
    }

    void StartNextTrack()
    {
        if (index >= trackList.Count) { playing = false; return; }
        speaker!.Sound = trackList[index++].melody;
        speaker.Play();
        if (loop && index == trackList.Count) index = 0;
    }

    public override void OnFrame()
    {
        if (playing && speaker is { Playing: false }) StartNextTrack();
    }
}
