using Game.Characters.Props;
using Game.Effects;
using Game.Effects.Screens;
using Game.Input.Pads;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.Shared.Roof;

/// <summary>A windy noon on the roof, by Red's hatch. A bed sheet hangs there to be painted. Pigeons bring the paint, and his brush is bigger than he is.</summary>
public abstract class RoofScene : GameScene
{
    /// <summary>The sheet hangs behind Red, so that it never hides him when the child carries him about.</summary>
    const float Near = 6.2f, Far = 7.4f;

    Kite kite = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Drawing/Roof"];
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Red;
    protected override float HostAt => 0.866f;
    protected override string Task => Voices.RoofDrawing_task;
    protected override bool EndsAtBedtime => false;

    /// <summary>The sheet's width divided by its height.</summary>
    protected virtual float SheetShape => 1.62f;
    protected abstract DrawingGameLegacyController PutRules(SceneObject game, Paper sheet);

    protected override void PutPlace(GameBaseController game) => Rooftop.Put(this, TallBoard("Far", Far));

    protected sealed override GameBaseController PutGame(SceneObject game)
    {
        var board = TallBoard("Sheet", Near);
        var sheet = new BedSheet(board, SheetShape);
        var flock = new Flock(board, sheet.Middle);
        kite = Put("Kite").Add<Kite>(k => (k.Board, k.From) = (board, sheet.Paper));
        Put("Music").AddMusic(Sounds.WindyRoof);
        game.Add<GameIntroSkipper>();
        var red = Friends[0].Get<CharacterBehaviorController>()!;
        // He points at the pages with the brush in his hand.
        red.Object.Get<CharacterAnimationController>()!.HoldsFast = true;
        var kit = Put("Kit").Add<PaintKitGameController>(k =>
        {
            (k.canvas, k.character, k.paintButtons) = (sheet.Paper, red, [.. flock.Pigeons, flock.Brush, flock.Sponge]);
            (k.brush, k.eraser, k.BrushTool, k.brushInstrument) = (GreatTools.Brush(this), GreatTools.Sponge(this), Flock.Thick, flock.Brush.Object.Get<PaintBrush>());
        });
        var rules = PutRules(game, sheet.Paper);
        (rules.paintKitGameController, rules.colorBuckets, rules.instruments) = (kit, flock.Object, flock.Tools);
        (rules.ColorButtons, rules.BrushButton, rules.EraserButton) = (flock.Pigeons, flock.Brush, flock.Sponge);
        (rules.screenShoter, rules.PhotoTaken) = (PutCamera(game, sheet), kite.Fly);
        return rules;
    }

    /// <summary>Its button pops up in the lower right corner as soon as there is something to photograph.</summary>
    ScreenShoter PutCamera(SceneObject game, BedSheet sheet)
    {
        var button = new SceneObject("PhotoButton", Hud.Object);
        var skin = button.AddImage(Pictures.ButtonPhoto);
        skin.TakesTouches = true;
        var box = button.Add<Box>(b => b.Size = skin.OwnSize);
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(1, 0), new(1, 0), new(-104, 98));
        button.Add<Springy>();
        button.Add<BumpEffect>();
        button.Add<Game.Ui.UIPulseAnimation>();
        var pad = button.Add<PadController>(p => (p.skin, p.defaultSkin, p.content) = (skin, skin.Picture, new SceneObject("Content", skin.Object).Add<Image>(i => i.Enabled = false)));
        var (low, high) = (Eye.ToScreen(sheet.Paper.PlaceOf(default)), Eye.ToScreen(sheet.Paper.PlaceOf(Vector2.One)));
        var shoter = game.Add<ScreenShoter>(s =>
        {
            (s.camera, s.screenShotButton, s.border) = (Eye, pad, sheet.Frame);
            (s.showBtnClip, s.clickBtnClip) = (Media.Find<Sound>(Sounds.Sparkle), Media.Find<Sound>(Sounds.Shutter));
        });
        var middle = (low + high) / 2;
        shoter.InitWithRect(new(middle.X, Screen.Height - middle.Y, high.X - low.X, high.Y - low.Y));
        return shoter;
    }

    protected override void Write(CommandGraph table, Role red) => table
        .On(StartGame, () => [Act.Once(red.Say(Voices.RoofDrawing_hello, GestureTypeEnum.WavingHands)), red.Say(Voices.RoofDrawing_task, GestureTypeEnum.CallForAction)])
        .On(SayHelp2, () => [red.Say(Voices.RoofDrawing_inspire)])
        .On(SayHelp3, () => [red.Say(Voices.RoofDrawing_sponge)])
        .On(SayHelp4, () => [red.Say(Voices.RoofDrawing_brush)])
        .On(SayHelp5, () => [red.SayOneOf(Voices.RoofDrawing_pigeon1, Voices.RoofDrawing_pigeon2, Voices.RoofDrawing_pigeon3)])
        .Often(RightReaction)
        .On(LongPauseHint, () => [red.Say(Voices.RoofDrawing_pause1)])
        .On(LongPauseHint2, () => [red.Say(Voices.RoofDrawing_pause2)])
        .On(FinishGame, () => [Act.Once(red.Say(Voices.RoofDrawing_done, GestureTypeEnum.JoyJump)), red.Say(Voices.RoofDrawing_fly, GestureTypeEnum.WavingHands)]);
}
