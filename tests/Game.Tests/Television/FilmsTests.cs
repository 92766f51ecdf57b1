using Game.Video;
using Places;

namespace Game.Tests.Television;

/// <summary>All films on the shelf, each played to its end.</summary>
public sealed class FilmsTests : GameTest
{
    public static TheoryData<string> Films => [.. FilmShelf.Instance.Films.Select(film => film.Id)];

    [Theory, MemberData(nameof(Films))]
    public void Who_jumps_to_a_moment_sees_what_the_others_see(string id)
    {
        SceneList.Fill();
        Scenes.Open(id);
        Until(() => Scenes.All<Cartoon>().Any(), 10);
        var cartoon = Assert.Single(Scenes.All<Cartoon>());
        var (film, shelved) = (cartoon.Film, FilmShelf.Instance.Find(id)!);
        Assert.Equal(shelved.Length, film.Length, 0.1f);
        Assert.InRange(film.Length, 45, 70);
        Assert.All([.. shelved.Laugh, .. shelved.Gasp, .. shelved.Hide, .. shelved.Yawn], moment => Assert.InRange(moment, 1, film.Length));

        Sprite[] parts = [.. cartoon.Object.AllBelow<Sprite>(sleeping: true)];
        List<(float At, (bool Seen, Vector3 Place)[] Picture)> seen = [];
        for (var next = 5f; film.Playing || film.Position == 0; World.Step())
        {
            // A friend may stop a film as soon as it has begun, and nobody is cut off in the middle of a word.
            if (film.Position < 2) Assert.DoesNotContain(Scenes.All<CharacterPivot>(), friend => friend.AudioSource is { Playing: true });
            if (film.Position >= next)
            {
                seen.Add((film.Position, Look()));
                next += 7;
            }
        }
        foreach (var (at, picture) in seen.AsEnumerable().Reverse())
        {
            film.Position = at;
            World.Step();
            var now = Look();
            for (var i = 0; i < parts.Length; i++)
            {
                Assert.True(picture[i].Seen == now[i].Seen, $"{parts[i].Object.Path} at {at}: seen {picture[i].Seen}, after a jump {now[i].Seen}");
                // What breathes, floats or looks about is never twice in the same place.
                var off = (picture[i].Place - now[i].Place).Length();
                Assert.True(!now[i].Seen || off < 1.2f, $"{parts[i].Object.Path} at {at}: {off:F1} m off after a jump");
            }
        }

        (bool Seen, Vector3 Place)[] Look() => Array.ConvertAll(parts, part => (part.Object.ActiveInTree, part.Object.Position));
    }
}
