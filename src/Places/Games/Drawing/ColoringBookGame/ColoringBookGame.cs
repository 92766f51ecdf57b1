using Places.Games.Drawing.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>A tent of blankets, long after bedtime. Red holds the torch while the child colours a page, and then he takes a photo of it.</summary>
public sealed class ColoringBookGame : GameScene
{
    /// <summary>The book is before the friends.</summary>
    const float Near = 4.2f, Far = 7.4f;
    static readonly string[] Colors =
    [
        Voices.ColoringBookGame_red, Voices.ColoringBookGame_orange, Voices.ColoringBookGame_yellow, Voices.ColoringBookGame_green, Voices.ColoringBookGame_blue,
        Voices.ColoringBookGame_white, Voices.ColoringBookGame_black, Voices.ColoringBookGame_brown, Voices.ColoringBookGame_purple
    ];

    TentBook book = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Red;
    protected override float HostAt => 0.845f;
    protected override string Task => Voices.ColoringBookGame_task;
    protected override bool EndsAtBedtime => false;

    protected override void PutPlace(GameBaseController game) => BlanketTent.Put(this, TallBoard("Far", Far), Friends[0], Eye);

    protected override GameBaseController PutGame(SceneObject game)
    {
        book = new(TallBoard("Book", Near));
        var panel = PaintPanel.Put(Hud.Object, game, PaintColors.OnPaper, Pictures.TentPalette, book.Middle * 100);
        panel.StaysVisible = true;
        PaintEffects.Put(game, book.Paper, panel);
        Put("Music").AddMusic(Sounds.TorchTent);
        game.Add<GameIntroSkipper>();
        var camera = Put("Red's camera").Add<RedsCamera>(c => (c.Red, c.Eye, c.Board) = (Friends[0], Eye, book.Board));
        var kit = game.Add<PaintKitGameControllerGlobal>(k => k.canvas = book.Paper);
        return game.Add<ColoringBookGameController>(g =>
        {
            (g.paintKitGameController, g.panel, g.colorSelectionPanel, g.ColorReplicsIds) = (kit, panel, panel.colorSelectionPanel, Colors);
            g.paintKitConfig = game.Add<PaintKitConfig>(p => p.pages = ColoringPages.List());
            // All of the page is seen on every screen, so it is full when it is full.
            g.screenPercentMin = 1;
            g.screenShoter = PaintPanel.PutCamera(game, panel, Eye, book.Paper);
            g.screenShoter.OnClickScreenshotBtn += camera.Flash;
            (g.PageIsFull, g.PhotoTaken) = (camera.Fetch, camera.Print);
        });
    }

    protected override void Write(CommandGraph table, Role red) => table
        .On(StartGame, () => [Act.Once(red.Say(Voices.ColoringBookGame_hush, GestureTypeEnum.HandNearMouthR)), red.Say(Voices.ColoringBookGame_task, GestureTypeEnum.CallForAction)])
        .On(SayHelp, () => [red.SayFrom(DrawingGameController.ColorReplic)])
        .On(SayHelp2, () => [red.Say(Voices.ColoringBookGame_white1)])
        .On(RightReaction, () => [Reminder.NotAgain(red.SayOneOf(Voices.ColoringBookGame_cheer1, Voices.ColoringBookGame_cheer2, Voices.ColoringBookGame_cheer3, Voices.ColoringBookGame_cheer4))])
        .Meanwhile(RightReaction, static _ => { })
        .On(LongPauseHint, () => [red.Say(Voices.ColoringBookGame_white1, GestureTypeEnum.PointFingerLeftFar)])
        .On(LongPauseHint2, () => [red.Say(Voices.ColoringBookGame_white2)])
        .On(Complete, () => [Role.LetAllFinish(), red.Say(Voices.ColoringBookGame_full, GestureTypeEnum.JoyJump)])
        .On(Complete2, () => [red.Say(Voices.ColoringBookGame_done, GestureTypeEnum.WavingHands)]);
}
