using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Game.Tests.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>How every truck drives, whoever sets its pedals.</summary>
public class CarControllerTests : WorldTest
{
    static CarController OnRoad(params Vector2[] road)
    {
        var ground = new SceneObject("road") { Layer = Layers.Named("Ground") };
        ground.Add<FlatEdge>(e => (e.Points, e.Grip) = (road, 1));
        var truck = TruckFrame.Build<CarController>("truck");
        truck.Object.Parent!.Position = new(0, 1.4f, 0);
        Steps(60);
        return truck;
    }

    static CarController OnPlain() => OnRoad(new(-300, 0), new(900, 0));

    [Fact]
    public void Gas_brings_it_to_its_top_speed_and_without_it_rolls_out_and_rests()
    {
        var truck = OnPlain();
        truck.Acceleration();
        Steps(300);
        for (var i = 0; i < 300; i++)
        {
            World.Step();
            Assert.InRange(truck.rb.Velocity.X, 13, 14.6f);
            Assert.InRange(truck.Tilt, -2, 12);
        }
        truck.GasBrakeRelease();
        Steps(120);
        Assert.InRange(truck.speed, 5, 12);
        Steps(3600);
        Assert.True(truck.rb.Resting);
    }

    [Fact]
    public void The_brake_stops_it_and_then_backs_up()
    {
        var truck = OnPlain();
        truck.Acceleration();
        Steps(180);
        truck.Brake();
        Steps(60);
        Assert.True(truck.rb.Velocity.X > 0 && truck.speed < 0, $"{truck.rb.Velocity} {truck.speed}");
        Steps(480);
        Assert.InRange(truck.rb.Velocity.X, -16, -5);
    }

    [Fact]
    public void A_boost_lifts_its_limit_for_a_while()
    {
        var truck = OnPlain();
        truck.Acceleration();
        Steps(300);
        truck.ActiveForce();
        Steps(118);
        Assert.True(truck.forceEnabled && truck.speed > 15, $"{truck.speed}");
        Steps(300);
        Assert.InRange(truck.speed, 13, 14.8f);
    }

    /// <summary>It falls off a cliff with gas and without, and never lands on its back.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    [InlineData(-1)]
    public void It_lands_on_its_wheels(float pedal)
    {
        var truck = OnRoad(new(-20, 0), new(60, 0), new(70, 4), new(70.5f, -6), new(400, -6));
        truck.Acceleration();
        while (truck.Object.Position.X < 70) World.Step();
        truck.HoriTemp = pedal;
        for (var i = 0; i < 240; i++)
        {
            World.Step();
            Assert.InRange(truck.Tilt, -60, 60);
        }
        Assert.InRange(truck.Tilt, -10, 15);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(180)]
    [InlineData(-120)]
    public void On_its_roof_it_is_set_on_its_wheels(float tilt)
    {
        var truck = OnPlain();
        foreach (var body in truck.Object.Parent!.AllBelow<FlatBody>())
        {
            var from = body.Object.Position - truck.Object.Position;
            (body.Object.Position, body.Object.Angles) = (new Vector3(0, 3, 0) + Vector3.Transform(from, Turns.Of(new(0, 0, tilt))), new(0, 0, tilt));
        }
        truck.Acceleration();
        Steps(300);
        Assert.InRange(truck.Tilt, -10, 15);
        Assert.True(truck.rb.Velocity.X > 5);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.25f)]
    public void After_the_finish_it_parks_even_on_a_slope(float slope)
    {
        var truck = OnRoad(new(-20, 0), new(40, 0), new(140, 100 * slope));
        truck.Acceleration();
        Steps(120);
        truck.Finish(70);
        truck.GasBrakeRelease();
        for (var i = 0; i < 900 && !truck.carStopped; i++) World.Step();
        Assert.True(truck.carStopped);
        Steps(180);
        Assert.InRange(truck.Object.Position.X, 69, 74);
        var place = truck.Object.Position;
        Steps(300);
        Assert.True((place - truck.Object.Position).Length() < 0.01f, $"{place} {truck.Object.Position}");
    }
}
