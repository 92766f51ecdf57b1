/*
 * Encodes a small film of greys and checks that the player shows the picture that belongs to the
 * time.
 */
namespace Engine.Tests.Films;

public class FilmTests : WorldTest
{
    /// <summary>A film with ten pictures a second, each in another grey.</summary>
    static Film Greys(int count) => new("greys",
        Film.Encode(32, 16, [.. Enumerable.Range(0, count).Select(i => Enumerable.Repeat(0xFF000000 | (uint)(i * 20) * 0x010101, 32 * 16).ToArray())], 10, 100));

    static int Grey(FilmPlayer player) => (int)(player.Object.Get<Sprite>()!.Picture!.Texture.Pixels[100] & 255);

    [Fact]
    public void It_shows_the_right_picture_at_every_moment_and_ends_once()
    {
        var o = new SceneObject("screen");
        o.Add<Sprite>();
        var player = o.Add<FilmPlayer>(p => p.Film = Greys(10));
        var ended = 0;
        player.Ended += () => ended++;
        player.Play();
        for (var i = 0; i < 10; i++)
        {
            // A picture lasts 0.1 seconds, so half of that reaches its middle, away from the
            // change. The margin of 4 allows for losses in encoding.
            World.Step(0.05f);
            Assert.InRange(Grey(player), i * 20 - 4, i * 20 + 4);
            World.Step(0.05f);
        }
        Assert.Equal((1, false, 1f), (ended, player.Playing, player.Position));
        // Moving a player that has ended must still change the picture: 0.35 falls in picture 3,
        // whose grey is 60.
        player.Position = 0.35f;
        World.Step();
        Assert.InRange(Grey(player), 56, 64);
    }

    [Fact]
    public void A_broken_file_is_one_error_and_no_film() =>
        Assert.ThrowsAny<Exception>(() => new Film("broken", [1, 2, 3]));
}
