using Game.Play.Kit;
using Game.Tests.Input;

namespace Game.Tests.Play.Kit;

public sealed class MovingTests : HandsTest
{
    SceneObject Mark(float x, float y, float z = 0) => new("Mark") { Position = new(x, y, z) };

    [Theory]
    [InlineData(0, 0.1f, 1.5f)]    // 15 units a second are usual
    [InlineData(5, 0.1f, 0.5f)]
    [InlineData(0, 2, 4)]
    public void It_follows_the_finger_at_its_speed(float speed, float seconds, float way)
    {
        var toy = Thing("Toy");
        var mover = toy.Add<EduDraggableMover>(m => m.speed = speed);
        Play(Hands.Script.Press(Spot.Of(1360, 540)));
        mover.StartMove();
        Steps(1);
        Steps((int)(seconds * 60));
        Assert.Equal(way, toy.Position.X, 3);
        mover.StopMove();
        Play(Hands.Script.Move(Spot.Of(100, 100), 0.1f), 30);
        Assert.Equal(way, toy.Position.X, 0.3f);
    }

    [Fact]
    public void It_stays_inside_its_bounds_and_on_its_pane()
    {
        var toy = Thing("Toy");
        var mover = toy.Add<EduDraggableMover>();
        // The lowest place lies above the highest one: then the highest counts.
        mover.Init(Mark(0, 0, 3), dragOffcet: new(0, 0, -1), xMaxAnchor: Mark(2, 9), yMinAnchor: Mark(9, 2), yMaxAnchor: Mark(9, 1));
        mover.StartMove();
        Play(Hands.Script.Press(Spot.Of(1860, 540)), 60);
        Assert.Equal(new(2, 1, 2), toy.Position, (a, b) => Vector3.Distance(a, b) < 1e-3f);
    }

    [Fact]
    public void A_place_and_its_thing_are_joined_when_the_game_goes_on()
    {
        var (place, piece) = (Mark(3, 2), Mark(-1, 0));
        var both = place.Add<EduMatchAnimation_combine>(c => c.anims = [place.Add<EduMatchAnimation_moveToPoint>(), place.Add<EduMatchAnimation_setParent>(p => p.delay = 0.2f)]);
        var joined = 0;
        both.StartAnim(place, piece, () => joined++);
        Steps(30);
        Assert.Equal(0, joined);
        Steps(6);
        Assert.Equal((1, place.Position, place), (joined, piece.Position, piece.Parent));
    }
}
