namespace Engine.Tests.FlatBodies;

/// <summary>Wheels, springs, hinges, and a truck that consists of them.</summary>
public class FlatJointTests : WorldTest
{
    sealed record Truck(FlatBody Body, Wheel Back, Wheel Front)
    {
        public float X => Body.Object.Position.X;
        public float Y => Body.Object.Position.Y;
        public void Drive(float speed) => Back.MotorSpeed = Front.MotorSpeed = speed;
    }

    static Truck MakeTruck(float x, float y)
    {
        var chassis = new SceneObject("truck") { Position = new(x, y, 0) };
        chassis.Add<FlatBox>(b => b.Size = new(3, 0.7f));
        var body = chassis.Add<FlatBody>(b => (b.Mass, b.MassCenter) = (32, new(0, -0.3f)));
        Wheel Wheel(float side)
        {
            var wheel = new SceneObject("wheel") { Position = new(x + side, y - 0.6f, 0) };
            wheel.Add<FlatBall>(b => b.Radius = 0.6f);
            wheel.Add<FlatBody>(b => (b.Mass, b.Grip) = (6, 1));
            return wheel.Add<Wheel>(w => (w.Chassis, w.MaxTorque) = (body, 600));
        }
        return new(body, Wheel(-1), Wheel(1));
    }

    /// <summary>Builds a road from pieces, each of which begins where the last one ends.</summary>
    static void Road(int pieces, float height)
    {
        for (var i = 0; i < pieces; i++)
        {
            var piece = new SceneObject("road") { Position = new(i * 20, 0, 0) };
            piece.Add<SpriteShape>(s => s.Knots = [Knot.Smooth(0, 0, 4), Knot.Smooth(10, height, 4), Knot.Smooth(20, 0, 4)]);
            piece.Add<FlatEdge>(e => e.Grip = 1);
        }
    }

    [Fact]
    public void A_truck_drives_over_the_joints_of_a_road_and_stands_still_when_parked()
    {
        Road(6, 0);
        var truck = MakeTruck(5, 1.4f);
        Steps(60);
        truck.Drive(-900);
        var (low, high) = (truck.Y, truck.Y);
        while (truck.X < 100)
        {
            World.Step();
            if (truck.X < 30) (low, high) = (truck.Y, truck.Y);
            (low, high) = (MathF.Min(low, truck.Y), MathF.Max(high, truck.Y));
            Assert.True(Clock.Now < 20, $"stuck at {truck.X}");
        }
        // The speed of wheels with a radius of 0.6 m that turn 900 degrees a second.
        Assert.Equal(900 * Calc.ToRadians * 0.6f, truck.Body.Velocity.X, 0.1f);
        Assert.InRange(high - low, 0, 0.001f);
        truck.Drive(0);
        Steps(180);
        var parked = truck.Body.Object.Position;
        Assert.True(truck.Body.Resting);
        Steps(600);
        Assert.Equal(parked, truck.Body.Object.Position);
    }

    [Fact]
    public void It_climbs_hills_the_same_way_each_time_and_its_brake_holds_it_on_a_slope()
    {
        (Vector3, Vector3) Drive()
        {
            World.Clear();
            Road(4, 4);
            var truck = MakeTruck(2, 1.6f);
            Steps(30);
            truck.Drive(-900);
            while (truck.X < 65 && Clock.Now < 20) World.Step();
            Assert.InRange(truck.X, 65, 66);
            truck.Drive(0);
            Steps(240);
            var place = truck.Body.Object.Position;
            Steps(240);
            return (place, truck.Body.Object.Position);
        }
        var first = Drive();
        Assert.True((first.Item1 - first.Item2).Length() < 0.01f, $"{first}");
        Assert.Equal(first, Drive());
    }

    [Fact]
    public void A_spring_swings_and_a_rod_keeps_its_length()
    {
        FlatBody Hung(float x, float spring)
        {
            var o = new SceneObject("weight") { Position = new(x, -2, 0) };
            o.Add<FlatBall>(b => b.Radius = 0.3f);
            var body = o.Add<FlatBody>();
            o.Add<FlatSpring>(s => (s.ToAnchor, s.Spring) = (new(x, 0), spring));
            return body;
        }
        var (soft, stiff) = (Hung(0, 1), Hung(5, 0));
        Steps(20);
        Assert.True(soft.Object.Position.Y < -2.2f);
        stiff.Push(new(100, 0));
        Steps(600);
        // Its weight pulls it down by g / (2 pi f)^2.
        Assert.Equal(-2.25f, soft.Object.Position.Y, 0.02f);
        Assert.Equal(2, (stiff.Object.Position - new Vector3(5, 0, 0)).Length(), 0.02f);
        soft.Object.Get<FlatSpring>()!.Enabled = false;
        Steps(60);
        Assert.True(soft.Object.Position.Y < -5);
    }

    [Fact]
    public void A_hinge_turns_within_its_limits_follows_its_motor_and_breaks()
    {
        var plank = new SceneObject("plank");
        plank.Add<FlatBox>(b => b.Size = new(4, 0.2f));
        var body = plank.Add<FlatBody>();
        var hinge = plank.Add<FlatHinge>(h => (h.Limits, h.Anchor) = ((-20, 20), new(-1, 0)));
        Steps(300);
        Assert.Equal(340, plank.Angles.Z, 2f);
        hinge.Limits = null;
        (hinge.MotorSpeed, hinge.MaxTorque) = (90, 100);
        Steps(60);
        Assert.Equal(90, body.Spin, 2f);
        hinge.Strength = 5;
        Steps(60);
        Assert.False(hinge.Enabled);
        Assert.True(plank.Position.Y < -1.5f);
    }
}
