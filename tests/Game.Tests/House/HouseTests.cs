using Game.Audio;
using Game.Characters.PointsOfInterest;
using Game.Effects.Switches;
using Game.Ui;
using Places.House.Furniture;
using Places.House;
using Places.House.Bathroom;
using Places.House.Wardrobe;
using Places;

namespace Game.Tests.House;

public sealed class HouseTests : GameTest
{
    public HouseTests()
    {
        SceneList.Fill();
        SceneList.Open("House");
        Until(() => Scenes.Opened.Count > 1 && !LoadingScreenService.IsVisible, 60);
    }

    static HouseSceneController House => Scenes.All<HouseSceneController>().Single();

    static SceneObject Lamp => Scenes.All<SceneLightSwitcher>().Single().Object;

    static SceneLightService Light => ServiceLocator.Resolve<SceneLightService>()!;

    static IEnumerable<BaseCharacterAnimationState> Friends => House.characters.Select(friend => friend.Object.Get<CharacterAnimationController>()!.BaseAnimationState);

    [Fact]
    public void Without_lamp_and_window_it_is_dark_and_everybody_sleeps_until_there_is_light_again()
    {
        Tap(Lamp);
        Steps(60 * 2);
        Assert.True(Light.IsLightOn);
        Tap(Scenes.Find("Window")!);
        Until(() => Friends.All(state => state == BaseCharacterAnimationState.Sleep), 40);
        Assert.False(Light.IsLightOn);
        Assert.False(Lamp.Children.Single(static part => part.Name == "Bulb").Active);
        // Who sits in the dark is shown the lamp.
        Until(() => Hint.Way.Count > 0, 30);
        Assert.InRange(Vector3.Distance(Hint.Way[0].Pixel, Camera.Main!.ToScreen(Lamp.Position)), 0, 60);

        // A finger that only slides over it is enough.
        var lamp = Camera.Main!.ToScreen(Lamp.Position);
        Hands.Script.Drag(Spot.Of(lamp.X - 300, lamp.Y), Spot.Of(lamp.X + 150, lamp.Y), 0.5f);
        Until(() => Friends.All(state => state != BaseCharacterAnimationState.Sleep), 10);
    }

    [Fact]
    public void The_front_door_leads_out_also_after_somebody_was_lifted_on_his_way_to_it()
    {
        var block = Director.CurrentBlock;
        var door = Scenes.Find("Front door")!;
        Tap(door);
        Steps(60);
        var walker = House.characters[0].Object;
        var belly = Camera.Main!.ToScreen(walker.Position + new Vector3(0, 0.2f, 0));
        Hands.Script.Drag(Spot.Of(belly.X, belly.Y), Spot.Of(belly.X - 300, belly.Y + 200), 0.4f);
        for (var i = 0; i < 3 && !Happens(IsOut, within: 20); i++) Tap(door);
        Until(IsOut, 20);

        bool IsOut() => Director.CurrentBlock != block;
    }

    [Theory]
    [InlineData("House", null)]
    [InlineData("HouseBathroom", null)]
    [InlineData("HouseWardrobe", "standaloneHouse")]
    public void In_every_room_the_friends_go_to_bed_when_the_days_play_is_over(string room, string? param)
    {
        ServiceLocator.Resolve<MultiSceneService>()!.ChangeScene(room, param);
        Steps(60 * 5);
        ServiceLocator.Resolve<Director>()!.GoSleep();
        Until(() => Director.CurrentBlock!.moduleType == ModuleType.Sleep, 20);
    }

    [Fact]
    public void The_script_of_a_room_knows_for_what_it_was_opened()
    {
        ServiceLocator.Resolve<MultiSceneService>()!.ChangeScene("HouseWardrobe", "standaloneHouse");
        Steps(60 * 3);
        Assert.Equal("standaloneHouse", Scenes.All<HouseWardrobeController>().Single().fsmOwner!.Board.Get<string>("inputParam"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_two_washes_in_a_row_Zimble_leaves_the_bathroom_by_himself(bool playsBetweenThem)
    {
        var rooms = ServiceLocator.Resolve<MultiSceneService>()!;
        rooms.ChangeScene("HouseBathroom", null);
        Steps(60 * 5);
        var visit = Scenes.All<BathroomGameController>().Single();
        Wash();
        Until(() => visit.currentState == BathroomGameState.StandClean, 30);
        if (playsBetweenThem)
        {
            visit.OnDuckInteract(InputType.MouseDown, visit.DuckGameInitializer);
            visit.DuckGame.End();
        }
        Wash();
        // A slip on the tub doesn't keep him.
        if (!playsBetweenThem) Tap(visit.Bath.Object);
        Assert.Equal(!playsBetweenThem, Happens(() => rooms.ActiveScene == "House", within: 30));

        void Wash()
        {
            visit.OnBathInteract(InputType.MouseDownOnTarget, visit.Bath);
            for (var state = CleaningGameState.Soaping; state < CleaningGameState.Exit; state++) visit.CleaningGameController.OnCommandFinish($"{state}");
        }
    }

    [Fact]
    public void Zimble_goes_to_a_door_at_once_also_while_the_child_holds_another_friend()
    {
        var (zimble, zuri) = (House.characters[0].Object, House.characters.Single(static friend => friend.Object.Name == "Zuri").Object);
        Steps(60 * 2);
        var ear = Camera.Main!.ToScreen(zuri.Position + new Vector3(0, 0.3f, 0));
        Hands.Script.With(1).Press(Spot.Of(ear.X, ear.Y)).Wait(0.2f).Move(Spot.Of(1000, 800));
        Until(() => House.characters.Exists(static friend => friend.State != CharacterStateEnum.Available), 2);
        var left = Vector3.Distance(zimble.Position, House.doorExit.Object.Position);
        Tap(House.doorExit.Object);
        Until(() => Vector3.Distance(zimble.Position, House.doorExit.Object.Position) < left - 0.2f, 3);
        Assert.NotEqual(CharacterStateEnum.Available, zuri.Get<CharacterBehaviorController>()!.State);
    }

    [Fact]
    public void Every_piece_of_furniture_answers_a_tap()
    {
        foreach (var friend in House.characters) friend.Object.Active = false; // else they stand before it
        foreach (var piece in House.InteractableObjects.Select(piece => piece.InteractableObject.Object))
        {
            string[] States() => [.. piece.AllBelow<Animator>().Select(moving => moving.State()), $"{piece.Position} {piece.Get<HouseTVController>()?.On}"];
            var before = States();
            Tap(piece);
            Until(() => !States().SequenceEqual(before), 1, $"{piece.Path} does nothing");
            Steps(60 * 3);
        }
    }

    [Fact]
    public void Whose_race_is_switched_off_switches_it_on_again_twice_and_then_laughs()
    {
        var (race, television) = (Only("Race"), Scenes.All<HouseTVController>().Single());
        for (var time = 1; time <= 3; time++)
        {
            Until(() => television.On, 20, $"It is still off before tap {time}");
            television.Init(0);
        }
        Until(() => !race.IsVisited, 15);
        Assert.False(television.On);
    }

    [Fact]
    public void Whoever_is_called_away_from_his_race_switches_it_off()
    {
        Only("Race");
        var television = Scenes.All<HouseTVController>().Single();
        Until(() => television.On, 20);
        House.WardrobeClick();
        Until(() => !television.On, 1);
    }

    [Fact]
    public void Who_bounces_on_the_bed_comes_down_when_the_light_goes_out()
    {
        Only("Trampoline");
        var vavo = House.characters.Single(friend => friend.Object.Name == "Vavo").Object;
        Until(() => vavo.Position.Y > 0.5f, 20);
        Light.SwitchLight(false);
        Steps(60 * 5);
        Assert.InRange(vavo.Position.Y, -0.05f, 0.05f);
    }

    [Fact]
    public void Who_sits_gets_up_when_another_one_is_called_to_a_door()
    {
        Only("Tea");
        bool Sits(CharacterBehaviorController friend) => friend.Object.Get<CharacterAnimationController>()!.Sits();
        // They may just have had some.
        Until(() => House.characters.All(Sits), 90);
        Assert.All(House.characters, static friend => Assert.InRange(friend.Object.AngleTo(Camera.Main!.Object.Position), -60, 60));
        House.WardrobeClick();
        Until(() => !House.characters.Exists(Sits), 4);
    }

    [Fact]
    public void The_friends_stand_side_by_side_and_never_before_a_door()
    {
        var hidden = 0;
        const int Looks = 480;
        for (var i = 0; i < Looks; i++)
        {
            Steps(30);
            if (House.characters.Exists(friend => Hidden(friend.Object) >= 0.5f)) hidden++;
            Assert.All([House.wardrobe, House.doorExit, House.doorBath], static door => Assert.Same(door.Object, Under(door.Object)));
        }
        Assert.True(hidden < 0.05f * Looks, $"Somebody is hidden in {hidden} of {Looks} pictures");
    }

    /// <summary>The share of a friend that is behind others and the chair.</summary>
    static float Hidden(SceneObject friend)
    {
        var (hits, all, behind) = (new Hit[16], 0, 0);
        for (var x = -0.6f; x < 0.65f; x += 0.1f)
            for (var y = 0.05f; y < 1.3f; y += 0.1f)
            {
                var found = hits[..Picking.RayAll(Camera.Main!.RayAt(Camera.Main.ToScreen(friend.Position + new Vector3(x, y, 0))), hits)];
                var at = Array.FindIndex(found, hit => hit.Object == friend);
                if (at < 0) continue;
                all++;
                if (found[..at].Any(static hit => hit.Object.Name == "Chair" || House.characters.Exists(friend => friend.Object == hit.Object))) behind++;
            }
        return all == 0 ? 0 : behind / (float)all;
    }

    /// <summary>What a finger meets where the hand shows a door.</summary>
    static SceneObject Under(SceneObject door) => Picking.Ray(Camera.Main!.RayAt(Camera.Main.ToScreen(door.Position + new Vector3(0, 0.9f, -0.3f))), out var hit) ? hit.Object : door;

    [Fact]
    public void Who_only_watches_is_called_to_the_front_door_and_a_tap_there_leads_out()
    {
        var (block, zimble, curtain, hand) = (Director.CurrentBlock, House.characters[0].Object, Scenes.Find("Curtain")!.Get<OpenWindowController>()!, ServiceLocator.Resolve<UIService>()!.GetWindow<UIHintWindow>()!);
        curtain.Init(1);
        Until(() => hand.IsShowing(HintTypeEnum.Tap), 40);
        Assert.True(curtain.Open);
        Assert.InRange(zimble.Position.X, 1.5f, 2.1f);
        Assert.Same(House.doorExit.Object, Under(House.doorExit.Object));
        Tap(House.doorExit.Object);
        Until(() => Director.CurrentBlock != block, 10);
    }

    [Fact]
    public void Who_only_watches_always_hears_something_else_and_is_called_more_and_more_rarely()
    {
        var (lines, calls, speaks, silence, longest) = (new List<string>(), new List<double>(), false, 0, 0);
        for (var i = 0; i < 600 * 60; i++)
        {
            World.Step();
            var before = speaks;
            var voice = House.characters.Select(static friend => friend.Object.Get<CharacterPivot>()!.AudioSource!).FirstOrDefault(static voice => voice is { Playing: true, Sound.Name: var line } && line.Contains("_."));
            speaks = voice is not null;
            if (speaks && !before) lines.Add(voice!.Sound!.Name);
            longest = Math.Max(longest, silence = speaks ? 0 : silence + 1);
            if (Hint.Way.Count > 0 && (calls.Count == 0 || Clock.Now > calls[^1] + 20)) calls.Add(Clock.Now);
        }
        Assert.InRange(longest, 60 * 15, 60 * 30);
        Assert.InRange(lines.Count, 20, 26);
        Assert.All(lines.CountBy(static line => line), static same => Assert.InRange(same.Value, 1, 3));
        var pauses = calls.Zip(calls.Skip(1), static (call, next) => next - call).ToList();
        Assert.InRange(pauses.Count, 5, 7);
        Assert.All(pauses.Zip(pauses.Skip(1)), static pair => Assert.True(pair.Second > pair.First + 10, $"{pair}"));
    }

    [Fact]
    public void Who_touches_the_friends_all_the_time_is_spoken_to_and_shown_the_way_out_too()
    {
        var (spokenTo, shown) = (false, false);
        for (var frame = 0; frame < 60 * 60; frame++)
        {
            if (frame % 180 == 0) Hands.Script.Tap(House.characters[frame / 180 % 3].Object);
            World.Step();
            spokenTo |= House.characters.Exists(Speaks);
            shown |= Hint.Way.Count > 0;
        }
        Assert.Equal((true, true), (spokenTo, shown));

        static bool Speaks(CharacterBehaviorController friend)
        {
            var lines = SoundBank.Instance.Of(friend.CharacterName)!.Replics.Find(static unit => unit.Name == "AtHomeBusy")!.replies;
            return lines.Exists(friend.Object.Get<CharacterAnimationController>()!.HasJustSaid);
        }
    }

    [Fact]
    public void Who_left_the_house_open_overnight_comes_back_to_a_morning()
    {
        Steps(60 * 2);
        var (before, wished, later) = (House, SoundBank.Instance.Wished, App.WallClock().AddHours(12));
        App.WallClock = () => later;
        Steps(60 * 60);
        // Nobody is disturbed while he plays.
        Tap(Lamp);
        Steps(60 * 150);
        // As long as he is away, nobody hears a greeting.
        Assert.Equal((before, wished), (House, SoundBank.Instance.Wished));
        Tap(Lamp);
        Until(() => Scenes.All<HouseSceneController>().Any(house => house != before), 10);
        Until(() => SoundBank.Instance.Wished != wished, 10);
    }

    [Fact]
    public void Who_was_put_before_a_door_steps_aside()
    {
        var vavo = House.characters.Single(static friend => friend.Object.Name == "Vavo").Object;
        House.POIService.UnregisterAgent(vavo.Get<CharacterPOIAgent>()!);
        Steps(60 * 2);
        vavo.Position = House.doorExit.Object.Position with { Z = -0.5f };
        Until(() => Under(House.doorExit.Object) == House.doorExit.Object, 5);
    }

    [Fact]
    public void Whoever_is_carried_hangs_before_the_open_front_and_walks_in_again()
    {
        var zimble = House.characters[0].Object;
        var belly = Camera.Main!.ToScreen(zimble.Position + new Vector3(0, 0.2f, 0));
        Hands.Script.Press(Spot.Of(belly.X, belly.Y)).Move(Spot.Of(belly.X, 950), 0.4f).Wait(1).Move(Spot.Of(5, 950), 0.3f).Wait(1).Release();
        Until(() => zimble.Position is { Y: > 2, Z: < -1.7f }, 5);
        // However far the finger goes, he stays in the picture.
        Until(() => !HandScript.Busy, 5);
        Assert.InRange(Camera.Main!.ToView(zimble.Position).X, 0.02f, 0.1f);
        Until(() => zimble.Position is { Y: < 0.1f, Z: > -1.2f }, 20);
    }

    /// <summary>Leaves the friends nothing else to do.</summary>
    static POIController Only(string pastime)
    {
        var points = Scenes.All<POIController>().ToArray();
        foreach (var point in points) point.Weight = point.POI_name == pastime ? 1 : 0;
        // What they have begun already ends.
        foreach (var friend in House.characters) House.POIService.CancelForCharacter(friend);
        Steps(60);
        House.POIService.RestoreAgents(House.characters);
        return points.Single(point => point.POI_name == pastime);
    }

    static void Tap(SceneObject thing)
    {
        var middle = Camera.Main!.ToScreen(thing.Position + thing.Get<BoxShape>()!.Center);
        Hands.Script.Tap(Spot.Of(middle.X, middle.Y));
    }
}
