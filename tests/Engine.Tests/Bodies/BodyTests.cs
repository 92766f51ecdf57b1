namespace Engine.Tests.Bodies;

/// <summary>Bodies fall, rest, are pushed and are held.</summary>
public class BodyTests : WorldTest
{
    static SceneObject Wall(Vector3 at, Vector3 size)
    {
        var o = new SceneObject("wall") { Position = at };
        o.Add<BoxShape>(b => b.Size = size);
        return o;
    }

    static SceneObject Floor() => Wall(new(0, -0.5f, 0), new(40, 1, 40));

    static Body Box(Vector3 at, float size = 1, Action<Body>? settings = null)
    {
        var o = new SceneObject("box") { Position = at };
        o.Add<BoxShape>(b => b.Size = new(size));
        return o.Add<Body>(settings);
    }

    [Fact]
    public void A_thing_falls_lands_and_comes_to_rest_exactly()
    {
        Floor();
        var body = Box(new(0, 3, 0));
        body.Object.Angles = new(20, 30, 40);
        Steps(30);
        Assert.InRange(body.Velocity.Y, -5.2f, -4.7f);
        Assert.InRange(body.Object.Position.Y, 1.6f, 1.9f);
        Steps(300);
        Assert.Equal((Vector3.Zero, Vector3.Zero, true), (body.Velocity, body.Spin, body.Resting));
        Assert.Equal(0.5f, body.Object.Position.Y, 0.02f);
        var still = body.Object.Position;
        Steps(60);
        Assert.Equal(still, body.Object.Position);
    }

    [Fact]
    public void Changing_gravity_wakes_sleeping_bodies()
    {
        Floor();
        var body = Box(new(0, 0.5f, 0));
        Steps(120);
        Assert.True(body.Resting);
        BodyWorld.Gravity = new(0, 2, 0);
        Steps(60);
        Assert.InRange(body.Object.Position.Y, 1.3f, 1.7f);
    }

    [Fact]
    public void Setting_a_place_keeps_the_speed()
    {
        var body = Box(default, settings: b => { b.Gravity = false; b.Velocity = new(6, 0, 0); });
        Steps(60);
        Assert.Equal(6, body.Object.Position.X, 0.1f);
        body.Object.Position = new(0, 50, 0);
        Steps(60);
        Assert.Equal(new(6, 0, 0), body.Velocity);
        Assert.Equal(6, body.Object.Position.X, 0.1f);
        Assert.Equal(50, body.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void A_push_and_a_twist_work_for_one_step()
    {
        var body = Box(default, settings: b => { b.Gravity = false; b.Mass = 2; b.SpinDrag = 0; });
        body.Push(new(120, 0, 0));
        body.Twist(new(0, 20, 0));
        Steps(1);
        Assert.Equal(1, body.Velocity.X, 0.001f);
        // The inertia of a cube with sides of 1 m is a sixth of its mass.
        Assert.Equal(20f / 60 / (2f / 6) * Calc.ToDegrees, body.Spin.Y, 0.1f);
        Steps(10);
        Assert.Equal(1, body.Velocity.X, 0.001f);
    }

    [Fact]
    public void A_speed_that_is_no_number_is_refused()
    {
        var body = Box(default, settings: b => (b.Gravity, b.Velocity) = (false, new(1, 0, 0)));
        Assert.Single(Lines(() => body.Velocity = Vector3.One / 0));
        Assert.Single(Lines(() => { body.Object.Position = new(float.NaN, 0, 0); Steps(3); }));
        body.Object.Position = default;
        Steps(60);
        Assert.Equal(1, body.Object.Position.X, 0.05f);
    }

    [Fact]
    public void A_finger_lifts_a_thing_and_throws_it()
    {
        Floor();
        new SceneObject("eye") { Position = new(0, 2, -10) }.Add<Camera>();
        var body = Box(new(0, 0.5f, 0));
        var told = new List<bool>();
        body.Object.Add<Throwable>().Taken += told.Add;
        Steps(60);
        var (from, way) = (Camera.Main!.ToScreen(body.Object.Position), new Vector3(0, 250, 0));
        Hands.Script.Press(from).Wait(0.05f).Move(from + way, 0.4f).Wait(0.5f).Move(from + way + new Vector3(400, 60, 0), 0.12f).Release();
        Steps(50);
        Assert.InRange(body.Object.Position.Y, 1.8f, 3);
        Assert.True(body.Object.Position.Z < 0);
        Steps(30);
        Assert.Equal([true, false], told);
        Assert.True(body.Velocity.X > 3, $"{body.Velocity}");
        Steps(30);
        Assert.True(body.Object.Position.X > 3, $"{body.Object.Position}");
    }

    [Fact]
    public void A_body_can_change_its_kind()
    {
        Floor();
        var body = Box(new(0, 2, 0), settings: b => b.Kind = BodyKind.Kinematic);
        Steps(30);
        Assert.Equal(2, body.Object.Position.Y);
        body.Kind = BodyKind.Dynamic;
        Steps(120);
        Assert.Equal(0.5f, body.Object.Position.Y, 0.02f);
        body.Kind = BodyKind.Kinematic;
        body.Velocity = new(0, 1, 0);
        Steps(60);
        Assert.Equal(1.5f, body.Object.Position.Y, 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_body_that_the_game_moves_pushes_others(bool withBody)
    {
        Floor();
        var pushed = Box(new(0, 0.5f, 0));
        Steps(120);
        var wall = Wall(new(-2, 0.5f, 0), new(0.2f, 1, 3));
        if (withBody) wall.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        for (var i = 0; i < 120; i++)
        {
            wall.Position += new Vector3(2 / 60f, 0, 0);
            World.Step();
        }
        Assert.InRange(pushed.Object.Position.X, wall.Position.X + 0.55f, wall.Position.X + 1.2f);
        Assert.Equal(0.5f, pushed.Object.Position.Y, 0.03f);
    }

    [Fact]
    public void A_hull_rests_on_a_side_of_its_model()
    {
        Floor();
        var o = new SceneObject("hull") { Position = new(0, 2, 0), Angles = new(10, 20, 25) };
        o.Add<Model>(m => m.Mesh = Forms.Box(new(1, 0.4f, 2), 0));
        o.Add<HullShape>();
        var body = o.Add<Body>();
        Steps(300);
        Assert.True(body.Resting);
        Assert.Equal(0.2f, o.Position.Y, 0.02f);
    }

    [Fact]
    public void Locked_axes_never_move()
    {
        Floor();
        var held = Box(new(0, 0.5f, 0), settings: b => { b.LockedMoves = Axes.X | Axes.Z; b.LockedTurns = Axes.All; });
        for (var i = 0; i < 5; i++) Box(new(0.3f * i, 2 + i, 0.1f * i), settings: b => b.Velocity = new(2, -5, 1));
        Steps(200);
        Assert.Equal((0f, 0f), (held.Object.Position.X, held.Object.Position.Z));
        Assert.Equal(Vector3.Zero, held.Object.Angles);
    }

    [Fact]
    public void Layers_that_do_not_meet_pass_through_each_other()
    {
        Floor();
        Layers.Meet(0, 7, false);
        var ghost = Box(new(0, 1, 0));
        ghost.Object.Layer = 7;
        Steps(60);
        Assert.True(ghost.Object.Position.Y < -2);
    }

    [Fact]
    public void Colliders_below_a_body_are_parts_of_it_and_grow_with_it()
    {
        Floor();
        var root = new SceneObject("dumbbell") { Position = new(0, 3, 0) };
        foreach (var side in new[] { -1, 1 })
            new SceneObject("end", root) { LocalPosition = new(side, 0, 0) }.Add<BallShape>(b => b.Radius = 0.5f);
        var body = root.Add<Body>();
        Steps(240);
        Assert.Equal(0.5f, root.Position.Y, 0.02f);
        root.LocalScale = new(2);
        Steps(240);
        Assert.Equal(1, root.Position.Y, 0.03f);
        Assert.True(body.Resting);
    }

    /// <summary>A finger that moves as wildly as possible can't drag a thing through a wall, however thin, or out of a corner.</summary>
    [Theory]
    [InlineData("box")]
    [InlineData("ball")]
    [InlineData("capsule")]
    public void No_wild_drag_escapes_through_thin_walls(string shape)
    {
        for (var axis = 0; axis < 3; axis++)
            foreach (var side in new[] { -2.05f, 2.05f })
            {
                Vector3 at = default, size = new(4.2f);
                at[axis] = side;
                size[axis] = 0.1f;
                Wall(at, size);
            }
        var o = new SceneObject(shape);
        if (shape == "box") o.Add<BoxShape>(b => b.Size = new(0.5f));
        if (shape == "ball") o.Add<BallShape>(b => b.Radius = 0.25f);
        if (shape == "capsule") o.Add<CapsuleShape>(c => (c.Radius, c.Height) = (0.2f, 0.7f));
        var body = o.Add<Body>();
        for (var i = 0; i < 3000; i++)
        {
            if (i % 7 == 0) body.Velocity = Vector3.Normalize(new(World.Luck.Float(-1, 1), World.Luck.Float(-1, 1), World.Luck.Float(-1, 1))) * 100;
            World.Step();
            var at = o.Position;
            Assert.True(MathF.Max(MathF.Abs(at.X), MathF.Max(MathF.Abs(at.Y), MathF.Abs(at.Z))) < 2, $"out at {at} in step {i}");
        }
    }

    [Fact]
    public void The_same_throw_ends_in_the_same_place()
    {
        string Heap()
        {
            World.Clear();
            Floor();
            var all = Enumerable.Range(0, 40).Select(i => Box(new(World.Luck.Float(-1, 1), 1 + i * 0.6f, World.Luck.Float(-1, 1)), 0.5f)).ToArray();
            Steps(600);
            return string.Join(' ', all.Select(b => b.Object.Position));
        }
        Assert.Equal(Heap(), Heap());
    }
}
