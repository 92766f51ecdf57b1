using Game.Application.Start;
using Places.Games.Puzzles.Shared;

namespace Places.Showrooms;

/// <summary>An album whose pictures are alive: the friends look at the finger and giggle under it. The arrows turn the pages, and the star lets them play their joke.</summary>
public sealed class ShowroomAlbum : Scene
{
    static readonly Vector2 Size = new(11.2f, 8.4f);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Puzzles/Shared", "Pictures/Buttons"];

    public override void Build()
    {
        var alone = StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Color, c.Object.Position) = (true, 10.8f, Color.Of("#B9805A"), new(0, 0, -10)));
        var page = Put("Page");
        page.AddSprite(Pictures.PuzzleFrame, 0, 0, order: -2).Object.LocalScale = new(Size.X / 12);
        var album = page.Add<Album>();
        album.Cut(page, default, Vector2.One, Size);
        album.LiesOn(page, Size);
        page.Add<BoxShape>(b => b.Size = new(Size, 0.1f));
        page.Add<AlbumPage>(p => p.Album = album);
        Button(Pictures.ButtonLeft, -7.8f, 0, () => Turn(album, -1));
        Button(Pictures.ButtonRight, 7.8f, 0, () => Turn(album, 1));
        Button(Pictures.ButtonStar, 7.8f, -3.2f, () => album.MakeWhole());
        if (alone) Put("Start").Add<StartsAlone>();
    }

    void Button(string picture, float x, float y, Action press) => Put("Buttons").AddTouchPicture(picture, x, y).OnInteractableInput += (type, _) =>
    {
        if (type == InputType.MouseDown) press();
    };

    static void Turn(Album album, int by)
    {
        var all = Album.Pictures;
        var now = all.IndexOf(album.Shown!);
        album.Open(all[(now + by + all.Count) % all.Count]);
    }

    /// <summary>Whose face is under the finger giggles.</summary>
    sealed class AlbumPage : Component, IPress
    {
        public Album Album { get; set; } = null!;

        public override void OnStart() => Album.Open(Album.Pictures[0]);

        public void OnPress(Touch touch)
        {
            if (Album.Picture?.Hand is { } hand) Album.PutBack(hand - new Vector2(0.12f), hand + new Vector2(0.12f));
        }

        public void OnRelease(Touch touch) { }
    }
}
