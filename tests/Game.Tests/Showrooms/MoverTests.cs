/*
 * Two ways of moving are checked frame by frame: a glide to a set place, and a marble with a
 * physical body that is driven by keys.
 */
using Places.Showrooms.Movers;

namespace Game.Tests.Showrooms;

public sealed class MoverTests : GameTest
{
    [Fact]
    public void Who_glides_is_there_on_time_and_then_rests()
    {
        var glide = new SceneObject("Duck").Add<GlideController>();
        glide.SetDestination(new(5, 0, 0));
        // After 24 frames the glide is still under way and after 36 it is over, so it takes
        // between 0.4 and 0.6 seconds.
        Steps(24);
        Assert.True(glide.moving);
        Steps(12);
        Assert.False(glide.moving);
        Assert.Equal(5, glide.Object.Position.X, 3);
    }

    [Fact]
    public void A_marble_rolls_by_the_arrow_keys_jumps_from_the_floor_and_collects_coins()
    {
        var floor = new SceneObject("Floor") { Tag = "Floor", Position = new(0, -0.5f, 0) };
        floor.Add<BoxShape>(b => b.Size = new(20, 1, 20));
        var coin = new SceneObject("Coin") { Tag = "Coin", Position = new(1.5f, 0.5f, 0) };
        coin.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.5f, true));
        var marble = new SceneObject("Marble") { Position = new(0, 0.5f, 0) };
        marble.Add<BallShape>(b => b.Radius = 0.5f);
        marble.Add<Body>();
        var roller = marble.Add<RollerBall>();
        // The marble needs some frames of contact before it knows that it lies on the floor, and
        // the jump is tried only then.
        Steps(20);
        Assert.True(roller.mFloorTouched);

        Hands.Script.Type(Key.Space);
        Steps(15);
        Assert.False(roller.mFloorTouched);
        Assert.InRange(marble.Position.Y, 0.8f, 2);

        Hands.Script.Type(Key.Right, hold: 2);
        // Two seconds of holding the key carry it past the coin at 1.5, which is a trigger and
        // doesn't stop it.
        Steps(120);
        Assert.True(marble.Position.X > 1.5f);
        Assert.Null(coin.Alive());
    }
}
