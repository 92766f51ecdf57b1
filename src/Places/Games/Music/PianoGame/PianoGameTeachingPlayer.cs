/*
 * Demonstrates one part of a song. Init hooks two marker listeners to the rhythm service and
 * starts the music: the early one asks for the finger gesture, the one on time presses the button.
 * OnFrame polls until the music is complete, then stops, clears the gesture and sends Complete.
 */
using Game.Audio.Rhythm;

namespace Places.Games.Music.PianoGame;

/// <summary>Plays a part of a song on the friend's flute. The keys go down with the notes, and her fingers are there a moment before.</summary>
public sealed class PianoGameTeachingPlayer : Component
{
    const float CountDown = 1, LookAhead = 0.2f;

    PianoKey lastKey;
    RhythmMarkersListener? markersListener, timedMarkersListener;

    public PianoGameController GameController { get; set; } = null!;
    public RhythmService rhythmService { get; set; } = null!;
    public bool isPlaying { get; private set; }
    public Signal Complete { get; set; } = new();

    public void Init(RhythmGamePresetMelody melody)
    {
        // Listeners left from the part before would answer the new markers as well.
        rhythmService.ClearMarkerListeners();
        (timedMarkersListener, markersListener) = (rhythmService.AddTimedMarkersListener(LookAhead), rhythmService.AddTimedMarkersListener(0));
        timedMarkersListener.MusicMarker += marker => ShowNote(KeyOf(marker.Name));
        markersListener.MusicMarker += marker => GetButtonFromKey(KeyOf(marker.Name))?.PressAndRelease();
        lastKey = PianoKey.None;
        rhythmService.Init(melody);
        rhythmService.StartMusic(CountDown);
        isPlaying = true;
    }

    /// <summary>
    /// Markers carry the enum names, so "FSharp1" gives a key, while "F#1" gives None.
    /// </summary>
    static PianoKey KeyOf(string marker) => Enum.TryParse<PianoKey>(marker, out var key) ? key : PianoKey.None;

    void ShowNote(PianoKey key)
    {
        if (key != PianoKey.None && key != lastKey) GameController.ShowGesture(key);
        lastKey = key;
    }

    public override void OnFrame()
    {
        if (!isPlaying || !rhythmService.IsComplete()) return;
        // Comes before Complete is sent, so a receiver can call Init at once without the new music
        // being stopped.
        Stop();
        GameController.ShowGesture(PianoKey.None);
        Complete.Send();
    }

    public void Stop()
    {
        isPlaying = false;
        rhythmService.Stop();
    }

    public PianoButtonController? GetButtonFromKey(PianoKey key) => key == PianoKey.None ? null : GameController.pianoButtons.Find(button => button.info.units.Exists(unit => unit.key == key));
}
