using Places.Games.Drawing.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>A still lake at night. The finger draws with light, and sky and water answer, left and right.</summary>
public sealed class MirrorDrawingGame : GameScene
{
    /// <summary>On the dark lake, colours shine. Black puts them out, so the child never begins with it.</summary>
    static readonly IReadOnlyList<PaintColor> Lights =
    [
        Lit(PaintColors.White, "#FFF6D8"), Lit(PaintColors.Yellow, "#FFE14A"), Lit(PaintColors.Orange, "#FF9B3D"), Lit(PaintColors.Red, "#FF4D5E"),
        Lit(PaintColors.Purple, "#C06BFF"), Lit(PaintColors.LightBlue, "#4CCBFF"), Lit(PaintColors.Green, "#5CF08A"), PaintColors.Black
    ];

    /// <summary>How far away the water is on which the child draws.</summary>
    const float WaterAhead = 9;

    Lake lake = null!;

    protected override bool Night => true;
    protected override float HostAt => 0.085f;
    protected override string Task => Voices.MirrorDrawingGame_task;
    protected override bool EndsAtBedtime => false;

    static PaintColor Lit(PaintColor color, string light) => color with { Color = Color.Of(light) };

    protected override void PutPlace(GameBaseController game) { }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var water = TallBoard("Lake", WaterAhead);
        lake = Put("Shore").Add<Lake>(l => (l.Water, l.Jetty) = (water, TallBoard("Jetty", 5.6f)));
        var canvas = new SceneObject("Canvas", water).Add<MirrorDrawable>(d => (d.Size, d.Pen_Width, d.Order) = (new(10.8f * Screen.Width / Screen.Height, 10.8f), 6, -30));
        lake.Canvas = canvas;
        var panel = PaintPanel.Put(Hud.Object, game, Lights, Pictures.LakePalette);
        Lanterns.Put(lake.Jetty, -canvas.Size.X / 2, Friends[0].Position + new Vector3(0.5f, 1.1f, -0.9f), canvas, panel.colorSelectionPanel);
        PaintEffects.PutLight(game, canvas, canvas.Object.Position, water.WorldScale, panel);
        var fireflies = PaintEffects.PutBubbles(game, water, canvas.Size, canvas, panel, [Media.Find<Sound>(Sounds.LightTouch_2)!, Media.Find<Sound>(Sounds.LightTouch_3)!], Lake.Swarm);
        Put("Music").AddMusic(Sounds.StillLake);
        game.Add<GameIntroSkipper>();
        return game.Add<MirrorDrawingGameController>(g =>
        {
            g.DrawableController = canvas;
            g.panel = panel;
            g.colorSelector = panel.colorSelectionPanel;
            g.bubblesController = fireflies;
            g.ColorReplicsIds = PaintColors.Lines;
            var half = canvas.Size / 2;
            g.screenShoter = PaintPanel.PutCamera(game, panel, Eye, water.ToWorld((-half).Deep()), water.ToWorld(half.Deep()));
            // Zimble takes the photo, so he isn't in it.
            g.screenShoter.Clearance = WaterAhead - 0.5f;
            (g.screenShoter.border, canvas.screenShoter) = (lake.PutGuides(), g.screenShoter);
        });
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () => [Act.Once(zimble.Say(Voices.MirrorDrawingGame_hush)), zimble.Say(Voices.MirrorDrawingGame_task, GestureTypeEnum.PointFingerLeftFar)])
        .On(SayHelp, () => [zimble.SayOneOf(Voices.MirrorDrawingGame_help, Voices.MirrorDrawingGame_black, Voices.MirrorDrawingGame_lanterns, Voices.MirrorDrawingGame_photo)])
        .On(SayHelp2, () => [zimble.SayFrom(DrawingGameController.ColorReplic)])
        .On(RightReaction, () => [Reminder.NotAgain(zimble.SayOneOf(Voices.MirrorDrawingGame_four, Voices.MirrorDrawingGame_stars, Voices.MirrorDrawingGame_lovely, Voices.MirrorDrawingGame_flower))])
        .Meanwhile(RightReaction, static _ => { })
        .On(Complete, () => [Act.Wait(0.5f), Act.Once(lake.FishJumps), Act.Wait(1.2f), zimble.Say(Voices.MirrorDrawingGame_fish, GestureTypeEnum.GigleTwoHands)]);
}
