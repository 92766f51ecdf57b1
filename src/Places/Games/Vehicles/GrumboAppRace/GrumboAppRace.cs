using Game.Audio;
using Game.Effects.Switches;
using Places.Games.Vehicles.GrumboAppRace.Finish;
using Places.Games.Vehicles.GrumboAppRace.Land;
using Places.Games.Vehicles.GrumboAppRace.Pickups;
using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.GrumboAppRace.Start;
using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace;

/// <summary>
/// A truck race over hills against Zuri and Vavo, by day through a land of sweets, at dusk through a fair. Three cameras show it: the first one the land, the
/// main one the race, and the last one the friends, who dance on a stage when the child has won.
/// </summary>
public sealed class GrumboAppRace : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zimble;
    protected override float HostAt => 0.39f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests =>
        [(CharacterNamesEnum.Zuri, 0.22f), (CharacterNamesEnum.Vavo, 0.61f), (CharacterNamesEnum.Red, 0.79f)];
    protected override string Task => Voices.Race_help;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Nature", "Pictures/Faces", "Music"];

    Camera race = null!;
    CarController truck = null!;

    protected override GameBaseController PutGame(SceneObject game)
    {
        PutCameras();
        var track = Put("Track", Elsewhere);
        var road = RoadBuilder.Put(track);
        truck = RaceTruck.ForChild(road);
        var bots = RaceTruck.Friends(truck, road);
        foreach (var car in bots.Prepend(truck)) car.Object.Parent!.Position += Elsewhere;

        // Three trucks side by side also fit on a narrow screen, and so do their places behind the finish, to which they roll while the picture moves there.
        var (high, wide) = (MathF.Max(12, 20.5f / race.Aspect), MathF.Max(11.4f, 25 / race.Aspect));
        var (start, follow, finish) = (PutShot("Start camera", 11, new(6.2f, high * 0.28f), high), PutShot("Main camera", 10, default, 10.8f), PutShot("Finish camera", 9, default, wide));
        follow.Object.Add<RoadCamera>(c => c.Truck = truck);
        finish.BlendTime = 2.2f;

        var countdown = TrafficLight.Put(game, Put("Traffic light"), Elsewhere, [truck, .. bots]);
        // Nobody sees the friends until they dance. Zimble stays, because he speaks to the child.
        countdown.OnRaceStart += () => { foreach (var guest in Friends.Skip(1)) guest.Active = false; };
        var strip = new SceneObject("Strip", Hud.Object);
        strip.Add<Box>().Cover();
        strip.Add<RaceStrip>(s => (s.Trucks, s.Road) = ([truck, .. bots], road));
        var pedal = GasButton(game, follow);
        var stage = WinnersStage.Put(TallBoard("Winners' stage", Depth + 0.6f), Eye, race, Friends);

        game.Add<Grumbo_trackGenerator>(g => (g.roadGenerator, g.candyBack, g.lunaparkBack) = (road, CandyLand.Put(this, truck), LunaparkLand.Put(this, truck)));
        game.Add<SnapshotSetter>(s => (s.snapshots, s.Enabled) = ([SoundMoods.Aside], false));
        return game.Add<GrumboAppRaceController>(g =>
        {
            (g.car, g.carView, g.bots, g.botPrefs) = (truck, truck.Object.Get<Grumbo_raceCarView>()!, bots, RaceTruck.FriendsAlone(road));
            g.wheels = [.. truck.Object.Parent!.AllBelow<Wheel>(sleeping: true).Select(w => w.Object.Get<FlatBody>()!)];
            (g.magnet, g.getBonusEffect, g.gasBtn) = (MagnetArea(), Bonus(), pedal.Object.Parent!.Get<Grumbo_gasBtn>()!);
            (g.startCamera, g.mainCamera, g.finishCamera) = (start, follow, finish);
            g.musicSource = Put("Music").Add<Speaker>(m => (m.Loop, m.Volume, m.Group) = (true, 0.45f, MusicService.PlaceGroup));
            (g.music1, g.music2) = (Media.Find<Sound>(Sounds.Music_Race_1), Media.Find<Sound>(Sounds.Music_Race_2));
            (g.prizeClip, g.fireworkClip) = (Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.FXUnique_VictoryScreen_applause_children));
            (g.clipIds, g.backRend, g.fireWorks) = ([Voices.Race_win1, Voices.Race_win2, Voices.Race_win3], stage.Object, stage.FireWorks);
        });
    }

    /// <summary>The land is drawn first, then the race over it. The friends' camera is off until they dance.</summary>
    void PutCameras()
    {
        const int land = 1 << RaceLand.Layer;
        race = PutOwnCamera(c =>
        {
            c.Flat = true;
            c.FlatHeight = 10.8f;
            c.Minor = false;
            c.Backdrop = Backdrop.DepthOnly;
            c.Layers = ~land;
        });
        var behind = Put("LandCamera");
        behind.Add<Camera>(c =>
        {
            c.Flat = true;
            c.Minor = true;
            c.Order = race.Order - 1;
            c.Backdrop = Backdrop.Sky;
            c.Layers = land;
        });
        behind.Add<LandCamera>(l => l.Race = race);
        Eye.Enabled = false;
        Eye.Layers &= ~land;
    }

    Shot PutShot(string name, int priority, Vector2 place, float height)
    {
        var shot = Put(name);
        shot.Position = Elsewhere + place.Deep(-15);
        return shot.Add<Shot>(s => (s.Camera, s.Priority, s.FlatHeight) = (race, priority, height));
    }

    Grumbo_magnetArea MagnetArea()
    {
        var area = new SceneObject("Magnet area", truck.Object);
        area.Add<FlatBall>(b => (b.Radius, b.Trigger, b.Pickable) = (7, true, false));
        return area.Add<Grumbo_magnetArea>();
    }

    GasPedal GasButton(SceneObject game, Shot camera)
    {
        SceneObject Corner(string name, float up)
        {
            var corner = new SceneObject(name, Hud.Object);
            corner.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(1, 0), new(1, 0), new(-190, up)));
            return corner;
        }
        var (shown, hidden, button) = (Corner("Gas shown", 190), Corner("Gas hidden", -220), Corner("Gas button", -220));
        button.Add<Grumbo_gasBtn>(g => (g.targetPos, g.startPos) = (shown, hidden));
        var image = button.AddImage(Pictures.GasPedal);
        (image.TakesTouches, image.Object.Name) = (true, "Gas");
        var pedal = image.Object.Add<GasPedal>();

        var hint = game.Add<Grumbo_raceHint>(h => h.gasPos = shown);
        var input = game.Add<CarInput>(i => i.carController = truck);
        var shake = game.Add<Grumbo_cameraShake>(s => s.cam = camera);
        pedal.OnPressed += input.Gas;
        pedal.OnPressed += hint.PressHandler;
        pedal.OnPressed += shake.PressGas;
        pedal.OnReleased += input.ReleaseGasBrake;
        pedal.OnReleased += hint.UnpressHandler;
        pedal.OnReleased += shake.UnpressGas;
        return pedal;
    }

    /// <summary>Stars around the truck when it gets a magnet or some fizz.</summary>
    ParticleSource Bonus() => new SceneObject("Bonus", truck.Object).Add<ParticleSource>(p =>
    {
        p.Picture = Media.Find<Picture>(Pictures.LittleStar);
        p.Colors = Recipes.Party;
        p.Order = 58;
        p.PlaysItself = false;
        p.Loop = false;
        p.Bursts = [(0, 24)]; p.Life = (0.5f, 1); p.Shape = EmitShape.Ring(1.6f); p.Speed = (2, 5); p.Drag = 2; p.Spin = (-300, 300);
        p.Size = (0.25f, 0.55f); p.SizeOverLife = Curve.Smooth((0, 0.4f), (0.2f, 1), (1, 0));
    });

    protected override void Write(CommandGraph table, Role zimble) => table.On(CharacterGameCommand.Complete, () =>
    [
        new AtOnce(
            new InTurn(Act.Once(Reminder.NotAgain(zimble.SayFrom("clipId", GestureTypeEnum.JoyJumpWithClap))), Dance(zimble)) { GoesOn = true },
            Dance(Role.Of(CharacterNamesEnum.Zuri)), Dance(Role.Of(CharacterNamesEnum.Vavo)), Dance(Role.Of(CharacterNamesEnum.Red)))
    ]);

    static GraphNode Dance(Role friend) =>
        new InTurn(friend.Once(ActionOnceTypeEnum.Dancing), friend.Gesture(GestureTypeEnum.JoyJump), friend.Once(ActionOnceTypeEnum.Dancing)) { GoesOn = true };
}
