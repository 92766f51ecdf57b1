namespace Engine.Tests.Motions;

/// <summary>What games rely on when they move things.</summary>
public class TweenTests : WorldTest
{
    readonly SceneObject ball;
    public TweenTests() => ball = new("ball");

    static void Near(Vector3 expected, Vector3 actual) => Assert.True((expected - actual).Length() < 1e-3f, $"expected {expected}, was {actual}");

    [Fact]
    public void A_motion_ends_in_time_at_the_exact_place_and_calls_back_once()
    {
        var told = 0;
        var tween = ball.MoveTo(new(5, 1, 0), 0.5f).Then(() => told++);
        Steps(29);
        Assert.True(tween.Running && told == 0);
        Assert.InRange(ball.Position.X, 4.9f, 5f);  // exponential out: it is nearly there early
        Steps(2);
        Assert.Equal((new Vector3(5, 1, 0), 1, false), (ball.Position, told, tween.Running));
        Steps(60);
        Assert.Equal(1, told);
    }

    [Fact]
    public void Every_ease_begins_at_0_and_ends_at_1()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (ease.At(0), ease.At(1)));
            Assert.True(MathF.Abs(ease.At(0.001f)) < 0.05f && MathF.Abs(ease.At(0.999f) - 1) < 0.05f, $"{ease} jumps");
        }
        Assert.True(Ease.BackOut.At(0.7f) > 1 && Ease.BackIn.At(0.3f) < 0);
        Assert.Equal(0.5f, Ease.SineBoth.At(0.5f), 5);
    }

    [Fact]
    public void Relative_motions_add_up_from_where_the_thing_stands_after_the_delay()
    {
        ball.MoveBy(new(0, 2, 0), 1).Delay(1).Ease(Ease.Linear);
        ball.TurnBy(new(0, 0, 720), 2).Ease(Ease.Linear);
        ball.ScaleBy(new(0.5f, 0, 0), 1);
        World.Step(0.5f);
        ball.Position = new(3, 10, 0);
        World.Step(0.75f);
        Near(new(3, 10.5f, 0), ball.Position);
        Assert.Equal(90, ball.LocalAngles.Z, 0.01f);
        World.Step(1);
        Near(new(3, 12, 0), ball.Position);
        Near(new(1.5f, 1, 1), ball.LocalScale);
    }

    [Fact]
    public void One_axis_leaves_the_others_alone()
    {
        ball.MoveX(4, 1).Ease(Ease.Linear);
        ball.MoveY(2, 1).Ease(Ease.Linear);
        ball.MoveX(8, 2).Ease(Ease.Linear);  // the one that starts later wins
        World.Step(0);
        World.Step(1);
        Near(new(4, 2, 0), ball.Position);
        World.Step(1);
        Near(new(8, 2, 0), ball.Position);
    }

    [Fact]
    public void Loops_go_back_and_forth_and_end_at_the_right_place()
    {
        var told = false;
        ball.MoveX(1, 1).Ease(Ease.Linear).Loop(back: true, times: 2).Then(() => told = true);
        var turning = new SceneObject("wheel");
        turning.TurnBy(new(0, 0, 360), 1).Ease(Ease.Linear).Loop();
        World.Step(1.25f);
        Assert.Equal(0.75f, ball.Position.X, 0.001f);
        Assert.Equal(90, turning.LocalAngles.Z, 0.01f);
        World.Step(2.5f);
        Assert.False(told);
        World.Step(0.5f);
        Assert.True(told && ball.Position == Vector3.Zero);
        Assert.Equal(1, Tweens.Count);
    }

    [Fact]
    public void Stopping_leaves_things_where_they_are_without_a_callback()
    {
        ball.MoveX(1, 1).Ease(Ease.Linear).Then(() => Assert.Fail("told"));
        ball.Value(0, 1, 1, v => Assert.True(v < 0.6f)).Ease(Ease.Linear);
        World.Step(0.5f);
        ball.StopMotion();
        World.Step(1);
        Assert.Equal(0.5f, ball.Position.X, 0.001f);

        ball.MoveX(1, 1).Then(() => Assert.Fail("told"));
        ball.Destroy();
        World.Step(2);
        Assert.Equal((0, 0), (Tweens.Count, Log.Errors));
    }

    [Fact]
    public void A_callback_may_start_the_next_motion_and_a_failing_one_is_logged()
    {
        var rounds = 0;
        void Again() { if (++rounds < 5) ball.MoveX(rounds, 0).Then(Again); }
        Again();
        for (var frame = 2; frame <= 5; frame++)
        {
            World.Step();
            Assert.Equal(frame, rounds);  // nothing ends in the frame in which it began
        }
        ball.Value(0, 1, 1, _ => throw new InvalidOperationException("on purpose"));
        Assert.Contains("/ball", Assert.Single(Lines(() => Steps(3))));
    }

    [Fact]
    public void Jolts_swing_on_top_of_everything_and_leave_no_trace()
    {
        var child = new SceneObject("child", ball) { LocalPosition = new(1, 0, 0) };
        var (most, far) = (0f, 0f);
        for (var tap = 0; tap < 20; tap++)
        {
            ball.Punch(0.3f, 0.5f);
            ball.Shake(new(10, 0, 0));
            ball.ShakeTurn(new(0, 0, 20));
            for (var i = 0; i < 4; i++)
            {
                World.Step();
                most = MathF.Max(most, ball.Matrix.GetDeterminant());
                far = MathF.Max(far, MathF.Abs(child.Position.X - 1));
            }
        }
        Assert.True(most > 1.2f && far > 3);
        Assert.Equal((Vector3.Zero, Vector3.One, Quaternion.Identity), (ball.Position, ball.LocalScale, ball.Turn));
        ball.ScaleTo(3, 0.2f);
        ball.PunchMove(new(1, 0, 0), 100);
        Steps(60);
        ball.StopMotion();
        Assert.Equal((new Vector3(3), new Vector3(3, 0, 0)), (ball.LocalScale, child.Position));
    }

    [Fact]
    public void A_stopped_clock_stops_motions_except_in_real_time_and_a_speed_sets_the_duration()
    {
        var other = new SceneObject("other");
        ball.MoveX(10, 1).Ease(Ease.Linear).Speed(5);
        other.MoveX(10, 1).Ease(Ease.Linear).RealTime();
        Clock.Scale = 0;
        World.Step(0.5f);
        Assert.Equal((0, 5), (ball.Position.X, other.Position.X));
        Clock.Scale = 1;
        World.Step(1);
        Assert.Equal(5, ball.Position.X, 0.001f);
    }

    [Fact]
    public void Colours_groups_and_boxes_move_too()
    {
        var sprite = ball.Add<Sprite>(s => s.Tint = new(1, 0, 0));
        ball.TintTo(new(0, 1, 0), 1).Ease(Ease.Linear);
        ball.FadeTo(0.5f, 1).Ease(Ease.Linear);
        var panel = new SceneObject("panel", new SceneObject("canvas").Add<Canvas>().Object);
        panel.Add<Image>();
        var group = panel.Add<Group>();
        var box = panel.Get<Box>()!.Pin(0, 1, 10, 20);
        panel.FadeTo(0);
        box.SlideTo(new(110, 20)).Ease(Ease.Linear).Speed(50);
        World.Step(0);
        World.Step(1);
        Assert.Equal((new Color(0, 1, 0, 0.5f), 0f, new Vector2(60, 20)), (sprite.Tint, group.Alpha, box.Anchored));
    }

    [Fact]
    public void Thousands_run_without_garbage()
    {
        for (var i = 0; i < 5000; i++)
        {
            var o = new SceneObject("o");
            o.MoveTo(new(i, 1, 0), 100).Loop(back: true);
            o.TurnBy(new(0, 0, 360), 3).Loop();
        }
        Steps(3);
        Assert.InRange(Allocated(10), 0, 2000);
    }
}
