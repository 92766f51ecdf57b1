using Game.Characters.Friends;
using Game.Characters.Walls;
using Vorn.Loop;

namespace Game.Tests.Characters;

/// <summary>A friend looks in from behind an edge of the picture.</summary>
public sealed class PeekTests : GameTest
{
    static readonly Vector3 Place = new(0.5f, 1, 0);

    readonly CharacterAnimationController _friend;
    int _done, _cancelled;

    public PeekTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Eye").Add<Camera>(c => c.Object.Position = new(0, 1, -5));
        _friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        Steps(2);
    }

    bool EyesOn => _friend.Object.Get<CharacterPivot>()!.Eyes!.Enabled;

    void Peek(FrustumSide side) => _ = new ActionLookOutOfScreen(_friend, side, Place, () => _done++, () => _cancelled++);

    [Theory]
    [InlineData(FrustumSide.Bottom, 0), InlineData(FrustumSide.Top, 180), InlineData(FrustumSide.Left, 0), InlineData(FrustumSide.Right, 0)]
    public void He_comes_looks_at_the_child_and_hides(FrustumSide side, float roll)
    {
        Peek(side);
        Steps(100);
        Assert.Equal((1, Place, false), (_done, _friend.Object.Position, EyesOn));
        Assert.Equal(roll, _friend.Object.Angles.Z, 1f);
        Assert.True(Vector3.Dot(_friend.Object.Forward, -Vector3.UnitZ) > 0.9f);
        var hidden = 0;
        _ = new ActionHideOutOfScreen(_friend, () => hidden++);
        Steps(60);
        Assert.Equal((1, 0, true), (hidden, _cancelled, EyesOn));
        Assert.True(_friend.Object.Position.X < -900);
    }

    [Fact]
    public void Who_lies_at_the_side_has_his_feet_on_it()
    {
        _friend.Object.Get<CharacterPivot>()!.RotateOnLookOutOfScreen = true;
        Peek(FrustumSide.Left);
        Steps(3);
        Assert.True(_friend.Object.Up.X > 0.9f);
    }

    [Theory, InlineData(FrustumSide.Left, 0), InlineData(FrustumSide.Top, 1)]
    public void A_second_peek_cancels_only_one_from_another_side(FrustumSide second, int cancelled)
    {
        Peek(FrustumSide.Left);
        Steps(100);
        Peek(second);
        Steps(100);
        Assert.Equal((2, cancelled), (_done, _cancelled));
    }

    [Fact]
    public void Whatever_else_takes_him_ends_the_peek()
    {
        Peek(FrustumSide.Bottom);
        Steps(100);
        _ = new ActionLookOutOfScreenSecondStage(_friend);
        Steps(100);
        _ = new ActionIdle(_friend);
        Steps(2);
        Assert.Equal((true, false), (EyesOn, _friend.Animator.Flag(AnimatorNames.IsLookingOutOfScreen)));
    }

    [Fact]
    public void Called_off_before_it_begins_the_quick_one_leaves_him_as_he_stands()
    {
        _friend.Object.Angles = new(0, 90, 0);
        new ActionLookOutOfScreenZoraraDadi(_friend, FrustumSide.Top, new("Place")).Cancel();
        Assert.True(_friend.Object.Forward.X > 0.9f);
    }

    [Fact]
    public void The_quick_one_goes_with_its_place_and_ends_by_itself()
    {
        var (place, before) = (new SceneObject("Place") { Position = Place }, _friend.Object.Turn);
        _ = new ActionLookOutOfScreenZoraraDadi(_friend, FrustumSide.Top, place, () => _done++);
        Steps(30);
        place.Position = new(0, 2, 0);
        Steps(2);
        Assert.Equal((0, place.Position), (_done, _friend.Object.Position));
        Steps(240);
        Assert.Equal((1, before), (_done, _friend.Object.Turn));
    }
}
