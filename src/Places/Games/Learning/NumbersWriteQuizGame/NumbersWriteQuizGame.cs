using Game.Characters.Commands.Reactions;
using Game.Ui.Progress;
using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>A hotel lift, late in the evening. Red is the lift boy and wishes everybody a good night, but he can't reach the buttons.</summary>
public sealed class NumbersWriteQuizGame : GameScene
{
    /// <summary>Pixels from the middle of the picture to the middle of the panel, below which Red stands, and metres to the doors.</summary>
    const float Panel = 344, Doors = -3.4f, Key = 124;

    static readonly Color Glass = Color.Of("#9C8FE0");

    Lift lift = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Red;
    protected override float HostAt => 0.5f + Panel / Screen.Width;
    protected override Vector2 WalkArea => new(4.4f, 0.8f);

    protected override void PutPlace(GameBaseController game)
    {
        Put("Lamp").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.16f, 0.98f, 0.78f), new(62, 10, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.58f, 0.74f)));
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var cabin = TallBoard("Cabin", 8);
        cabin.AddSprite(Pictures.LiftWall, 0, 0, Lift.Order + 10);
        cabin.AddSprite(Pictures.LiftSign, Doors, 4.3f, Lift.Order + 11);
        cabin.AddSprite(Pictures.LiftPalm, -8.2f, -3.2f, Lift.Order + 11).Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (0.7f, 0.01f, 4));
        cabin.AddSprite(Pictures.LiftTrolley, 8.15f, -3.5f, Lift.Order + 11);
        Friends[0].Add<LiftBoysCap>();
        Friends[0].Add<PaintedShadow>(s => s.Order = Lift.Order + 12);
        lift = new SceneObject("Lift", cabin) { LocalPosition = new(Doors, 0.2f, 0) }.Add<Lift>(l => l.Sign = PutSign());

        // The panel hangs on the wall, so that Red jumps before it and not behind it.
        var table = Put("Panel");
        table.Add<Canvas>(c => (c.Order, c.Camera, c.Distance) = (5, Eye, 7.5f));
        var panel = table.AddImage(Pictures.LiftPanel, Panel, 196).Object;
        var (digits, lights) = (MathTableNumberImage.Paint(Color.Of("#8A4BD0"), Color.Of("#3D1D66")), MathTableNumberImage.Paint(Color.Of("#FFE97D"), Color.Of("#74470F")));
        SceneObject Spot(string name, float x, float y) => new(name, panel) { LocalPosition = new(x, y, 0) };
        var rules = game.Add<MathNumbersWriteQuizGameController>(g =>
        {
            (g.canvas, g.ButtonPlace, g.NumberPlace, g.completeEffectPlace) = (table, Spot("Keys", -2 * Key, -18), Spot("Cells", 0, 121), PutSparks());
            (g.ButtonInstance, g.NumberInstance, g.buttonSize, g.numberSize) = (new("Key", () => DigitKey(digits)), new("Cell", () => Cell(lights)), Key, 136);
            (g.rightColor, g.wrongColor, g.completeEffect) = (Color.Of("#8DF07A"), Color.Of("#FF8A78"), Bursts.Stars);
            (g.TypeSound, g.WrongSound, g.Progress) = (Media.Find<Sound>(Sounds.Press), Media.Find<Sound>(Sounds.Boing_3), PutStars);
        });
        rules.BackspaceButton = panel.AddButton(Pictures.LiftKeyBack, 2 * Key + 6, 118, rules.Backspace).Object;
        return rules;
    }

    /// <summary>Where stars fly off the number.</summary>
    SceneObject PutSparks()
    {
        var sparks = Put("Sparks");
        (sparks.Position, sparks.LocalScale) = (Eye.FromView(new(HostAt, 0.79f, 4.6f)), new(0.32f));
        return sparks;
    }

    MathTableNumberImage PutSign()
    {
        var sign = Put("Sign");
        sign.Add<Canvas>(c => (c.Camera, c.Distance) = (Eye, 7.8f));
        var number = new SceneObject("Number", sign) { LocalPosition = new(Doors * 100, 424, 0) };
        number.Add<Box>();
        return MathTableNumberImage.Put(number, MathTableNumberImage.Paint(Color.Of("#FFB35C"), Color.Of("#74310F")), 58);
    }

    /// <summary>Above the panel there is just room for them.</summary>
    ProgressBar PutStars(int count)
    {
        var stars = Hud.Segments(count);
        stars.Object.Get<Box>()!.Anchored = new(Panel - 60, -50);
        stars.Object.LocalScale = new(MathF.Min(1, 7f / count));
        return stars;
    }

    static SceneObject DigitKey(IReadOnlyList<Picture> digits)
    {
        var key = new SceneObject("Key");
        key.Add<Image>(i => i.Picture = Media.Find<Picture>(Pictures.LiftKey));
        MathTableNumberImage.Put(key, digits, 58);
        var button = key.Add<MathNumbersWriteQuizGameButton>();
        key.Add<Button>(b => b.Clicked += _ => button.PressButton());
        return key;
    }

    static SceneObject Cell(IReadOnlyList<Picture> digits)
    {
        var cell = new SceneObject("Cell");
        var glass = cell.Add<Image>(i => (i.Picture, i.Tint, i.TakesTouches) = (Media.Find<Picture>(Pictures.LiftCell), Glass, false));
        cell.Add<MathNumbersWriteQuizGameBlinkingNumber>(b => b.Image = glass);
        cell.Add<MathNumbersWriteQuizGameInsertableNumber>(c => c.Image = cell.AddImage(Pictures.LiftCursor));
        MathTableNumberImage.Put(cell, digits, 88);
        return cell;
    }

    protected override void Write(CommandGraph table, Role red)
    {
        const string number = MathNumbersWriteQuizGameController.Number, guest = "guest", plea = "plea";
        table
            .On(StartGame, () => [Act.Set(plea, Voices.NumbersWriteQuiz_press), StandardRows.Story(red.Say(Voices.NumbersWriteQuiz_welcome, GestureTypeEnum.Saluting), red.Say(Voices.NumbersWriteQuiz_high, GestureTypeEnum.TakeFromAbove)), red.Say(Voices.NumbersWriteQuiz_press), red.SayNumber(number)])
            .On(SayTask, () => [red.Say(Voices.NumbersWriteQuiz_next, GestureTypeEnum.TalkInterrupt1), red.SayNumber(number)])
            // It also begins rounds, so he always says the number.
            .On(SayHelp, () => [Reminder.NotAgain(red.SayFrom(plea, GestureTypeEnum.TakeFromAbove)), Act.Set(plea, Voices.NumbersWriteQuiz_press), red.SayNumber(number)])
            .On(RightReaction, () =>
            [
                Act.Once(task => lift.Ride(task.Board.Get<int>(number))), red.Gesture(GestureTypeEnum.JoyJump, waits: false), red.React(ComplexCommandType.CorrectActionShort),
                Act.WaitUntil(() => lift.Open), Act.Call(task => task.Board.Set(guest, lift.Greeting)), red.SayFrom(guest, GestureTypeEnum.WavingHand), Act.Wait(0.4f), Act.Call(lift.Close)
            ])
            // He has just asked for the number, so he only says it once more.
            .On(WrongReaction, () =>
            [
                red.Gesture(GestureTypeEnum.GigleOneHand, waits: false), red.SayOneOf(Voices.NumbersWriteQuiz_hiccup, Voices.NumbersWriteQuiz_excuse, Voices.NumbersWriteQuiz_tickles),
                Act.Set(plea, null)
            ])
            .On(FinishGame, () => [red.Say(Voices.NumbersWriteQuiz_done, GestureTypeEnum.Yawn)])
            .Needs(SayTask, SayHelp, RightReaction, WrongReaction);
    }
}
