namespace Engine.Tests.Walking;

/// <summary>Walkers find the shortest way and get as near to their goal as possible.</summary>
public class WalkerTests : WorldTest
{
    static WalkFloor Floor(Action<WalkFloor>? more = null, float height = 0)
    {
        return new SceneObject("floor") { Position = new(0, height, 0) }.Add<WalkFloor>(f =>
        {
            f.Areas = [WalkFloor.Box(0, 0, 10, 10)];
            more?.Invoke(f);
        });
    }

    static Walker Walker(Vector3 at, Action<Walker>? settings = null) => new SceneObject("walker") { Position = at }.Add<Walker>(settings);

    static void Arrive(Walker walker, int frames = 1200)
    {
        for (var i = 0; i < frames && !walker.Arrived; i++) World.Step();
        Assert.Equal(0, walker.Remaining);
    }

    [Fact]
    public void A_walker_knows_its_way_at_once_and_arrives_exactly()
    {
        Floor(f => f.Holes = [WalkFloor.Box(0, 0, 4, 2)]);
        var walker = Walker(new(0, 0, -3), w => w.Destination = new(0, 0, 3));
        // The way leads around the corner (2, 1), at the distance of the walker's radius.
        Assert.InRange(walker.Remaining, 7.5f, 8.2f);
        for (var i = 0; i < 600 && !walker.Arrived; i++)
        {
            World.Step();
            var (x, z) = (MathF.Abs(walker.Object.Position.X), MathF.Abs(walker.Object.Position.Z));
            var gap = new Vector2(MathF.Max(0, x - 2), MathF.Max(0, z - 1)).Length();
            Assert.True(gap > 0.24f, $"in the hole at {walker.Object.Position}");
        }
        Assert.Equal((new Vector3(0, 0, 3), 0f), (walker.Object.Position, walker.Remaining));
        Steps(10);
        Assert.Equal(Vector3.Zero, walker.Velocity);
    }

    [Fact]
    public void Walking_on_allocates_nothing()
    {
        Floor(f => f.Holes = [WalkFloor.Box(0, 0, 4, 2)]);
        Walker(new(-4, 0, -3), w => w.Destination = new(4, 0, -3));
        Steps(10);
        Assert.InRange(Allocated(100), 0, 200);
    }

    public static TheoryData<string, Vector3, Vector3> Beyond => new()
    {
        { "outside", new(9, 0, 1), new(4.75f, 0, 1) },
        { "outside a corner", new(9, 0, 9), new(4.75f, 0, 4.75f) },
        { "in a hole", new(0.2f, 0, 2), new(0.2f, 0, 0.75f) },
        { "on an island", new(0, 0, 4), new(0, 0, 1.25f) },
        { "far above", new(2, 7, -2), new(2, 0, -2) },
    };

    [Theory, MemberData(nameof(Beyond))]
    public void An_unreachable_goal_leads_to_the_nearest_point(string where, Vector3 wish, Vector3 end)
    {
        // For a goal on an island, a ditch cuts off everything behind z = 3.
        Floor(f => f.Holes = [where == "on an island" ? WalkFloor.Box(0, 2, 20, 1) : WalkFloor.Box(0, 3, 4, 4)]);
        var walker = Walker(new(-3, 0, -3), w => w.Destination = wish);
        Arrive(walker);
        Assert.True(Vector3.Distance(end, walker.Object.Position) < 0.02f, $"{where}: {walker.Object.Position}");
    }

    [Fact]
    public void Areas_that_touch_are_one_floor()
    {
        Floor(f => f.Areas = [WalkFloor.Box(-3, 0, 4, 2), WalkFloor.Box(1, 0, 4, 2), WalkFloor.Box(2, 3, 2, 4.5f)]);
        var walker = Walker(new(-4, 0, 0), w => w.Destination = new(2, 0, 4.5f));
        Arrive(walker);
        Assert.Equal(new(2, 0, 4.5f), walker.Object.Position);
    }

    [Fact]
    public void A_jump_leads_from_floor_to_floor()
    {
        Floor(f => { f.Areas = [WalkFloor.Box(0, 0, 4, 4)]; f.Jumps = [new(new(1.5f, 0, 0), new(3.5f, -2, 0), 0.5f)]; }, 2);
        Floor(f => f.Areas = [WalkFloor.Box(5, 0, 4, 4)]);
        var walker = Walker(new(-1, 2, 1), w => w.Destination = new(6, 0, 1));
        var (jumped, top) = (0, 0f);
        for (var i = 0; i < 1200 && !walker.Arrived; i++)
        {
            World.Step();
            if (walker.Jumping) jumped++;
            top = MathF.Max(top, walker.Object.Position.Y);
        }
        Assert.Equal(new(6, 0, 1), walker.Object.Position);
        Assert.InRange(jumped, 60, 150);
        Assert.InRange(top, 2.05f, 2.5f);
        // There is no way back up.
        walker.Destination = new(0, 2, 0);
        Arrive(walker);
        Assert.Equal(0, walker.Object.Position.Y);
    }

    [Fact]
    public void An_obstacle_stops_others_but_not_its_own_walker()
    {
        Floor(f => f.Areas = [WalkFloor.Box(0, 0, 10, 1.2f)]);
        var standing = Walker(default);
        var obstacle = standing.Object.Add<WalkObstacle>(o => o.Radius = 0.5f);
        standing.Enabled = false;
        var walker = Walker(new(-4, 0, 0), w => w.Destination = new(4, 0, 0));
        Arrive(walker);
        Assert.InRange(walker.Object.Position.X, -0.9f, -0.6f);
        // When the friend is gone, the way is free at once.
        obstacle.Enabled = false;
        standing.Enabled = true;
        Assert.Equal(default, standing.Object.Position);
        standing.Destination = new(4, 0, 0.3f);
        Steps(600);
        Assert.Equal(new(4, 0, 0), walker.Object.Position);
    }

    [Fact]
    public void A_walker_switched_on_beside_the_floor_walks_onto_it()
    {
        Floor();
        Assert.True(WalkFloor.Nearest(new(5.5f, 0, 0), 1, out var place));
        Assert.Equal(5, place.X, 0.05f);
        Assert.False(WalkFloor.Nearest(new(7, 0, 0), 1, out _));
        Assert.False(Walker(new(50, 0, 0)).OnFloor);
        var walker = Walker(new(5.5f, 0.3f, 0), w => w.Destination = new(0, 0, 2));
        Assert.Equal((new Vector3(5.5f, 0, 0), true), (walker.Object.Position, walker.OnFloor));
        while (!walker.Arrived)
        {
            var before = walker.Object.Position;
            World.Step();
            Assert.True(Vector3.Distance(before, walker.Object.Position) < 1.01f * walker.Speed / 60, $"{before} to {walker.Object.Position}");
        }
    }

    [Fact]
    public void Whoever_moves_the_object_copies_the_next_position()
    {
        Floor();
        var walker = Walker(default, w => { w.Leads = false; w.Destination = new(3, 0, 0); w.StopDistance = 0.2f; });
        Steps(30);
        Assert.Equal(Vector3.Zero, walker.Object.Position);
        Assert.True(walker.NextPosition.X > 0);
        for (var i = 0; i < 300; i++)
        {
            walker.Object.Position = walker.NextPosition;
            World.Step();
        }
        Assert.Equal(0.2f, walker.Remaining, 0.001f);
        walker.Destination = default(Vector3);
        walker.Stopped = true;
        Steps(2);
        Assert.Equal(walker.Object.Position, walker.NextPosition);
    }

    [Fact]
    public void Walkers_pass_each_other_without_touching()
    {
        Floor();
        var all = Enumerable.Range(0, 8).Select(i =>
        {
            var way = new Vector3(MathF.Cos(i * MathF.PI / 4), 0, MathF.Sin(i * MathF.PI / 4)) * 4;
            return Walker(way, w => w.Destination = -way);
        }).ToArray();
        var nearest = 9f;
        for (var i = 0; i < 1200 && !all.All(w => w.Arrived); i++)
        {
            World.Step();
            foreach (var a in all) foreach (var b in all) if (a != b) nearest = MathF.Min(nearest, Vector3.Distance(a.Object.Position, b.Object.Position));
        }
        Assert.True(all.All(w => w.Arrived));
        Assert.True(nearest > 0.3f, $"{nearest}");
    }
}
