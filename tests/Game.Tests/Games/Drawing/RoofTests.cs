using Game.Characters.Props;
using Game.Flow.Blocks;
using Game.Script;
using Places.Games.Drawing.RoofColoring;
using Places.Games.Drawing.Shared;
using Places.Games.Drawing.Shared.Roof;

namespace Game.Tests.Games.Drawing;

/// <summary>Painting and colouring on the roof.</summary>
public sealed class RoofTests : BlockGameTest
{
    static readonly Vector2 Middle = new(0.5f);

    static uint ColourAt(Paper paper, Vector2 spot)
    {
        var painting = paper.Painting;
        return painting.Pixels[(int)(spot.Y * painting.Height) * painting.Width + (int)(spot.X * painting.Width)];
    }

    static void Touch(Spot at)
    {
        Hands.Script.Tap(at);
        Steps(60);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pigeons_bring_the_colour_the_sponge_takes_it_away_and_only_a_marked_block_has_a_photo_button(bool marked)
    {
        var game = Begin<DrawingGameLegacyController>("RoofDrawing", "{}");
        Director.CurrentBlock!.commonModel = new CommonModel { isHGL = marked };
        Until(() => game.state == DrawingGameState.InGame, 30);
        Steps(240);
        var paper = game.paintKitGameController.canvas!;

        Touch(game.ColorButtons[3].Object);
        Touch(paper.SpotAt(Middle));
        Assert.Equal(PaintColors.OnPaper[3].Color.Packed, ColourAt(paper, Middle));
        Assert.Equal(PaintColors.OnPaper[3].Color, game.BrushButton!.Object.Get<PaintBrush>()!.DrawnPaint!.Tint);
        Assert.Equal(marked, game.screenShoter!.screenShotButton!.skin.Object.Active);

        Touch(game.EraserButton!.Object);
        Touch(paper.SpotAt(Middle));
        Assert.Equal(0u, ColourAt(paper, Middle) >> 24);
        game.RefreshOutputData(false);
        Assert.Equal([1, 1], ((DrawingGameOutputParameters)game.GetOutputParameters()).instruments.Where(i => i.touches > 0).Select(i => i.touches));

        // A sponge taken by mistake.
        Touch(game.ColorButtons[3].Object);
        Steps(120);
        Touch(game.EraserButton.Object);
        Touch(game.ColorButtons[3].Object);
        Touch(paper.SpotAt(Middle));
        Assert.Equal(PaintColors.OnPaper[3].Color.Packed, ColourAt(paper, Middle));
    }

    [Fact]
    public void Each_page_keeps_its_paint_while_the_child_looks_at_others()
    {
        var game = Begin<ColoringBookGameLegacyController>("RoofColoring", """{ "level": 1 }""");
        var paper = game.paintKitGameController.canvas!;
        Until(() => game.Wanted.Way?.Count > 0, 30);
        Choose(1);
        var white = paper.WhiteRegions();
        paper.Pour(white[0].At);
        Steps(120);

        game.OnPicturesButton();
        Choose(4);
        Assert.Equal(4, game.level);
        game.OnPicturesButton();
        Choose(1);
        Assert.Equal(white.Count - 1, paper.WhiteRegions().Count);

        game.EndGame();
        game.OnPicturesButton();
        Assert.False(game.padGridController.Object.Active);

        void Choose(int page)
        {
            Steps(150);
            Assert.False(game.screenShoter!.screenShotButton!.Object.Active);
            Touch(game.padGridController.padControllers[page].Object);
            Steps(150);
            Assert.True(game.screenShoter.screenShotButton.Object.Active);
        }
    }

    [Fact]
    public void Red_likes_it_when_the_child_has_coloured_a_few_patches()
    {
        var game = Begin<ColoringBookGameLegacyController>("RoofColoring", "{}");
        Until(() => game.Wanted.Way?.Count > 0, 30);
        Steps(150);
        Touch(game.padGridController.padControllers[0].Object);
        Steps(150);
        var paper = game.paintKitGameController.canvas!;
        for (var i = 1; i <= 4; i++)
        {
            Touch(paper.SpotAt(paper.WhiteRegions()[0].At));
            Assert.Equal(i == 4, game.currentCommand == nameof(CharacterGameCommand.RightReaction));
        }
        // Four more, but before he praises them the child looks for another page.
        for (var i = 0; i < 4; i++) Touch(paper.SpotAt(paper.WhiteRegions()[0].At));
        game.OnPicturesButton();
        Until(() => game.currentCommand == nameof(CharacterGameCommand.SayHelp6), 5);
        Steps(20 * 60);
        Assert.NotEqual(nameof(CharacterGameCommand.RightReaction), game.currentCommand);
    }

    [Fact]
    public void On_a_new_page_Red_holds_his_brush_also_when_the_child_has_wiped_the_last_one()
    {
        var game = Begin<ColoringBookGameLegacyController>("RoofColoring", "{}");
        var (kit, paper) = (game.paintKitGameController, game.paintKitGameController.canvas!);
        Until(() => game.Wanted.Way?.Count > 0, 30);
        Choose(0);
        Touch(game.EraserButton!.Object);
        Steps(120);
        Assert.True(kit.eraser!.Object.ActiveInTree);

        game.OnPicturesButton();
        Choose(1);
        var white = paper.WhiteRegions();
        Touch(paper.SpotAt(white[0].At));
        Assert.Equal(white.Count - 1, paper.WhiteRegions().Count);
        Assert.True(kit.brush!.Object.ActiveInTree && kit.brush.Object.IsBelow(kit.character!.Object));
        Assert.False(kit.eraser.Object.Active);

        void Choose(int page)
        {
            Steps(150);
            Touch(game.padGridController.padControllers[page].Object);
            Steps(150);
        }
    }

    [Fact]
    public void Whom_the_child_has_carried_away_takes_the_new_colour_when_he_is_back()
    {
        var game = Begin<DrawingGameLegacyController>("RoofDrawing", "{}");
        Until(() => game.state == DrawingGameState.InGame, 30);
        Steps(240);
        var (kit, red) = (game.paintKitGameController, game.paintKitGameController.character!);
        Hands.Script.Drag(red.Object.Get<CharacterPivot>()!.Head!, Spot.Of(1200, 800), 0.8f);
        Steps(240);
        Assert.Equal(CharacterStateEnum.Unavailable, red.State);
        Touch(game.ColorButtons[3].Object);
        Steps(600);
        Assert.Equal(PaintColors.OnPaper[3].Color, kit.brush!.Object.Get<PaintBrush>()!.PaintObject!.Material.Color);
        Assert.True(red.Object.Forward.Z < -0.8f);
    }

    [Fact]
    public void Red_holds_what_the_child_has_chosen_last_also_when_his_brush_fell_down_as_he_took_it()
    {
        var game = Begin<DrawingGameLegacyController>("RoofDrawing", "{}");
        var (kit, body) = (game.paintKitGameController, game.paintKitGameController.character!.Object.Get<CharacterAnimationController>()!);
        Until(() => body.CarryingItem == kit.brush, 30);
        Hands.Script.Drag(body.Object.Get<CharacterPivot>()!.Head!, Spot.Of(1200, 800), 0.5f);
        Until(() => body.CarryingItem is null, 2);
        Until(() => body.CarryingItem == kit.brush && body.HasFreeHands, 15);

        Hands.Script.Tap(game.EraserButton!.Object);
        Steps(15);
        Hands.Script.Tap(game.BrushButton!.Object);
        Steps(200);
        Assert.Equal(kit.brush, body.CarryingItem);
    }
}
