using Game.Application.Start;
using Game.Script.Hints;
using Game.Script.Tasks;
using Places.Games.Arcade.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>
/// An attic at bedtime. A dormouse has no bed, so the child drops nine pillows, which hum, and a nightcap for a roof. Vavo watches, and gets tired too.
/// </summary>
public sealed class HouseBuilder : FriendsScene
{
    const float Floor = -4.45f, Rope = 5.1f, Pivot = 7.1f, High = 9.4f;

    HouseBuilderGameController rules = null!;
    Lullaby lullaby = null!;
    int dropped, shown;

    protected override bool Night => true;

    public override void Build()
    {
        var alone = PutStage();
        PutFriend(CharacterNamesEnum.Vavo, 0.15f);
        // So he stands on the planks, before the skirting board.
        Eye.Object.Position += new Vector3(0, 0.09f, 0);
        Put("Lamp").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1, 0.86f, 0.74f), new(34, -32, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.62f, 0.56f, 0.86f)));

        // The pillows are far away from the friends and seen behind them, so that nobody runs into them.
        var attic = Put("Attic");
        attic.Position = new(0, -500, 0);
        Eye.Backdrop = Backdrop.DepthOnly;
        // On a narrow screen the house moves to the right, away from Vavo.
        var aside = MathF.Max(0, 16 / 9f - Eye.Aspect) * 2;
        Put("AtticCamera").Add<Camera>(c =>
        {
            c.Minor = true;
            c.Order = Eye.Order - 1;
            c.Flat = true;
            c.FlatHeight = High;
            c.Object.Position = attic.Position - new Vector3(aside, 5.4f - High / 2, 10);
        });
        attic.AddSprite(Pictures.AtticRoom, 0, 0, -10);
        var ground = new SceneObject("Ground", attic) { LocalPosition = new(0, Floor - 1, 0) };
        ground.Add<FlatBox>(b => (b.Size, b.Pickable) = (new(30, 2), false));

        var mouse = Dormouse.Put(attic, MathF.Min(5.6f, Eye.Aspect * High / 2 - aside - 1.2f), Floor - 0.35f);
        rules = PutRules(attic, mouse);
        var dark = Put("Night");
        dark.Add<Canvas>(c => c.Order = 5);
        var shade = new SceneObject("Shade", dark).Add<Image>(i => (i.Tint, i.TakesTouches) = (Color.Of("#0E0B3A").Fade(0), false));
        shade.Box.Cover();
        lullaby = attic.Add<Lullaby>(l => (l.Mouse, l.Dark) = (mouse, shade));
        attic.Add<Speaker>();
        // Between two notes one hears the night, not nothing.
        Put("Wind").AddNoise(Sounds.WindLoop, 0.2f);
        rules.Dropped += lullaby.Learn;
        var home = mouse.Object.Position;
        var columns = new Dictionary<float, int>();
        rules.Dropped += drop =>
        {
            var x = drop.Block.Object.Position.X;
            // The rules have put it over its column at once. What one sees slides there.
            var look = drop.Block.Object.Find("Look")!;
            look.LocalPosition = new(rules.Object.Get<HouseBuilderGameBlocksFactory>()!.startPoint.Position.X - x, 0, 0);
            look.MoveX(0, 0.3f, local: true).Ease(Ease.SineBoth);
            if (drop.Block.Object.Get<Pillow>() is not { } pillow)
            {
                // The roof! She jumps out from under it at the last moment.
                mouse.HopAside(home);
                return;
            }
            var high = columns[x] = columns.GetValueOrDefault(x) + 1;
            mouse.Try(pillow, new(x, attic.Position.Y + Floor + high * Blocks.Height - 0.06f, 0));
            dropped = drop.Number + 1;
        };

        var hint = new HintCommandTapScreen(0, Eye.FromView(new(0.5f, 0.45f, Depth)), true);
        rules.Object.Add<SilenceClock>(s => s.Counts = () => rules.ChildCanAct).After(6, () =>
        {
            shown++;
            ParagraphsService.Run(hint);
        });
        rules.Dropped += _ =>
        {
            shown = 0;
            ParagraphsService.End(hint);
            rules.Object.Get<SilenceClock>()!.Restart();
        };
        PutScript(Write(Role.Of(CharacterNamesEnum.Vavo)).Plan, rules.Object);
        TellsBedtime.Put(this, Friends[0]);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    HouseBuilderGameController PutRules(SceneObject attic, Dormouse mouse)
    {
        var handle = new SceneObject("Handle", attic) { LocalPosition = new(0, Pivot, 0) };
        var body = handle.Add<FlatBody>(b => (b.MassCenter, b.SpinDrag) = (new(0, -Rope), 0));
        handle.Add<FlatHinge>();
        handle.Add<Line>(l =>
        {
            l.Own = true;
            l.Width = 0.07f;
            l.Tint = Color.Of("#F5DCA8");
            l.Order = 8;
            l.Points = [Vector3.Zero, new(0, 1.5f - Rope, 0)];
        });
        handle.AddSprite(Pictures.MobileMoon, 0, 1.62f - Rope, 9).DrawnSize = new(1.55f, 1.25f);
        var (start, pile) = (new SceneObject("Start", handle) { LocalPosition = new(0, -Rope, 0) }, new SceneObject("House", attic));

        var game = new SceneObject("Game", attic);
        game.Add<HouseBuilderGameBlocksFactory>(f => (f.blocksParent, f.startPoint, f.defaultBlockPref, f.roofBlockPref) = (handle, start, Blocks.Pillow(mouse.Jokes), Blocks.Roof));
        return game.Add<HouseBuilderGameController>(g =>
        {
            (g.freeBlockParent, g.handleRb) = (pile, body);
            g.rows = [.. new[] { -1, 0, 1 }.Select(column => new SceneObject("Column", attic) { LocalPosition = new(column * (Blocks.Width + 0.06f), 0, 0) })];
        });
    }

    CommandGraph Write(Role vavo) => new CommandGraph { Opening = () => new InitSceneTask() }
        .On(StartGame, () => [vavo.Say(Voices.HouseBuilder_task, GestureTypeEnum.PointFingerLeftFar)]).When(static _ => true, StartGame)
        // The hand wasn't enough: he says it again.
        .On(SayHelp, () => [vavo.Say(Voices.HouseBuilder_task, GestureTypeEnum.PointFingerLeftFar)]).When(_ => shown == 3, SayHelp)
        .On(WrongReaction, () => [Act.Wait(1.4f), vavo.Laugh()]).When(_ => dropped == 2, WrongReaction)
        .On(ManyWrongReactions, () => [Act.Wait(1.4f), vavo.Laugh()]).When(_ => dropped == 6, ManyWrongReactions)
        // The more pillows lie there, the more tired he gets.
        .On(RightReaction, () => [vavo.Gesture(GestureTypeEnum.Yawn)]).When(_ => dropped == 3, RightReaction)
        .On(RightReaction2, () => [vavo.SitDown()]).When(_ => dropped == 5, RightReaction2)
        .On(Idle, () => [vavo.Gesture(GestureTypeEnum.Yawn)]).When(_ => dropped == 7, Idle)
        .On(SayTask, () => [vavo.Say(Voices.HouseBuilder_roof)]).When(_ => rules.IsRoofNext, SayTask)
        .On(FinishGame, () =>
        [
            // Whoever wakes him sees the roof fall back onto the house.
            Act.Once(lullaby.Begin), Act.Call(lullaby.DropRoof),
            vavo.Gesture(GestureTypeEnum.Yawn),
            new While(new Ask(_ => !lullaby.IsOver), new Again(Act.Wait(0.2f))),
            vavo.Say(Voices.HouseBuilder_night, GestureTypeEnum.WavingHand),
            new AtOnce(vavo.FallAsleep(), Act.Steps(lullaby.Snore)),
            new ExitScenarioSceneTask(success: true)
        ]).When(_ => rules.IsFinished, FinishGame);
}
