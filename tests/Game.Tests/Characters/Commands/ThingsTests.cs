/*
 * Follows a ball through the hands of two friends and checks where it hangs, whether it falls and
 * what the friends remember of it. Hold gives it to somebody, AssertHeldBy and AssertOnTheFloor
 * check the two states it may end in. The interruptions are made by starting another action on the
 * same friend, and some tests then restore his saved state to see whether the work is taken up
 * again. The animation controller and SavedState each keep a carried item, and both have to agree
 * with the scene.
 */
using Game.Characters.Friends;
using Game.Input.Positions;

namespace Game.Tests.Characters.Commands;

/// <summary>What happens to things that friends take, carry and throw, also when the friends are interrupted.</summary>
public sealed class ThingsTests : GameTest
{
    readonly SceneObject shelf;
    readonly ActiveObjectBehaviorController ball;
    readonly CharacterAnimationController zimble, zuri;

    public ThingsTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        // The top of the box is at 0, and the ball with its radius of 0.15 comes to rest with its
        // centre at 0.15.
        new SceneObject("Ground") { Layer = Layers.Named("Ground") }.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(8, 1, 8)));
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 8)]);
        // The shelf is made here as the ball's parent and kept, because a ball that was put down
        // must return to it. The local name hides the field until the end of the constructor.
        var ball = new SceneObject("Ball", shelf = new("Shelf")) { Position = new(0, 0.15f, -0.4f) };
        ball.Add<Body>();
        ball.Add<BallShape>(b => b.Radius = 0.15f);
        ball.Add<InteractPositionBall>(b => b.radius = 0.3f);
        ball.Add<ActiveObjectAnimationController>();
        this.ball = ball.Add<ActiveObjectBehaviorController>();
        (zimble, zuri) = (Put(Cast.Zimble, 0), Put(Cast.Zuri, 1.5f));
        Steps(2);
    }

    static CharacterAnimationController Put(Template who, float x)
    {
        var friend = who.Create();
        (friend.Position, friend.Angles) = (new(x, 0, 0), new(0, 180, 0));
        return friend.Get<CharacterAnimationController>()!;
    }

    static CharacterBehaviorController Self(CharacterAnimationController friend) => friend.Object.Get<CharacterBehaviorController>()!;

    /// <summary>
    /// The instant way uses the bare action, so the saved state, which the command would keep
    /// itself, is set by hand. Both ways then get 90 frames to finish.
    /// </summary>
    void Hold(CharacterAnimationController who, bool instant = true)
    {
        if (instant)
        {
            _ = new ActionTakeItem(who, ball, instant: true);
            Self(who).SavedState.CarryingItem = ball;
        }
        else _ = new CharacterCommandTakeItem(Self(who), ball, needWalk: false);
        Steps(90);
    }

    /// <summary>
    /// The ball drops and rolls only when its body is dynamic and its collider is on; a held one
    /// must lack at least one of them.
    /// </summary>
    bool Falls => ball.Object.Get<Body>()!.Kind == BodyKind.Dynamic && ball.Object.Get<Collider>()!.Enabled;

    void AssertHeldBy(CharacterAnimationController who)
    {
        Assert.True(this.ball.Object.IsBelow(who.Object) && !Falls);
        Assert.Equal(this.ball, who.CarryingItem);
        // The thing moves with his hands.
        var (ball, hands) = (this.ball.Object.Position, who.Object.Get<CharacterPivot>()!.HandsCenter!.Position);
        Assert.True(Vector3.Distance(ball, hands) < 0.1f, $"{ball} {hands}");
    }

    /// <summary>
    /// The argument is the expected parent, null for none. The ball first gets a second to come
    /// down, and Zimble's hands must be empty.
    /// </summary>
    void AssertOnTheFloor(SceneObject? under)
    {
        Steps(60);
        Assert.Equal(under, ball.Object.Parent);
        Assert.True(Falls);
        Assert.InRange(ball.Object.Position.Y, 0.1f, 0.2f);
        Assert.Null(zimble.CarryingItem);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_is_held_hangs_on_the_hand_and_what_is_put_down_is_where_it_was(bool instant)
    {
        Hold(zimble, instant);
        AssertHeldBy(zimble);
        _ = new CharacterCommandPutItem(Self(zimble));
        Steps(90);
        AssertOnTheFloor(shelf);
        // The saved state must forget the ball too, not just the hand.
        Assert.Null(Self(zimble).SavedState.CarryingItem);
    }

    [Fact]
    public void He_carries_one_thing_and_one_friend_carries_it()
    {
        Hold(zimble, instant: false);
        // He holds it on while he waves, and takes something else.
        _ = new ActionGesture(zimble, GestureTypeEnum.Hello, needDropItem: false);
        Steps(90);
        AssertHeldBy(zimble);
        var apple = new SceneObject("Apple");
        apple.Add<InteractPositionBase>();
        apple.Add<ActiveObjectAnimationController>();
        // He takes the apple without putting down the ball, so the ball has to fall by itself.
        _ = new ActionTakeItem(zimble, apple.Add<ActiveObjectBehaviorController>());
        Steps(90);
        Assert.True(Falls && apple.IsBelow(zimble.Object));
        Hold(zimble, instant: false);
        // Zuri takes it straight out of Zimble's hands; he must then stop carrying, in his data
        // and in his animator.
        Hold(zuri, instant: false);
        AssertHeldBy(zuri);
        Assert.Equal((null, false), (zimble.CarryingItem, zimble.Animator.Flag(AnimatorNames.IsCarrying)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_he_hides_behind_his_back_comes_out_again(bool interrupted)
    {
        Hold(zimble);
        _ = new ActionTargetedGesture(zimble, TargetedGestureTypeEnum.HideAndShowItem, needDropItem: false);
        // In the middle of the gesture the ball is switched off.
        Steps(45);
        Assert.False(ball.Object.Active);
        if (interrupted) _ = new ActionGesture(zimble, GestureTypeEnum.TapReaction, needDropItem: false);
        // After an interruption it must be back within one frame, since the gesture no longer gets
        // to show it. Otherwise the gesture has another second to bring it out.
        Steps(interrupted ? 1 : 60);
        Assert.True(ball.Object.Active);
        AssertHeldBy(zimble);
    }

    [Fact]
    public void Who_carries_a_thing_that_vanishes_lowers_his_arms()
    {
        Hold(zimble, instant: false);
        // Nobody tells him that it is gone, so he has to notice within two frames.
        ball.Object.Destroy();
        Steps(2);
        Assert.Equal((null, false), (zimble.CarryingItem, zimble.Animator.Flag(AnimatorNames.IsCarrying)));
    }

    /// <summary>
    /// The walk starts in the callback of the pretended take. The loops wait for the gesture and
    /// then for the walk, so that idle displaces the walk and not the take.
    /// </summary>
    [Fact]
    public void What_his_script_begins_after_a_pretended_take_is_done_again_when_he_is_interrupted()
    {
        var there = 0;
        _ = new CharacterCommandFakeTakeItem(Self(zimble), ball.Object, () => _ = new CharacterCommandMove(Self(zimble), new(-1, 0, 0), MoveType.Walk, () => there++));
        while (!zimble.HasActiveAction<ActionTargetedGesture>()) Steps(1);
        while (!zimble.HasActiveAction<ActionMove>()) Steps(1);
        _ = new ActionIdle(zimble);
        Steps(2);
        // Restoring starts the walk again, and its callback must come once although the walk was
        // begun twice.
        _ = new CharacterCommandRestoreSavedState(Self(zimble), Self(zimble).SavedState);
        Steps(240);
        Assert.Equal(1, there);
    }

    public static TheoryData<string> Interruptions => ["a gesture", "a drop", "a put that is cut off"];

    [Theory, MemberData(nameof(Interruptions))]
    public void He_loses_it(string how)
    {
        Hold(zimble, instant: false);
        // A drop leaves the ball without a parent, whereas a gesture and a broken put give it back
        // to the shelf.
        if (how == "a drop") _ = new ActionDropItem(zimble, ball.Object);
        else
        {
            // The put gets six frames, too few to finish, before the gesture cuts it off.
            if (how != "a gesture") _ = new ActionPutItem(zimble);
            Steps(6);
            _ = new ActionGesture(zimble, GestureTypeEnum.Hello, needDropItem: true);
        }
        Steps(60);
        AssertOnTheFloor(how == "a drop" ? null : shelf);
    }

    [Fact]
    public void Who_is_interrupted_on_his_way_to_a_thing_takes_it_afterwards()
    {
        // The ball lies 1.2 away, so he is still walking when he is interrupted half a second
        // later.
        ball.Object.Position = new(-1.2f, 0.15f, 0);
        var (taken, free) = (0, 0);
        _ = new CharacterCommandTakeItem(Self(zimble), ball, onComplete: () => taken++);
        Steps(30);
        _ = new ActionIdle(zimble);
        Steps(10);
        // The restored command keeps its first callback, and the restoring has one of its own:
        // each is called once.
        _ = new CharacterCommandRestoreSavedState(Self(zimble), Self(zimble).SavedState, () => free++);
        Steps(300);
        Assert.Equal((1, 1), (taken, free));
        // Work that is done must leave the list, or the next restore would repeat it.
        Assert.Empty(Self(zimble).SavedState.SavedActions);
        AssertHeldBy(zimble);
    }

    [Fact]
    public void Nobody_runs_after_a_ball_that_lies_outside()
    {
        // At 12 it is beyond the walkable floor. The command must still report its end, with empty
        // hands and without moving him from the origin.
        ball.Object.Position = new(12, -3, 0);
        var done = 0;
        _ = new CharacterCommandTakeItem(Self(zimble), ball, onComplete: () => done++);
        Steps(60 * 15);
        Assert.Equal((1, null), (done, zimble.CarryingItem));
        Assert.True(Vector3.Distance(default, zimble.Object.Position) < 0.1f, $"{zimble.Object.Position}");
    }

    [Fact]
    public void A_ball_goes_there_and_back()
    {
        Hold(zimble);
        // The second throw runs the other way with the same ball, so the catcher of the first must
        // really be able to throw it.
        foreach (var (from, to) in new[] { (zimble, zuri), (zuri, zimble) })
        {
            var done = 0;
            _ = new CharacterCommandThrowItemToCharacter(Self(from), Self(to), flySpeed: 3, maxHeigh: 0.5f, onComplete: () => done++);
            Steps(120);
            Assert.Equal(1, done);
            Assert.Null(from.CarryingItem);
            // The ball moves from one saved state to the other; if both kept it, two friends would
            // claim it.
            Assert.Equal((null, ball), (Self(from).SavedState.CarryingItem, Self(to).SavedState.CarryingItem));
            AssertHeldBy(to);
        }
        _ = new CharacterCommandPutItem(Self(zimble));
        Steps(90);
        // It now has the same parent as the friends, which is none.
        AssertOnTheFloor(null);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_throw_ends_also_when_nobody_catches_the_ball(bool gone)
    {
        Hold(zimble);
        var done = 0;
        _ = new CharacterCommandThrowItemToCharacter(Self(zimble), Self(zuri), flySpeed: 1.5f, onComplete: () => done++);
        // The way of 1.5 at speed 1.5 takes a second, so after 50 frames the ball hasn't arrived
        // when the catcher vanishes or waves.
        Steps(50);
        if (gone) zuri.Object.Destroy();
        else _ = new ActionGesture(zuri, GestureTypeEnum.Hello);
        Steps(120);
        Assert.Equal(1, done);
        AssertOnTheFloor(null);
    }

    [Fact]
    public void Who_is_called_away_from_the_button_can_be_touched_again()
    {
        var bell = new SceneObject("Bell") { Position = new(-0.4f, 0, 0) }.Add<InteractPositionBase>();
        var layers = zimble.Object.Get<InteractLayerController>()!;
        // Each number says in which frame with the layer switched on he is called away. 0 never
        // matches, because the count starts at 1, so that round runs undisturbed.
        foreach (var interrupted in new[] { 0, 1, 10 })
        {
            var (silent, pressed) = (0, 0);
            _ = new CharacterCommandPushButton(Self(zimble), bell, onTargetReached: () => pressed++);
            for (var i = 0; i < 300; i++)
            {
                Steps(1);
                if (layers.GetLayer(LayerEnum.NodeLayer).Enable && ++silent == interrupted) _ = new ActionIdle(zimble);
            }
            // The undisturbed round must have more than 10 such frames, otherwise the round with
            // 10 could not interrupt him at all.
            Assert.True(interrupted == 0 ? silent > 10 : silent >= interrupted);
            Assert.False(layers.GetLayer(LayerEnum.NodeLayer).Enable);
            // The button counts as pressed only when nothing came between.
            Assert.Equal(interrupted == 0 ? 1 : 0, pressed);
            // He has walked towards the bell, so the next round must start from the origin again.
            zimble.Object.Position = default;
        }
    }
}
