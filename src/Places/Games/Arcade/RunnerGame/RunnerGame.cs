using Game.Effects;
using Game.Effects.Cameras;
using Game.Ui.Progress;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>The little planet that a child knows from waiting, at night: now he runs round it himself. The bushes are asleep on the paths.</summary>
public sealed class RunnerGame : GameScene
{
    const float Lens = 40;
    /// <summary>In degrees: where rows come into being, beyond the horizon, and where they are removed.</summary>
    const float Ahead = 36, Behind = 9;
    /// <summary>The pads stand so far before the camera.</summary>
    const float Near = 2;

    /// <summary>On a narrow screen the camera stands farther back, so that the arrows don't cover the outer lanes.</summary>
    static Vector3 Above => new Vector3(0, 5, -3.2f) + new Vector3(0, 5, -4.4f) * Math.Clamp(16 / 9f * Screen.Height / Screen.Width - 1, 0, 0.25f);

    SceneObject close = null!;

    protected override bool HostPlays => true;
    protected override bool Night => true;
    protected override float HostAt => 0.5f;
    protected override string Task => Voices.Runner_task;

    /// <summary>Steeply from above, or his head would hide his own lane.</summary>
    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (Above, new(42, 0, 0), Lens);
    }

    protected override void PutPlace(GameBaseController game) { }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var runner = Friends[0];
        Put("Shots").Add<VirtualCamera>(shots =>
        {
            close = shots.Put(CameraType.ZoomInScene, new(0, 1.15f, -2.9f), new(9, 0, 0), Lens).Object;
            shots.Put(CameraType.ZoomOutScene, Above, new(42, 0, 0), Lens);
        });
        var drum = Put("Planet");
        drum.Position = new(0, -NightPlanet.Radius, 0);
        // It lies on its side.
        var cylinder = new SceneObject("Cylinder", drum) { LocalAngles = new(0, 0, 90) };
        NightPlanet.PutNight(this, cylinder);
        RedsHouse.Put(NightPlanet.Stand(cylinder, 3.4f, 0));
        runner.Add<BushCostume>(b => b.Planet = cylinder);
        var background = drum.Add<RunnerGameBackground>(b =>
        {
            (b.Cylinder, b.SegmentInstance, b.EmptyPlace, b.Ground) = (cylinder, NightPlanet.Piece, PlanetFolk.Nothing, NightPlanet.Ground);
            (b.ObstacleInstances, b.PrizesInstances) = (PlanetFolk.Bushes(runner.Get<BushCostume>()!), [PlanetFolk.Berry]);
            (b.LeftSide, b.RightSide, b.Ahead, b.rangeToDestroyObject) = (Place(-1, Ahead), Place(1, Ahead), Ahead, Ahead + Behind);
        });
        game.Add<GameIntroSkipper>();
        Put("Music").AddMusic(Sounds.TinyPlanet);
        return game.Add<RunnerGameController>(g =>
        {
            (g.character, g.background, g.MakeBar) = (runner, background, Bar);
            (g.leftButton, g.rightButton) = (Pad(-1), Pad(1));
            (g.LeftSide, g.RightSide) = (Place(-1, 0), Place(1, 0));
            runner.Get<BushCostume>()!.Rustles = g.SpeakAsBush;
            (g.Song, g.Moons) = (Put("Song").Add<StarSong>(), runner.Add<BerryMoons>(m => m.Burps = () => WakeBushes(cylinder)));
        });

        // On the planet, so far ahead of him, in the outermost lane of this side.
        SceneObject Place(int side, float angle)
        {
            var place = Put("Place");
            (place.Position, place.Angles) = (drum.Position + Turns.Of(angle, 0, 0).Apply(new(side * NightPlanet.Lanes, NightPlanet.Radius, 0)), new(angle, 0, 0));
            return place;
        }
    }

    /// <summary>A star for each strawberry, high up, where it covers nothing but the sky.</summary>
    ProgressBar Bar(int count)
    {
        var bar = Hud.Segments(count);
        bar.Object.Get<Box>()!.Anchored = new(0, -62);
        return bar;
    }

    /// <summary>
    /// An arrow at the left or right edge of the picture. Its half of the picture hears fingers for it, because small ones land beside it, and have far to go from
    /// one to the other.
    /// </summary>
    InteractableObject Pad(int side)
    {
        var (high, wide) = (Eye.HeightAt(Near), Eye.HeightAt(Near) * Screen.Width / Screen.Height);
        var (x, y) = ((wide - high * 0.3f) / 2, high * 0.02f);
        var pad = new SceneObject(side < 0 ? "LeftPad" : "RightPad", Eye.Object) { LocalPosition = new(side * x, y, Near), Active = false };
        pad.AddSprite(Pictures.PlanetArrow, 0, 0, 60).Object.LocalScale = new(high * 0.1f * -side, high * 0.1f, 1);
        pad.Add<BoxShape>(b => (b.Center, b.Size) = (new(side * (wide / 4 - x), -y, 0), new(wide / 2, high, 0.02f)));
        pad.Add<BumpEffect>();
        pad.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Whoosh_1));
        return pad.Add<InteractableObject>();
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () => [zimble.Say(Voices.Runner_task)])
        .On(SayHelp, () => [zimble.Say(Voices.Runner_help)])
        .On(Complete, () =>
        [
            Act.Call(FaceTheChild), Act.Wait(0.8f), zimble.Say(Voices.Runner_moons, GestureTypeEnum.WavingHands), zimble.Say(Voices.Runner_eat),
            Act.Call(() => Friends[0].Get<BerryMoons>()!.Eat()), Act.Wait(3.8f)
        ]);

    /// <summary>His burp is so loud that all bushes wake up.</summary>
    static void WakeBushes(SceneObject planet)
    {
        foreach (var bush in planet.AllBelow<Bush>())
        {
            bush.WakeUp();
            bush.Object.PunchMove(bush.Object.Up * 0.2f, 0.5f);
        }
    }

    void FaceTheChild()
    {
        close.Position = close.Position with { X = Friends[0].Position.X };
        VirtualCamera.Instance?.SetState(CameraType.ZoomInScene, needSave: false, time: 1.5f);
        Friends[0].TurnTo(new(0, 180, 0), 0.6f);
    }
}
