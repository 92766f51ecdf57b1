using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.Match3DGame;

/// <summary>
/// Evening in the cloakroom of a dancing school. A heap of shoes lies on the floor, and all of them belong to one centipede. He puts on each pair that the child finds, and then
/// he dances. One looks straight down on it; Zuri stands before the picture.
/// </summary>
public sealed class Match3DGame : GameScene
{
    /// <summary>How much of the room the picture shows from its lower edge to the upper one.</summary>
    const float High = 5.5f;

    Centipede centipede = null!;
    Cloakroom room = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.11f;

    public override IEnumerable<Action> MadeAhead => Shoes.Kinds.Select(kind => new Action(() => kind.Form()));

    protected override GameBaseController PutGame(SceneObject game)
    {
        var eye = PutOwnCamera(c =>
        {
            (c.Flat, c.FlatHeight, c.Backdrop, c.Color) = (true, High, Backdrop.Color, Color.Of("#6B3F3A"));
            (c.Object.Position, c.Object.Angles) = (Elsewhere + new Vector3(0, 12, 0), new(90, 0, 0));
        });
        room = new(this, Elsewhere, High * eye.Aspect, High);
        var shoes = new SceneObject("Shoes", room.Floor);
        var spots = room.Mat;
        var place = spots.Add<Match3DPlace>(p =>
        {
            (p.Place1, p.Place2) = (Spot("Place1", -0.28f), Spot("Place2", 0.28f));
            p.TimelineObject = Spot("Pair", 0);
            p.Timeline = spots.Add<Timeline>(t => t.Value(0, Curve.Soft(seconds: 0.7f), share => centipede.Fetch(p.TimelineObject, spots.Position, share)));
            (p.RemoveEffect, p.PutOn) = (Bursts.Tap, (left, right) => centipede.PutOn(left, right));
        });
        var rules = game.Add<Match3DGameController>(g =>
        {
            (g.MainCamera, g.portraitOrientation, g.place1, g.place2) = (eye, false, place, place.Place2);
            (g.Left, g.Right, g.Back, g.Forward, g.Down, g.Up) = room.Box;
            (g.LeftWall, g.RightWall, g.UpWall, g.DownWall, g.RemovableWall) = room.Walls;
            (g.ObjectsParent, g.objectSize, g.targetsCount, g.hintTimeout) = (shoes, 0.8f, 12, 9);
            g.Templates = [.. Shoes.Kinds.Select((kind, type) => Shoe(kind.Name, kind.Form, kind.Tinted, type))];
            g.colors = [.. new[] { "#FFC93D", "#35C3C9", "#FF8A3D", "#4C8DF5", "#F26DB0" }.Select(Color.Of)];
            (g.ScoreCounter, g.PutTimer) = (Hud.Score(Pictures.ShoePair), Hud.Clock);
            (g.GrabSound, g.DropSound, g.PlaceSound) = (Media.Find<Sound>(Sounds.Squeak_1), Media.Find<Sound>(Sounds.Thud_1), Media.Find<Sound>(Sounds.Pop_2));
            (g.IncorrectSound, g.MatchSound) = (Media.Find<Sound>(Sounds.Boing_1), Media.Find<Sound>(Sounds.Right));
        });
        var lies = new SceneObject("Centipede", room.Floor) { LocalPosition = room.RunnerAt };
        lies.Add<Speaker>();
        centipede = lies.Add<Centipede>(c => (c.Game, c.Room, c.Floor) = (rules, room.RunnerLong, room.Round));
        return rules;

        SceneObject Spot(string name, float x) => new(name, spots) { LocalPosition = new(x, 0.3f, 0) };
    }

    static Template Shoe(string name, Func<Mesh> form, bool tinted, int type) => new(name, () =>
    {
        var shoe = new SceneObject(name);
        // Its own place is near its upper edge, so its weight lies low and it comes to rest on its sole.
        var middle = new Vector3(0, -0.14f, 0);
        var look = new SceneObject("Look", shoe) { LocalPosition = middle };
        var model = look.Add<Model>(m => (m.Mesh, m.Materials) = (form(), [new() { Ink = 3, Gloss = 0.4f }, new() { Ink = 2.5f }]));
        shoe.Add<BoxShape>(b => (b.Center, b.Size) = (middle, Shoes.Size));
        // They tumble over each other instead of piling up in towers.
        var toss = new Vector3(World.Luck.Float(-3, 3), 0, World.Luck.Float(-3, 3));
        shoe.Add<Body>(b =>
        {
            b.Mass = 0.5f;
            b.Bounce = 0.05f;
            b.Grip = 0.35f;
            b.Drag = 0.3f;
            b.SpinDrag = 5;
            b.Velocity = toss;
        });
        shoe.Add<Shadow>(s => (s.Size, s.Ground) = (new(0.4f, 0.5f), Elsewhere.Y));
        shoe.Add<InteractableObject>();
        if (tinted) shoe.Add<Match3DGameColorSetter>(c => c.Renderer = model);
        shoe.Add<Match3DGameDraggableObject>(d => (d.Type, d.Look) = (type, look));
        return shoe;
    });

    protected override void Write(CommandGraph table, Role zuri) => table
        .On(StartGame, () =>
        [
            Act.Once(zuri.Say(Voices.Match3DGame_whose, GestureTypeEnum.HandBreeding), Act.Call(centipede.Giggle), Act.Wait(0.6f)),
            Act.Once(zuri.Say(Voices.Match3DGame_his, GestureTypeEnum.LookingSurprised)), Ask()
        ])
        .On(StartGame2, () => [Ask()])
        .On(SayTask, () => [Ask()])
        .On(SayHelp, () => [zuri.Gesture(GestureTypeEnum.PointFingerLeftFar, waits: false), Reminder.Of(zuri.SayOneOf(Voices.Match3DGame_help, Voices.Match3DGame_task))])
        .On(SayHelp2, () => [Reminder.NotAgain(zuri.Say(Voices.Match3DGame_mate, GestureTypeEnum.HandBreeding))])
        .On(RightReaction, () =>
        [
            zuri.Gesture(World.Looks.Of(StandardRows.Joys), waits: false),
            zuri.SayOneOf(Voices.Match3DGame_tickles, Voices.Match3DGame_warm, Voices.Match3DGame_fits, Voices.Match3DGame_many)
        ])
        .Often(RightReaction).Meanwhile(RightReaction, static _ => { })
        .On(WrongReaction, () => [zuri.Say(Voices.Match3DGame_apart, GestureTypeEnum.GigleOneHand)])
        .On(FinishGame, () =>
        [
            Act.Once(zuri.Say(Voices.Match3DGame_music, GestureTypeEnum.JoyJumpWithClap), Act.Call(() => { centipede.Dance(); room.OpenDoor(); })),
            zuri.Once(ActionOnceTypeEnum.Dancing), Act.Wait(1), zuri.Say(Voices.Match3DGame_off, GestureTypeEnum.GigleTwoHands)
        ]);

    static GraphTask Ask() => Role.Of(CharacterNamesEnum.Zuri).Say(Voices.Match3DGame_task, GestureTypeEnum.TalkInterrupt1);
}
