using Game.Audio;
using Places.Games.Vehicles.RescuoMenu;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles;

public sealed class RescuoMenuTests : GameTest
{
    const int Second = 60;

    static SatelliteDataSaver_file Saver => new();

    static SceneObject Find(string name) => Scenes.Opened.Select(scene => scene.Find(name)).First(found => found is not null)!;
    static MainMenu_scrollPanelController Row => Find("Slots").Get<MainMenu_scrollPanelController>()!;
    static string Order => string.Join(" ", Row.items.Select(slot => slot.Name));

    /// <summary>Opens the garage and waits until its door is open, or until the parents are asked.</summary>
    static void Open(bool agreed = true)
    {
        if (agreed) Saver.SaveGDPRAccepted();
        OpenScene("RescuoMenu");
        Steps(2 * Second);
    }

    static void Tap(string name, int frames)
    {
        Hands.Script.Tap(Spot.OnScreen(Find(name)));
        Steps(frames);
    }

    [Fact]
    public void The_first_start_asks_the_parents_and_the_second_one_does_not()
    {
        Open(agreed: false);
        Assert.Equal([0, 1, 3, 2], Saver.LoadGarage().carsData.Select(car => car.carNumber));
        Tap("FireEngine", 3 * Second);
        Assert.Equal((true, false, 0), (Find("Consent").ActiveInTree, Saver.GDPRAccepted(), Saver.SelectedContent()));

        Tap("Accept", 2 * Second);
        Assert.Equal((false, true), (Find("Consent").ActiveInTree, Saver.GDPRAccepted()));
        Tap("FireEngine", 10);
        Assert.Equal(1, Saver.SelectedContent());

        World.Clear();
        ServiceLocator.Clear();
        Restart();
        Open(agreed: false);
        Assert.False(Find("Consent").ActiveInTree);
    }

    [Fact]
    public void Who_touches_one_toy_after_the_other_hears_Zimble_too()
    {
        Open();
        var voice = Find("Zimble").Get<CharacterPivot>()!.AudioSource!;
        // The greeting at the door is over.
        Until(() => !voice.Playing, 10);
        for (var taps = 0; !voice.Playing; taps++)
        {
            Assert.InRange(taps, 0, 20);
            Hands.Script.Tap(Spot.OnScreen(Find("Radio")));
            Happens(() => voice.Playing, 2);
        }
    }

    [Fact]
    public void The_row_goes_round_and_a_second_tap_on_an_arrow_waits_for_the_first()
    {
        Open();
        Assert.Equal("TowTruck FireEngine SnowPlough Digger", Order);
        Tap("ToLeft", 5);
        // A car that is on its way out can't be chosen: nobody would see it drive.
        Tap("FireEngine", 5);
        Tap("ToLeft", Second);
        Assert.Equal("Digger TowTruck FireEngine SnowPlough", Order);
        Tap("ToRight", Second);
        Tap("ToRight", Second);
        Assert.Equal("FireEngine SnowPlough Digger TowTruck", Order);
        Assert.Equal([true, true, false, false], Row.items.Select(slot => Camera.Main!.ToScreen(slot.Position).X is > 0 and < 1920));
    }

    [Fact]
    public void The_row_begins_with_the_last_car_and_the_hand_shows_the_next_one()
    {
        Open();
        Assert.Equal("TowTruck", Shown());
        Tap("FireEngine", 10);
        World.Clear();
        ServiceLocator.Clear();
        Restart();
        Open();
        Assert.Equal("FireEngine SnowPlough Digger TowTruck", Order);
        Assert.Equal("SnowPlough", Shown());

        static string Shown()
        {
            for (var i = 0; i < 20 * Second && Hint.Way.Count == 0; i++) World.Step();
            return Row.items.MinBy(slot => Vector3.Distance(Camera.Main!.ToScreen(slot.Position), Hint.Way[0].Pixel))!.Name;
        }
    }

    [Fact]
    public void The_first_of_two_quick_choices_counts_and_one_that_leads_nowhere_can_be_repeated()
    {
        var garage = new RescuoModel();
        garage.carsData[1].detailsIndexes = [2, 1, 0, 2, 1, 0];
        Saver.SaveProgress(GarageRecords.Garage, garage);
        Open();
        Assert.Equal(["FireEngine.Body.2", "FireEngine.Suspension.1", "FireEngine.BackWheel.0", "FireEngine.FrontWheel.2", "FireEngine.Face.1", "FireEngine.Tool.0"],
            Find("FireEngine").AllBelow<RescuoView>().Single().detailImgs.Select(image => image.Picture!.Name));

        Tap("FireEngine", 8);
        Tap("TowTruck", 10);
        Tap("ToLeft", Second);
        Assert.Equal("TowTruck FireEngine SnowPlough Digger", Order);
        var chosen = Saver.LoadGarage().targetCar;
        Assert.Equal((1, 1, "210210"), (Saver.SelectedContent(), chosen.carNumber, string.Concat(chosen.detailsIndexes)));

        // No director is here to lead on, and the car returns.
        Assert.Empty(Find("FireEngine").AllBelow<RescuoView>());
        Steps(7 * Second);
        var car = Find("FireEngine").AllBelow<RescuoView>().Single().Object;
        Assert.Equal((Vector3.Zero, Vector3.One), (car.LocalPosition, car.LocalScale));
        Tap("TowTruck", 10);
        Assert.Equal((0, 0), (Saver.SelectedContent(), Saver.LoadGarage().targetCar.carNumber));
    }

    [Fact]
    public void Who_peeks_in_says_line_after_line_and_falls_silent_when_he_is_sent_away()
    {
        Open();
        var voice = Find("Zimble").Get<CharacterPivot>()!.AudioSource!;
        var said = new List<string>();
        bool Speaks() => voice is { Playing: true, Sound.Name: var line } && !line.Contains("Peeking");
        void Listen(float seconds)
        {
            for (var i = 0; i < seconds * Second; i++)
            {
                World.Step();
                if (Speaks() && (said.Count == 0 || said[^1] != voice.Sound!.Name)) said.Add(voice.Sound!.Name);
            }
        }

        Listen(13);
        Assert.Equal(["Garage.morning_.en", "Garage.wake_.en", "Cry.Zimble.Humming.2"], said);
        while (!Speaks()) Listen(0.02f);
        Assert.Equal("Garage.tyre_.en", said[^1]);
        Hands.Script.Tap(Spot.Of(960, 30));
        Steps(3);
        Assert.False(Speaks());
        Listen(6);
        Assert.Equal(4, said.Count);
        Listen(4);
        Assert.Equal(5, said.Count);

        Tap("TowTruck", Second);
        Listen(5);
        Assert.Equal(5, said.Count);

        // Whoever comes back is welcomed, and nobody gets up again.
        World.Clear();
        ServiceLocator.Clear();
        Open();
        voice = Find("Zimble").Get<CharacterPivot>()!.AudioSource!;
        said.Clear();
        Listen(70);
        Assert.Contains(said[0].Split("_.")[0], SoundBank.Instance.GetAllSoundsById(CharacterNamesEnum.Zimble, "Welcome")!);
        Assert.InRange(said.Count, 6, 12);
        Assert.Empty(said.Intersect(["Garage.morning_.en", "Garage.wake_.en", "Garage.tyre_.en"]));
        Assert.DoesNotContain(said[0], said[1..]);
    }

    [Fact]
    public void A_warning_about_bedtime_that_a_tap_cut_off_comes_again()
    {
        Open();
        var events = ServiceLocator.Resolve<GlobalEventsService>()!;
        var voice = Find("Zimble").Get<CharacterPivot>()!.AudioSource!;
        events.AddGlobalEvent(GlobalEventType.SleepWarning);
        Until(Warns, 20);
        Hands.Script.Tap(Spot.Of(960, 30));
        Until(() => !Warns(), 1);
        Until(Warns, 20);
        Until(() => !events.HasGlobalEvent(GlobalEventType.SleepWarning), 5);
        Assert.False(Happens(Warns, within: 20));

        bool Warns() => voice is { Playing: true, Sound.Name: var line } && line.Contains("SleepWarning", StringComparison.Ordinal);
    }

    [Fact]
    public void Who_is_tickled_while_he_peeks_in_giggles_goes_and_comes_again()
    {
        Open();
        var zimble = Find("Zimble");
        Hands.Script.Tap(Spot.Of(1860, 760));
        Steps(20);
        Assert.Equal(CharacterStateEnum.Unavailable, zimble.Get<CharacterBehaviorController>()!.State);
        Steps(8 * Second);
        Assert.Equal("Garage.wake_.en", zimble.Get<CharacterPivot>()!.AudioSource!.Sound!.Name);
    }

    [Fact]
    public void A_radio_that_was_switched_off_sleeps_at_the_next_start_too()
    {
        Open();
        var radio = Find("Radio");
        Assert.True(radio.Get<Speaker>()!.Playing);
        Tap("Radio", 10);
        Assert.False(radio.Get<Speaker>()!.Playing);

        World.Clear();
        ServiceLocator.Clear();
        Restart();
        Open();
        Assert.Equal((false, false), (Find("Radio").Get<Speaker>()!.Playing, Find("Radio").Get<Toggle>()!.Value));
        Tap("Radio", 10);
        Assert.True(Find("Radio").Get<Speaker>()!.Playing);
    }
}
