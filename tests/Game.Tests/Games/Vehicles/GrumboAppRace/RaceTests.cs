using Game.Audio;
using Places;
using Places.Games.Vehicles.GrumboAppRace;
using Places.Games.Vehicles.GrumboAppRace.Trucks;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.GrumboAppRace;

/// <summary>Whole races, from the countdown to the end of the block.</summary>
public sealed class RaceTests : GameTest
{
    readonly List<(StatEvent What, Dictionary<string, object?> With)> told = [];
    readonly SatelliteDataSaver_file saver = new();

    public RaceTests() => Statistics.Sent += Hear;

    public override void Dispose()
    {
        Statistics.Sent -= Hear;
        base.Dispose();
    }

    void Hear(StatEvent what, Dictionary<string, object?>? with) => told.Add((what, with ?? []));
    Dictionary<string, object?>? Told(StatEvent what) => told.Find(t => t.What == what).With;

    static GrumboAppRaceController Open()
    {
        OpenScene("GrumboAppRace");
        return Scenes.Opened[0].Find("Game")!.Get<GrumboAppRaceController>()!;
    }

    /// <summary>Puts a truck so far before the finish line.</summary>
    static void Bring(GrumboAppRaceController race, CarController truck, float before)
    {
        var place = race.Road.At(race.Road.Finish - before) + new Vector3(0, TruckFrame.Height + 0.1f, 0);
        var way = place - truck.Object.Position;
        foreach (var part in truck.Object.Parent!.AllBelow<FlatBody>()) part.Object.Position += way;
    }

    [Fact]
    public void Who_drives_on_comes_first_sees_the_friends_dance_and_next_time_drives_in_the_other_land()
    {
        var race = Open();
        Hands.Script.KeyDown(Key.Right);
        Steps(200);
        // The wheels have no grip before the start.
        Assert.InRange(race.car.Object.Position.X, -0.5f, 0.5f);
        Until(() => race.car.finished, 80);
        var finish = Clock.Now;
        Until(() => race.backRend!.Active, 5);
        Assert.InRange(Clock.Now - finish, 2.9, 3.1);
        Until(() => Told(StatEvent.EndModule) is not null, 20);
        Assert.InRange(Clock.Now - finish, 9.4, 9.7);
        Assert.All(race.fireWorks, firework => Assert.True(firework.Active));
        Assert.Equal((0, 1), (Told(StatEvent.StartModule)!["trackId"], Told(StatEvent.EndModule)!["finishPlace"]));
        Assert.Equal(Grumbo_trackSkin.Lunapark, saver.LoadProgress<GrumboModel>(GarageRecords.Race)!.trackSkin);
    }

    /// <param name="ahead">How many friends are there before the child. The others are far behind.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_truck_finds_a_place_of_its_own_behind_the_line(int ahead)
    {
        saver.SaveProgress(GarageRecords.Race, new GrumboModel { trackSkin = Grumbo_trackSkin.Lunapark });
        var race = Open();
        Until(() => race.car.gameStarted, 6);
        // They wait there until he is near, too.
        for (var i = 0; i < ahead; i++) Bring(race, race.bots[i], 4);
        Bring(race, race.car, 10);
        race.car.Acceleration();
        Until(() => race.car.finished, 8);
        var finish = Clock.Now;
        Until(() => race.bots.TrueForAll(bot => bot.carStopped) && race.car.carStopped, 20);
        Assert.Equal(3, race.bots.Append(race.car).Select(truck => truck.finishPos).Distinct().Count());
        Until(() => Told(StatEvent.EndModule) is not null, 10);
        Assert.Equal((ahead + 1, ahead == 0), (Told(StatEvent.EndModule)!["finishPlace"], race.backRend!.Active));
        Assert.Equal(Grumbo_trackSkin.Candy, saver.LoadProgress<GrumboModel>(GarageRecords.Race)!.trackSkin);
        // Only a winner is told that he has won.
        Assert.Equal(ahead > 0, race.Host!.Object.Get<CharacterPivot>()!.AudioSource!.Sound?.Name.StartsWith("Common.GameOver", StringComparison.Ordinal) == true);
    }

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(2, false)]
    public void Who_only_taps_the_gas_hears_that_he_has_to_hold_it(float held, bool told)
    {
        var race = Open();
        var voice = race.Host!.Object.Get<CharacterPivot>()!.AudioSource!;
        Until(() => race.car.gameStarted, 6);
        var hand = Hands.Script;
        for (var i = 0; i < 8; i++) hand.Type(Key.Right, held).Wait(1.5f);
        Assert.Equal(told, Happens(() => voice is { Playing: true, Sound.Name: var line } && line.StartsWith(Voices.Race_help, StringComparison.Ordinal), within: 16));
    }

    [Fact]
    public void Who_leaves_during_the_countdown_has_not_raced_and_the_next_place_sounds_as_usual()
    {
        SceneList.Fill();
        SceneList.Open("GrumboAppRace");
        Until(() => Told(StatEvent.StartModule) is not null, 60);
        Steps(90);
        SoundMoods.Aside.Enter();
        Hands.Script.Tap(Spot.Of(104, 976)).Wait(0.5f).Tap(Spot.Of(104, 976));
        Until(() => Director.CurrentBlock?.moduleName == "RescuoMenu", 10);
        Until(() => Scenes.Opened.Any(scene => scene.Name == "RescuoMenu"), 10);
        Assert.Equal((1, 0), (MusicService.Group.Volume, MusicService.Group.LowPass));
        Assert.Contains(told, t => t.What == StatEvent.BackButton && t.With.ContainsKey("startModuleTime") && t.With.ContainsKey("endModuleTime"));
        Assert.Null(Told(StatEvent.EndModule));
        Assert.Null(saver.LoadProgress<GrumboModel>(GarageRecords.Race));
    }
}
