/*
 * The real showroom is opened and played by script: the gas pedal is held until the first truck
 * has finished, then all trucks must park, and a button starts the race over. The waiting loops
 * have limits, so a truck that is stuck fails the test instead of hanging it.
 */
using Game.Games.Vehicles.Shared;
using Game.Showrooms.CandyHills;

namespace Game.Tests.Showrooms.CandyHills;

/// <summary>A child who only holds the green button sees the whole race.</summary>
public class ShowroomTruckTests : WorldTest
{
    [Fact]
    public void Holding_the_gas_leads_through_the_gate_first_and_the_button_begins_anew()
    {
        SceneList.Fill();
        Scenes.Open("ShowroomTruck");
        while (Scenes.Opened.Count == 0) World.Step();
        Steps(240);
        var trucks = Find<Truck>();
        Assert.Equal(3, trucks.Count);
        Assert.All(trucks, t => Assert.True(t.Body.Resting));

        var gas = Hands.Script.Press(Spot.OnScreen(Find<Pedal>()[0].Object));
        while (!trucks[0].Finished && Clock.Now < 80) World.Step();
        Assert.True(trucks[0].Finished, $"it stands at {trucks[0].Object.Position}");
        Assert.False(trucks[1].Finished || trucks[2].Finished);
        gas.Release();
        for (var i = 0; i < 1200 && !trucks.All(t => t.Parked); i++) World.Step();
        Assert.All(trucks, t => Assert.True(t.Parked));
        // The others keep their order by X, so this only holds if the player's truck stands
        // farthest along.
        Assert.Equal(trucks.OrderByDescending(t => t.Object.Position.X), trucks.OrderBy(t => t == trucks[0] ? 0 : 1).ThenByDescending(t => t.Object.Position.X));

        Steps(60);
        Hands.Script.Tap(Spot.OnScreen(Find<Button>()[0].Object));
        Steps(120);
        // The trucks are looked up afresh, and all three must be back near the start.
        Assert.Equal(3, Find<Truck>().Count(t => t.Object.Position.X < 20));
    }

    static List<T> Find<T>() where T : Component => [.. Scenes.Opened.SelectMany(s => s.Objects).SelectMany(o => o.AllBelow<T>())];
}
