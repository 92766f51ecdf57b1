using Game.Play;
using Places;
using Places.Games.Puzzles.Shared;

namespace Game.Tests.Games.Puzzles;

/// <summary>The living pictures, as a game sees them.</summary>
public sealed class AlbumTests : GameTest
{
    public static TheoryData<string> Pictures => [.. Album.Pictures];

    static Album Put()
    {
        SceneList.Fill();
        new SceneObject("Eye") { Position = new(0, 0, -10) }.Add<Camera>(c => (c.Flat, c.FlatHeight) = (true, 10.8f));
        return new SceneObject("Game").Add<Album>();
    }

    static LivingPicture Open(Album album, string? name = null)
    {
        album.Open(name);
        Until(() => album.Picture is not null, 60);
        return album.Picture!;
    }

    [Theory, MemberData(nameof(Pictures))]
    public void Each_opens_beside_the_game_follows_the_finger_plays_its_joke_and_leaves_nothing_behind(string name)
    {
        var album = Put();
        var texture = album.Texture;
        album.LiesOn(album.Object, new(8, 6));
        var picture = Open(album, name);
        Assert.Equal((name, true, texture), (picture.Name, picture.Eye.Enabled, picture.Eye.Target!.Texture));

        Hands.Script.Drag(Spot.Of(960, 540), Spot.Of(1360, 840), 0.5f);
        Steps(34);
        Assert.True(picture.Hand is { } hand && Vector2.Distance(hand, new(1, 1)) < 0.2f, $"{picture.Hand}");
        album.PutBack(default, Vector2.One);
        Assert.InRange(album.MakeWhole(), 2, 8);
        // It is told only once.
        Assert.Equal(0, album.MakeWhole());
        Steps(600);

        album.Object.Destroy();
        Steps(5);
        Assert.DoesNotContain(Scenes.Opened, scene => scene.Name == name);
        Assert.Equal(0, Log.Errors);
    }

    [Fact]
    public void The_next_one_is_another_one_until_all_were_seen()
    {
        var album = Put();
        var seen = new HashSet<string>();
        string? before = null;
        for (var i = 0; i < Album.Pictures.Count + 1; i++)
        {
            var name = Open(album).Name;
            Assert.NotEqual(before, name);
            seen.Add(before = name);
        }
        Assert.InRange(seen.Count, Album.Pictures.Count - 1, Album.Pictures.Count);
    }
}
