using Places.Games.Vehicles.RescuoWashGame;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.RescuoWashGame;

/// <summary>The whole wash, as children play it.</summary>
public sealed class WashTests : GameTest
{
    RescuoWashGameController wash = null!;

    WashGameOutputParameters Record => (WashGameOutputParameters)wash.GetOutputParameters();

    void Open(RescuoCarConfig? car = null)
    {
        if (car is not null) new SatelliteDataSaver_file().SaveProgress(GarageRecords.Garage, new RescuoModel { targetCar = car });
        OpenScene("RescuoWashGame");
        wash = Scenes.Opened[0].Find("Game")!.Get<RescuoWashGameController>()!;
    }

    /// <summary>A child who only does what the hand shows.</summary>
    void Follow()
    {
        if (Hint.Way.Count == 0 || HandScript.Busy) return;
        var hand = Hands.Script.Press(Hint.Way[0]);
        foreach (var place in Hint.Way.Skip(1)) hand.Move(place, 0.7f);
        hand.Release();
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Whoever_does_as_the_hand_shows_washes_any_car_in_time_and_sees_it_as_it_was_built(int number)
    {
        Open(new() { carNumber = number, detailsIndexes = [2, 1, 0, 2, 1, 2] });
        HashSet<int> praised = [];
        Until(() =>
        {
            Follow();
            if (wash.currentCommand == "RightReaction") praised.Add(wash.PhasesDone);
            return Record.success;
        }, 75);
        Assert.Equal([1, 2, 3], praised);
        var shown = Record.GetGameResult()!.Get<RescuoView>()!.detailImgs.Select(image => image.Picture!.Name);
        Assert.Equal(CarDesign.Parts.Zip([2, 1, 0, 2, 1, 2], (part, variant) => $"{CarDesign.All[number].Name}.{part}.{variant}"), shown);
        Assert.Equal(2, Record.GetRecommendations().Select(car => car.contentId).Where(id => id != number).Distinct().Count());
    }

    [Fact]
    public void Who_plays_with_the_duck_all_the_time_is_told_what_to_do()
    {
        Open();
        var zuri = Scenes.Opened[0].Find("Zuri")!.Get<CharacterAnimationController>()!;
        for (var i = 0; i < 15 && !zuri.HasJustSaid(Voices.Wash_foam); i++)
        {
            Hands.Script.Tap(Scenes.Opened[0].Find("WashDuckling")!);
            Steps(60 * 5);
        }
        Assert.True(zuri.HasJustSaid(Voices.Wash_foam));
    }

    [Fact]
    public void The_foam_maker_comes_first_then_follows_any_press_and_goes_back_when_it_is_let_go()
    {
        Open();
        var tool = Scenes.Opened[0].Find("Elephant")!;
        Until(() => wash.Ready);
        Hands.Script.Press(Spot.Of(960, 500)).Wait(0.3f).Release();
        Steps(20);
        Assert.InRange(tool.Position.X, 1.5f, 3);
        Steps(60);
        var rest = tool.Position;
        Hands.Script.Press(Spot.Of(960, 500)).Wait(1).Release();
        Steps(50);
        Assert.InRange(Vector2.Distance(Camera.Main!.ToScreen(tool.Position).Flat(), new(960, 500)), 0, 3);
        Steps(60);
        Assert.InRange(Vector3.Distance(rest, tool.Position), 0, 0.01f);
    }

    [Fact]
    public void The_hand_hides_under_a_finger_and_begins_anew_three_seconds_after_it()
    {
        Open();
        Until(() => Hint.Way.Count > 0, 8);
        Hands.Script.Press(Spot.Of(1800, 60)).Wait(6).Release();
        Steps(5);
        Assert.Empty(Hint.Way);
        Steps(6 * 60 + 170);
        Assert.Empty(Hint.Way);
        Steps(20);
        Assert.NotEmpty(Hint.Way);
    }

    [Fact]
    public void The_rinsed_part_stays_clean_and_the_rinse_ends_on_the_right_with_the_finger_still_down()
    {
        Open();
        var (cloud, window) = (Scenes.Opened[0].Find("Cloud")!, Scenes.Opened[0].Find("Yard")!.Find("Window")!);
        Until(() =>
        {
            if (wash.PhasesDone < 2) Follow();
            return wash.PhasesDone == 2 && !HandScript.Busy && cloud.Position.X > -2.001f;
        });
        var height = cloud.Position.Y;
        Hands.Script.Press(Spot.Of(500, 300)).Move(Spot.Of(960, 900), 0.5f).Wait(0.5f).Move(Spot.Of(500, 300), 0.5f).Wait(0.5f).Release();
        Steps(150);
        Assert.InRange(window.Position.X, -0.1f, 0.1f);
        Assert.Equal((true, height), (cloud.Position.X < -1.5f, cloud.Position.Y));
        Hands.Script.Press(Spot.Of(500, 300)).Move(Spot.Of(1900, 300), 1).Wait(20).Release();
        Until(() => Record.success, 10);
    }
}
