/*
 * Plays the wardrobe room with scripted fingers and checks that the hat on the head, the gaps on
 * the shelf and the stored hat agree. xUnit builds the class anew for each test case, so the
 * constructor opens the scene every time. A finger script advances only as the world steps, which
 * is why gestures go through Drag or are followed by Steps. Worn, OffShelf and Stored read the
 * scene and the settings afresh at each call. Other tests cover story steps, the hint hand and a
 * shelf dealt from an injected config.
 */
using Game.Flow.Models;
using Game.Ui;
using Places.House.Wardrobe;
using Places;

namespace Game.Tests.House;

/// <summary>Hats on and off by scripted fingers, and by the story.</summary>
public sealed class WardrobeTests : GameTest
{
    /// <summary>
    /// A pixel on the screen where a hat that is let go is not put on.
    /// </summary>
    static readonly Vector2 Aside = new(1300, 900);

    public WardrobeTests()
    {
        SceneList.Fill();
        Scenes.Open("HouseWardrobe");
        // Room throws while there is no controller, and Item needs filled places, so no test may
        // start before both are there.
        Until(() => Scenes.All<HouseWardrobeController>().Any() && Room.ItemAt(0) is not null, 20);
    }

    /// <summary>
    /// Looked up at each use, so no test holds on to a room from before a restart. Single throws
    /// when there is no room or more than one.
    /// </summary>
    static HouseWardrobeController Room => Scenes.All<HouseWardrobeController>().Single();
    /// <summary>
    /// Needs all eleven places filled, because an empty one gives null and fails here. It can't be
    /// used with the short shelf of the last test.
    /// </summary>
    static SceneObject Item(string hat) => Enumerable.Range(0, 11).Select(i => Room.ItemAt(i)!).Single(item => item.objName == hat).Object;
    /// <summary>
    /// Hats that are no longer alive are left out. Two at once would read like "Crown Cap", so
    /// comparing with one name also proves that there is only one.
    /// </summary>
    static string Worn => string.Join(' ', Room.character.Object.Find("HatPlace")!.Children.Where(hat => hat.Alive() is not null).Select(hat => hat.Name));
    static string OffShelf => string.Join(' ', Enumerable.Range(0, 11).Select(i => Room.ItemAt(i)!).Where(item => !item.Object.Active).Select(item => item.objName));
    static string Stored => UserSettings.Instance.Hat.Value;

    /// <summary>
    /// The point is handed over as a function, not as a fixed pixel. The thing must have a
    /// BoxShape.
    /// </summary>
    static Spot On(SceneObject thing) => Spot.Of(() => Camera.Main!.ToScreen(thing.Get<BoxShape>()!.Bounds.Center));

    static void Drag(SceneObject thing, Spot to)
    {
        Hands.Script.Drag(On(thing), to, 0.4f);
        for (var i = 0; i < 90; i++) World.Step();
    }

    [Fact]
    public void A_hat_is_on_the_head_or_on_the_shelf_and_the_last_one_is_still_on_tomorrow()
    {
        var shelf = Item("Crown").Position;
        Drag(Item("Crown"), Spot.Of(Aside.X, Aside.Y));
        // Let go beside the head, the crown is back at exactly the position noted before the drag,
        // and nothing is worn.
        Assert.Equal(("", "", shelf), (Worn, OffShelf, Item("Crown").Position));
        Drag(Item("Crown"), On(Room.head.Object));
        Assert.Equal(("Crown", "Crown", "Crown"), (Worn, OffShelf, Stored));
        Drag(Item("WizardHat"), On(Room.head.Object));
        // Putting on the second hat sends the first one home: only WizardHat is missing from the
        // shelf.
        Assert.Equal(("WizardHat", "WizardHat", shelf), (Worn, OffShelf, Item("Crown").Position));
        // The worn hat is pulled by the head, as the item on the shelf is switched off meanwhile.
        Drag(Room.head.Object, Spot.Of(Aside.X, Aside.Y));
        Assert.Equal(("", "", ""), (Worn, OffShelf, Stored));
        Drag(Item("WizardHat"), On(Room.head.Object));
        // A tap takes it off and puts it on again.
        Drag(Room.head.Object, On(Room.head.Object));
        Assert.Equal(("WizardHat", "WizardHat"), (Worn, Stored));

        Restart();
        // The state is loaded before the room is activated, so the hat must come from what was
        // kept and not from a drag.
        new SceneObject("Tomorrow").Add<CharactersDataService>().LoadState();
        Scenes.All<MultiSceneAgent>().Single().OnActivate("standaloneHouse");
        Steps(30);
        Assert.Equal(("WizardHat", "WizardHat"), (Worn, OffShelf));
    }

    /// <summary>Or a late answer of the server would put it on him again, while the child has it in her hand.</summary>
    [Fact]
    public void A_hat_that_is_being_pulled_off_is_no_longer_his()
    {
        Steps(60);
        Drag(Item("Crown"), On(Room.head.Object));
        Assert.Equal(("Crown", "Crown"), (Worn, Stored));
        Hands.Script.Press(On(Room.head.Object)).Move(Spot.Of(Aside.X, Aside.Y), 0.4f).Wait(1).Release();
        Steps(45);
        // Held shows that the script is still in its one-second wait and has not released. So it
        // is the pulling that clears both the head and the setting, not the drop.
        Assert.Equal((true, "", ""), (Hands.Held, Worn, Stored));
    }

    [Fact]
    public void The_hand_that_shows_how_to_drag_stays_in_this_room()
    {
        Scenes.All<MultiSceneAgent>().Single().OnActivate("standaloneHouse");
        Steps(60 * 10);
        var hand = Hands.Script;
        for (var i = 0; i < 3; i++) hand.Tap(Spot.Of(Aside.X, Aside.Y)).Wait(0.5f);
        // More than one point means the hand shows a drag; the hint for the way out, tested below,
        // has a single point.
        Until(() => Hint.Way.Count > 1, 5);
        Room.Object.Active = false;
        Steps(2);
        Assert.Empty(Hint.Way);
    }

    [Fact]
    public void Who_takes_a_hat_by_its_rim_takes_the_hat_and_not_the_door_behind_it()
    {
        Steps(60);
        foreach (var hat in Enumerable.Range(0, 11).Select(i => Room.ItemAt(i)!))
        {
            var seen = hat.Object.Bounds;
            // Aims 0.04 above the lower edge of what is seen of the hat, not at the centre of its
            // BoxShape as On does. Each hat replaces the one before, so Worn must name just the
            // current one.
            var rim = Camera.Main!.ToScreen(new(hat.Object.Position.X, seen.Min.Y + 0.04f, seen.Min.Z));
            Hands.Script.Drag(Spot.Of(rim.X, rim.Y), On(Room.head.Object), 0.4f);
            Steps(90);
            Assert.Equal(hat.objName, Worn);
        }
    }

    /// <summary>
    /// The columns are his own hat, the story step, what he wears during it and what he has
    /// afterwards. With "Crown" he wears the Cap while Crown stays stored, and gets the Crown back.
    /// Null means no hat at all.
    /// </summary>
    [Theory]
    [InlineData("Crown", HouseWardrobeType.ScenarioWearCap, "Cap", "Crown")]
    [InlineData("", HouseWardrobeType.ScenarioWearCap, "Cap", "Cap")]
    [InlineData("", HouseWardrobeType.ScenarioRemoveHelmet, "Helmet", null)]
    public void After_a_story_he_wears_his_own_hat_again_and_who_had_none_keeps_the_cap_but_not_the_helmet(string own, HouseWardrobeType step, string worn, string? after)
    {
        Steps(60);
        if (own.Length > 0) Drag(Item(own), On(Room.head.Object));
        Room.Init(step);
        Steps(2);
        // In the cap step the cap lies at place 0 and has to be put on; the helmet is on his head
        // from the start.
        if (worn == "Cap") Drag(Room.ItemAt(0)!.Object, On(Room.head.Object));
        Assert.Equal((worn, own), (Worn, Stored));
        // The hat for afterwards is checked only once the room is destroyed.
        Room.Object.Destroy();
        Steps(2);
        Assert.Equal(after, ServiceLocator.Resolve<CharactersDataService>()!.GetCharacterClothesByType(CharacterNamesEnum.Zimble, CharacterClothes.Hat));
    }

    [Fact]
    public void The_hand_that_shows_what_to_do_goes_when_the_room_does()
    {
        static bool HandIsSeen() => ServiceLocator.Resolve<UIService>()!.GetWindow<UIHintWindow>()!.IsShowing(HintTypeEnum.Drag);
        Until(HandIsSeen, 100);
        Scenes.All<MultiSceneAgent>().Single().Object.Active = false;
        // No step of the world lies between, so the hint must vanish at the moment the scene is
        // switched off.
        Assert.False(HandIsSeen());
    }

    [Fact]
    public void To_who_only_taps_hats_the_hand_shows_how_one_is_put_on()
    {
        Steps(60);
        // Taps at steps 0, 120, 240 and so on, for 1200 steps at most. The hint must come although
        // the child is never idle for long.
        for (var i = 0; i < 60 * 20 && Hint.Way.Count == 0; i++)
        {
            if (i % 120 == 0) Hands.Script.Tap(On(Item("Crown")));
            World.Step();
        }
        Assert.Equal(2, Hint.Way.Count);
    }

    [Fact]
    public void After_some_hats_the_hand_shows_the_way_out()
    {
        Steps(60);
        foreach (var hat in new[] { "Crown", "Cap", "StrawHat", "PirateHat" }) Drag(Item(hat), On(Room.head.Object));
        Until(() => Hint.Way.Count > 0, 100);
        Assert.Equal((1, "PirateHat"), (Hint.Way.Count, Worn));
        // The only point must lie within 60 pixels of the door's centre; Flat leaves the depth
        // out.
        Assert.True(Vector2.Distance(Hint.Way[0].Pixel.Flat(), Camera.Main!.ToScreen(Room.Door!.Get<BoxShape>()!.Bounds.Center).Flat()) < 60);
    }

    [Theory]
    [InlineData(HouseWardrobeType.ScenarioRemoveHelmet, HouseWardrobeStatus.ScenarioRemoveHelmetComplete, "")]
    [InlineData(HouseWardrobeType.ScenarioWearCap, HouseWardrobeStatus.ScenarioWearCapComplete, "Cap")]
    public void A_step_of_a_story_is_done_by_the_child_or_by_the_story(HouseWardrobeType step, HouseWardrobeStatus done, string wears)
    {
        var takesOff = step == HouseWardrobeType.ScenarioRemoveHelmet;
        Room.Init(step);
        Steps(2);
        Assert.Equal(HouseWardrobeStatus.None, Room.houseWardrobeStatus);
        if (takesOff)
        {
            Assert.Equal("Helmet", Worn);
            Drag(Room.head.Object, Spot.Of(Aside.X, Aside.Y));
        }
        else
        {
            Drag(Room.ItemAt(0)!.Object, Spot.Of(Aside.X, Aside.Y));
            // A cap that is let go beside the head does not finish the step.
            Assert.Equal(HouseWardrobeStatus.None, Room.houseWardrobeStatus);
            Drag(Room.ItemAt(0)!.Object, On(Room.head.Object));
        }
        Assert.Equal((done, wears), (Room.houseWardrobeStatus, Worn));

        // A second Init begins the step again, and this time the Force call must reach the same
        // end without a finger.
        Room.Init(step);
        if (takesOff) Room.ForceRemoveHelmet();
        else Room.ForceWearCap();
        Steps(60);
        Assert.Equal((done, wears), (Room.houseWardrobeStatus, Worn));
    }

    [Fact]
    public void An_unknown_hat_leaves_no_gap_and_a_new_visit_begins_with_a_tidy_shelf()
    {
        // The config has to be injected and loaded before the room is activated. The constructor
        // has already opened the room once, so the earlier shelf must be cleared too.
        Director.ResetCurrentBlock();
        new Director().DebugInjectBlock(ConfigDeserializer.DeserializeLevelConfig(
            """{ "commonModel": { "additionalBlocks": [ { "moduleName": "HouseWardrobe", "commonModel": { "data": { "wardrobe": { "clothes": { "Hat": [ "Cap", "Submarine", "Crown" ] } } } } } ] } }""")!);
        ServiceLocator.Resolve<WardrobeDataService>()!.LoadState();
        Assert.Contains(Lines(() =>
        {
            Scenes.All<MultiSceneAgent>().Single().OnActivate("standaloneHouse");
            Steps(30);
        }), line => line.StartsWith("error loading", StringComparison.Ordinal));
        // Submarine is skipped with a logged error and Crown moves up to place 1, so place 2 is
        // empty.
        Assert.Equal(["Cap", "Crown", null], Enumerable.Range(0, 3).Select(i => Room.ItemAt(i)?.objName));
        Assert.Equal(Room.RightBorder1.Position.X, Room.ItemAt(1)!.Object.Position.X, 0.1f);
    }
}
