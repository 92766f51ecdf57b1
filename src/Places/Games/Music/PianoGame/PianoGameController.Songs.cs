using Game.Input.Pads;

namespace Places.Games.Music.PianoGame;

// A song: a friend plays each part, and then the child does.
public sealed partial class PianoGameController
{
    /// <summary>Seconds from the child's last note to the next part.</summary>
    const float Pause = 0.5f;

    readonly List<PianoGamePresetMelodyInfo> melodiesWithTeaching = [];
    PianoGamePresetMelody? melody;
    int melodyPlace, songsLearned;
    bool isPlayingMelody, firstPart = true;
    Delayed? nextPart;
    PianoButtonController? currentMelodyKey;

    public PianoKey currentMelodyNote { get; private set; }
    /// <summary>Lies on the key that it is the turn of, for the hint hand.</summary>
    public SceneObject Turn { get; set; } = null!;

    /// <summary>A song has begun and isn't over.</summary>
    public bool IsLearning => isPlayingMelody;

    public void PlayMelody(List<PianoGamePresetMelodyInfo> list)
    {
        melodiesWithTeaching.Clear();
        melodiesWithTeaching.AddRange(list);
        if (list.Count == 0) EndMelody();
        else
        {
            isPlayingMelody = firstPart = true;
            PlayTeachingMelody(list[0]);
        }
    }

    void PlayTeachingMelody(PianoGamePresetMelodyInfo info)
    {
        HideHand();
        Lock(true);
        Light(null);
        gameState = PianoGameState.TeachingMelody;
        teachingPlayer.Init(info.RhythmMelody);
    }

    void TeachingPlayerComplete()
    {
        if (melodiesWithTeaching.Count == 0) return;
        SendCommand(CharacterGameCommand.SayHelp);
        PlayRepeatMelody(melodiesWithTeaching[0].PianoMelody);
    }

    public void PlayRepeatMelody(PianoGamePresetMelody melody)
    {
        (this.melody, gameState, melodyPlace) = (melody, PianoGameState.Melody, 0);
        ResetTimers();
        Lock(false);
        SetNextMelodyNote();
        NewTrack(melody, firstPart);
        firstPart = false;
    }

    public void PlaySavedSounds(List<PianoSavedSound> sounds)
    {
        if (gameState != PianoGameState.FreePlay) return;
        if (sounds.Count == 0)
        {
            // He has to play something first.
            PointAtAnyKey();
            return;
        }
        gameState = PianoGameState.Repeating;
        player.Play(sounds);
    }

    /// <summary>His own song is over, or he has touched a key.</summary>
    public void ReplayStopped()
    {
        if (gameState != PianoGameState.Repeating) return;
        gameState = PianoGameState.FreePlay;
        ResetTimers();
    }

    void SetNextMelodyNote()
    {
        currentMelodyNote = melody!.keys[melodyPlace];
        Light(teachingPlayer.GetButtonFromKey(currentMelodyNote));
        ShowGesture(false);
    }

    /// <summary>A key beside the tune only sounds.</summary>
    void CheckMelodyKey(PianoButtonInfo info)
    {
        if (!info.units.Exists(unit => unit.key == currentMelodyNote)) return;
        if (++melodyPlace < melody!.keys.Count)
        {
            SetNextMelodyNote();
            return;
        }
        HideHand();
        Light(null);
        ShowGesture(PianoKey.None);
        if (melodiesWithTeaching.Count > 0) melodiesWithTeaching.RemoveAt(0);
        // Until the next part begins, and after the last one, the child plays whatever he likes.
        gameState = PianoGameState.FreePlay;
        if (melodiesWithTeaching.Count > 0)
        {
            SendCommand(CharacterGameCommand.SayHelp5);
            nextPart = After(Pause, () => PlayTeachingMelody(melodiesWithTeaching[0]));
            return;
        }
        songsLearned++;
        FinishLearningTrack(true);
        EndMelody();
        HideMelodies();
        PlayEndGameEffect();
        SendCommand(CharacterGameCommand.Complete);
    }

    /// <summary>The child is free again, whatever was going on.</summary>
    void EndMelody()
    {
        nextPart?.Cancel();
        melodiesWithTeaching.Clear();
        (gameState, isPlayingMelody, firstPart) = (PianoGameState.FreePlay, false, true);
        HideHand();
        teachingPlayer.Stop();
        ShowGesture(PianoKey.None);
        Lock(false);
        Light(null);
        NewTrack(null);
        back.GiveBack();
        if (!stopped && !isHGL) PlayStopPad.ShowByIndex(PlayIndex);
    }

    void Lock(bool on)
    {
        foreach (var button in pianoButtons) button.Unlocked = !on;
    }

    void Light(PianoButtonController? key)
    {
        currentMelodyKey = key;
        foreach (var button in pianoButtons)
        {
            button.SetLighted(button == key);
            button.Bird.Watches = key is null || button == key ? 0 : key.Object.Position.X - button.Object.Position.X;
        }
        if (key is not null) Turn.Position = key.Object.Position;
    }

    /// <summary>Her fingers show the note.</summary>
    public void ShowGesture(PianoKey key)
    {
        currentMelodyNote = key;
        ShowGesture(false);
    }

    void ShowGesture(bool lookAtCamera)
    {
        if (lookAtCamera) _ = new ActionLookAt(hostBody, Camera.Main!.Object);
        if (!stopped) _ = new ActionNoteStickGesture(hostBody, GetGestureFromNum(currentMelodyNote), needDropItem: false);
    }

    static NoteStickGestureTypeEnum GetGestureFromNum(PianoKey key) => key switch
    {
        PianoKey.Bb1 => NoteStickGestureTypeEnum.Note7,
        PianoKey.FSharp1 => NoteStickGestureTypeEnum.Note4,
        _ => (NoteStickGestureTypeEnum)key
    };

    /// <summary>The hand stays until the part is over: who needed it once is glad of it at the next key, too.</summary>
    public void PointAtKey()
    {
        if (gameState == PianoGameState.Melody) ShowHand(Turn);
    }

    /// <summary>He has learnt a song, or plays where there are none: when he rests, he may want to go on.</summary>
    public bool MayGo => songsLearned > 0 || isHGL && !needShowNextBtn;

    /// <summary>The hand shows what to do next.</summary>
    public void PointOn() => ShowHand(!MayGo ? Host!.Object : isHGL ? player.ExitButton.Object : EndButton);
    public void PointAt(PadController pad) => ShowHand(pad.Object);
    public void PointAtAnyKey() => ShowHand(World.Looks.Of(pianoButtons).Object);
    public void Bow() { foreach (var button in pianoButtons) button.Bird.Bow(); }
}
