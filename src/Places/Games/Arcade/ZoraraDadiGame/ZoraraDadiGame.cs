using Places.Games.Arcade.ZoraraDadiGame.Climbers;
using Places.Games.Arcade.ZoraraDadiGame.Column;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>
/// A bean has grown through the roof overnight. "Catch me!" calls Zuri, and Zimble climbs after her from the kitchen through the clouds to the stars.
/// </summary>
public sealed class ZoraraDadiGame : GameScene
{
    /// <summary>How high the picture is where the friends climb, and half the width of the way.</summary>
    const float High = 7.5f, HalfWay = 2.3f;
    const int Feet = 20;
    const float Lens = 26, Ground = 0.95f, PlayerDepth = -0.3f;

    protected override bool HostPlays => true;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zuri, 0.6f)];
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Nature", "House"];

    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.FieldOfView, eye.Backdrop) = (new(0, High / 2 - Ground, -High / 2 / MathF.Tan(Lens / 2 * Calc.ToRadians)), Lens, Backdrop.Color);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var (player, bot) = (Friends[0], Friends[1]);
        foreach (var climber in Friends) PutClimber(climber, climber == player);
        // Nobody stands on the other one's feet.
        Layers.Meet(Feet, Feet, false);
        (player.Position, player.Get<ZoraraDadiGameCharacter>()!.SecondCharacter) = (new(-1.5f, 0, PlayerDepth), bot);
        bot.Get<CharacterAnimationController>()!.HoldsFast = true;
        bot.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;

        var floor = Kitchen.Put(this);
        var wide = High * Screen.Width / Screen.Height;
        var (left, right) = (Border("Left border", 0.5f - HalfWay / wide, 0.5f), Border("Right border", 0.5f + HalfWay / wide, 0.5f));
        var (bottom, top) = (Border("Bottom border", 0.5f, 0), Border("Top border", 0.5f, 1));
        var background = TallBoard("Far", 60);
        background.MoveUnder(Eye.Object);

        game.Add<GameIntroSkipper>();
        return game.Add<ZoraraDadiGameController>(g =>
        {
            (g.Character, g.StartPoint, g.StartPlatform, g.Difficulties) = (player.Get<CharacterBehaviorController>()!, Put("Beanstalk"), floor, ZoraraDadiGameLevelRandomInfo.ReadAll());
            (g.LeftBorder, g.RightBorder, g.BottomBorder, g.TopBorder) = (left, right, bottom, top);
            (g.startLevel, g.randomLevel, g.endLevel, g.EndGameCloud) = (Kitchen.Level, Beanstalk.RandomLevel, Beanstalk.EndLevel, Beanstalk.BigCloud);
            g.FallReplics = [Voices.Beanstalk_fall1, Voices.Beanstalk_fall2, Voices.Beanstalk_fall3];
            g.SecondCharacter = bot.Add<ZoraraDadiGameBotController>(b =>
            {
                (b.TopBorder, b.MainCharacter, b.GameController, b.initReplic) = (top, g.Character, g, Voices.Beanstalk_catch);
                b.jumpReplics = [Voices.Beanstalk_jump1, Voices.Beanstalk_jump2, Voices.Beanstalk_jump3, Voices.Beanstalk_jump4];
                b.fallReplics = [Voices.Beanstalk_drop1, Voices.Beanstalk_drop2];
                b.lookDownReplics = [Voices.Beanstalk_look1, Voices.Beanstalk_look2, Voices.Beanstalk_look3];
            });
            g.Camera = Eye.Object.Add<ZoraraDadiGameCameraPositionSetter>(c =>
            {
                (c.lookPoint, c.character, c.GameController, c.Background) = (Eye.Object, player, g, Heights.Put(background));
                (c.LowPoint, c.HighPoint) = (Below("Low point", 0.6f), Below("High point", 1.1f));
            });
        });

        SceneObject Below(string name, float by) => new(name, Eye.Object) { LocalPosition = new(0, -by, 0) };
    }

    /// <summary>He touches only with his feet, or he would bounce off whatever his head reaches.</summary>
    static void PutClimber(SceneObject climber, bool isPlayer)
    {
        climber.LocalScale = new(Kitchen.Size);
        climber.Add<FlatBody>(b => (b.LockedTurn, b.Grip, b.Simulated) = (true, 0, false));
        new SceneObject("Feet", climber) { Layer = Feet }.Add<FlatBox>(b => (b.Center, b.Size, b.Pickable) = (new(0, 0.04f), new(0.36f, 0.08f), false));
        climber.Add<ZoraraDadiGameCharacter>(c => c.IsPlayer = isPlayer);
    }

    SceneObject Border(string name, float x, float y)
    {
        var border = Put(name);
        border.Add<ZoraraDadiGameScreenBorderPoint>(p => (p.x, p.y) = (x, y));
        return border;
    }

    protected override void PutPlace(GameBaseController game) => Put("Music").AddMusic(Sounds.BeanstalkTune, 0.6f);

    protected override void Write(CommandGraph table, Role zimble)
    {
        var zuri = Role.Of(CharacterNamesEnum.Zuri);
        table
            .On(StartGame, () => [zimble.Say(Voices.Beanstalk_grown, GestureTypeEnum.LookingSurprised), zuri.Say(Voices.Beanstalk_call, GestureTypeEnum.WavingHand), zimble.Say(Voices.Beanstalk_task)])
            .On(StartGame2, () => [zuri.Say(Voices.Beanstalk_again, GestureTypeEnum.WavingHand)])
            .Help(SayHelp, () => [zimble.Say(Voices.Beanstalk_help)])
            // Whether he has caught her or has come to the top: both sit together in the end, and it is a feast.
            .On(Complete, () =>
            [
                new CharacterTaskZoraraDadiBot(Param.Named<SceneObject?>(CommandGraph.CallbackObject), zimble) { characterTransform = zuri },
                new AtOnce(zimble.SayFrom(ZoraraDadiGameController.Ending), zimble.Gesture(GestureTypeEnum.JoyJumpWithClap)),
                new AtOnce(zuri.SayFrom(ZoraraDadiGameController.Ending2), zuri.Gesture(GestureTypeEnum.JoyJump)),
                zimble.Gesture(GestureTypeEnum.WavingHands)
            ]);
    }
}
