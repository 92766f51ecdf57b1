using Game.Application.Start;
using Game.Audio;
using Game.Characters.Commands.Reactions;
using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Parents;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>
/// Early morning in a garage inside a green hill. The door rolls up, the lamps wake, and a radio sings for four cars that would like to go out. Places are
/// pixels from the middle of a picture of 1920 x 1080; other screens see more of the hill.
/// </summary>
public sealed partial class RescuoMenuScene : Scene
{
    /// <summary>Metres from the camera to the garage. Zimble peeks in before it.</summary>
    const float Far = 12, Depth = 5.2f;
    /// <summary>The middle of the left or right car, and of the cars that wait beside the picture.</summary>
    const float SlotX = 388, BankX = 1700, SlotY = -154;
    /// <summary>The size of the cars on the narrowest and on the widest screen.</summary>
    const float NarrowCar = 1.9f, WideCar = 1.85f;

    /// <summary>Their numbers, from left to right.</summary>
    static readonly int[] Cars = [.. new RescuoModel().carsData.Select(car => car.carNumber)];

    Camera eye = null!;
    SceneObject garage = null!;

    public override void Build()
    {
        var alone = StandAlone.Put();
        eye = Put("Camera").Add<Camera>(c => (c.Object.Position, c.Object.Angles, c.FieldOfView) = (new(0, 1.05f, -Depth), new(2.5f, 0, 0), 26));
        garage = Put("Garage");
        garage.Add<Canvas>(c => (c.Fit, c.Camera, c.Distance) = (CanvasFit.Expand, eye, Far));

        Morning();
        garage.AddImage(Pictures.GarageRoom, 0, -57.5f);
        var menu = new SceneObject("Menu");
        var (left, right) = (Lamp(-445), Lamp(445));
        var sounds = Toys(menu);
        Bed();
        var row = Spot("Slots", garage);
        var door = Door();
        Chimney();
        garage.AddImage(Pictures.GarageHill, 0, -110);
        garage.AddImage(Pictures.DoorWheel, 0, 384).Object.Add<Whirl>(w => (w.Sound, w.Moves) = (Media.Find<Sound>(Sounds.WheelSpin), door.Wink));
        var arrows = (Arrow("ToLeft", -1), Arrow("ToRight", 1));
        var outside = Spot("Outside", garage);

        menu.Add<RescuoGameResultFactory>();
        menu.Add<Rescuo_carDetailsFactory>();
        menu.Add<RescuoMenu>(m =>
        {
            m.slots = [.. Cars.Select(car => Slot(row, car, outside))];
            m.slotInfos = [.. Cars.Select(car => new RescuoMenu.SlotInfo(car, CarDesign.Parts.Count, Media.Find<Sound>(CarDesign.All[car].Horn)))];
            m.carScale = Curve.Soft(NarrowCar, WideCar);
            m.scrollPanel = Row(row, m.slots);
            (m.toLeftBtn, m.toRightBtn) = arrows;
            m.source = menu.Add<Speaker>();
            m.musicSource = sounds.musicPlayer!;
            m.ambientSource = menu.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.GarageMorningBirds), true, 0.25f));
            m.pulsePlatformClips = [.. new[] { Sounds.Star_1, Sounds.Star_3, Sounds.Star_4 }.Select(name => Media.Find<Sound>(name)!)];
            (m.scrollClip, m.moveSlotClip, m.selectAvailableClip) = (Media.Find<Sound>(Sounds.Whoosh_1), Media.Find<Sound>(Sounds.GarageTurn), Media.Find<Sound>(Sounds.CarStarts));
            m.gdprControl = GDPR_satellite.Create();
            m.door = door;
            m.zimbleController = Zimble(m.scrollPanel);
        });
        door.Opened = () =>
        {
            left.Wake();
            right.After(0.25f, right.Wake);
        };
        EmptyTapController.Put(this);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    SceneObject Slot(SceneObject row, int car, SceneObject outside)
    {
        var slot = Put(CarDesign.All[car].Name, row);
        slot.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Clear, new(600, 400)));
        slot.Add<Button>(b => b.Softness = 0.05f);
        var platform = slot.AddPivoted(Pictures.GarageTurntable, 0, -170);
        slot.Add<MainMenu_slotController>(s => (s.platformRend, s.Outside, s.clickEffect) = (platform, outside, Sparkle(slot)));
        return slot;
    }

    ParticleSource Sparkle(SceneObject slot)
    {
        var sparkle = Put("Sparkle", slot);
        return sparkle.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.LittleStar);
            (p.PlaysItself, p.Loop, p.Bursts) = (false, false, [(0, 26)]);
            p.Life = (0.7f, 1.2f); p.Shape = EmitShape.Fan(360, 160); p.Speed = (180, 420); p.Drag = 2; p.Pull = new(0, -260, 0);
            p.Size = (26, 52); p.Spin = (-200, 200); p.Colors = Recipes.Party; p.ColorOverLife = Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00");
        });
    }

    MainMenu_scrollPanelController Row(SceneObject row, List<SceneObject> slots) => row.Add<MainMenu_scrollPanelController>(p =>
    {
        p.items = [.. slots];
        (p.leftBankPos, p.slot1Pos) = (Spot("LeftBank", row, -BankX, SlotY), Spot("Slot1", row, -SlotX, SlotY));
        (p.slot2Pos, p.rightBankPos) = (Spot("Slot2", row, SlotX, SlotY), Spot("RightBank", row, BankX, SlotY));
    });

    /// <summary>A place on the canvas without a size of its own.</summary>
    SceneObject Spot(string name, SceneObject under, float x = 0, float y = 0)
    {
        var spot = Put(name, under);
        spot.Add<Box>(b => b.Size = default);
        spot.LocalPosition = new(x, y, 0);
        return spot;
    }

    RollerDoor Door()
    {
        var way = Put("DoorWay", garage);
        way.Add<Box>(b => b.Size = new(1612, 755));
        way.LocalPosition = new(0, -52, 0);
        way.Add<Crop>();
        var door = way.AddPivoted(Pictures.GarageDoor, 0, -377);
        door.TakesTouches = true;
        return door.Object.Add<RollerDoor>();
    }

    Button Arrow(string name, float side)
    {
        var arrow = garage.AddButton(Pictures.GarageArrow, side * 868, -130, () => { });
        (arrow.Object.Name, arrow.Object.LocalScale) = (name, new(side, 1, 1));
        return arrow;
    }

    /// <summary>He is at home here, and peeks in where no car and no button covers him.</summary>
    RescuoMenu_zimbleInteraptionController Zimble(MainMenu_scrollPanelController cars)
    {
        Put("Characters").Add<CharactersService>();
        Put("Paragraphs").Add<ParagraphsService>();
        FriendsFloor.Put(this, eye, Depth);
        var edges = FrustumSidesService.Put(Put("PeekingPlaces"), new(0.59f, 0.64f), new(0.4f, 0.6f), new(0.42f, 0.44f), new(0.45f, 0.55f));
        // On the left the way back would lie on his forehead.
        edges.EnableBottom = edges.EnableLeft = false;
        var zimble = Cast.Zimble.Create();
        zimble.Position = new(-1000, 0, 0);
        Cast.Seat(zimble, true);
        var visits = Put("Visits").Add<RescuoMenu_zimbleInteraptionController>(z =>
        {
            (z.character, z.characterAnim) = (zimble.Get<CharacterBehaviorController>()!, zimble.Get<CharacterAnimationController>()!);
            z.Greeting = new(Greeting());
            // Parents listen too: every third time he only hums or giggles. Who comes often hears another line first each time.
            string[] lines =
            [
                Voices.Garage_yawn, Voices.Garage_pancakes, Sounds.Cry_Zimble_Humming_1, Voices.Garage_beep, Voices.Emotion_Joy_Zimble_kak_ya_rad, Sounds.Cry_Zimble_Tickled_1,
                Voices.Garage_ticklish, Voices.Emotion_Fear_Zimble_chto_eto_tam_shumit, Sounds.Cry_Zimble_Humming_2
            ];
            var first = World.Looks.Int(0, lines.Length);
            z.clipIds = [.. lines[first..], .. lines[..first]];
            z.Fits = line => line != Voices.Garage_yawn || cars.items.Take(2).Any(static car => car.Name == "Digger");
        });
        // Or he would look in once more and joke, in the middle of his good night.
        Put("Bedtime").Add<Bedtime>(b => (b.Friend, b.LooksIn, b.Hush) = (visits.character, true, visits.RestartZimbleInteraptions));
        return visits;

        // In the morning he wakes the cars, too.
        string[] Greeting() => CharacterCommandGreet.TakeGreeting(this) is var words and not "GoodMorning"
            ? [SoundBank.Instance.GetSoundNameById(CharacterNamesEnum.Zimble, words)!] : [Voices.Garage_morning, Voices.Garage_wake, Sounds.Cry_Zimble_Humming_2, Voices.Garage_tyre];
    }
}
