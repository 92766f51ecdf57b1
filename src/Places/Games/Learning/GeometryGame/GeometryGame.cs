using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.GeometryGame;

/// <summary>
/// Low tide after a thunderstorm. A wave washes six hermit crabs out of their houses, which today are all of one shape. Each crab sits in the print of his own.
/// </summary>
public sealed class GeometryGame : GameScene
{
    /// <summary>A picture of a house is so many units wide when its size is 1. The next one stands a unit beside it.</summary>
    const float House = 44;
    /// <summary>The middle of the crabs, in units.</summary>
    const float Middle = 85;
    /// <summary>Pixels for a unit of the rules. On a narrow screen the row of houses begins beside Zuri, too.</summary>
    static float Unit => MathF.Min(1.92f, Screen.Width / 800f);

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    /// <summary>On a wide screen she stays near the crabs, and out of the water.</summary>
    protected override float HostAt => MathF.Max(base.HostAt, 0.5f - 730f / Screen.Width);

    protected override void PutPlace(GameBaseController game) => Beach.Put(this, TallBoard("Beach", 12));

    protected override GameBaseController PutGame(SceneObject game)
    {
        // Who is carried to the crabs stands before them. Only the wave runs over everybody.
        var sand = Put("Sand");
        sand.Add<Canvas>(c => (c.Camera, c.Distance) = (Eye, 7.5f));
        var sea = Put("Sea");
        sea.Add<Canvas>(c => c.Order = 5);
        SceneObject Row(string name)
        {
            var row = new SceneObject(name, sand) { LocalScale = new(Unit) };
            row.Add<Box>();
            return row;
        }
        var (prints, houses) = (Row("Prints"), Row("Houses"));
        var wave = sea.AddImage(Pictures.StormWave).Object.Add<StormWave>();
        return game.Add<GeometryGameController>(g =>
        {
            g.FigurePlaceStartPosition = new("FigurePlaceStartPosition", prints) { LocalPosition = new(Middle - 150, 113, 0) };
            g.FigureStartPosition = new("FigureStartPosition", houses) { LocalPosition = new(Middle - 304, -194, 0) };
            g.figuresPlacesInstances = [.. Kinds.Select(kind => Print(kind.Print))];
            g.figuresTemplates = [.. Kinds.Select(kind => new GeometryGammeUnit(Shell(kind.House, kind.Door)))];
            (g.Wave, g.placeFigureEffect, g.hintTimeout, g.baseSizeMin) = (wave.Wash, Stars, 8, House + 1);
            (g.shakeScreenSound, g.takeFigureSound, g.releaseFigureSound) = (Media.Find<Sound>(Sounds.WaveComes), Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Thud_1));
            (g.correctAnswerSound, g.wrongAnswerSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Boing_1));
        });
    }

    /// <summary>Where the door is, as a share of the house's width from its middle.</summary>
    static readonly (string House, string Print, Vector2 Door)[] Kinds =
    [
        (Pictures.ShellHouseParallelogram, Pictures.ShellPrintParallelogram, new(-0.06f, -0.14f)), (Pictures.ShellHouseCircle, Pictures.ShellPrintCircle, new(0, -0.22f)),
        (Pictures.ShellHouseOval, Pictures.ShellPrintOval, new(0, -0.13f)), (Pictures.ShellHouseSquare, Pictures.ShellPrintSquare, new(0, -0.24f)),
        (Pictures.ShellHousePentagon, Pictures.ShellPrintPentagon, new(0, -0.23f)), (Pictures.ShellHouseTriangle, Pictures.ShellPrintTriangle, new(0, -0.24f))
    ];

    static Template Print(string picture) => new(picture, () =>
    {
        var print = new SceneObject("Print");
        print.Add<Box>();
        print.AddImage(picture).Box.Size = new(House);
        var crab = print.AddImage(Pictures.HermitCrab);
        crab.Box.Size = new(0.78f * House);
        crab.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (4, 0.03f, World.Looks.Float(1.6f, 2.6f)));
        print.Add<GeometryGameFigure>(f => f.crab = crab.Object);
        return print;
    });

    static Template Shell(string picture, Vector2 door) => new(picture, () =>
    {
        var house = new SceneObject("House");
        house.Add<Box>();
        var shadow = house.AddImage(picture, 1.5f, -2.5f);
        (shadow.Box.Size, shadow.Tint) = (new(House), Color.Of("#3A204055"));
        var reach = house.AddImage(picture);
        (reach.Box.Size, reach.Tint, reach.TakesTouches) = (new(House), Color.Clear, true);
        house.AddImage(picture).Box.Size = new(House);
        var crab = house.AddImage(Pictures.HermitCrabHome, door.X * House, door.Y * House);
        crab.Box.Size = new(0.68f * House, 0.365f * House);
        crab.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.05f, World.Looks.Float(1.2f, 2.2f)));
        house.Add<GeometryGameFigure>(f => (f.shadow, f.crab, f.reach) = (shadow.Object, crab.Object, reach.Box));
        house.Add<GeometryGameDraggableAnswer>();
        house.Add<AdditionGameMoveEffect>(m => m.speed = 1.6f);
        house.Add<TooBigHouse>();
        return house;
    });

    /// <summary>In the units of the rules.</summary>
    static readonly Template Stars = new("Stars", () =>
    {
        var stars = Bursts.Stars.Create();
        stars.LocalScale = new(50);
        return stars;
    });

    protected override void Write(CommandGraph table, Role zuri) => table
        .On(StartGame, () => [StandardRows.Story(zuri.Say(Voices.GeometryGame_storm, GestureTypeEnum.Hello)), zuri.SayFrom(GeometryGameController.Kind, GestureTypeEnum.TalkInterrupt1)])
        .On(SayHelp, () => [zuri.Say(Voices.GeometryGame_wave, GestureTypeEnum.HandBreeding), zuri.Say(Voices.GeometryGame_help, GestureTypeEnum.TalkInterrupt1)])
        .On(SayHelp3, () => [zuri.Say(Voices.GeometryGame_home, GestureTypeEnum.JoyJumpWithClap)])
        .On(StartGame2, () => [zuri.SayFrom(GeometryGameController.Kind, GestureTypeEnum.TalkInterrupt1)])
        .On(SayHelp2, () => [zuri.Say(Voices.GeometryGame_tail, GestureTypeEnum.HandBreeding)])
        .On(WrongReaction, () => [zuri.SayFrom(GeometryGameController.Mistake)])
        .On(FinishGame, () => [zuri.Say(Voices.GeometryGame_done, GestureTypeEnum.JoyJumpWithClap)])
        .Needs(SayHelp3);
}
