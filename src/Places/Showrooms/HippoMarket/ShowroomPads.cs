using Game.Application.Start;
using Game.Input.Pads;

namespace Places.Showrooms.HippoMarket;

/// <summary>
/// A hungry hippo at a market stall with three shelves of pads: a row of snacks that scrolls, two rows of bells, and a grid of hats. The signs on the
/// counter are pads too. Places are pixels on a screen of 1920 x 1080, counted from its lower left corner.
/// </summary>
public sealed class ShowroomPads : Scene
{
    static readonly Vector2 Middle = new(1336, 516), Inside = new(988, 640);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Pads"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => c.Color = Color.Of("#8FD69A"));
        var canvas = Put("Market");
        canvas.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        canvas.AddImage(Pictures.MarketSky).Box.Cover(-320, 0, -320, 0);
        var place = Put("Place", canvas);
        place.Add<Box>(b =>
        {
            b.AnchorMin = new(0.5f, 0);
            b.AnchorMax = new(0.5f, 0);
            b.Pivot = default;
            b.Anchored = new(-960, 0);
            b.Size = new(1920, 1080);
        });

        place.AddImage(Pictures.MarketStall, 1336, 540);
        place.AddImage(Pictures.MarketLamps, Middle.X, 812);
        var shelves = Put("Shelves", place);
        place.AddImage(Pictures.MarketAwning, 1336, 930);
        var signs = Row("Signs", place, new(Middle.X, 92), new(700, 190), scrolls: false);

        var hippo = Put("Hippo", place).Add<Hippo>(h => h.Object.LocalPosition = new(372, 26, 0));
        var cloud = place.AddImage(Pictures.MarketWish, 676, 880).Object;
        cloud.LocalScale = default;
        var wish = cloud.AddImage(Pictures.SnackCake, 12, 30, 0.8f);
        var air = Put("Air", place);

        Shelf[] all =
        [
            Shelf<SnackShelf>("Snacks", s => { s.Wish = wish; s.Object.AddImage(Pictures.MarketPlank, Middle.X, 322); s.Pads = Row("Row", s.Object, Middle, Inside, scrolls: true); }),
            Shelf<BellShelf>("Bells", s => s.Pads = Row("Rows", s.Object, Middle, Inside, scrolls: false)),
            Shelf<HatShelf>("Hats", s => s.Grid = Grid(s.Object)),
        ];
        place.Add<MarketSigns>(m => (m.Signs, m.Shelves) = (signs, all));
        Put("Music").AddMusic(Sounds.Music_GameCalm_2, 0.3f);

        T Shelf<T>(string name, Action<T> settings) where T : Shelf, new()
        {
            var shelf = Put(name, shelves);
            shelf.Active = false;
            return shelf.Add<T>(s => { (s.Hippo, s.Air) = (hippo, air); settings(s); });
        }
    }

    /// <summary>Adds a row of pads. Only an area of this size is visible; the row itself can be longer.</summary>
    PadGroupController Row(string name, SceneObject under, Vector2 middle, Vector2 size, bool scrolls)
    {
        var view = Put(name, under);
        view.Add<Box>(b => b.Size = size);
        view.LocalPosition = middle.Deep();
        var holder = Put("Holder", view).Add<Box>(b => b.Size = size);
        ScrollView? scroll = null;
        if (scrolls)
        {
            view.Add<Image>(i => i.Tint = Color.Clear);
            view.Add<Crop>();
            scroll = view.Add<ScrollView>(s => s.Content = holder);
        }
        return view.Add<PadGroupController>(g => (g.padTemplate, g.padsHolder, g.scrollRect, g.padding) = (PadTemplates.Tile, holder, scroll, scrolls ? 20 : 0));
    }

    static readonly Template HatPad = new("HatPad", () =>
    {
        var pad = PadTemplates.GridTile.Create();
        pad.LocalScale = new(0.78f);
        return pad;
    });

    PadGridController Grid(SceneObject under)
    {
        var grid = Put("Grid", under);
        grid.LocalPosition = Middle.Deep();
        return PadTemplates.MakeGrid(grid, HatPad, columns: 4, rows: 2, apart: 240);
    }
}
