using Game.Input.Pads;
using Places.Games.Drawing.Shared;
using Places.Games.Drawing.Shared.Roof;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.RoofColoring;

/// <summary>Colouring on the roof. Here the child chooses the page.</summary>
public sealed class RoofColoring : RoofScene
{
    const int Columns = 4;
    const float Apart = 330;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Drawing/Pages/Icons", "Pictures/Pads"];
    protected override float SheetShape => 1.6f;

    protected override DrawingGameLegacyController PutRules(SceneObject game) => game.Add<ColoringBookGameLegacyController>(g =>
    {
        g.paintKitConfig = game.Add<PaintKitConfig>(p => p.pages = ColoringPages.List(icons: true));
        g.padGridController = PutPages();
        // Below the way back, or beside it where the sheet needs that room.
        var pages = Hud.Object.AddButton(Pictures.ButtonPalette, 0, 0, g.OnPicturesButton).Object;
        pages.Name = "PagesButton";
        pages.Add<Springy>();
        var box = pages.Get<Box>()!;
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(0, 1), new(0, 1), Screen.Width < 1700 ? new(330, -134) : new(104, -290));
        g.picturesButton = pages;
    });

    PadGridController PutPages()
    {
        var menu = Put("Pages");
        menu.Add<Canvas>(c => (c.Order, c.Fit, c.Match) = (8, CanvasFit.Match, 1));
        // Between the back button and Red.
        var size = MathF.Min(1, (Screen.Width - 560) / (Apart * Columns));
        var grid = new SceneObject("Grid", menu) { LocalScale = new(size) };
        grid.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0, 0.5f), new(0, 0.5f), new(190 + Apart * Columns * size / 2, 0)));
        var content = new SceneObject("Content", grid).Add<Box>(b => (b.Pivot, b.Size) = (new(0.5f, 1), new(Apart * Columns, Apart * 4)));
        content.Object.LocalPosition = new(0, Apart * 1.5f, 0);
        grid.Add<Speaker>();
        return grid.Add<PadGridController>(g =>
        {
            (g.padTemplate, g.Content, g.width, g.padRange, g.center) = (PagePad, content, Columns, Apart, true);
            (g.ShowSound, g.HideSound) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Hide));
        });
    }

    static readonly Template PagePad = new("PagePad", () =>
    {
        var pad = PadTemplates.GridTile.Create();
        pad.Get<PadController>()!.content.Box.Size = new(246);
        return pad;
    });

    protected override void Write(CommandGraph table, Role red)
    {
        base.Write(table, red);
        table
            .On(StartGame, () => [red.Say(Voices.RoofDrawing_hello, GestureTypeEnum.WavingHands)])
            .On(StartGame2, () => [Act.Wait(0.1f)])
            .On(SayHelp6, () => [red.Say(Voices.RoofDrawing_choose, GestureTypeEnum.PointFingerLeftFar)])
            .On(SayHelp2, () => [red.Say(Voices.RoofDrawing_fill)])
            .On(LongPauseHint, () => [red.Say(Voices.RoofDrawing_fill, GestureTypeEnum.PointFingerLeftFar)]);
    }
}
