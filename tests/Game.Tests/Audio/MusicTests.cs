using Game.Audio;
using Game.Sets;

namespace Game.Tests.Audio;

public sealed class MusicTests : GameTest
{
    readonly MusicService music;

    public MusicTests() => music = new SceneObject("Music").Add<MusicService>();

    string? Piece => music.musicChannel.Playing ? music.musicChannel.Sound!.Name : null;

    [Fact]
    public void Moods_fade_into_each_other()
    {
        music.OnMenu(true);
        Until(() => Piece is not null);
        Assert.StartsWith("Music.Scenario.", Piece);
        Assert.InRange(music.Valume, 0, 0.05f);
        Steps(100);
        Assert.Equal(1, music.Valume);

        music.OnMenu(false);
        Steps(45);
        Assert.InRange(music.Valume, 0.4f, 0.6f);
        Until(() => Piece is null, 1);

        music.OnLoader();
        Assert.True(music.IsLoaderPlaying());
        Until(() => !music.IsLoaderPlaying(), 60);
    }

    [Fact]
    public void A_pause_fades_the_music_out_and_ending_it_early_continues_the_piece()
    {
        music.OnMenu(true);
        Until(() => Piece is not null);
        Steps(100);
        var piece = Piece;
        music.Pause = true;
        Steps(30);
        Assert.InRange(music.Valume, 0.5f, 0.9f);
        music.Pause = false;
        Steps(1);
        Assert.Equal((piece, 1f), (Piece, music.Valume));
        // The tune that a place brings along rests, too, or a fanfare would play over it.
        var tune = new SceneObject("Place").AddMusic(Sounds.Music_Default_1);
        music.InstantPause();
        Steps(300);
        Assert.Equal((null, 0f), (Piece, tune.Group.Volume));
        music.Pause = false;
        Until(() => Piece is not null && tune.Group.Volume == 1);
    }

    [Fact]
    public void The_end_of_a_short_piece_is_not_its_beginning()
    {
        music.musicChannel.Sound = new("short", 1, 24000, new short[36000]);
        music.musicChannel.Play();
        music.musicChannel.Position = 1;
        music.MoveToEnd();
        Assert.Equal(1, music.musicChannel.Position);
    }

    [Fact]
    public void No_piece_is_heard_twice_in_a_row()
    {
        var before = "";
        for (var i = 0; i < 30; i++)
        {
            var now = MusicBank.Instance.GetMusicByCategory(StateMusicType.Default)!;
            Assert.NotEqual(before, now);
            before = now;
        }
        Assert.Null(MusicBank.Instance.GetMusicByCategory(StateMusicType.Silence));
    }

    [Fact]
    public void Switched_off_music_stays_silent()
    {
        CommonSettings.Instance.MusicEnable.Value = false;
        music.OnMenu(true);
        music.OnLoader();
        Steps(300);
        Assert.False(music.IsHeard);
        // Nor are the tunes heard that a place brings along.
        Assert.Equal(0, MusicService.Group.Parent!.Volume);
        CommonSettings.Instance.MusicEnable.Value = true;
        Steps(1);
        Assert.Equal(1, MusicService.Group.Parent.Volume);
    }
}
