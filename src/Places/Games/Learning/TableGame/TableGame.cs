using Game.Input.Dragging;
using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.TableGame;

/// <summary>
/// A house with a hundred windows, at night. Vavo is the watchman. Where the row of one number meets the column of the other, the answer shines, and somebody practises the tuba.
/// Differences live in the houses on a slope.
/// </summary>
public sealed class TableGame : GameScene
{
    /// <summary>Pixels from one window and from one lantern to the next, in a picture that is 1920 wide.</summary>
    const float Window = 97, Lantern = 111;
    const float Far = 7.4f, Lens = 26;

    MathTableGameController rules = null!;
    SceneObject? house;
    /// <summary>How much larger the windows are than those of the whole house.</summary>
    static float near = 1;

    /// <summary>Asked before the rules are there, because it decides where Vavo stands.</summary>
    static MathTableGameMode Mode => MathTableGameController.ModeOf(Director.CurrentBlock?.gameModel?.data);
    static bool Slope => Mode >= MathTableGameMode.SubtractionDemo;
    /// <summary>How much smaller all of it is on a narrow screen.</summary>
    static float Size => MathF.Min(1, Screen.Width / 1920f);

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    /// <summary>He stays beside the houses on a wide screen, too.</summary>
    protected override float HostAt => 0.5f + (Slope ? 791 : -701) * Size / Screen.Width;
    protected override Vector2 WalkArea => new(5.6f, 0.8f);

    /// <summary>He stands in the garden, or on his balcony high above it.</summary>
    protected override void Aim(Camera eye)
    {
        var distance = Far / Size;
        var metre = Screen.Height / (2 * distance * MathF.Tan(Lens / 2 * Calc.ToRadians));
        var ground = (Slope ? 430 : 52) * Size;
        (eye.Object.Position, eye.FieldOfView, eye.Backdrop) = (new(0, (Screen.Height / 2f - ground) / metre, -distance), Lens, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game)
    {
        Put("Moon").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.9f, 0.86f, 1.06f), new(42, 24, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.62f, 0.58f, 0.86f)));
        Put("Crickets").AddNoise(Sounds.WindLoop, 0.05f);
        var street = Board("Street", 12);
        street.AddSprite(Pictures.TableNight, 0, 1.8f, -1000);
        if (Slope)
        {
            street.AddSprite(Pictures.TableSlope, 0, 1.8f, -990);
            street.AddSprite(Pictures.TableBalcony, 7.94f, -1.1f, -980);
        }
        else house = street.AddSprite(Pictures.TableHouse, 1.25f, 1.8f, -990).Object;
        Friends[0].Add<PaintedShadow>(s => s.Order = -970);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        near = 1;
        // The houses stand behind Vavo, and what the child carries passes before him.
        var (houses, front) = (Street("Houses"), Street("Front"));
        (houses.Canvas.Camera, houses.Canvas.Distance) = (Eye, Far / Size + 1);
        var (sums, differences) = (Spot("AdditionTable", houses.Place, 0, 0), Spot("SubtractionTable", houses.Place, 0, 0));
        var list = Spot("Examples", differences, -808, -290);
        list.LocalScale = new(0.54f);

        var ink = MathTableExampleImage.Ink.Of(Color.Of("#5B239E"), Color.White);
        var light = MathTableExampleImage.Ink.Of(Color.Of("#FFE58A"), Color.Of("#3A1E6E"));
        var cloud = front.Place.AddImage(Pictures.TableCloud, Slope ? 402 : -592, Slope ? 462 : 458).Object;
        cloud.LocalScale = new(0.88f);
        var asked = Spot("Example", cloud, 0, -4);
        // Trees cover the rest of the house. On a wide screen one sees two.
        if (!Slope) front.Place.AddImage(Pictures.TableTree, 1050, 0);
        // Each solved sum hangs on a sheet before the tree.
        var dried = Spot("Dried", front.Place, 0, 0);
        return rules = game.Add<MathTableGameController>(g =>
        {
            g.Canvas = front.Canvas;
            g.AdditionTable = sums;
            g.SubtractionTable = differences;
            g.QuestionCloud = cloud;
            g.CurrentExample = MathTableExampleImage.Put(asked, ink, 70, box: 1.71f);
            (g.CipherTemplate, g.cipherSize) = (new("Window", () => PutWindow(ink)), Window);
            (g.CipherStartPlaceAddition, g.CipherStartPlaceSubtraction) = (Spot("First", sums, -311, 422), Spot("First", differences, -747, 325));
            (g.AnswerTemplate, g.answerSize) = (new("Lantern", () => PutLantern(ink)), Lantern);
            (g.AnswerStartPlaceAddition, g.AnswerStartPlaceSubtraction) = (Spot("Sums", front.Place, -897, 306), Spot("Differences", front.Place, -897, 20));
            g.ExampleTemplate = new("Finished", () => Finished(Slope ? light : ink));
            (g.ExampleSmallPlaceAddition, g.ExampleSmallPlaceSubtraction) = (Spot("Finished", dried, 802, 422), Spot("Finished", list, 0, 0));
            (g.UpRowColor, g.LeftColumnColor, g.UnselectedCellColor, g.SelectedCellColor) = (Color.Of("#8FE3DA"), Color.Of("#FFB0CC"), Color.Of("#3C3F86"), Color.Of("#FFE06A"));
            (g.NumberLine, g.HowMuch, g.PlusLine, g.MinusLine) = (number => $"Common.Numbers.Vavo.{number}", Voices.TableGame_howMuch, Voices.TableGame_plus, Voices.TableGame_minus);
            (g.TakeSound, g.WrongSound, g.Awake) = (Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Wrong), new Sleepless(houses.Place).Wake);
            (g.ComeNear, g.Plate, g.Furnish) = (ComeNear, MakePlate, Furnish);
            if (Mode is MathTableGameMode.AdditionDemo or MathTableGameMode.SubtractionDemo) g.EndButton = PutEndButton(g);
        });
    }

    void ComeNear(int column, int floor)
    {
        // The upper left corner of the house stays where it is. The picture ends at 540 below and at 960 on the right.
        var corner = new Vector2(-311 - Window / 2, 422 + Window / 2);
        near = Math.Clamp(Math.Min((corner.Y + 540) / (Window * (floor + 1)), (960 - corner.X - 250) / (Window * (column + 1))), 1, 1.62f);
        rules.cipherSize = Window * near;
        rules.CipherStartPlaceAddition.LocalPosition = new(corner.X + Window / 2 * near, corner.Y - Window / 2 * near, 0);
        rules.ExampleSmallPlaceAddition.LocalPosition = new(800, rules.CipherStartPlaceAddition.LocalPosition.Y, 0);
        if (house is null) return;
        house.LocalScale = new(near);
        house.LocalPosition = new(corner.X / 100 + (1.25f - corner.X / 100) * near, corner.Y / 100 + (1.8f - corner.Y / 100) * near, house.LocalPosition.Z);
    }

    /// <summary>A canvas, and on it the middle of the picture. On a narrow screen it stands on the lower edge, as the houses do.</summary>
    (Canvas Canvas, SceneObject Place) Street(string name)
    {
        var canvas = Put(name).Add<Canvas>(c => (c.Order, c.Fit) = (5, CanvasFit.Expand));
        var place = new SceneObject("Street", canvas.Object);
        place.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0.5f, 0), new(0.5f, 0), new(0, 540)));
        return (canvas, place);
    }

    /// <summary>On the slope the right corner belongs to the lowest house.</summary>
    Image PutEndButton(MathTableGameController game)
    {
        var button = Hud.EndButton(game, game.OnVideoButton, earned: true);
        if (Slope) (button.Box.AnchorMin, button.Box.AnchorMax, button.Box.Anchored) = (new(0, 0), new(0, 0), new(150, 130));
        return button;
    }

    static SceneObject Spot(string name, SceneObject under, float x, float y)
    {
        var spot = new SceneObject(name, under) { LocalPosition = new(x, y, 0) };
        spot.Add<Box>();
        return spot;
    }

    static SceneObject PutWindow(MathTableExampleImage.Ink ink)
    {
        var window = new SceneObject("Window");
        // Fingers reach a window also beside its glass.
        window.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Clear, new(Window + 1)));
        var glass = window.AddImage(Pictures.TableGlass);
        window.Add<MathTableGameColoringSquare>(s => s.image = glass);
        window.AddImage(Pictures.TableFrame);
        var number = MathTableNumberImage.Put(window, ink.Digits, 54, ink.Minus);
        window.Add<Button>(b => b.Clicked += _ => number.Clicked());
        window.LocalScale = new(near);
        return window;
    }

    /// <summary>The numbers of columns and floors are enamel plates, so that nobody takes them for windows.</summary>
    static void MakePlate(SceneObject cell)
    {
        cell.Find(Pictures.TableFrame)!.Get<Image>()!.Picture = Media.Find<Picture>(Pictures.TablePlate);
        cell.Find(Pictures.TableGlass)!.Get<Image>()!.Picture = Media.Find<Picture>(Pictures.TablePlateFill);
    }

    /// <summary>Somebody lives behind each window. His things are dark until it is lit.</summary>
    static void Furnish(SceneObject window, int column, int row)
    {
        string[] things = [Pictures.TableCat, Pictures.TableCactus, Pictures.TableBear, Pictures.TableLamp];
        string[] cloth = ["#FF9DBB", "#8FE3DA", "#FFD98A", "#C9B4FF"];
        var kind = (column * 7 + row * 5 + column * row) % 11;
        var behind = window.Find(Pictures.TableFrame)!.Place;
        if (kind < 8) Put(things[kind % 4], 0, 0, "#2B2565", 0.55f);
        if (kind is 1 or 4 or 6 or 9) Put(Pictures.TableCurtains, 0, 0, cloth[(column + row) % 4], 1);
        if (kind is 2 or 5 or 10) window.AddImage(Pictures.TableFlowers, 0, -40);

        void Put(string picture, float x, float y, string tint, float alpha)
        {
            var image = window.AddImage(picture, x, y);
            image.Tint = Color.Of(tint) with { A = alpha };
            image.Object.Place = behind++;
        }
    }

    static SceneObject PutLantern(MathTableExampleImage.Ink ink)
    {
        var lantern = new SceneObject("Lantern");
        lantern.Add<Image>(i => i.Picture = Media.Find<Picture>(Pictures.TableLantern));
        MathTableNumberImage.Put(lantern, ink.Digits, 54);
        lantern.Add<DraggablePad>();
        lantern.Add<AdditionGameMoveEffect>();
        lantern.Add<MathfTableGameDraggableAnswer>();
        return lantern;
    }

    static SceneObject Finished(MathTableExampleImage.Ink ink)
    {
        var example = new SceneObject("Finished");
        if (!Slope) example.AddImage(Pictures.TableSheet, 0, 0, 1.1f);
        MathTableExampleImage.Put(example, ink, Slope ? 95 : 42);
        return example;
    }

    protected override void Write(CommandGraph table, Role vavo)
    {
        GraphNode[] Task() => [vavo.Say(rules.Quiz ? Voices.TableGame_bring : Voices.TableGame_look, GestureTypeEnum.TalkInterrupt1)];
        table
            .On(StartGame, () => [vavo.Say(Voices.TableGame_welcome, GestureTypeEnum.HandNearMouthR), new InTurn(Task())])
            .On(SayHelp, Task)
            .On(SayHelp2, () => [vavo.Say(Voices.TableGame_meet, GestureTypeEnum.TalkInterrupt1)])
            .On(RightReaction, () => [vavo.Gesture(GestureTypeEnum.LookingSurprised, waits: false), vavo.SayNumber(MathTableGameController.Found)])
            .On(WrongReaction, () => [vavo.Say(Voices.TableGame_asleep)])
            .On(FinishGame, () => [vavo.Say(Voices.TableGame_done, GestureTypeEnum.GigleTwoHands)])
            .When(_ => rules.Over, FinishGame);
    }
}
