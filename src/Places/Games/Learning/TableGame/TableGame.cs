using Game.Audio;
using Game.Characters.Looks;
using Game.Input.Dragging;
using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.TableGame;

/// <summary>
/// A house full of windows, at night. Vavo is the watchman. Where the row of one number meets the column of the other, the answer shines, and somebody practises the tuba.
/// Differences live in the houses on a slope. In the end nobody sleeps, and the watchman conducts.
/// </summary>
public sealed class TableGame : GameScene
{
    const float Far = 7.4f, Lens = 26;

    static HousePlan Plan => new(Slope, MathTableGameController.NumbersOf(Data));
    /// <summary>Who lives where is different each evening.</summary>
    readonly int evening = World.Looks.Int(0, 11);
    MathTableGameController rules = null!;
    Sleepless sleepless = null!;

    /// <summary>Asked before the rules are there, because it decides where Vavo stands.</summary>
    static IReadOnlyDictionary<string, object?>? Data => Director.CurrentBlock?.gameModel?.data;
    static MathTableGameMode Mode => MathTableGameController.ModeOf(Data);
    static bool Slope => Mode >= MathTableGameMode.SubtractionDemo;

    protected override bool Night => true;
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    /// <summary>He stays beside the houses on a wide screen, too.</summary>
    protected override float HostAt => 0.5f + Plan.Watchman.X * HousePlan.Size / Screen.Width;
    protected override Vector2 WalkArea => new(5.6f, 0.8f);

    /// <summary>He stands in the garden, or on his balcony high above it.</summary>
    protected override void Aim(Camera eye)
    {
        var distance = Far / HousePlan.Size;
        var metre = Screen.Height / (2 * distance * MathF.Tan(Lens / 2 * Calc.ToRadians));
        var ground = (540 + Plan.Watchman.Y) * HousePlan.Size;
        (eye.Object.Position, eye.FieldOfView, eye.Backdrop) = (new(0, (Screen.Height / 2f - ground) / metre, -distance), Lens, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game)
    {
        Put("Moon").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.9f, 0.86f, 1.06f), new(42, 24, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.62f, 0.58f, 0.86f)));
        Put("Crickets").AddNoise(Sounds.WindLoop, 0.05f);
        var street = Board("Street", 12);
        street.AddSprite(Pictures.TableNight, 0, 1.8f, -1000);
        var (picture, middle, size) = Plan.Front;
        street.AddSprite(picture, middle.X / 100, middle.Y / 100, -990).Object.LocalScale = new(size);
        if (Slope) street.AddSprite(Pictures.TableBalcony, Plan.Watchman.X / 100, Plan.Watchman.Y / 100, -980);
        Friends[0].Add<PaintedShadow>(s => s.Order = -970);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        // The houses stand behind Vavo, and what the child carries passes before him.
        var (walls, front) = (Street("Houses"), Street("Front"));
        (walls.Canvas.Camera, walls.Canvas.Distance) = (Eye, Far / HousePlan.Size + 1);
        var (sums, differences) = (Spot("AdditionTable", walls.Place, default), Spot("SubtractionTable", walls.Place, default));

        var ink = MathTableExampleImage.Ink.Of(Color.Of("#5B239E"), Color.White);
        var light = MathTableExampleImage.Ink.Of(Color.Of("#FFE58A"), Color.Of("#3A1E6E"));
        var cloud = front.Place.AddImage(Pictures.TableCloud, Plan.Cloud.X, Plan.Cloud.Y).Object;
        cloud.LocalScale = new(0.88f);
        var asked = Spot("Example", cloud, new(0, -4));
        // Each solved sum hangs on a sheet in the tree beside the house, each difference is written on a blackboard on the hill.
        if (!Slope) front.Place.AddImage(Pictures.TableTree, Plan.RightWall + 390, 0);
        else if (Mode == MathTableGameMode.SubtractionQuiz)
        {
            var board = front.Place.AddImage(Pictures.TableBoard, Plan.Board.Center.X, Plan.Board.Center.Y);
            (board.Filling, board.Box.Size, board.TakesTouches) = (Filling.Sliced, Plan.Board.Size, false);
        }
        var solved = Spot("Solved", front.Place, Slope ? Plan.Notes.First : default);
        if (Slope) solved.LocalScale = new(Plan.Notes.Size);
        sleepless = new(walls.Place, Plan.Near);
        return rules = game.Add<MathTableGameController>(g =>
        {
            g.Canvas = front.Canvas;
            g.AdditionTable = sums;
            g.SubtractionTable = differences;
            g.QuestionCloud = cloud;
            g.CurrentExample = MathTableExampleImage.Put(asked, ink, 70, box: 1.71f);
            (g.CipherTemplate, g.cipherSize) = (new("Window", () => PutWindow(ink)), Plan.Window);
            (g.CipherStartPlaceAddition, g.CipherStartPlaceSubtraction) = (Spot("First", sums, Plan.First), Spot("First", differences, Plan.First));
            (g.AnswerTemplate, g.answerSize) = (new("Lantern", () => PutLantern(ink)), Plan.Lantern);
            (g.AnswerStartPlaceAddition, g.AnswerStartPlaceSubtraction) = (Spot("Sums", front.Place, Plan.FirstLantern), Spot("Differences", front.Place, Plan.FirstLantern));
            g.ExampleTemplate = new("Finished", () => Finished(Slope ? light : ink));
            (g.ExampleSmallPlaceAddition, g.ExampleSmallPlaceSubtraction) = (Spot("Finished", solved, new((Plan.RightWall + 960) / 2, Plan.First.Y)), Spot("Finished", solved, default));
            (g.UpRowColor, g.LeftColumnColor, g.UnselectedCellColor, g.SelectedCellColor) = (Color.Of("#8FE3DA"), Color.Of("#FFB0CC"), Color.Of("#3C3F86"), Color.Of("#FFE06A"));
            (g.NumberLine, g.HowMuch, g.PlusLine, g.MinusLine) = (number => $"Common.Numbers.Vavo.{number}", Voices.TableGame_howMuch, Voices.TableGame_plus, Voices.TableGame_minus);
            (g.TakeSound, g.WrongSound, g.Awake) = (Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Wrong), sleepless.Wake);
            (g.Plate, g.Furnish) = (MakePlate, Furnish);
            if (Mode is MathTableGameMode.AdditionDemo or MathTableGameMode.SubtractionDemo) g.EndButton = PutEndButton(g);
        });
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

    static SceneObject Spot(string name, SceneObject under, Vector2 place)
    {
        var spot = new SceneObject(name, under) { LocalPosition = new(place, 0) };
        spot.Add<Box>();
        return spot;
    }

    static SceneObject PutWindow(MathTableExampleImage.Ink ink)
    {
        var window = new SceneObject("Window");
        // Fingers reach a window also beside its glass.
        window.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Clear, new(HousePlan.DrawnWindow + 1)));
        var glass = window.AddImage(Pictures.TableGlass);
        window.Add<MathTableGameColoringSquare>(s => s.image = glass);
        window.AddImage(Pictures.TableFrame);
        var number = MathTableNumberImage.Put(window, ink.Digits, 54, ink.Minus);
        window.Add<Button>(b => b.Clicked += _ => number.Clicked());
        window.LocalScale = new(Plan.Near);
        return window;
    }

    /// <summary>The numbers of columns and floors are enamel plates, so that nobody takes them for windows.</summary>
    static void MakePlate(SceneObject cell)
    {
        cell.Find(Pictures.TableFrame)!.Get<Image>()!.Picture = Media.Find<Picture>(Pictures.TablePlate);
        cell.Find(Pictures.TableGlass)!.Get<Image>()!.Picture = Media.Find<Picture>(Pictures.TablePlateFill);
    }

    /// <summary>Somebody lives behind each window. His things are dark until it is lit.</summary>
    void Furnish(SceneObject window, int column, int row)
    {
        string[] things = [Pictures.TableCat, Pictures.TableCactus, Pictures.TableBear, Pictures.TableLamp];
        string[] cloth = ["#FF9DBB", "#8FE3DA", "#FFD98A", "#C9B4FF"];
        var kind = (column * 7 + row * 5 + column * row + evening) % 11;
        var behind = window.Find(Pictures.TableFrame)!.Place;
        if (kind < 8) Put(things[kind % 4], "#2B2565", 0.55f);
        if (kind is 1 or 4 or 6 or 9) Put(Pictures.TableCurtains, cloth[(column + row + evening) % 4], 1);
        if (kind is 2 or 5 or 10) window.AddImage(Pictures.TableFlowers, 0, -40);

        void Put(string picture, string tint, float alpha)
        {
            var image = window.AddImage(picture);
            image.Tint = Color.Of(tint) with { A = alpha };
            image.Object.Place = behind++;
        }
    }

    static SceneObject PutLantern(MathTableExampleImage.Ink ink)
    {
        var lantern = new SceneObject("Lantern");
        lantern.Add<Image>(i => i.Picture = Media.Find<Picture>(Pictures.TableLantern));
        MathTableNumberImage.Put(lantern, ink.Digits, 54);
        lantern.LocalScale = new(Plan.Lantern / HousePlan.DrawnLantern);
        lantern.Add<DraggablePad>();
        lantern.Add<AdditionGameMoveEffect>();
        lantern.Add<MathfTableGameDraggableAnswer>();
        return lantern;
    }

    static SceneObject Finished(MathTableExampleImage.Ink ink)
    {
        var example = new SceneObject("Finished");
        if (!Slope) example.AddImage(Pictures.TableSheet, 0, 0, 1.1f);
        MathTableExampleImage.Put(example, ink, Slope ? 47 / Plan.Notes.Size : 42);
        if (!Slope) example.LocalScale = new(MathF.Min(1.1f, (945 - Plan.RightWall) / 253));
        return example;
    }

    protected override void Write(CommandGraph table, Role vavo)
    {
        GraphNode[] Task() => [vavo.Say(rules.Quiz ? Voices.TableGame_bring : Voices.TableGame_look, GestureTypeEnum.TalkInterrupt1)];
        // When the hand shows the way out, he doesn't speak of windows.
        GraphNode OrGoOn(params GraphNode[] help) => new If(_ => rules.SeenEnough, vavo.SayAnyInTime("GameNext"), otherwise: new InTurn(help));
        table
            .On(StartGame, () => [vavo.Say(Voices.TableGame_welcome, GestureTypeEnum.HandNearMouthR), new InTurn(Task())])
            .On(SayHelp, () => [OrGoOn(Task())])
            .Help(SayHelp2, () => [OrGoOn(vavo.Say(Voices.TableGame_meet, GestureTypeEnum.TalkInterrupt1))])
            .On(RightReaction, () => [vavo.Gesture(GestureTypeEnum.LookingSurprised, waits: false), vavo.SayNumber(MathTableGameController.Found)])
            .On(WrongReaction, () => [vavo.Say(Voices.TableGame_asleep)])
            .On(FinishGame, () =>
            [
                vavo.Say(Voices.TableGame_together, GestureTypeEnum.HandNearMouthR), Act.Once(BeginConcert), new While(new Ask(_ => sleepless.ArePlaying), new Again(vavo.Gesture(GestureTypeEnum.WavingHands))),
                vavo.Say(Voices.TableGame_done, GestureTypeEnum.GigleTwoHands)
            ])
            .When(_ => rules.Over, FinishGame);
    }

    /// <summary>The night watchman has always had a baton with him, just in case.</summary>
    void BeginConcert()
    {
        ServiceLocator.Resolve<MusicService>()?.Pause = true;
        Friends[0].Find(Bone.GripRight)!.Show("Baton", Forms.Cone(0.016f, 0.34f, 0.006f, around: 10), new(0, 0.12f, 0), "#FFF6E0", ink: 3);
        rules.LightAll();
        sleepless.BeginConcert();
    }
}
