using Game.Characters.Friends;
using Game.Characters.Walls;

namespace Game.Tests.Characters;

/// <summary>A friend looks in from behind an edge of the picture.</summary>
public sealed class PeekTests : GameTest
{
    static readonly Vector3 Place = new(0.5f, 1, 0);

    readonly CharacterAnimationController friend;
    int done, cancelled;

    public PeekTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Eye").Add<Camera>(c => c.Object.Position = new(0, 1, -5));
        friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        Steps(2);
    }

    bool EyesOn => friend.Object.Get<CharacterPivot>()!.Eyes!.Enabled;

    void Peek(FrustumSide side) => _ = new ActionLookOutOfScreen(friend, side, Place, () => done++, () => cancelled++);

    [Theory]
    [InlineData(FrustumSide.Bottom, 0), InlineData(FrustumSide.Top, 180), InlineData(FrustumSide.Left, 0), InlineData(FrustumSide.Right, 0)]
    public void He_comes_looks_at_the_child_and_hides(FrustumSide side, float roll)
    {
        Peek(side);
        Steps(100);
        Assert.Equal((1, Place, false), (done, friend.Object.Position, EyesOn));
        Assert.Equal(roll, friend.Object.Angles.Z, 1f);
        Assert.True(Vector3.Dot(friend.Object.Forward, -Vector3.UnitZ) > 0.9f);
        var hidden = 0;
        _ = new ActionHideOutOfScreen(friend, () => hidden++);
        Steps(60);
        Assert.Equal((1, 0, true), (hidden, cancelled, EyesOn));
        Assert.True(friend.Object.Position.X < -900);
    }

    [Fact]
    public void Who_lies_at_the_side_has_his_feet_on_it()
    {
        friend.Object.Get<CharacterPivot>()!.RotateOnLookOutOfScreen = true;
        Peek(FrustumSide.Left);
        Steps(3);
        Assert.True(friend.Object.Up.X > 0.9f);
    }

    [Theory, InlineData(FrustumSide.Left, 0), InlineData(FrustumSide.Top, 1)]
    public void A_second_peek_cancels_only_one_from_another_side(FrustumSide second, int cancelled)
    {
        Peek(FrustumSide.Left);
        Steps(100);
        Peek(second);
        Steps(100);
        Assert.Equal((2, cancelled), (done, this.cancelled));
    }

    [Fact]
    public void Whatever_else_takes_him_ends_the_peek()
    {
        Peek(FrustumSide.Bottom);
        Steps(100);
        _ = new ActionLookOutOfScreenSecondStage(friend);
        Steps(100);
        _ = new ActionIdle(friend);
        Steps(2);
        Assert.Equal((true, false), (EyesOn, friend.Animator.Flag(AnimatorNames.IsLookingOutOfScreen)));
    }

    [Fact]
    public void Called_off_before_it_begins_the_quick_one_leaves_him_as_he_stands()
    {
        friend.Object.Angles = new(0, 90, 0);
        new ActionLookOutOfScreenZoraraDadi(friend, FrustumSide.Top, new("Place")).Cancel();
        Assert.True(friend.Object.Forward.X > 0.9f);
    }

    [Fact]
    public void The_quick_one_goes_with_its_place_and_ends_by_itself()
    {
        var (place, before) = (new SceneObject("Place") { Position = Place }, friend.Object.Turn);
        _ = new ActionLookOutOfScreenZoraraDadi(friend, FrustumSide.Top, place, () => done++);
        Steps(30);
        place.Position = new(0, 2, 0);
        Steps(2);
        Assert.Equal((0, place.Position), (done, friend.Object.Position));
        Steps(240);
        Assert.Equal((1, before), (done, friend.Object.Turn));
    }
}
