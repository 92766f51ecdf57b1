using Game.Characters.Friends;

namespace Game.Tests.Animation;

/// <summary>Where jumps lead, how high, and how long they last.</summary>
public sealed class JumpTests : GameTest
{
    readonly CharacterAnimationController friend;
    int done;

    public JumpTests()
    {
        friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        // Metres a second, metres, seconds.
        friend.Object.Get<CharacterPivot>()!.JumpSettings =
        [
            Way(JumpTypeEnum.Salto, 2, 0.5f, 0, 0.3f), Way(JumpTypeEnum.Fly, 2, 0.5f, 2, 0), Way(JumpTypeEnum.InPlace, 2, 0.5f, 1, 0), Way(JumpTypeEnum.SittingDown, 2, 0.5f, 0, 0)
        ];
        Steps(2);
    }

    static JumpSettings Way(JumpTypeEnum way, float speed, float height, float leastTime, float landsBefore) => new(way, (int)way, speed, height, leastTime, landsBefore, EffectName.JumpOnFloor);

    /// <summary>How long he is in the air, and how high he gets over the straight way.</summary>
    (float Air, float Top) Watch(Func<ActionBase> jump, Vector3 target)
    {
        var (start, air, top) = (friend.Object.Position, 0f, 0f);
        jump();
        for (var i = 0; i < 400 && done == 0; i++)
        {
            var before = friend.Object.Position;
            Steps(1);
            var now = friend.Object.Position;
            if (now != before) air += 1 / 60f;
            var way = target.X == start.X ? 0 : (now.X - start.X) / (target.X - start.X);
            top = MathF.Max(top, now.Y - Calc.Lerp(start.Y, target.Y, way));
        }
        Steps(60);
        Assert.Equal(1, done);
        Assert.True(Vector3.Distance(friend.Object.Position, target) < 1e-3f, $"{friend.Object.Position}");
        return (air, top);
    }

    [Theory]
    [InlineData(JumpTypeEnum.Salto, 3, 0, 1.5f, 0.5f)]
    [InlineData(JumpTypeEnum.Salto, 3, 4, 2.5f, 4.5f)]
    [InlineData(JumpTypeEnum.Salto, 0, 0, 0, 0)]
    [InlineData(JumpTypeEnum.InPlace, 0, 0, 1, 0.5f)]
    // He has no settings for this way of jumping, so he stays on the ground.
    [InlineData(JumpTypeEnum.Left, 3, 0, 1.5f, 0)]
    public void A_jump_is_an_arc(JumpTypeEnum way, float x, float y, float air, float top)
    {
        var target = new Vector3(x, y, 0);
        var seen = Watch(() => new ActionJump(friend, target, () => done++, jumpType: way), target);
        Assert.Equal((air, top), (MathF.Round(seen.Air, 1), MathF.Round(seen.Top, 1)));
    }

    [Fact]
    public void Jumps_that_begin_in_the_air_lead_back_to_the_ground()
    {
        var top = 0f;
        for (var i = 0; i < 20; i++)
        {
            _ = new ActionJump(friend, friend.Object.Position with { Y = 0 } + Vector3.UnitX, () => done++);
            for (var frame = 0; frame < 25; frame++)
            {
                Steps(1);
                top = MathF.Max(top, friend.Object.Position.Y);
            }
        }
        Assert.InRange(top, 0.4f, 2.5f);
    }

    /// <summary>The landing of the first jump, which the animator ends later, isn't the end of the second one.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_jump_that_interrupts_another_one_in_the_air_arrives(bool gesture)
    {
        var target = new Vector3(1, 0, 0);
        _ = new ActionJump(friend, new(0, 0, 2));
        while (friend.Object.Position.Y < 0.4f) Steps(1);
        if (gesture) _ = new ActionHandsIdle(friend);
        Watch(() => new ActionJump(friend, target, () => done++), target);
    }

    [Fact]
    public void A_route_is_followed_under_its_ceiling()
    {
        var end = new Vector3(1, 0, 1);
        var (air, top) = Watch(() => new ActionJumpInAir(friend, [new(1, 0, 0), end], () => done++, maxH: 0.2f), end);
        Assert.Equal((1f, 0.2f), (MathF.Round(air, 1), MathF.Round(top, 1)));
        done = 0;
        Watch(() => new ActionJumpInAir(friend, null, () => done++), end);
    }

    [Fact]
    public void A_gesture_in_the_air_does_not_leave_him_there()
    {
        _ = new ActionJump(friend, new(3, 0, 0));
        Until(() => friend.Object.Position.Y >= 0.3f, 2);
        _ = new ActionGesture(friend, GestureTypeEnum.Hello);
        Steps(120);
        Assert.True(friend.Object.Position.Y < 0.1f);
    }

    /// <summary>After an interrupted jump from a box the friend can be touched again, however early the interruption comes.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(200)]
    public void A_finger_finds_him_after_a_jump_from_a_box(int frames)
    {
        var box = new SceneObject("Box") { Position = new(0, 0, 2) };
        _ = new ActionJumpFromBox(friend, box, new(1, 0, 0), () => done++);
        Steps(frames);
        if (frames == 20) Assert.All(friend.Object.All<Collider>(), c => Assert.False(c.Enabled));
        _ = new ActionIdle(friend);
        Steps(2);
        Assert.All(friend.Object.All<Collider>(), c => Assert.True(c.Enabled));
        if (frames == 200) Assert.Equal((1, 1f, 2f), (done, MathF.Round(friend.Object.Position.X, 3), friend.Object.Position.Z));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1.8f)]
    public void A_thrown_thing_arrives_once(bool letGo, float seconds)
    {
        var (ball, hand) = (new SceneObject("Ball"), new SceneObject("Hand") { Position = new(4, 0, 0) });
        ball.Add<BallShape>(b => b.Radius = 0.1f);
        ball.Add<Body>(b => b.Gravity = false);
        var (top, at, start) = (0f, 0f, Clock.Now);
        _ = new ActionParabolaFly(ball.Add<ActiveObjectAnimationController>(), hand, 2, 1, () => (done, at) = (done + 1, (float)(Clock.Now - start)), setKinematicOnEnd: letGo, setParentOnEnd: !letGo);
        for (var i = 0; i < 180; i++)
        {
            Steps(1);
            if (done == 0) top = MathF.Max(top, ball.Position.Y);
        }
        Assert.Equal((1, seconds, 1f), (done, MathF.Round(at, 1), MathF.Round(top, 1)));
        Assert.Equal((letGo ? null : hand, letGo), (ball.Parent, ball.Get<Body>()!.Kind == BodyKind.Dynamic));
    }
}
