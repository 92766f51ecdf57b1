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
