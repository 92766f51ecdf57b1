using Places.Games.Music.PianoGame;

namespace Game.Tests.Games.Music;

/// <summary>The rules of the toy piano.</summary>
public sealed class PianoGameTests : GameTest
{
    readonly PianoGameController game;
    readonly PianoGameOutputParameters record;

    public PianoGameTests()
    {
        OpenScene("PianoGame");
        game = Scenes.Opened[0].Find("Game")!.Get<PianoGameController>()!;
        record = (PianoGameOutputParameters)game.GetOutputParameters();
        // The first touch ends the greeting.
        Steps(70);
        Play(PianoKey.C2);
        Steps(30);
    }

    PianoButtonController Key(PianoKey key) => game.teachingPlayer.GetButtonFromKey(key)!;
    PianoButtonController? Lit => game.pianoButtons.Find(key => key.isLighted);

    void Play(params ReadOnlySpan<PianoKey> keys)
    {
        foreach (var key in keys)
        {
            Hands.Script.Tap(Key(key).Object);
            Steps(12);
        }
    }

    void Choose(string song)
    {
        Hands.Script.Tap(game.Host!.Object);
        Steps(60);
        Hands.Script.Tap(Array.Find(game.MelodyButtons, pad => pad.Object.Name == song)!.Object);
        Steps(12);
    }

    void UntilChildsTurn() => Until(() => game.gameState == PianoGameState.Melody, 20);

    [Fact]
    public void A_song_is_learnt_part_by_part_and_keys_beside_the_tune_only_sound()
    {
        Choose("SongStar");
        Assert.Equal(PianoGameState.TeachingMelody, game.gameState);
        // While she plays, the keys only nod.
        Play(PianoKey.E1);
        UntilChildsTurn();
        Play(PianoKey.D1);
        Assert.Same(Key(PianoKey.C1), Lit);
        Play(PianoKey.C1, PianoKey.C1, PianoKey.G1, PianoKey.G1, PianoKey.A1, PianoKey.A1, PianoKey.G1);
        // Between the parts he plays freely, and nothing counts on.
        Play(PianoKey.B1);
        Assert.Null(Lit);
        UntilChildsTurn();
        Play(PianoKey.F1, PianoKey.F1, PianoKey.E1, PianoKey.E1, PianoKey.D1, PianoKey.D1, PianoKey.C1);
        Assert.Equal(PianoGameState.FreePlay, game.gameState);
        Play(PianoKey.FSharp1);
        game.OnVideoButton();
        Until(() => record.learningTracks.Length > 0, 20);
        var song = Assert.Single(record.learningTracks);
        Assert.Equal((true, 16, true), (song.success, song.rightClicks, record.success));
        // Before the song, between choosing and playing, after it, and one more at the end.
        Assert.Equal(1, record.freeTracks[^2].keys.Sum(key => key.clicks));
        Assert.Equal(0, record.freeTracks[^1].keys.Sum(key => key.clicks));
    }

    [Fact]
    public void The_keys_go_down_with_her_notes_also_after_a_stall_and_a_pause()
    {
        Choose("SongGeese");
        var clock = game.teachingPlayer.rhythmService;
        List<(PianoKey Key, float At)> seen = [];
        var down = 0;
        for (var i = 0; i < 60 * 20 && game.gameState == PianoGameState.TeachingMelody; i++)
        {
            World.Step(i == 150 ? 0.3f : 1 / 60f);
            if (i == 200)
            {
                // The child's parents look something up. The lesson waits for them.
                clock.Pause(withSound: false);
                Steps(300);
                Assert.Equal(PianoGameState.TeachingMelody, game.gameState);
                clock.Resume();
            }
            var pressed = game.pianoButtons.FindIndex(key => key.buttonGO.LocalPosition != default) + 1;
            if (pressed > 0 && down == 0) seen.Add((game.pianoButtons[pressed - 1].info.units[0].key, clock.GetTime()));
            down = pressed;
        }
        var marks = game.MelodyButtons[2].Object.Get<MelodyButtonController>()!.melodiesWithTeachingList[0].RhythmMelody.musicMarkers;
        Assert.Equal(marks.Select(mark => mark.name), seen.Select(key => $"{key.Key}"));
        Assert.All(marks.Zip(seen), pair => Assert.InRange(pair.Second.At - pair.First.position, 0, 2 / 60f));
    }

    [Fact]
    public void She_explains_the_menu_only_when_she_isnt_playing_her_flute()
    {
        Choose("SongStar");
        game.ShowMainMenu();
        Assert.NotEqual("SayHelp3", game.currentCommand);
        game.ShowMainMenu();
        UntilChildsTurn();
        game.ShowMainMenu();
        Assert.Equal("SayHelp3", game.currentCommand);
    }

    [Fact]
    public void Who_rests_hears_that_she_teaches_songs_and_who_taps_her_is_asked_which_one()
    {
        var zuri = game.Host!.Object.Get<CharacterAnimationController>()!;
        Until(() => zuri.HasJustSaid(Voices.PianoGame_teach), 35);
        Hands.Script.Tap(game.Host!.Object);
        Until(() => zuri.HasJustSaid(Voices.PianoGame_choose), 5);
    }

    /// <summary>Praise each 20 seconds, and once in a minute what else there is to do.</summary>
    [Fact]
    public void Who_plays_on_and_on_also_hears_that_there_are_songs()
    {
        var reminded = 0f;
        var from = Clock.Now;
        while (Clock.Now - from < 70)
        {
            Play(PianoKey.G1);
            if (game.currentCommand == "LongPause") reminded += 0.2f;
        }
        Assert.InRange(reminded, 1, 10);
    }

    [Fact]
    public void A_song_that_is_left_takes_its_next_part_along()
    {
        Choose("SongStar");
        UntilChildsTurn();
        Play(PianoKey.C1, PianoKey.C1, PianoKey.G1, PianoKey.G1, PianoKey.A1, PianoKey.A1, PianoKey.G1);
        game.PlayMelody([]);
        Steps(60);
        Assert.Equal(PianoGameState.FreePlay, game.gameState);
    }

    [Fact]
    public void He_hears_the_last_half_minute_again_until_he_touches_a_key()
    {
        Play(PianoKey.C1);
        Steps(60 * 31);
        Play(PianoKey.D1);
        Steps(48);
        Play(PianoKey.E1);
        var sounds = game.GetSavedSounds();
        Assert.Equal(["MusicBox.D1", "MusicBox.E1"], sounds.Select(sound => sound.Clip!.Name));
        Assert.Equal((0, 1), (sounds[0].Time, MathF.Round(sounds[1].Time, 1)));
        game.PlaySavedSounds(sounds);
        Assert.Equal(PianoGameState.Repeating, game.gameState);
        Play(PianoKey.G1);
        Assert.Equal((false, PianoGameState.FreePlay), (game.player.isPlaying, game.gameState));
        Assert.Equal((1, 0, "MusicBox.G1"), (record.replays, record.replaysCompleted, Assert.Single(game.GetSavedSounds()).Clip!.Name));
    }

    [Fact]
    public void A_finger_plays_each_key_once_however_quick_it_is_and_ten_fingers_play_ten()
    {
        var before = game.GetSavedSounds().Count;
        Hands.Script.Drag(Key(PianoKey.C1).Object, Key(PianoKey.E1).Object, 0.5f);
        Steps(60);
        Assert.Equal(before + 3, game.GetSavedSounds().Count);
        for (var i = 0; i < 10; i++) Hands.Script.With(i).Press(game.pianoButtons[i].Object).Wait(1).Release();
        Steps(90);
        Assert.Equal(before + 13, game.GetSavedSounds().Count);
        // So quick that it is over before the next frame.
        Hands.Script.Tap(Key(PianoKey.C1).Object, hold: 0);
        Steps(5);
        Assert.Equal(before + 14, game.GetSavedSounds().Count);
    }

    [Fact]
    public void Songs_are_text()
    {
        List<PianoSong> songs = [];
        var complaints = Lines(() => songs = PianoSong.Read("""
            # A parent's song
            SongStar Cuckoo
            G1 E1:1.5 H1 F#1:2
            C1

            SongSun Nothing

            """));
        Assert.Equal(["PianoSongs: \"H1\" in \"Cuckoo\" is no note"], complaints);
        var song = Assert.Single(songs);
        Assert.Equal(("SongStar", "Cuckoo", 2), (song.Picture, song.Name, song.Parts.Count));
        Assert.Equal([PianoKey.G1, PianoKey.E1, PianoKey.FSharp1], song.Parts[0].PianoMelody.keys);
        Assert.Equal(PianoMode.SolMajor, song.Parts[0].PianoMelody.mode);
        var marks = song.Parts[0].RhythmMelody.musicMarkers;
        Assert.Equal(["G1", "E1", "FSharp1"], marks.Select(mark => mark.name));
        Assert.Equal([1, 2, 3.5f], marks.Select(mark => MathF.Round(mark.position / PianoSong.Beat, 2)));
        // On each mark a note begins: it is loud after it, and silent just before the first one.
        var clip = song.Parts[0].RhythmMelody.melody!;
        Assert.All(marks, mark => Assert.True(clip.LoudnessAt(mark.position + 0.15f) > 0.1f));
        Assert.Equal(0, clip.LoudnessAt(marks[0].position - 0.05f));
        Assert.Equal(5.5f * PianoSong.Beat, clip.Length, 0.001f);
    }
}
