using Game.Audio;
using Game.Audio.Rhythm;

namespace Game.Tests.Audio;

/// <summary>The clock of the music games, and those who play tunes by it.</summary>
public sealed class RhythmTests : GameTest
{
    readonly RhythmService clock;
    readonly List<string> heard = [];

    public RhythmTests() => clock = new SceneObject("Clock").Add<RhythmService>();

    static Sound Silence(string name, float seconds) => new(name, 1, 8000, new short[(int)(8000 * seconds)]);

    static RhythmGamePresetMelody Melody(string name, float seconds, params (float, string)[] markers) =>
        new() { Name = name, melody = Silence(name, seconds), tact = 0.5f, melodyStopPoints = [seconds], musicMarkers = [.. markers.Select(m => new MusicMarker(m.Item1, m.Item2))] };

    string Heard => string.Join(' ', heard);

    [Fact]
    public void Each_beat_comes_for_all_divisors_of_its_number()
    {
        clock.MusicTact += beat => heard.Add($"{beat.Divisor}");
        clock.Init(Melody("tune", 20));
        clock.StartMusic(0);
        Steps(8 * 30 + 3);
        Assert.Equal("1 1 2 1 1 2 4 1 1 2 1 1 2 4 8", Heard);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(1.2f)]
    public void After_a_stall_the_beats_are_where_the_music_is(float stall)
    {
        var beats = 0;
        clock.MusicTact += beat => { if (beat.Divisor == 1) beats++; };
        clock.Init(Melody("tune", 20));
        clock.StartMusic(0);
        Steps(100);
        Steps(1, stall);
        Steps(200);
        Assert.Equal((int)(clock.GetTime() / 0.5f + 0.01f), beats);
    }

    [Fact]
    public void The_music_waits_for_the_count_down()
    {
        var waits = 0;
        clock.MainTrackStoped += _ => waits++;
        clock.MusicTact += _ => heard.Add("beat");
        clock.Init(Melody("tune", 1));
        clock.StartMusic(1);
        Steps(59);
        Assert.Equal((59, true, false), (waits, clock.IsPlaying, clock.IsComplete()));
        Steps(30);
        Assert.Empty(heard);
        Steps(10);
        Assert.Equal("beat", Heard);
        Steps(60);
        Assert.True(clock.IsComplete());
    }

    [Fact]
    public void Who_listens_ahead_hears_markers_early_and_nobody_hears_what_is_over()
    {
        clock.Init(Melody("tune", 10, (0, "zero"), (1, "one"), (4, "four"), (6, "six")));
        clock.MusicMarker += marker => heard.Add(marker.Name);
        clock.StartMusic(0);
        Steps(120);
        clock.AddTimedMarkersListener(3).MusicMarker += marker => heard.Add($"{marker.Name}!");
        Steps(90);
        Assert.Equal("zero one six!", Heard);
        Steps(60);
        Assert.Equal("zero one six! four", Heard);
    }

    [Fact]
    public void A_pause_keeps_the_place_and_who_was_stopped_stays_silent()
    {
        clock.Init(Melody("tune", 10));
        clock.StartMusic(0);
        Steps(60);
        clock.Pause(withSound: false);
        Steps(60);
        Assert.Equal((false, true), (clock.IsComplete(), clock.IsPlayingTrack(clock.melody!.melody)));
        clock.Resume();
        Steps(30);
        Assert.Equal(1.5f, clock.GetTime(), 0.05f);
        clock.Stop();
        clock.Resume();
        Assert.False(clock.IsPlaying);
        clock.Pause(withSound: false);
        clock.Resume();
        Assert.Equal((false, false), (clock.IsPlaying, clock.IsPlayingTrack(clock.melody.melody)));
    }

    [Fact]
    public void After_a_pause_only_the_melody_is_heard()
    {
        var background = new SceneObject("Music").Add<MusicService>();
        clock.Init(Melody("tune", 10));
        clock.StartMusic(0);
        clock.Pause(withSound: false);
        // The page of the parents had its own music.
        background.Pause = false;
        clock.Resume();
        Assert.True(background.Pause);
    }

    [Fact]
    public void At_its_end_marker_a_part_gives_way_to_the_next_and_sounds_on()
    {
        var parts = new[] { "a", "b", "c" }.Select(name => Melody(name, 2, (0.5f, name), (1.5f, "End"), (1.5f, "never"))).ToList();
        var service = new SceneObject("Parts").Add<RhythmCompoundTrackService>(s => s.rhythmService = clock);
        service.MusicMarker += marker => heard.Add(marker.Name);
        clock.TrackStoped += clip => heard.Add($"/{clip!.Name}");
        service.SetTrackList([.. parts]);
        Assert.Equal(4, service.GetTrackListLength());
        service.PlayTrackList();
        Steps(100);
        Assert.Equal((true, true), (clock.IsPlayingTrack(parts[0].melody), clock.IsPlayingTrack(parts[1].melody)));
        Steps(300);
        Assert.Equal("a /a b /b c never", Heard);
        service.PlayLose(parts[1]);
        Steps(60);
        Assert.True(clock.IsPlayingTrack(parts[1].melody));
    }

    [Theory]
    [InlineData(true, "a b c a b")]
    [InlineData(false, "a b c")]
    public void A_story_plays_its_parts_once_or_for_ever(bool loop, string played)
    {
        var parts = new[] { "a", "b", "c" }.Select(name => Melody(name, 1, (0.2f, name))).ToList();
        parts.ForEach(part => part.stopOnEnd = true);
        var service = new SceneObject("Parts").Add<RhythmCompoundTrackScenarioService>(s => s.rhythmService = clock);
        service.MusicMarker += marker => heard.Add(marker.Name);
        service.SetTrackList(parts, loop, stopPrevious: true);
        service.PlayTrackList();
        Steps(280);
        Assert.Equal(played, Heard);
    }

    [Theory]
    [InlineData(1, 1, "part1 part1 part2 part3 part1 part2 part3 partWin")]
    [InlineData(2, 0, "part0 part2 part3 partWin")]
    [InlineData(2, 1, "part0 part1 part2 part3 part2 part3 partWin")]
    [InlineData(3, 1, "part0 part1 part2 part1 part2 part3 partWin")]
    public void A_recipe_makes_a_tune_of_parts(int rule, int length, string tune)
    {
        List<RhythmGamePresetMelody> parts = [.. new[] { "part0", "part1", "part2", "part3", "partWin" }.Select(name => Melody(name, 1))];
        LoopMelodyRule recipe = rule switch { 1 => new Rhythmshooter_melody1Rule(), 2 => new Rhythmshooter_melody2Rule(), _ => new Rhythmshooter_melody3Rule() };
        Assert.Equal(tune, string.Join(' ', recipe.ConfigurateMelody(parts, length).Select(part => part.Name)));
    }

    [Fact]
    public void An_exported_list_of_markers_is_read_in_order()
    {
        const string text = """
            <objects>
              <object id="1" type="NamedMarker"><value key="position">12.34567</value><value key="name">Fall</value></object>
              <object id="2" type="Other"><value key="position">1</value></object>
              <object type="NamedMarker"><value key="position">3.5</value><value key="name">Air</value></object>
            </objects>
            """;
        var melody = Melody("tune", 20);
        melody.FromString(text);
        Assert.Equal([new MusicMarker(3.5f, "Air"), new(12.3456f, "Fall")], melody.musicMarkers);
        melody.CreateSingleEndMarker();
        Assert.Equal([new MusicMarker(20, "End")], melody.musicMarkers);
    }

    [Fact]
    public void Beats_know_their_markers()
    {
        clock.Init(Melody("tune", 2, (0.05f, "a"), (0.3f, "b"), (1, "c")));
        Assert.Equal(["a", "", "b", "c"], [.. new[] { 0, 9, 1, 2 }.Select(beat => beat == 9 ? "" : string.Join(' ', clock.GetTactsInfo()[beat].markers))]);
    }
}
