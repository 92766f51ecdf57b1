/*
 * Checks how shots steer the camera: which one wins, how the camera glides between them, and how a
 * shot follows a runner. A fresh camera is made for each test, and At places shots so that the
 * camera's X tells which shot is in use.
 */
namespace Engine.Tests.Drawing;

public class ShotTests : WorldTest
{
    readonly Camera eye;

    public ShotTests() => eye = new SceneObject("eye").Add<Camera>(c => c.Flat = true);

    /// <summary>
    /// The height is x + 1, so a shot can be known by its height as well as its place.
    /// </summary>
    static Shot At(float x, int priority = 0, SceneObject? under = null, string name = "shot") =>
        new SceneObject(name, under) { LocalPosition = new(x, 0, -10) }.Add<Shot>(s => { s.Priority = priority; s.FlatHeight = x + 1; });

    float X => eye.Object.Position.X;

    [Fact]
    public void The_shot_with_the_highest_priority_is_used_or_the_latest_of_equal_ones()
    {
        var low = At(1);
        var high = At(2, 5);
        Steps(1);
        Assert.Equal(2, X);
        high.Enabled = false;
        Steps(61);
        Assert.Equal(1, X, 0.001);
        // Its priority equals that of low, but it is newer and wins; Take below makes low the
        // latest again.
        At(3).BlendTime = 0;
        Steps(1);
        Assert.Equal(3, X);
        low.Take(0);
        Steps(1);
        Assert.Equal(1, X);
    }

    [Fact]
    public void The_camera_glides_from_shot_to_shot_and_changes_its_height_too()
    {
        At(0);
        Steps(1);
        At(10, 1).BlendTime = 0.5f;
        // Half of the 0.5 seconds at 60 steps a second: X is midway between 0 and 10, the height
        // between 1 and 11.
        Steps(15);
        Assert.Equal(5, X, 0.3);
        Assert.Equal(6, eye.FlatHeight, 0.3);
        Steps(16);
        Assert.Equal((10, 11), (X, eye.FlatHeight));
    }

    [Fact]
    public void A_shot_follows_at_its_distance_and_stays_in_its_part_of_the_world()
    {
        var runner = new SceneObject("runner");
        var shot = At(2);
        (shot.Follow, shot.FlatHeight, shot.FollowTime) = (runner, 9, 0.5f);
        Steps(1);
        Assert.Equal(2, X);
        runner.Position = new(100, 0, 0);
        Steps(15);
        Assert.InRange(X, 80, 101);
        Steps(30);
        // The shot began 2 to the right of the runner and keeps that distance: 100 + 2.
        Assert.Equal(102, X, 0.2);
        shot.Within = new(0, -10, 50, 20);
        Steps(120);
        // At height 9 the 16:9 screen is 16 wide, so the middle stays 8 inside the right edge at
        // 50.
        Assert.Equal(50 - 8, X, 0.01);
    }

    [Fact]
    public void A_set_finds_its_shots_by_name_and_an_animator_can_choose_them()
    {
        var home = new SceneObject("set");
        At(1, under: home, name: "Static");
        At(2, under: home, name: "ZoomIn");
        var set = home.Add<ShotSet>(s => s.BlendTime = 0);
        Steps(1);
        Assert.Equal((1, "Static"), (X, set.Current));
        Assert.True(set.Take("ZoomIn"));
        Assert.False(set.Take("Nowhere"));
        Steps(1);
        Assert.Equal((2, "ZoomIn"), (X, set.Current));
        var animator = home.Add<Animator>(a => a.Plan = new AnimatorPlan("shots").Triggers("Static", "ZoomIn").State("Static").Enter("Static").State("ZoomIn").Enter("ZoomIn"));
        // The animator begins in its first state, which brings the camera back from ZoomIn to
        // Static.
        Steps(2);
        Assert.Equal(1, X);
        animator.Fire("ZoomIn");
        Steps(1);
        Assert.Equal(2, X);
    }
}
