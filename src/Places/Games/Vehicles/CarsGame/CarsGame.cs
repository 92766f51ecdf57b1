using Game.Effects.Cameras;
using Places.Games.Vehicles.Shared.Town;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>
/// Zimble is the postman of a little town. The child sticks stamps with arrows on an envelope, and the car drives as they say, to the door of who waits for mail.
/// The towns stand in Towns.txt, from dawn to night.
/// </summary>
public sealed class CarsGame : GameScene
{
    protected override bool HostPlays => true;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Things", "Pictures/Toys", "Pictures/Pads"];

    /// <summary>Town and light come with the level.</summary>
    protected override void PutPlace(GameBaseController game) { }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var towns = Town.ReadAll(Media.Find<string>(Texts.Towns)!);
        var postman = Friends[0];
        var camera = Put("Shots").Add<VirtualCamera>();
        var (whole, near, behind) = (Shot(CameraType.Static), Shot(CameraType.LookAtTarget), Shot(CameraType.ZoomInScene));

        var signs = Layer("Signs");
        var question = signs.AddImage(Pictures.TownQuestion).Object;
        question.LocalScale = new(0.6f);
        question.Add<CarsGameBumpEffect>();
        question.Active = false;

        var cards = new CommandPanel(Hud.Object).UI;
        return game.Add<CarsGameController>(g =>
        {
            g.Levels = [.. towns.Select(town => new Template("Town", () => TownBuilder.Build(town, postman)))];
            g.Residents = [.. towns.Select(town => town.Resident)];
            (g.CCamera, g.StaticCamera, g.IntroCamera, g.FollowCamera) = (camera, whole, near, behind);
            g.UI = cards;
            cards.gameController = g;
            g.GameCanvas = Hud.Object;
            g.HintsCanvas = signs;
            g.QuestionSign = question;
            g.LifesCounter = Hud.Score(Pictures.TownLetter);
            // In the middle it would stand before the houses.
            var counter = g.LifesCounter.Object.Get<Box>()!;
            (counter.AnchorMin, counter.AnchorMax, counter.Anchored) = (Vector2.One, Vector2.One, new(-345, -92));
            (g.SingleArrowSigns, g.SingleArrowSignsRed) = (Signs(Pictures.TownSignArrow), Signs(Pictures.TownSignClosed));
            g.MultiArrowSign = Sign(Pictures.TownSignWhere, 0);
            (g.GameStartSound, g.RaceStartSound) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Horn_2));
            (g.WinSound, g.LoseSound) = (Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.Hide));
            g.timeFromLastHintMax = 7;
        });

        // Each town brings the places for them.
        Shot Shot(CameraType type) => camera.Put(type, default, default, TownBuilder.Lens);
    }

    SceneObject Layer(string name)
    {
        var layer = new SceneObject(name, Hud.Object);
        layer.Add<Box>(b => b.Cover());
        return layer;
    }

    /// <summary>Down, left, up, right.</summary>
    static Template[] Signs(string picture) => [.. new[] { 180, 90, 0, -90 }.Select(angle => Sign(picture, angle))];

    static Template Sign(string picture, float angle) => new("Sign", () =>
    {
        var sign = new SceneObject("Sign");
        sign.Add<Box>();
        sign.AddImage(picture).Object.LocalAngles = new(0, 0, angle);
        sign.Add<Breathing>();
        return sign;
    });

    protected override void Write(CommandGraph table, Role zimble)
    {
        table.On(StartGame, () => [zimble.Say(Voices.Cars_postman, GestureTypeEnum.Hello), zimble.SayFrom(CarsGameController.MailFor)])
            .On(StartGame2, () => [zimble.SayFrom(CarsGameController.MailFor), zimble.Say(Voices.Cars_other, GestureTypeEnum.WagFingerLeft)]);
        foreach (var explains in new[] { StartGame3, StartGame4 }) table.On(explains, () => [zimble.SayFrom(CarsGameController.Advice)]);
        // Who knows the postman only hears for whom the mail is.
        table.On(SayHelp, () => [zimble.SayFrom(CarsGameController.MailFor), zimble.Say(Voices.Cars_help_2)])
            .On(SayHelp2, () => [zimble.SayFrom(CarsGameController.MailFor), zimble.Say(Voices.Cars_other), zimble.Say(Voices.Cars_help_2)]);
        // In the car he says "Oops!" first, or "Hey! Who put that there?".
        table.On(WrongReaction, () => [Act.Wait(0.1f), Role.LetAllFinish(), zimble.SayFrom(CarsGameController.Comfort)])
            .On(FinishGame, () => [Act.Wait(0.9f), zimble.SayFrom(CarsGameController.Thanks)]);
    }
}
