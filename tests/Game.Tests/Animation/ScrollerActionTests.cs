using Game.Characters.Friends;

namespace Game.Tests.Animation;

/// <summary>How somebody runs, jumps and falls on the spot while a game moves the world past him.</summary>
public sealed class ScrollerActionTests : GameTest, IScrollerGameController
{
    readonly CharacterAnimationController friend;
    float speed, way;
    int done, cancelled;

    public ScrollerActionTests()
    {
        friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        Steps(2);
        _ = new ActionScrollerGameStart(friend, () => done++);
        Steps(2);
        Assert.Equal(1, done);
        done = 0;
    }

    void IScrollerGameController.Move(float distance) => way += distance;
    float IScrollerGameController.GetCurrentSpeed() => speed;

    [Theory]
    [InlineData(-1, "RunnerBack", 1)]
    [InlineData(0, "RunnerSpot", 1)]
    [InlineData(0.5f, "RunnerSlow", 0.5f)]
    [InlineData(1.5f, "RunnerRun", 0.8f)]
    [InlineData(2.5f, "RunnerFast", 0.85f)]
    [InlineData(6, "RunnerFast", 1)]
    public void His_legs_go_as_fast_as_the_world(float speed, string state, float pace)
    {
        this.speed = speed;
        _ = new ActionScrollerRun(friend, this);
        Steps(10);
        Assert.Equal((state, pace), (friend.Animator.State(), MathF.Round(friend.Animator.Number(AnimatorNames.ScrollerGameRunSpeed), 3)));
    }

    [Fact]
    public void He_runs_on_after_something_else_has_made_him_stand_about()
    {
        _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.None, null, null, true);
        Steps(10);
        _ = new ActionScrollerRun(friend);
        Steps(10);
        Assert.Equal("RunnerRun", friend.Animator.State());
    }

    [Theory]
    [InlineData(true, 1.5f, 1)]
    [InlineData(false, 1.5f, 0)]
    public void He_lands_when_his_arc_ends(bool high, float seconds, float height)
    {
        var (top, landed, frames) = (0f, 0f, 0);
        if (high) _ = new ActionScrollerJumpParabolic(friend, () => done++, null, Land, jumpTime: 0.9f);
        else _ = new ActionScrollerJump(friend, () => done++, null, Land, jumpTime: 0.9f);
        for (; done == 0 && frames < 200; frames++)
        {
            Steps(1);
            top = MathF.Max(top, friend.Object.Position.Y);
        }
        Assert.Equal((seconds, height), (MathF.Round(frames / 60f, 1), MathF.Round(top, 1)));
        Assert.InRange(landed, 0, 0.1f);
        Assert.Equal(0, friend.Object.Position.Y);

        void Land() => landed = friend.Object.Position.Y;
    }

    [Fact]
    public void A_jump_out_of_a_landing_ends_with_its_own()
    {
        _ = new ActionScrollerJump(friend, null, () => cancelled++);
        while (friend.Animator.State() != "RunnerLand") Steps(1);
        _ = new ActionScrollerJump(friend, () => done++, jumpTime: 1);
        Steps(60);
        Assert.Equal((0, 1), (done, cancelled));
        Steps(60);
        Assert.Equal(1, done);
    }

    [Fact]
    public void The_world_slides_on_until_he_lies()
    {
        var stars = new SceneObject("Stars") { Active = false };
        friend.Object.Position = new(0, 0.3f, 0);
        _ = new ActionScrollerFall(friend, this, default, () => done++, () => cancelled++, fallEffect: stars);
        Steps(20);
        Assert.True(stars.Active);
        Assert.InRange(way, 0.6f, 0.8f);
        Steps(60);
        var slid = way;
        Steps(60);
        Assert.Equal((1, 0, slid, 0f, false), (done, cancelled, way, friend.Object.Position.Y, stars.Active));
        _ = new ActionScrollerFallBack(friend, this, () => done++, () => cancelled++);
        Steps(10);
        _ = new ActionScrollerIdle(friend);
        Steps(200);
        Assert.Equal((1, 1, slid), (done, cancelled, way));
    }

    [Fact]
    public void He_leans_into_his_new_lane_and_tells_when_he_is_there()
    {
        _ = new ActionRunnerRun(friend, new(0.05f, 0, 0), 1, () => done++);
        Assert.Equal(1, done);
        _ = new ActionRunnerRun(friend, new(-1, 0, 0), 2, () => done++);
        Steps(20);
        Assert.Equal((1, -30), (done, (int)MathF.Round(Calc.AngleBetween(0, friend.Object.Angles.Y))));
        Steps(20);
        Assert.Equal((2, 0), (done, (int)MathF.Round(friend.Object.Angles.Y)));
    }
}
