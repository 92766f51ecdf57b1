using Places.Games.Drawing.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.DrawingGame;

/// <summary>A studio in an old windmill, on an autumn afternoon. Vavo is the model, and can't keep still.</summary>
public sealed class DrawingGame : GameScene
{
    /// <summary>Boards before and behind the friends.</summary>
    const float Near = 4.2f, Far = 7.4f;

    Paper paper = null!;
    RestlessModel model = null!;

    protected override float HostAt => 0.905f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, 0.125f)];
    protected override string Task => Voices.DrawingGame_task;
    protected override bool EndsAtBedtime => false;

    protected override void PutPlace(GameBaseController game) => Studio.Put(this, TallBoard("Far", Far));

    protected override GameBaseController PutGame(SceneObject game)
    {
        model = Put("Stool").Add<RestlessModel>(m => m.Vavo = Friends[1]);
        paper = Easel.Put(TallBoard("Easel", Near));
        var panel = PaintPanel.Put(Hud.Object, game, PaintColors.OnPaper, Pictures.StudioPalette);
        PaintEffects.Put(game, paper, panel.colorSelectionPanel);
        Put("Music").AddMusic(Sounds.Windmill);
        game.Add<GameIntroSkipper>();
        var kit = game.Add<PaintKitGameControllerGlobal>(k => k.canvas = paper);
        return game.Add<StudioGameController>(g =>
        {
            (g.paintKitGameController, g.panel, g.colorSelectionPanel) = (kit, panel, panel.colorSelectionPanel);
            (g.screenShoter, g.ColorReplicsIds) = (PaintPanel.PutCamera(game, panel, Eye, paper), PaintColors.Lines);
        });
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        var vavo = Role.Of(CharacterNamesEnum.Vavo);
        table
            .On(StartGame, () => [zimble.Say(Voices.DrawingGame_model, GestureTypeEnum.PointFingerLeftFar), zimble.Say(Voices.DrawingGame_task, GestureTypeEnum.CallForAction)])
            .On(SayHelp, () => [zimble.SayFrom(DrawingGameController.ColorReplic)])
            .On(RightReaction, () => [zimble.SayOneOf(Voices.DrawingGame_cheer1, Voices.DrawingGame_cheer2, Voices.DrawingGame_cheer3, Voices.DrawingGame_cheer4, Voices.DrawingGame_cheer5)])
            .Meanwhile(RightReaction, static _ => { })
            .On(LongPauseHint, () => [zimble.SayOneOf(Voices.DrawingGame_snail, Voices.DrawingGame_anything)])
            .On(LongPauseHint2, () => [zimble.SayOneOf(Voices.DrawingGame_still, Voices.DrawingGame_photo)])
            .On(Complete, () => [model.Admire(), vavo.Say(Voices.DrawingGame_me, GestureTypeEnum.LookingSurprised), vavo.Say(Voices.DrawingGame_beautiful, GestureTypeEnum.AirKiss)]);
    }
}
