/*
 * Checks the components that bend an arm towards a goal, keep a hand out of a body and turn a
 * chain towards a target. The constructor builds an arm of two parts, each 0.5 long, and each test
 * adds the component it needs to the body and moves the goal. Positions are compared in the world,
 * where the turned body mirrors x and z.
 */
namespace Engine.Tests.Animation;

/// <summary>Arms that reach, legs that stand, heads that look.</summary>
public sealed class LimbTests : WorldTest
{
    readonly SceneObject body, hand, goal;

    public LimbTests()
    {
        // Turned by 180 degrees, so the shoulder at local x 0.2 is at (-0.2, 2, 0) in the world,
        // and the hanging hand is 1 below it.
        body = new("Body") { Position = new(0, 2, 0), Angles = new(0, 180, 0) };
        goal = new("Goal");
        var upper = new SceneObject("Upper", body) { LocalPosition = new(0.2f, 0, 0) };
        var lower = new SceneObject("Lower", upper) { LocalPosition = new(0, -0.5f, 0) };
        hand = new SceneObject("Hand", lower) { LocalPosition = new(0, -0.5f, 0) };
    }

    /// <summary>
    /// Measured from the shoulder, the goals are about 0.88, 0.9, 1.2 and 3 away. The arm reaches 1
    /// times stretch, so 1.25 is enough for the third, and the last is missed by 3 - 1 = 2.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 1.4f, -0.4f, 1, 0)]
    [InlineData(-0.2f, 2.9f, 0, 1, 0)]
    [InlineData(-0.2f, 2 - 1.2f, 0, 1.25f, 0)]
    [InlineData(-0.2f, 5, 0, 1, 2)]
    public void The_hand_reaches_its_goal_if_the_arm_is_long_enough(float x, float y, float z, float stretch, float missing)
    {
        goal.Position = new(x, y, z);
        body.Add<Limb>(l => (l.End, l.Goal, l.Stretch) = (hand, goal, stretch));
        Steps(30);
        Assert.Equal(missing, (hand.Position - goal.Position).Length(), 0.01f);
        // Without an active goal the arm goes back to the pose in which it was built.
        goal.Active = false;
        Steps(2);
        Assert.Equal(new Vector3(-0.2f, 1, 0), hand.Position, (a, b) => (a - b).Length() < 1e-3f);
    }

    [Fact]
    public void The_elbow_points_where_it_should()
    {
        goal.Position = new(-0.2f, 1.3f, 0);
        body.Add<Limb>(l => (l.End, l.Goal, l.Bend) = (hand, goal, Vector3.UnitZ));
        // The goal is 0.7 below the shoulder. Two parts of 0.5 then put the elbow about 0.36 to
        // the side, since 0.35² + 0.36² is about 0.5².
        Steps(1);
        // The body faces -z, so the elbow points there too.
        Assert.InRange(hand.Parent!.Position.Z, -0.5f, -0.2f);
    }

    [Fact]
    public void The_hand_stays_where_it_may_be()
    {
        goal.Position = new(-0.2f, 1.1f, 0);
        body.Add<Limb>(l => (l.End, l.Goal, l.Allowed) = (hand, goal, point => point with { Y = MathF.Max(point.Y, 1.5f) }));
        Steps(1);
        Assert.Equal(1.5f, hand.Position.Y, 0.01f);
    }

    /// <summary>The same clip must fit a slim body and a round one.</summary>
    [Fact]
    public void Hands_lie_on_the_belly_and_not_in_it()
    {
        var lower = hand.Parent!;
        goal.Position = new(0, 1.5f, -0.1f);
        body.Add<Limb>(l => (l.End, l.Goal) = (hand, goal));
        // The ball's centre is at (0, 1.5, 0) in the world and the goal only 0.1 in front of it,
        // so well inside. The hand must stop at 0.4 + 0.05 = 0.45 from the centre, on the front
        // side.
        var bulk = body.Add<Bulk>(b => b.Distance = 0.05f).Ball(body, new(0, -0.5f, 0), new(0.4f)).KeepOut(hand, 0.1f, Vector3.UnitX);
        Steps(30);
        Assert.Equal(0.45f, (hand.Position - new Vector3(0, 1.5f, 0)).Length(), 0.01f);
        Assert.True(hand.Position.Z < -0.2f);
        // The hand has to go round a belly that is too big for the arm. The arm gets longer for that, but not more and more.
        bulk.Ball(body, new(0, -0.5f, 0), new(1.2f));
        Steps(60);
        // The local position of Lower is the length of the upper arm, which was built as 0.5.
        Assert.InRange(lower.LocalPosition.Length(), 0.5f, 0.7f);
    }

    [Fact]
    public void A_chain_looks_at_a_thing_together_and_back_again()
    {
        var head = new SceneObject("Head", body);
        var eye = new SceneObject("Eye", head);
        // At the height of the body and 45 degrees to its side. The head takes half of that, 22.5,
        // and the eye the rest, so that it looks straight at the goal. Angles are subtracted from
        // 180 because the body is turned that far.
        goal.Position = new(3, 2, -3);
        var gaze = body.Add<Gaze>(g => g.Follow(head, 0.5f).Follow(eye, 1, 40, 0.05f));
        gaze.Target = goal;
        Steps(90);
        Assert.Equal(22.5f, 180 - head.Angles.Y, 0.5f);
        Assert.Equal(45, 180 - eye.Angles.Y, 0.5f);
        gaze.Target = null;
        Steps(90);
        Assert.Equal(180, eye.Angles.Y, 0.1f);
    }
}
