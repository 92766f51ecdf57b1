using Game.Audio;

namespace Game.Tests.Audio;

public sealed class MusicTests : GameTest
{
    readonly MusicService _music;

    public MusicTests() => _music = new SceneObject("Music").Add<MusicService>();

    string? Piece => _music.musicChannel.Playing ? _music.musicChannel.Sound!.Name : null;

    void Until(Func<bool> met, int frames = 600)
    {
        for (var i = 0; i < frames && !met(); i++) Steps(1);
        Assert.True(met());
    }

    [Fact]
    public void Moods_fade_into_each_other()
    {
        _music.OnMenu(true);
        Until(() => Piece is not null);
        Assert.StartsWith("Music.Scenario.", Piece);
        Assert.InRange(_music.Valume, 0, 0.05f);
        Steps(100);
        Assert.Equal(1, _music.Valume);

        _music.OnMenu(false);
        Steps(45);
        Assert.InRange(_music.Valume, 0.4f, 0.6f);
        Until(() => Piece is null, 60);

        _music.OnLoader();
        Assert.True(_music.IsLoaderPlaying());
        Until(() => !_music.IsLoaderPlaying(), 60 * 60);
    }

    [Fact]
    public void A_pause_fades_the_music_out_and_ending_it_early_continues_the_piece()
    {
        _music.OnMenu(true);
        Until(() => Piece is not null);
        Steps(100);
        var piece = Piece;
        _music.Pause = true;
        Steps(30);
        Assert.InRange(_music.Valume, 0.5f, 0.9f);
        _music.Pause = false;
        Steps(1);
        Assert.Equal((piece, 1f), (Piece, _music.Valume));
        _music.InstantPause();
        Steps(300);
        Assert.Null(Piece);
        _music.Pause = false;
        Until(() => Piece is not null);
    }

    [Fact]
    public void The_end_of_a_short_piece_is_not_its_beginning()
    {
        _music.musicChannel.Sound = new("short", 1, 24000, new short[36000]);
        _music.musicChannel.Play();
        _music.musicChannel.Position = 1;
        _music.MoveToEnd();
        Assert.Equal(1, _music.musicChannel.Position);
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
        _music.OnMenu(true);
        _music.OnLoader();
        Steps(300);
        Assert.False(_music.IsHeard);
    }
}
