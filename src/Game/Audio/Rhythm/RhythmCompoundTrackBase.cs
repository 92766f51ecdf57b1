namespace Game.Audio.Rhythm;

/// <summary>Plays the parts of a tune one after the other. At the marker "End" of a part the next one begins; all other markers are passed on.</summary>
public abstract class RhythmCompoundTrackBase : ComponentService
{
    public RhythmService rhythmService { get; set; } = null!;
    public List<RhythmGamePresetMelody> trackList { get; set; } = [];
    public Signal<(string Name, int Index)> MusicMarker { get; set; } = new();

    public virtual void PlayTrackList()
    {
        rhythmService.MusicMarker -= OnMusicMarker;
        rhythmService.MusicMarker += OnMusicMarker;
        StartNextTrack();
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        rhythmService.Alive()?.MusicMarker -= OnMusicMarker;
    }

    public abstract void StartNextTrack();

    public void OnMusicMarker((string Name, int Index) marker)
    {
        if (marker.Name == "End") StartNextTrack();
        else MusicMarker.Send(marker);
    }

    public virtual void SetTrack(RhythmGamePresetMelody track)
    {
        rhythmService.Init(track);
        rhythmService.StartMusic(0);
    }

    /// <summary>Seconds until the last part begins.</summary>
    public float GetTrackListLength()
    {
        var length = 0f;
        foreach (var track in trackList.SkipLast(1))
        {
            Log.Info($"CompundTrackService: part {track.Name}, length = {track.GetMelodyStopPoint(0)}");
            length += track.GetMelodyStopPoint(0);
        }
        return length;
    }
}

/// <summary>For games: each part is played once, and there is a tune for who has lost.</summary>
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

/// <summary>For stories: the list stays as it is, and may begin again at its end.</summary>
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
