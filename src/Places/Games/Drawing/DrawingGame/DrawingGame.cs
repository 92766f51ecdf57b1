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

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, OwnPictures.Folder];

    protected override float HostAt => 0.905f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, 0.11f)];
    protected override string Task => Voices.DrawingGame_task;
    protected override bool EndsAtBedtime => false;

    protected override void PutPlace(GameBaseController game) => Studio.Put(this, TallBoard("Far", Far));

    protected override GameBaseController PutGame(SceneObject game)
    {
        paper = Easel.Put(TallBoard("Easel", Near));
        var stool = Put("Stool");
        stool.Position = Friends[1].Position;
        model = stool.Add<RestlessModel>(m => m.Picture = paper.Object);
        model.Script = PutGraph(model.Plan, null);
        var panel = PaintPanel.Put(Hud.Object, game, PaintColors.OnPaper, Pictures.StudioPalette);
        PaintEffects.Put(game, paper, panel);
        var bubbles = PaintEffects.PutBubbles(game, paper.Object, paper.Size, paper, panel, [Media.Find<Sound>(Sounds.Pop_1)!, Media.Find<Sound>(Sounds.Pop_2)!, Media.Find<Sound>(Sounds.Pop_3)!], p =>
        {
            Recipes.Bubbles(p);
            p.Rate = 2.2f;
            p.Life = (6, 9);
            p.Speed = (0.6f, 1.2f);
            p.Drag = 0;
            p.Pull = new(0, 0.12f, 0);
            p.Size = (0.6f, 1.3f);
        });
        Put("Music").AddMusic(Sounds.Windmill);
        game.Add<GameIntroSkipper>();
        // Beside the rules, the bubbles would take it for the game and not wait until the child may begin.
        var kit = Put("Kit").Add<PaintKitGameControllerGlobal>(k => k.canvas = paper);
        return game.Add<StudioGameController>(g =>
        {
            (g.paintKitGameController, g.panel, g.colorSelectionPanel, g.bubblesController) = (kit, panel, panel.colorSelectionPanel, bubbles);
            (g.screenShoter, g.ColorReplicsIds) = (PaintPanel.PutCamera(game, panel, Eye, paper), PaintColors.Lines);
        });
    }

    protected override void Write(CommandGraph table, Role zimble) =>
        table
            .On(StartGame, () => [Act.Once(zimble.Say(Voices.DrawingGame_model, GestureTypeEnum.PointFingerLeftFar)), zimble.Say(Voices.DrawingGame_task, GestureTypeEnum.CallForAction)])
            .On(SayHelp, () => [zimble.SayFrom(DrawingGameController.ColorReplic)])
            // The model talks whenever he likes, and neither interrupts the other.
            .On(RightReaction, () =>
            [
                new If(static _ => !CharactersService.SomebodySpeaks, Reminder.NotAgain(zimble.SayOneOf(Voices.DrawingGame_cheer1, Voices.DrawingGame_cheer2, Voices.DrawingGame_cheer3, Voices.DrawingGame_cheer4, Voices.DrawingGame_cheer5)))
            ])
            .Meanwhile(RightReaction, static _ => { })
            .On(LongPauseHint, () => [Role.LetAllFinish(), zimble.SayOneOf(Voices.DrawingGame_snail, Voices.DrawingGame_anything)])
            .On(LongPauseHint2, () => [Role.LetAllFinish(), zimble.SayOneOf(Voices.DrawingGame_still, Voices.DrawingGame_photo)])
            .On(Complete, () => model.Admire());
}
