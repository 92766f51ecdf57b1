using Game.Play.Kit;
using Places.Games.Vehicles.RescuoPuzzleGame;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A digger is built in Vavo's workshop.</summary>
public sealed class CarPuzzleGameTests : GameTest
{
    const int Digger = 2;

    readonly CarPuzzleGameController game;
    readonly PuzzleGameOutputParameters record;
    readonly List<string> told = [], reported = [];

    public CarPuzzleGameTests()
    {
        var saver = new SatelliteDataSaver_file();
        saver.SaveSelectedContent(Digger);
        saver.SaveSelectedCar(GarageRecords.Garage, Digger);
        Log.Written += Hear;
        Statistics.Sent += Count;
        OpenScene("RescuoPuzzleGame");
        game = Scenes.Opened[0].Find("Game")!.Get<CarPuzzleGameController>()!;
        record = (PuzzleGameOutputParameters)game.GetOutputParameters();
    }

    public override void Dispose()
    {
        Log.Written -= Hear;
        Statistics.Sent -= Count;
        base.Dispose();
    }

    void Hear(LogLevel level, string text) { if (text.StartsWith("SendCommand ", StringComparison.Ordinal)) told.Add(text["SendCommand ".Length..]); }
    void Count(StatEvent happened, Dictionary<string, object?>? with) { if (with?.GetValueOrDefault("moduleName") is "puzzle") reported.Add($"{happened} {with["level_id"]}"); }

    static IReadOnlyList<int> Saved => new SatelliteDataSaver_file().LoadGarage().targetCar.detailsIndexes;
    static IEnumerable<SceneObject> Things => Scenes.Opened[0].Objects.SelectMany(o => o.AllBelow<PuzzleGame_piece>()).Select(piece => piece.Object);
    static SceneObject Place(CarPart part) => Things.Single(t => t.Get<PuzzleGame_piece>() is { Type: PieceType.Container } piece && piece.ID == (int)part);
    static bool Filled(CarPart part) => Place(part).Get<PuzzleGame_piece>()!.CurrentState == PieceState.Asseble;
    static Spot On(SceneObject thing) => Spot.Of(() => Camera.Main!.ToScreen(thing.Position));

    /// <summary>Waits until the variants of a part lie on the trolley.</summary>
    static SceneObject Offered(CarPart part, int variant)
    {
        for (var i = 0; i < 600; i++)
        {
            World.Step();
            if (Things.FirstOrDefault(t => t.Name == $"{part}{variant}") is { } thing && thing.Get<InteractableObject>()!.Enabled && !Filled(part)) return thing;
        }
        throw new InvalidOperationException($"{part}{variant} is not offered");
    }

    static void Tap(SceneObject thing)
    {
        Hands.Script.Tap(On(thing));
        Steps(20);
    }

    [Fact]
    public void Six_taps_build_the_car_which_is_saved_and_praised_once()
    {
        int[] chosen = [1, 0, 2, 1, 0, 2];
        foreach (var part in CarDesign.Parts)
        {
            Tap(Offered(part, chosen[(int)part]));
            Assert.True(Filled(part));
            // Taps are as good as drags here, so no hand has to teach him.
            Assert.Empty(Hint.Way);
            Assert.Equal(part >= CarPart.Suspension ? 1 : 0, told.Count(t => t == "RightReaction"));
        }
        Assert.All(Saved, variant => Assert.Equal(0, variant));
        Until(() => record.success, 20);
        Assert.Equal((true, 6, 3), (record.success, record.touches, record.starsResult));
        Assert.Equal(chosen, Saved);
        Assert.Equal(chosen, new SatelliteDataSaver_file().LoadGarage().carsData.Single(c => c.carNumber == Digger).detailsIndexes);
        Assert.Equal([$"StartModule {Digger}", $"EndModule {Digger}"], reported);
    }

    [Fact]
    public void An_impatient_finger_takes_no_part_that_does_not_lie_on_the_trolley_yet()
    {
        SceneObject? Body() => Things.FirstOrDefault(t => t.Name == "Body0");
        while (Body() is null) World.Step();
        while (!Body()!.Get<InteractableObject>()!.Enabled)
        {
            Hands.Script.Tap(On(Body()!), 0.02f);
            Steps(6);
        }
        Assert.Equal((false, 0), (Filled(CarPart.Body), record.touches));
    }

    [Fact]
    public void A_dragged_part_stays_only_in_its_own_place()
    {
        Tap(Offered(CarPart.Body, 0));
        Tap(Offered(CarPart.Suspension, 0));
        var wheel = Offered(CarPart.BackWheel, 1);
        var home = wheel.Position;
        // The other wheel's place is nearer than its own.
        Hands.Script.Drag(On(wheel), On(Place(CarPart.FrontWheel)), 0.6f);
        Steps(120);
        Assert.False(Filled(CarPart.BackWheel) || Filled(CarPart.FrontWheel));
        Assert.InRange(Vector3.Distance(home, wheel.Position), 0, 0.01f);
        // Near is enough, and the finger may still be down.
        Hands.Script.Drag(On(wheel), On(Place(CarPart.BackWheel)), 0.6f);
        Steps(36);
        Assert.True(Filled(CarPart.BackWheel));
        Steps(60);
        Assert.InRange(Vector3.Distance(Place(CarPart.BackWheel).Position, wheel.Position), 0, 0.01f);
        Assert.Equal(4, record.touches);
    }

    [Fact]
    public void The_hint_shows_a_part_of_this_round_and_its_place_and_nothing_is_saved_on_the_way_out()
    {
        Tap(Offered(CarPart.Body, 2));
        var springs = Offered(CarPart.Suspension, 0);
        Assert.Equal(new KeyValuePair<SceneObject?, SceneObject?>(springs, Place(CarPart.Suspension)), game.GetHintTarget());
        game.OnClickBackBtnHandler();
        Scenes.Opened[0].Find("Game")!.Destroy();
        Steps(2);
        Assert.All(Saved, variant => Assert.Equal(0, variant));
        Assert.Contains($"BackButton {Digger}", reported);
    }
}
