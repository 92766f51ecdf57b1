using Game.Application.Start;
using Game.Characters.PointsOfInterest;
using Game.Characters.Walls;
using Game.Effects.Switches;
using Game.Script.Tasks;
using Places.House.Furniture;
using Places.House.Sleep;
using Places.Playground;

namespace Places.House;

/// <summary>
/// Home: a doll's house cut open. The friends do what they like, and every piece of furniture answers a finger. The wardrobe and three doors lead on.
/// </summary>
public sealed class House : HouseRoom
{
    const float Wide = 6.6f, Distance = 15, Bottom = -0.42f, BackWall = 1.5f, Front = 1.85f, Ceiling = 2.5f;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", OwnPictures.Folder];

    protected override Vector2 WalkArea => new(Wide - 0.4f, 2.3f);

    /// <summary>The whole width is seen on every screen; a narrow one shows more of the roof.</summary>
    protected override void Aim(Camera eye)
    {
        var high = MathF.Max(Wide * Screen.Height / Screen.Width, 3.71f);
        (eye.Object.Position, eye.FieldOfView, eye.Backdrop) = (new(0, Bottom + high / 2, -Distance), 2 * MathF.Atan(high / 2 / Distance) * Calc.ToDegrees, Backdrop.Sky);
    }

    protected override void PutRoom()
    {
        var alone = PutStage();
        var sky = Put("Sky").Add<Sky>(s => s.Look = HouseLook.Sky());
        var daylight = HouseLook.Light(this);
        // At night the moon shines in, and the lamp does the rest.
        if (HouseLook.Now == Daytime.Night) (daylight[0].Color, daylight[1].Color) = (new(0.5f, 0.46f, 0.68f), new(0.55f, 0.46f, 0.7f));
        var outside = Put("Outside");
        Outdoors.Ground(outside, "Hills", new(0, -0.6f, 40), 120, 40, (x, z) => 2.4f * Forms.Hill(x + 13, z, 12) + 2.8f * Forms.Hill(x - 13, z, 13), "#86CF80", "#B9E596");
        Outdoors.Ground(outside, "Lawn", new(0, -0.2f, 8), 60, 28, static (_, _) => 0, "#7FCB57", "#A5DF66");

        foreach (var height in new[] { 4.2f, 5.4f }) PutClouds(outside, new(2.5f, height, 12), 0.5f, apart: 7, MaskUse.None);

        var room = Put("Room");
        HouseLook.Floor(room, Wide, 3.5f, -2);
        foreach (var (size, color) in new[] { (1.5f, "#C9705F"), (1.38f, "#E0A58C"), (0.95f, "#C9705F") })
            room.Show("Rug", Forms.Cylinder(size, 0.006f, 0.002f, 64), new(0.1f, -0.002f + (1.5f - size) * 0.005f, -0.45f), color, ink: 0).LocalScale = new(1.3f, 1, 0.5f);
        var wall = HouseLook.Wall(room, Wide, Ceiling, BackWall);
        HouseLook.Paper(wall, Wide, Ceiling);
        Shell(room);
        // A narrow screen shows the attic's window, too.
        HouseLook.Window(wall, new(0, 3.92f), 0.3f).Name = "Attic window";

        foreach (var (i, picture) in OwnPictures.All(3).Take(3).Index()) Pieces.Frame(wall, picture, new(-2.98f + i * 0.5f, 2.05f), i * 3 - 3);

        var lights = Put("Lights").Add<MultipleLightController>();
        var wardrobe = Pieces.Wardrobe(room, new(-2.08f, 0, BackWall - 0.3f));
        var bath = Pieces.Door(room, "Bath door", new(-2.85f, 0, BackWall - 0.1f), "#7FC8F2", Signs.Duck);
        var front = Pieces.Door(room, "Front door", new(2.85f, 0, BackWall - 0.1f), "#7BD089", Signs.Meadow);
        var window = Pieces.Window(wall, new(-0.92f, 1.92f), lights);
        // The sky above the roof is only seen on narrow screens.
        PutClouds(window.Object, new(0.4f, -0.13f, -0.077f), 0.085f, apart: 5, MaskUse.Inside);
        var lamp = Pieces.Lamp(room, new(0.55f, 2.06f, 0.2f));
        HourLight.Beam(room, window);
        HourLight.Glow(lamp);
        HourLight.Lanterns(room, Wide, Ceiling - 0.02f, -1.3f);
        lights.LightSwitches = [lamp.Object, window.Object];
        lights.FullLightSource = new SceneObject("Lamplight", lamp.Object).Add<Light>(l => (l.Kind, l.Color, l.Reach) = (LightKind.Lamp, new(0.85f, 0.66f, 0.45f), 6));
        lights.Object.Add<SceneLightService>();
        lights.Object.Add<DuskLight>(d => (d.Sky, d.Dusk, d.Lights) = (sky, sky.Look, daylight));
        lamp.Object.Add<ActiveObjectInputHandlersController>(c => c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.LightSwitchTap])]);
        var button = lamp.Object.Add<SwitchObject>(s => s.animation = lamp.Shade.Object);
        lamp.Object.Add<SceneLightSwitcher>(l => (l.switchObject, l.MultipleController, l.Lamp) = (button, lights, lamp));
        var television = Pieces.Television(room, new(1.02f, 0, BackWall - 0.28f));
        var bed = Pieces.Bed(room, new(0, 0, BackWall - 0.12f));
        var chair = Pieces.Chair(room, new(1.55f, 0, 0.3f), new(-0.62f, 0, 0.3f), new(-1.45f, 0, 0.3f));
        var curtain = Pieces.Curtain(room, new(3.2f, 1.85f, 0.45f));
        SceneObject[] small =
        [
            Pieces.Cupboard(room, new(2.0f, 0, BackWall - 0.28f)), Pieces.Kettle(room, new(-1.05f, 0, BackWall - 0.28f)), .. Pieces.Pots(wall, new(1.95f, 2.07f)), Pieces.Clock(wall, new(0.05f, 2.02f)),
            Pieces.Biscuits(room, new(2.0f, 0.86f, BackWall - 0.28f)), Pieces.RecordPlayer(room, new(-2.96f, 0, -0.2f)), Pieces.Mirror(wall, new(1.05f, 1.75f)), Pieces.Flower(room, new(3.03f, 0, -0.5f)),
            Pieces.Cushion(room, new(-0.8f, 0, -0.45f)), curtain.Object
        ];

        // Before the open front nobody stumbles over it, and no ceiling stops it.
        var ball = Put("Ball");
        ball.Position = new(1.9f, Playthings.BallRadius, 0.05f - Front);
        Playthings.ThrownBall(ball).IsActive = true;
        // Small hands also take it beside its edge.
        ball.Add<BallShape>(b => (b.Radius, b.Trigger) = (1.6f * Playthings.BallRadius, true));

        foreach (var (who, x) in new[] { (CharacterNamesEnum.Zimble, 0.1f), (CharacterNamesEnum.Zuri, 1.1f), (CharacterNamesEnum.Vavo, -0.95f) })
        {
            var friend = PutFriend(who, 0.5f);
            friend.Position = new(x, 0, 0);
            friend.Get<CharacterBehaviorController>()!.SavedState.Position = friend.Position;
        }
        // Whoever is carried hangs before the open front: inside, the ceiling would cut him in two. There the edges of the picture are nearer to each other.
        Put("Carrying").Add<CharacterDragService>(d => d.forwardBorder = new("Before the house", d.Object) { Position = new(0, 0, -Front) });
        Find("Edges")!.Get<FrustumPhysics>()!.distance = Distance - Front;
        // Everybody lives his own day: nobody waits while the child plays with another one.
        PutScript(new(static () => new InTurn(new InitSceneTask(), Act.Call(static () => ServiceLocator.Resolve<ISceneController>()!.InitialiseScene([])), Act.Wait(float.MaxValue))));
        EmptyTapController.Put(this);

        var elbows = Put("Elbow room").Add<ElbowRoom>(e => e.Friends.AddRange(Friends.Select(friend => friend.Get<CharacterBehaviorController>()!)));
        var points = Put("Points").Add<POIService>();
        var pastimes = new Pastimes(points.Object, elbows);
        pastimes.Put(television, bed, chair.Object, name => Array.Find(small, piece => piece.Name == name)!);
        Put("Red").Add<UpstairsNeighbour>().Object.Position = new(-0.9f, Ceiling + 0.12f, 0);
        Put("House").Add<HouseSceneController>(h =>
        {
            (h.wardrobeController, h.bathDoorController, h.multiSceneAgent, h.POIService) = (wardrobe, bath, Agent, points);
            (h.wardrobe, h.wardrobePOI) = (wardrobe.Object.Get<InteractableObject>()!, pastimes.Way(wardrobe, "HouseWardrobe", "standaloneHouse"));
            (h.doorExit, h.doorPOI) = (front.Object.Get<InteractableObject>()!, pastimes.Way(front, null, curtain: curtain));
            (h.doorBath, h.doorBathPOI) = (bath.Object.Get<InteractableObject>()!, pastimes.Way(bath, "HouseBathroom"));
            h.ClickEffect = Bursts.Tap;
            h.characters.AddRange(Friends.Select(friend => friend.Get<CharacterBehaviorController>()!));
            foreach (var piece in new Prop[] { television, bed, chair, window }.Select(prop => prop.Object).Concat(small)) h.InteractableObjects.Add(new(piece.Get<InteractableObject>()!, piece));
        });
        // These wait while the child is in another room.
        var call = Put("Way on").Add<CallsOutside>(c => (c.Door, c.Lamp, c.Room, c.Friend) = (front.Object, lamp.Object, elbows, elbows.Friends[0]));
        call.Invitation = pastimes.Invitation(front.Object, curtain, call.ShowDoor);
        Put("Hours").Add<NewHour>();
        Put("BackButton").Add<BackButtonControllerIntoHome>();
        if (alone) Put("Start").Add<StartsAlone>();
    }

    protected override bool StaysAwake(SceneObject thing) => base.StaysAwake(thing) || thing.Name is "House" or "BackButton" or "Start" or "Lights";

    static void PutClouds(SceneObject sky, Vector3 place, float size, float apart, MaskUse mask)
    {
        var row = new SceneObject("Clouds", sky) { LocalPosition = place, LocalScale = new(size) };
        row.Add<HouseSceneBackground>(b =>
        {
            b.CloudSprites.AddRange([Media.Find<Picture>(Pictures.CloudBig)!, Media.Find<Picture>(Pictures.CloudLong)!, Media.Find<Picture>(Pictures.CloudSmall)!]);
            for (var x = -18f; x < 10; x += apart)
            {
                var cloud = new SceneObject("Cloud", row) { LocalPosition = new(x + place.Y, 0, 0) };
                cloud.Add<Sprite>(s => (s.Picture, s.Tint, s.MaskUse) = (World.Looks.Of(b.CloudSprites), HourLight.Clouds, mask));
                b.Sprites.Add(cloud);
            }
        });
    }

    /// <summary>Side walls and roof, cut open towards the child. Under the roof lives Red.</summary>
    static void Shell(SceneObject room)
    {
        const float half = Wide / 2, attic = Ceiling + 0.12f;
        foreach (var side in new[] { -1, 1 })
        {
            room.Show("Side", Forms.Box(new(0.14f, Ceiling, 3.1f), 0.03f), new(side * (half + 0.05f), Ceiling / 2, 0), HouseLook.Beam);
            room.Show("Roof", Forms.Box(new(4.6f, 0.17f, 3.1f), 0.06f), new(side * 1.95f, attic + 1.02f, 0), "#E8604E").LocalAngles = new(0, 0, side * -28);
        }
        room.Show("Ceiling", Forms.Box(new(Wide + 0.24f, 0.12f, 3.1f), 0.03f), new(0, Ceiling + 0.06f, 0), HouseLook.Wood);
        // It ends inside the roof, else one sees the sky between them.
        room.Show("Gable", Forms.Extruded([new(-half - 0.55f, 0), new(half + 0.55f, 0), new(0, 2.05f)], 0.1f, 0.02f), new(0, attic, BackWall), "#F7CFA0", ink: 2);
    }
}
