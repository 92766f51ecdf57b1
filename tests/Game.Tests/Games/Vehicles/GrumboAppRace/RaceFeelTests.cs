using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.GrumboAppRace.Trucks;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.GrumboAppRace;

/// <summary>A race is close, and neither too short nor too long, whichever road comes up and however a child drives.</summary>
public class RaceFeelTests : WorldTest
{
    /// <summary>For each way to drive. After a change to trucks or road pieces, try 100: that takes some minutes.</summary>
    const int Roads = 1;

    readonly Dictionary<CarController, double> home = [];
    Grumbo_roadGenerator road = null!;
    List<CarController> trucks = [];

    CarController Child => trucks[0];
    IEnumerable<float> Leads => trucks.Skip(1).Select(t => t.Object.Position.X - Child.Object.Position.X);

    void Start(ulong seed, int pieces = 5)
    {
        World.Clear(seed);
        home.Clear();
        road = RoadBuilder.Put(new SceneObject("Track"));
        road.trackSize = pieces;
        road.Generate(Grumbo_trackSkin.Candy);
        var child = RaceTruck.ForChild(road);
        trucks = [child, .. RaceTruck.Friends(child, road)];
        child.GetDetector()!.OnGetForce += child.ActiveForce;
        foreach (var truck in trucks)
        {
            truck.GetDetector()!.OnRaceFinish += () =>
            {
                home[truck] = Clock.Now;
                truck.Finish(road.GetFinishPlace().X);
            };
            truck.GameStarted();
        }
    }

    [Theory]
    [InlineData("holds the gas", 40, 55, 1, 0)]
    [InlineData("holds it half of the time", 40, 75, 3, 3)]
    [InlineData("keeps tapping it", 40, 75, 0.25, 0.35)]
    public void Friends_stay_near_and_the_child_wins_closely(string who, float least, float most, float holds, float rests)
    {
        for (var seed = 1; seed <= Roads; seed++)
        {
            Start((ulong)seed);
            var (near, frames) = (0, 0);
            while (!home.ContainsKey(Child) && Clock.Now < most)
            {
                Child.HoriTemp = Clock.Now % (holds + rests) < holds ? 1 : 0;
                World.Step();
                frames++;
                if (Leads.Any(lead => MathF.Abs(lead) < 11)) near++;
                Assert.All(trucks, t => Assert.InRange(t.Tilt, -60, 60));
            }
            var race = $"who {who} on road {seed}: {Clock.Now:0.0} s, a friend near in {(float)near / frames:P0}";
            Assert.True(Clock.Now > least && Clock.Now < most && near >= 0.9f * frames, race);

            Child.Acceleration();
            Steps(180);
            Assert.True(home.Count > 1, race + ", and nobody close behind");
        }
    }

    [Fact]
    public void Friends_wait_for_a_child_who_does_not_drive()
    {
        Start(1);
        Steps(1200);
        Assert.All(Leads, lead => Assert.InRange(lead, 2, 20));
        Assert.All(trucks, t => Assert.True(t.rb.Velocity.Length() < 0.1f));
    }

    [Fact]
    public void Who_stops_shortly_before_the_finish_is_overtaken()
    {
        Start(1, pieces: 0);
        while (home.Count == 0 && Clock.Now < 60)
        {
            Child.HoriTemp = Child.Object.Position.X < road.Finish - 50 ? 1 : -1;
            World.Step();
        }
        Assert.True(home.Count > 0 && !home.ContainsKey(Child));
    }
}
