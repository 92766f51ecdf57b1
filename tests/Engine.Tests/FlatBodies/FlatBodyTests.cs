namespace Engine.Tests.FlatBodies;

/// <summary>Flat bodies fall, rest, slide and are held.</summary>
public class FlatBodyTests : WorldTest
{
    static SceneObject Wall(Vector3 at, Vector2 size, float? grip = null)
    {
        var o = new SceneObject("wall") { Position = at };
        o.Add<FlatBox>(b => (b.Size, b.Grip) = (size, grip));
        return o;
    }

    static SceneObject Floor() => Wall(new(0, -0.5f, 0), new(40, 1));

    static FlatBody Box(Vector3 at, float size = 1, Action<FlatBody>? settings = null)
    {
        var o = new SceneObject("box") { Position = at };
        o.Add<FlatBox>(b => b.Size = new(size));
        return o.Add<FlatBody>(settings);
    }

    [Fact]
    public void A_thing_falls_lands_and_comes_to_rest_exactly()
    {
        Floor();
        var body = Box(new(0, 3, 7));
        body.Object.Angles = new(0, 0, 30);
        Steps(30);
        Assert.InRange(body.Velocity.Y, -5.2f, -4.7f);
        Assert.InRange(body.Object.Position.Y, 1.6f, 1.9f);
        Steps(300);
        Assert.Equal((Vector2.Zero, 0f, true), (body.Velocity, body.Spin, body.Resting));
        Assert.Equal(0.5f, body.Object.Position.Y, 0.02f);
        Assert.Equal(7, body.Object.Position.Z);
        var still = body.Object.Position;
        Steps(60);
        Assert.Equal(still, body.Object.Position);
        FlatWorld.Gravity = new(0, 2);
        Steps(60);
        Assert.InRange(body.Object.Position.Y, 1.3f, 1.7f);
    }

    /// <summary>Blocks are dropped on top of each other, each a little to the side. They must not move even in a long game.</summary>
    [Fact]
    public void A_stack_of_eight_rests_and_does_not_creep()
    {
        Floor();
        var blocks = new List<FlatBody>();
        for (var i = 0; i < 8; i++)
        {
            blocks.Add(Box(new(i % 2 * 0.1f, 1.5f + i, 0)));
            Steps(90);
        }
        var places = blocks.ConvertAll(b => b.Object.Position);
        Assert.True(blocks.TrueForAll(b => b.Resting));
        Steps(3600);
        Assert.Equal(places, blocks.ConvertAll(b => b.Object.Position));
        for (var i = 0; i < 8; i++) Assert.Equal(0.5f + i, places[i].Y, 0.1f);
    }

    [Fact]
    public void A_push_and_a_twist_work_for_one_step_and_a_set_place_keeps_the_speed()
    {
        var body = Box(default, settings: b => { b.Gravity = false; b.Mass = 2; b.SpinDrag = 0; });
        Steps(1);
        body.Push(new(120, 0));
        body.Twist(20);
        Steps(1);
        Assert.Equal(1, body.Velocity.X, 0.001f);
        // The inertia of a square with sides of 1 m is a sixth of its mass.
        Assert.Equal(20f / 60 / (2f / 6) * Calc.ToDegrees, body.Spin, 0.2f);
        body.Object.Position = new(0, 50, 0);
        Steps(60);
        Assert.Equal(1, body.Object.Position.X, 0.02f);
        Assert.Equal(50, body.Object.Position.Y, 0.01f);
        Assert.Equal(20f / 60 / (2f / 6) * Calc.ToDegrees * 61 / 60, body.Object.Angles.Z, 0.5f);
    }

    [Fact]
    public void A_flat_body_can_change_its_kind()
    {
        Floor();
        var body = Box(new(0, 2, 0), settings: b => b.Kind = BodyKind.Kinematic);
        Steps(30);
        Assert.Equal(2, body.Object.Position.Y);
        body.Kind = BodyKind.Dynamic;
        Steps(120);
        Assert.Equal(0.5f, body.Object.Position.Y, 0.02f);
        body.Simulated = false;
        body.Object.Position = new(0, -3, 0);
        Steps(30);
        Assert.Equal(-3, body.Object.Position.Y);
        body.Object.Position = new(0, 3, 0);
        body.Velocity = new(1, 0);
        body.Simulated = true;
        Steps(30);
        Assert.Equal(0.5f, body.Object.Position.X, 0.02f);
        body.Kind = BodyKind.Kinematic;
        Assert.Equal(Vector2.Zero, body.Velocity);
        body.Velocity = new(0, 1);
        var from = body.Object.Position.Y;
        Steps(60);
        Assert.Equal(from + 1, body.Object.Position.Y, 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_body_that_the_game_moves_pushes_others(bool withBody)
    {
        Floor();
        var pushed = Box(new(0, 0.5f, 0));
        Steps(120);
        var wall = Wall(new(-2, 0.6f, 0), new(0.2f, 1));
        if (withBody) wall.Add<FlatBody>(b => b.Kind = BodyKind.Kinematic);
        for (var i = 0; i < 120; i++)
        {
            wall.Position += new Vector3(2 / 60f, 0, 0);
            World.Step();
        }
        Assert.InRange(pushed.Object.Position.X, wall.Position.X + 0.55f, wall.Position.X + 1.2f);
        Assert.Equal(0.5f, pushed.Object.Position.Y, 0.03f);
    }

    /// <summary>A thing lies on a slope. With the grip of ice it slides, and with more grip it stops again.</summary>
    [Fact]
    public void A_changed_grip_affects_things_that_already_touch()
    {
        Wall(default, new(60, 1), 1).Angles = new(0, 0, 20);
        var body = Box(new(-0.34f, 0.95f, 0), settings: b => b.Grip = 1);
        body.Object.Angles = new(0, 0, 20);
        Steps(120);
        Assert.True(body.Resting);
        body.Grip = 0;
        Steps(60);
        Assert.InRange(body.Velocity.Length(), 3, 3.5f);
        body.Grip = 1;
        Steps(180);
        Assert.True(body.Resting);
    }

    [Fact]
    public void Locked_axes_never_move()
    {
        Floor();
        var held = Box(new(0, 0.6f, 0), settings: b => (b.LockedMoves, b.LockedTurn) = (Axes.X, true));
        var hung = Box(new(0, 6, 0), settings: b => b.LockedMoves = Axes.X | Axes.Y);
        for (var i = 0; i < 5; i++) Box(new(0.3f * i, 2 + i * 2, 0), settings: b => b.Velocity = new(2, -5));
        Steps(200);
        Assert.Equal((0f, 0f), (held.Object.Position.X, held.Object.Angles.Z));
        Assert.Equal(new(0, 6, 0), hung.Object.Position);
        Assert.NotEqual(0, hung.Object.Angles.Z);
    }

    [Fact]
    public void Layers_that_do_not_meet_pass_through_each_other_also_when_that_changes()
    {
        Floor();
        var box = Box(new(0, 1, 0));
        Steps(60);
        Assert.True(box.Resting);
        Layers.Meet(0, 7, false);
        box.Object.Layer = 7;
        box.Velocity = new(0, 0.1f);
        Steps(60);
        Assert.True(box.Object.Position.Y < -2);
    }

    [Fact]
    public void Shapes_below_a_body_are_parts_of_it_and_grow_with_it()
    {
        Floor();
        var root = new SceneObject("dumbbell") { Position = new(0, 3, 0) };
        foreach (var side in new[] { -1, 1 })
            new SceneObject("end", root) { LocalPosition = new(side, 0, 0) }.Add<FlatBall>(b => b.Radius = 0.5f);
        var body = root.Add<FlatBody>();
        Steps(240);
        Assert.Equal(0.5f, root.Position.Y, 0.02f);
        root.LocalScale = new(2);
        Steps(240);
        Assert.Equal(1, root.Position.Y, 0.03f);
        Assert.True(body.Resting);
    }

    /// <summary>The game decides how a figure looks: it may face to the side or be mirrored while its body turns.</summary>
    [Fact]
    public void A_body_turns_in_the_plane_whatever_else_its_object_is_turned()
    {
        var plain = Box(default, settings: b => (b.Gravity, b.Spin, b.SpinDrag) = (false, 90, 0));
        var aside = Box(new(5, 0, 0), settings: b => (b.Gravity, b.Spin, b.SpinDrag) = (false, 90, 0));
        aside.Object.Angles = new(0, 180, 0);
        Steps(60);
        Assert.Equal(90, plain.Object.Angles.Z, 0.1f);
        Assert.Equal(Vector3.UnitY, Vector3.Round(-aside.Object.Right));
    }

    [Fact]
    public void The_same_throw_ends_in_the_same_place()
    {
        string Heap()
        {
            World.Clear();
            Floor();
            var all = Enumerable.Range(0, 60).Select(i => Box(new(World.Luck.Float(-2, 2), 1 + i * 0.4f, 0), 0.5f)).ToArray();
            Steps(600);
            return string.Join(' ', all.Select(b => b.Object.Position));
        }
        Assert.Equal(Heap(), Heap());
    }

    [Fact]
    public void Fast_things_stop_at_thin_walls()
    {
        foreach (var side in new[] { -1, 1 })
        {
            Wall(new(side * 3, 0, 0), new(0.05f, 6));
            Wall(new(0, side * 3, 0), new(6, 0.05f));
        }
        var o = new SceneObject("ball");
        o.Add<FlatBall>(b => b.Radius = 0.2f);
        var body = o.Add<FlatBody>();
        for (var i = 0; i < 2000; i++)
        {
            if (i % 7 == 0) body.Velocity = Vector2.Normalize(World.Luck.InCircle()) * 90;
            World.Step();
            Assert.True(MathF.Max(MathF.Abs(o.Position.X), MathF.Abs(o.Position.Y)) < 3, $"out at {o.Position} in step {i}");
        }
    }

    [Fact]
    public void Values_that_are_no_numbers_are_refused_and_logged()
    {
        Floor();
        var body = Box(new(0, 0.5f, 0));
        Steps(60);
        var place = body.Object.Position;
        Assert.Single(Lines(() => body.Velocity = new(float.NaN, 0)));
        Assert.Single(Lines(() =>
        {
            body.Object.Position = new(float.NaN, 0, 0);
            Steps(30);
        }));
        Assert.Equal(place.Y, body.Object.Position.Y, 0.01f);
        Assert.Equal(place.X, body.Object.Position.X, 0.01f);
    }
}
