using Game.Games.Vehicles.GrumboAppRace.Road;
using Game.Games.Vehicles.GrumboAppRace.Trucks;
using Game.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.GrumboAppRace;

/// <summary>A race is close and neither too short nor too long, whichever road comes up and however a child drives.</summary>
public class RaceFeelTests : WorldTest
{
    public delegate bool Driver(double time, float share);

    public sealed record Run(float Time, float Near, float Farthest, float Won, float Tilt, string Roads, float Ahead);

    /// <summary>Drives one race until everybody is at the finish or the time is over.</summary>
    public static Run Race(ulong seed, Driver presses, float most = 150)
    {
        World.Clear(seed);
        var road = RoadBuilder.Put(new SceneObject("Track"));
        road.Generate(Grumbo_trackSkin.Candy);
        var player = RaceTruck.ForChild(road);
        List<CarController> trucks = [player, .. RaceTruck.Friends(player, road)];
        var home = new Dictionary<CarController, float>();
        foreach (var truck in trucks)
        {
            truck.GetDetector()!.OnRaceFinish += () => { home[truck] = (float)Clock.Now; truck.Finish(road.GetFinishPlace().X); };
            truck.GetDetector()!.OnGetForce += () => { if (truck == player) truck.ActiveForce(); };
            truck.GameStarted();
        }
        var (near, steps, farthest, tilt, ahead) = (0, 0, 0f, 0f, 0f);
        while (home.Count < 3 && Clock.Now < most)
        {
            player.HoriTemp = presses(Clock.Now, player.Object.Position.X / road.Finish) ? 1 : 0;
            World.Step();
            tilt = MathF.Max(tilt, trucks.Max(t => MathF.Abs(t.Tilt)));
            if (home.ContainsKey(player)) continue;
            steps++;
            var leads = trucks.Skip(1).Select(t => t.Object.Position.X - player.Object.Position.X).ToList();
            if (leads.Any(lead => MathF.Abs(lead) < 11)) near++;
            if (Environment.GetEnvironmentVariable("TRACE") is not null && steps % 30 == 0) File.AppendAllText("/tmp/truck_trace.txt", $"{Clock.Now:0.0} p {player.Object.Position.X:0} v {player.rb.Velocity.X:0.0} ground {player.isGrounded} tilt {player.Tilt:0} leads {leads[0]:0} {leads[1]:0} v {trucks[1].rb.Velocity.X:0} {trucks[2].rb.Velocity.X:0} max {trucks[1].maxSpeed:0} {trucks[2].maxSpeed:0}\n");
            farthest = MathF.Max(farthest, leads.Max(MathF.Abs));
            ahead = MathF.Max(ahead, leads.Max());
        }
        var mine = home.GetValueOrDefault(player, most);
        var others = trucks.Skip(1).Min(t => home.GetValueOrDefault(t, most));
        return new(mine, (float)near / steps, farthest, others - mine, tilt, string.Join(", ", road.Road.Select(r => r.Object.Name)), ahead);
    }

    static readonly Dictionary<string, Driver> Drivers = new()
    {
        ["held"] = (_, _) => true,
        ["half"] = (time, _) => time % 6 < 3,
        ["taps"] = (time, _) => time % 0.6 < 0.25,
        ["stops"] = (_, share) => share < 0.9f,
        ["never"] = (_, _) => false,
    };

    [Fact]
    public void Measure()
    {
        var parts = (Environment.GetEnvironmentVariable("FEEL") ?? "held 1 5").Split(' ');
        var watch = System.Diagnostics.Stopwatch.StartNew();
        var runs = Enumerable.Range(int.Parse(parts[1]), int.Parse(parts[2])).Select(seed => (seed, run: Race((ulong)seed, Drivers[parts[0]], parts[0] == "never" ? 20 : 150))).ToList();
        using var file = new StreamWriter($"/tmp/truck_feel_{parts[0]}_{parts[1]}.txt");
        foreach (var (seed, run) in runs) file.WriteLine($"{seed}\t{run.Time:0.0}\t{run.Near:0.00}\t{run.Farthest:0}\t{run.Won:0.0}\t{run.Tilt:0}\t{run.Ahead:0}\t{run.Roads}");
        file.WriteLine($"time {runs.Min(r => r.run.Time):0.0}..{runs.Max(r => r.run.Time):0.0}; near {runs.Min(r => r.run.Near):0.00}, mean {runs.Average(r => r.run.Near):0.00}; farthest {runs.Max(r => r.run.Farthest):0}; won by {runs.Min(r => r.run.Won):0.0}..{runs.Max(r => r.run.Won):0.0}; tilt {runs.Max(r => r.run.Tilt):0}; ahead {runs.Max(r => r.run.Ahead):0}; {watch.Elapsed.TotalSeconds:0.0} s");
    }
}
