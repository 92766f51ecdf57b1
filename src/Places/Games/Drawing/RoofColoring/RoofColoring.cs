using Game.Input.Pads;
using Places.Games.Drawing.Shared;
using Places.Games.Drawing.Shared.Roof;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.RoofColoring;

/// <summary>Colouring on the roof. Here the child chooses the page.</summary>
public sealed class RoofColoring : RoofScene
{
    const int Columns = 4;
    /// <summary>From page to page, on a sheet of this width, in the interface's pixels.</summary>
    const float Apart = 268, Wide = 1240;

    ColoringBookGameLegacyController rules = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Drawing/Pages/Icons", "Pictures/Pads"];
    protected override float SheetShape => 1.6f;

    protected override DrawingGameLegacyController PutRules(SceneObject game, Paper sheet) => rules = game.Add<ColoringBookGameLegacyController>(g =>
    {
        g.paintKitConfig = game.Add<PaintKitConfig>(p => p.pages = ColoringPages.List(icons: true));
        g.padGridController = PutPages(sheet);
        // Below the way back, or on the other side of the sky where the sheet needs that room.
        var pages = Hud.Object.AddButton(Pictures.ButtonPalette, 0, 0, g.OnPicturesButton).Object;
        pages.Name = "PagesButton";
        pages.Add<Springy>();
        var box = pages.Get<Box>()!;
        var side = Screen.Width < 1700 ? 1 : 0;
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(side, 1), new(side, 1), side > 0 ? new(-92, -276) : new(104, -290));
        g.picturesButton = pages;
    });

    /// <summary>The pages hang where the one that is chosen will be.</summary>
    PadGridController PutPages(Paper sheet)
    {
        var menu = Put("Pages");
        menu.Add<Canvas>(c => (c.Order, c.Fit, c.Match) = (8, CanvasFit.Match, 1));
        var grid = new SceneObject("Grid", menu) { LocalScale = new(sheet.Size.X * 100 / Wide) };
        grid.Add<Box>(b => b.Anchored = sheet.Object.Parent!.LocalPosition.Flat() * 100);
        return PadTemplates.MakeGrid(grid, PeggedPage, Columns, rows: 3, Apart);
    }

    static readonly Template PeggedPage = new("PeggedPage", () =>
    {
        var card = PadTemplates.GridTile.Create();
        var pad = card.Get<PadController>()!;
        pad.skin.Picture = pad.defaultSkin = pad.pressedSkin = Media.Find<Picture>(Pictures.PeggedPage);
        card.Get<Box>()!.Size = pad.skin.Box.Size = pad.skin.OwnSize;
        (pad.content.Box.Size, pad.content.Box.Anchored) = (new(240, 150), new(0, -8));
        return card;
    });

    protected override void Write(CommandGraph table, Role red)
    {
        base.Write(table, red);
        table
            .On(StartGame, () => [red.Say(Voices.RoofDrawing_hello, GestureTypeEnum.WavingHands)])
            .On(StartGame2, () => [Act.Wait(0.1f)])
            .On(SayHelp6, () => [red.Say(Voices.RoofDrawing_choose, GestureTypeEnum.PointFingerLeftFar)])
            .On(SayHelp2, () => [red.Say(Voices.RoofDrawing_fill)])
            .On(LongPauseHint, () => [OrChoose(red.Say(Voices.RoofDrawing_choose, GestureTypeEnum.PointFingerLeftFar), red.Say(Voices.RoofDrawing_fill, GestureTypeEnum.PointFingerLeftFar))])
            .On(LongPauseHint2, () => [OrChoose(red.SayAny("CallToTapGood"), red.Say(Voices.RoofDrawing_pause2))]);

        // There is nothing to paint, and no pigeon, while the pages hang there.
        GraphNode OrChoose(GraphNode choose, GraphNode help) => new If(_ => rules.ChoosesPage, choose, otherwise: help);
    }
}
