using Game.Effects.Cameras;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>
/// The sand is too hot for paws. So the child lays a road of towels to the ice cream, colour to colour, and then races Zuri's car along it, against Vavo in a car that is too small.
/// One looks down on the beach; Zuri stands before the picture until she drives.
/// </summary>
public sealed class LogicColorsCarGame : GameScene
{
    /// <summary>Vavo waits beside the picture.</summary>
    const float Outside = 1.6f;

    VirtualCamera shots = null!;
    LogicColorsCarGameController rules = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.1f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, Outside)];
    /// <summary>She drives.</summary>
    protected override bool HostPlays => true;

    protected override GameBaseController PutGame(SceneObject game)
    {
        var eye = PutOwnCamera(c => c.FieldOfView = BeachView.Lens);
        shots = Put("Shots").Add<VirtualCamera>();
        var world = Put("Beach", Elsewhere);
        var (whole, behind) = (Shot(CameraType.Static, BeachView.Lens), Shot(CameraType.ZoomInScene, 17));
        // Before the cars, and behind the gate.
        Shot(CameraType.LookAtTarget, 26);
        Shot(CameraType.LookAtTarget2, 30);
        behind.Object.Position = Elsewhere + new Vector3(0, 5.6f, 0);

        var middle = new SceneObject("Middle", world);
        var road = new SceneObject("Road", world).Add<LogicColorsCarGameLevel>(l =>
        {
            l.CameraTransform = middle;
            (l.ConusesTemplates, l.GateTemplate) = (IceCreams.Cones, IceCreams.Gate(Elsewhere.Y));
            l.ElementTargetTemplate = new("Target", static () =>
            {
                var target = new SceneObject("Target");
                target.Add<LogicColorsCarGameLevelElementTarget>(t => t.InnerObject = new("Inner", target));
                return target;
            });
        });
        var towel = Towels.Template;
        var first = towel.Create(road.Object);
        (first.Active, first.LocalPosition) = (false, new(0, 0, 0));
        var tray = TowelCart.Put(world);
        var view = middle.Add<BeachView>(v => (v.Road, v.Camera, v.Shot, v.Tray) = (road, eye, whole.Object, tray.Object));
        HotBeach.Put(this, world, view);
        var (start, child, rival) = BeachCars.Put(world);

        return rules = game.Add<LogicColorsCarGameController>(g =>
        {
            (g.GameLevel, g.LevelColors, g.TestElements, g.ElementTemplate) = (road, Towels.Colors, [first.Get<LogicColorsCarGameLevelElement>()!], towel);
            g.podlojka = tray.Object;
            g.StartPlace = tray.StartPlace;
            g.Eye = eye;
            g.CCamera = shots;
            g.Canvas = Hud.Object;
            g.hintTimeout = 8;
            g.CarsStart = start;
            g.car1 = child;
            g.car2 = rival;
            g.Drivers = Friends;
            g.FollowCamera = behind;
            (g.RaceStartSound, g.WinSound, g.LoseSound, g.BuildRoadSound) = (Media.Find<Sound>(Sounds.CarHorn_1), Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.Sparkle), Media.Find<Sound>(Sounds.SlideDown));
            child.Object.Get<LogicColorsGamePlayerCar>()!.controller = g;
        });

        Shot Shot(CameraType type, float lens)
        {
            var shot = shots.Put(type, default, default, lens);
            shot.Camera = eye;
            return shot;
        }
    }

    protected override void Write(CommandGraph table, Role zuri)
    {
        var vavo = Role.Of(CharacterNamesEnum.Vavo);
        table
            .On(StartGame, () => [zuri.Say(Voices.ColorRoad_hot, GestureTypeEnum.JoyJump), zuri.Say(Voices.ColorRoad_road, GestureTypeEnum.PointFingerLeftFar), Ask()])
            .On(SayTask, () => [Ask()])
            .On(StartGame3, () => [zuri.Say(Voices.ColorRoad_yes, GestureTypeEnum.WavingHands)])
            .Help(SayHelp, () => [zuri.SayFrom(LogicColorsCarGameController.Advice)])
            .On(RightReaction, () =>
            [
                zuri.Gesture(World.Looks.Of(StandardRows.Joys), waits: false),
                zuri.SayOneOf(Voices.ColorRoad_right_1, Voices.ColorRoad_right_2, Voices.ColorRoad_right_3, Voices.ColorRoad_right_4, Voices.ColorRoad_right_5)
            ])
            .Needs(RightReaction)
            // Who lays the next towel quickly still hears what she says about this one.
            .Meanwhile(RightReaction, static _ => { })
            .On(StartGame2, () =>
            [
                Act.Wait(1.4f), Act.Call(rules.ShowDrivers), Act.Wait(0.5f), zuri.Say(Voices.ColorRoad_first), vavo.Say(Voices.ColorRoad_shrunk),
                Act.Call(rules.ShowRoad), zuri.Say(Voices.ColorRoad_tap)
            ])
            .On(FinishGame, () => [zuri.Say(Voices.ColorRoad_won), Act.Wait(0.3f), vavo.Say(Voices.ColorRoad_sweet), Act.Wait(0.6f)])
            .On(FinishGame2, () => [vavo.Say(Voices.ColorRoad_tummy), zuri.Say(Voices.ColorRoad_second), Act.Wait(0.6f)]);

        GraphTask Ask() => zuri.Say(Voices.ColorRoad_task, GestureTypeEnum.TalkInterrupt1);
    }
}
