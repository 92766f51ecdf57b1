using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Input.Positions;

namespace Game.Tests.Characters;

/// <summary>After a hand has let him go, he has again what he held and stands again where he stood.</summary>
public sealed class BringBackTests : GameTest
{
    readonly CharacterBehaviorController friend;
    readonly CharacterAnimationController runner;

    public BringBackTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 4)]);
        var friend = Cast.Zimble.Create();
        (this.friend, runner) = (friend.Get<CharacterBehaviorController>()!, friend.Get<CharacterAnimationController>()!);
        Steps(2);
    }

    static ActiveObjectBehaviorController Apple(Vector3 place)
    {
        var apple = new SceneObject("Apple") { Position = place };
        apple.Add<Body>(b => (b.Kind, b.Gravity) = (BodyKind.Kinematic, false));
        apple.Add<BallShape>(b => b.Radius = 0.05f);
        apple.Add<InteractPositionSmallObject>(i => i.HoldType = HoldTypeEnum.OneHanded);
        apple.Add<ActiveObjectAnimationController>();
        return apple.Add<ActiveObjectBehaviorController>();
    }

    [Fact]
    public void He_takes_a_thing_into_his_hand_and_lets_it_fall_for_something_else()
    {
        var (apple, taken) = (Apple(new(0.1f, 0.3f, 0.3f)), 0);
        _ = new ActionTakeItem(runner, apple, () => taken++);
        Steps(120);
        Assert.Equal((1, apple), (taken, runner.CarryingItem));
        Assert.Same(friend.Object.Get<CharacterPivot>()!.RightHand, apple.Object.Parent);
        Assert.True(apple.Object.LocalPosition.Length() < 0.03f);
        _ = new ActionCry(runner, null, null, CryStateEnum.Sobbing);
        Steps(3);
        Assert.Equal((null, null, BodyKind.Dynamic), (runner.CarryingItem, apple.Object.Parent, apple.Object.Get<Body>()!.Kind));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void He_takes_a_thing_from_a_table_without_walking_into_it(bool again)
    {
        var (apple, nearest) = (Apple(new(-1, 0.5f, 0)), 9f);
        new SceneObject("Table") { Position = new(-1, 0, 0) }.Add<WalkObstacle>(o => o.Radius = 0.3f);
        Steps(2);
        if (again)
        {
            friend.SavedState.CarryingItem = apple;
            friend.ChangeState(CharacterStateEnum.Unavailable);
            friend.Object.Get<BreakCharacterController>()!.RestoreSavedState();
        }
        else _ = new CharacterCommandTakeItem(friend, apple);
        for (var i = 0; i < 60 * 12 && runner.CarryingItem is null; i++)
        {
            Steps(1);
            nearest = MathF.Min(nearest, Vector3.Distance(friend.Object.Position, new(-1, 0, 0)));
        }
        Assert.Equal(apple, runner.CarryingItem);
        Assert.InRange(nearest, 0.25f, 0.6f);
    }

    /// <summary>He doesn't fetch a thing that has rolled to a place where he can't walk, and takes one from a table with his feet on the floor.</summary>
    [Theory, InlineData(-1, 0, true), InlineData(-30, 0, false), InlineData(-1, 0.5f, true)]
    public void He_fetches_what_he_held_before_he_goes_back(float x, float y, bool fetched)
    {
        var (apple, highest) = (Apple(new(x, y, 0.4f)), 0f);
        (friend.SavedState.CarryingItem, friend.SavedState.Position) = (apple, new(1, 0, 0));
        friend.ChangeState(CharacterStateEnum.Unavailable);
        friend.Object.Get<BreakCharacterController>()!.RestoreSavedState();
        for (var i = 0; i < 60 * 12 && friend.State != CharacterStateEnum.Available; i++)
        {
            Steps(1);
            highest = MathF.Max(highest, friend.Object.Position.Y);
        }
        Assert.Equal((CharacterStateEnum.Available, fetched ? apple : null), (friend.State, runner.CarryingItem));
        Assert.Equal(0, highest, 0.01f);
        Assert.Equal(1, friend.Object.Position.X, 0.1f);
    }

    [Fact]
    public void He_goes_back_to_the_edge_of_the_screen_by_the_shorter_way()
    {
        FrustumPoint Mark(string name, FrustumSide side, float x, float y)
        {
            var point = new SceneObject(name) { Position = new(x, y, 0) }.Add<FrustumPoint>();
            (point.frustumSide, point.placeOnFrustum) = (side, false);
            return point;
        }
        var sides = new SceneObject("Sides").Add<FrustumSidesService>(s =>
        {
            (s.bottomLeft, s.bottomRight) = (Mark("bottomLeft", FrustumSide.Bottom, -1.5f, 0), Mark("bottomRight", FrustumSide.Bottom, 1.5f, 0));
            (s.leftBottom, s.leftTop) = (Mark("leftBottom", FrustumSide.Left, -2, 0.5f), Mark("leftTop", FrustumSide.Left, -2, 2));
            (s.topLeft, s.topRight) = (Mark("topLeft", FrustumSide.Top, -1.5f, 2.5f), Mark("topRight", FrustumSide.Top, 1.5f, 2.5f));
            (s.rightBottom, s.rightTop) = (Mark("rightBottom", FrustumSide.Right, 2, 0.5f), Mark("rightTop", FrustumSide.Right, 2, 2));
        });
        var perch = Mark("Perch", FrustumSide.Left, -2, 1.2f);
        Assert.Equal("bottomLeft, leftBottom, Perch", string.Join(", ", sides.GetFullPath(friend, perch).Select(p => p.Object.Name)));
        Assert.Equal("bottomLeft, leftBottom, leftTop, topLeft", string.Join(", ", sides.GetPath(sides.topLeft, FrustumSide.Bottom, clockwise: true).Select(p => p.Object.Name)));

        friend.SavedState.FrustumPosition = perch;
        friend.ChangeState(CharacterStateEnum.Unavailable);
        friend.Object.Get<BreakCharacterController>()!.RestoreSavedState();
        Until(() => friend.State == CharacterStateEnum.Available, 20);
        Assert.Equal((CharacterStateEnum.Available, FrustumSide.Left), (friend.State, runner.ScreenSide));
        Assert.True(Vector3.Distance(perch.Object.Position, friend.Object.Position) < 0.1f);
    }
}
