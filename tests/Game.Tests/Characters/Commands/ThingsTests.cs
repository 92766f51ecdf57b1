using Game.Characters.Friends;
using Game.Input.Positions;
using Vorn.Loop;

namespace Game.Tests.Characters.Commands;

/// <summary>What happens to things that friends take, carry and throw, also when the friends are interrupted.</summary>
public sealed class ThingsTests : GameTest
{
    readonly SceneObject _shelf;
    readonly ActiveObjectBehaviorController _ball;
    readonly CharacterAnimationController _zimble, _zuri;

    public ThingsTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Ground") { Layer = Layers.Named("Ground") }.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(8, 1, 8)));
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 8)]);
        var ball = new SceneObject("Ball", _shelf = new("Shelf")) { Position = new(0, 0.15f, -0.4f) };
        ball.Add<Body>();
        ball.Add<BallShape>(b => b.Radius = 0.15f);
        ball.Add<InteractPositionBall>(b => b.radius = 0.3f);
        ball.Add<ActiveObjectAnimationController>();
        _ball = ball.Add<ActiveObjectBehaviorController>();
        (_zimble, _zuri) = (Put(Cast.Zimble, 0), Put(Cast.Zuri, 1.5f));
        Steps(2);
    }

    static CharacterAnimationController Put(Template who, float x)
    {
        var friend = who.Create();
        (friend.Position, friend.Angles) = (new(x, 0, 0), new(0, 180, 0));
        return friend.Get<CharacterAnimationController>()!;
    }

    static CharacterBehaviorController Self(CharacterAnimationController friend) => friend.Object.Get<CharacterBehaviorController>()!;

    void Hold(CharacterAnimationController who, bool instant = true)
    {
        if (instant)
        {
            _ = new ActionTakeItem(who, _ball, instant: true);
            Self(who).SavedState.CarryingItem = _ball;
        }
        else _ = new CharacterCommandTakeItem(Self(who), _ball, needWalk: false);
        Steps(90);
    }

    bool Falls => _ball.Object.Get<Body>()!.Kind == BodyKind.Dynamic && _ball.Object.Get<Collider>()!.Enabled;

    void AssertHeldBy(CharacterAnimationController who)
    {
        Assert.True(_ball.Object.IsBelow(who.Object) && !Falls);
        Assert.Equal(_ball, who.CarryingItem);
        // The thing moves with his hands.
        var (ball, hands) = (_ball.Object.Position, who.Object.Get<CharacterPivot>()!.HandsCenter!.Position);
        Assert.True(Vector3.Distance(ball, hands) < 0.1f, $"{ball} {hands}");
    }

    void AssertOnTheFloor(SceneObject? under)
    {
        Steps(60);
        Assert.Equal(under, _ball.Object.Parent);
        Assert.True(Falls);
        Assert.InRange(_ball.Object.Position.Y, 0.1f, 0.2f);
        Assert.Null(_zimble.CarryingItem);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_is_held_hangs_on_the_hand_and_what_is_put_down_is_where_it_was(bool instant)
    {
        Hold(_zimble, instant);
        AssertHeldBy(_zimble);
        _ = new CharacterCommandPutItem(Self(_zimble));
        Steps(90);
        AssertOnTheFloor(_shelf);
        Assert.Null(Self(_zimble).SavedState.CarryingItem);
    }

    [Fact]
    public void He_carries_one_thing_and_one_friend_carries_it()
    {
        Hold(_zimble, instant: false);
        // He holds it on while he waves, and takes something else.
        _ = new ActionGesture(_zimble, GestureTypeEnum.Hello, needDropItem: false);
        Steps(90);
        AssertHeldBy(_zimble);
        var apple = new SceneObject("Apple");
        apple.Add<InteractPositionBase>();
        apple.Add<ActiveObjectAnimationController>();
        _ = new ActionTakeItem(_zimble, apple.Add<ActiveObjectBehaviorController>());
        Steps(90);
        Assert.True(Falls && apple.IsBelow(_zimble.Object));
        Hold(_zimble, instant: false);
        Hold(_zuri, instant: false);
        AssertHeldBy(_zuri);
        Assert.Equal((null, false), (_zimble.CarryingItem, _zimble.Animator.Flag(AnimatorNames.IsCarrying)));
    }

    [Fact]
    public void Who_carries_a_thing_that_vanishes_lowers_his_arms()
    {
        Hold(_zimble, instant: false);
        _ball.Object.Destroy();
        Steps(2);
        Assert.Equal((null, false), (_zimble.CarryingItem, _zimble.Animator.Flag(AnimatorNames.IsCarrying)));
    }

    [Fact]
    public void What_his_script_begins_after_a_pretended_take_is_done_again_when_he_is_interrupted()
    {
        var there = 0;
        _ = new CharacterCommandFakeTakeItem(Self(_zimble), _ball.Object, () => _ = new CharacterCommandMove(Self(_zimble), new(-1, 0, 0), MoveType.Walk, () => there++));
        while (!_zimble.HasActiveAction<ActionTargetedGesture>()) Steps(1);
        while (!_zimble.HasActiveAction<ActionMove>()) Steps(1);
        _ = new ActionIdle(_zimble);
        Steps(2);
        _ = new CharacterCommandRestoreSavedState(Self(_zimble), Self(_zimble).SavedState);
        Steps(240);
        Assert.Equal(1, there);
    }

    public static TheoryData<string> Interruptions => ["a gesture", "a drop", "a put that is cut off"];

    [Theory, MemberData(nameof(Interruptions))]
    public void He_loses_it(string how)
    {
        Hold(_zimble, instant: false);
        if (how == "a drop") _ = new ActionDropItem(_zimble, _ball.Object);
        else
        {
            if (how != "a gesture") _ = new ActionPutItem(_zimble);
            Steps(6);
            _ = new ActionGesture(_zimble, GestureTypeEnum.Hello, needDropItem: true);
        }
        Steps(60);
        AssertOnTheFloor(how == "a drop" ? null : _shelf);
    }

    [Fact]
    public void Who_is_interrupted_on_his_way_to_a_thing_takes_it_afterwards()
    {
        _ball.Object.Position = new(-1.2f, 0.15f, 0);
        var (taken, free) = (0, 0);
        _ = new CharacterCommandTakeItem(Self(_zimble), _ball, onComplete: () => taken++);
        Steps(30);
        _ = new ActionIdle(_zimble);
        Steps(10);
        _ = new CharacterCommandRestoreSavedState(Self(_zimble), Self(_zimble).SavedState, () => free++);
        Steps(300);
        Assert.Equal((1, 1), (taken, free));
        Assert.Empty(Self(_zimble).SavedState.SavedActions);
        AssertHeldBy(_zimble);
    }

    [Fact]
    public void A_ball_goes_there_and_back()
    {
        Hold(_zimble);
        foreach (var (from, to) in new[] { (_zimble, _zuri), (_zuri, _zimble) })
        {
            var done = 0;
            _ = new CharacterCommandThrowItemToCharacter(Self(from), Self(to), flySpeed: 3, maxHeigh: 0.5f, onComplete: () => done++);
            Steps(120);
            Assert.Equal(1, done);
            Assert.Null(from.CarryingItem);
            Assert.Equal((null, _ball), (Self(from).SavedState.CarryingItem, Self(to).SavedState.CarryingItem));
            AssertHeldBy(to);
        }
        _ = new CharacterCommandPutItem(Self(_zimble));
        Steps(90);
        // It now has the same parent as the friends, which is none.
        AssertOnTheFloor(null);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_throw_ends_also_when_nobody_catches_the_ball(bool gone)
    {
        Hold(_zimble);
        var done = 0;
        _ = new CharacterCommandThrowItemToCharacter(Self(_zimble), Self(_zuri), flySpeed: 1.5f, onComplete: () => done++);
        Steps(50);
        if (gone) _zuri.Object.Destroy();
        else _ = new ActionGesture(_zuri, GestureTypeEnum.Hello);
        Steps(120);
        Assert.Equal(1, done);
        AssertOnTheFloor(null);
    }

    [Fact]
    public void Who_is_called_away_from_the_button_can_be_touched_again()
    {
        var bell = new SceneObject("Bell") { Position = new(-0.4f, 0, 0) }.Add<InteractPositionBase>();
        var layers = _zimble.Object.Get<InteractLayerController>()!;
        foreach (var interrupted in new[] { 0, 1, 10 })
        {
            var (silent, pressed) = (0, 0);
            _ = new CharacterCommandPushButton(Self(_zimble), bell, onTargetReached: () => pressed++);
            for (var i = 0; i < 300; i++)
            {
                Steps(1);
                if (layers.GetLayer(LayerEnum.NodeLayer).Enable && ++silent == interrupted) _ = new ActionIdle(_zimble);
            }
            Assert.True(interrupted == 0 ? silent > 10 : silent >= interrupted);
            Assert.False(layers.GetLayer(LayerEnum.NodeLayer).Enable);
            Assert.Equal(interrupted == 0 ? 1 : 0, pressed);
            _zimble.Object.Position = default;
        }
    }
}
