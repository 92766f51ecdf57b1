/*
 * Keeps two accounts of the child's playing. ButtonPressed passes each note to Save, which stamps
 * it with currentTime, and GetSavedSounds trims and shifts those notes for a replay. Separately,
 * NewTrack closes the running track and opens a free or a learning one, whose clicks ButtonPressed
 * counts. RefreshOutputData ends the last song and copies both lists into the record.
 */
namespace Places.Games.Music.PianoGame;

// What the child has played: to hear it again, and for the record.
public sealed partial class PianoGameController
{
    readonly PianoGameOutputParameters record = new();
    readonly List<PianoGameFreeTrackOutputParameters> freeTracks = [];
    readonly List<PianoGameLearningTrackOutputParameters> learningTracks = [];
    PianoGameFreeTrackOutputParameters? freeTrack;
    PianoGameLearningTrackOutputParameters? learningTrack;
    List<PianoSavedSound> savedSounds = [];
    /// <summary>
    /// OnFrame advances both, currentTime by Clock.Delta and currentTrackTime by PlayDelta.
    /// </summary>
    float currentTime, currentTrackTime;
    int currentLearningTrackClicks;
    bool needClearSavedSounds = true, soundsRecalculated;

    /// <summary>Seconds of his playing that the child hears again.</summary>
    public float SavedPlayingLengthMax { get; set; } = 30;

    public bool HasPlayed => savedSounds.Count > 0;

    void Save(Sound? clip)
    {
        // A replay only sets the flag, so its notes can be heard again until a new key is pressed.
        if (needClearSavedSounds)
        {
            savedSounds.Clear();
            (needClearSavedSounds, currentTime) = (false, 0);
        }
        savedSounds.Add(new(currentTime, clip));
        soundsRecalculated = false;
    }

    /// <summary>The last half minute, from its first note on.</summary>
    public List<PianoSavedSound> GetSavedSounds()
    {
        if (soundsRecalculated || savedSounds.Count == 0) return savedSounds;
        soundsRecalculated = true;
        // With a limit of 30, notes at 5, 20 and 40 give 10: the first is dropped, the others move
        // to 0 and 20.
        var from = savedSounds[^1].Time - SavedPlayingLengthMax;
        savedSounds.RemoveAll(sound => sound.Time < from);
        var first = savedSounds[0].Time;
        return savedSounds = savedSounds.ConvertAll(sound => sound with { Time = sound.Time - first });
    }

    void ReplayStarted()
    {
        record.replays++;
        (timeFromLastKey, needClearSavedSounds) = (0, true);
    }

    void ReplayComplete()
    {
        record.replaysCompleted++;
        Bow();
    }

    /// <param name="melody">Null when the child plays whatever he likes.</param>
    /// <param name="first">A song counts as one, however many parts it has.</param>
    void NewTrack(PianoGamePresetMelody? melody, bool first = true)
    {
        FinishFreeTrack();
        if (melody is null)
        {
            FinishLearningTrack(false);
            // ButtonPressed indexes keys by info.id, so the order of pianoButtons must match the
            // ids.
            freeTracks.Add(freeTrack = new() { keys = [.. pianoButtons.Select(button => new PianoGameFreeTrackKeyInfoOutputParameters { id = button.id })] });
        }
        else
        {
            if (first)
            {
                FinishLearningTrack(false);
                currentLearningTrackClicks = 0;
                learningTracks.Add(learningTrack = new() { id = melody.id });
            }
            // Has to follow FinishLearningTrack, which resets the mode.
            mode = melody.mode;
        }
        currentTrackTime = 0;
    }

    void FinishLearningTrack(bool success)
    {
        mode = PianoMode.DoMajor;
        // After a learnt song EndMelody comes here again with false; the cleared track keeps its
        // success.
        if (learningTrack is not { } track) return;
        (track.success, track.rightClicks, track.time) = (success, currentLearningTrackClicks, (int)currentTrackTime);
        // Clicks per second: 12 in 8 seconds give 1.5.
        if (currentTrackTime > 0) track.keyTime = currentLearningTrackClicks / currentTrackTime;
        learningTrack = null;
    }

    void FinishFreeTrack()
    {
        freeTrack?.time = (int)currentTrackTime;
        freeTrack = null;
    }
}
