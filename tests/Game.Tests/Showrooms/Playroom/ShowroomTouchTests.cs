/*
 * The playroom is opened once for each test, and a scripted hand drags, strokes and taps the
 * things in it. After each gesture a test waits long enough for the thing to finish moving and
 * then checks where it has come to rest. Things that reset themselves are played with twice or
 * watched until they are back, because a leftover from the first round would spoil the second.
 */
using Game.Input.Dragging;
using Places.Showrooms.Playroom;

namespace Game.Tests.Showrooms.Playroom;

/// <summary>A child plays with each thing once. After that, all of them can be used again.</summary>
public sealed class ShowroomTouchTests : GameTest
{
    readonly Scene room;

    public ShowroomTouchTests()
    {
        OpenScene("ShowroomTouch");
        room = Scenes.Opened[0];
        // The scene gets a second and a half to settle before the first touch.
        Steps(90);
    }

    SceneObject Thing(string name) => room.Find(name)!;

    /// <summary>
    /// Turns seconds into frames at 60 a second and cuts off what is less than a frame.
    /// </summary>
    static void Seconds(float seconds) => Steps((int)(seconds * 60));

    [Fact]
    public void Hats_hang_on_pegs_or_sit_on_a_head()
    {
        // The whole play runs inside Lines, and the test also fails if that returns anything.
        Assert.Empty(Lines(() =>
        {
            var rack = Thing("Hats").Get<HatRack>()!;
            var (pirate, party) = (Thing("RackHatPirate"), Thing("RackHatParty"));
            Hands.Script.Drag(pirate, rack.Friend.Object.Find("HatPlace")!);
            Seconds(3);
            Hands.Script.Drag(party, rack.Pegs[0]);
            Seconds(2);
            Assert.Equal(rack.Pegs[0].Position.Flat(), party.Position.Flat(), (a, b) => Vector2.Distance(a, b) < 0.01f);
            // When the friend hops, the hat stays on his head.
            rack.Friend.Do("Hop");
            // Short enough to look at the hat during the hop and not only after it.
            Steps(20);
            Assert.Equal(rack.Friend.Object.Find("HatPlace")!.Position.Flat(), pirate.Position.Flat(), (a, b) => Vector2.Distance(a, b) < 0.01f);
            // A hat that is dropped beside the pegs and the friend falls to the floor.
            Hands.Script.Drag(pirate, Spot.Of(1000, 800));
            Seconds(3);
            Assert.True(pirate.Position.Y < -4);
        }));
    }

    [Fact]
    public void The_cord_lets_stars_in_again_and_again()
    {
        for (var round = 0; round < 2; round++)
        {
            // A short, quick pull on the cord. The second round shows that it works again once all
            // stars are gone.
            Hands.Script.Drag(Thing("CordStar"), Spot.Of(1375, 500), 0.2f);
            Seconds(4);
            var stars = Thing("Show").Get<SwipingStarsController>()!;
            Assert.Equal(8, stars.stars.Count(s => s.Active));
            // The finger moves over all stars without being lifted.
            var stroke = Hands.Script.Press(Spot.Of(500, 300));
            foreach (var star in stars.stars) stroke.Move(star, 0.15f);
            stroke.Release();
            Seconds(3);
            // Having been touched isn't enough: the stars must have left the collection, or the
            // next pull would find old ones among the new.
            Assert.Empty(stars.stars);
            Seconds(2);
        }
    }

    [Fact]
    public void The_wagon_goes_on_tour_and_waits_to_be_pulled_again()
    {
        var wagon = Thing("Wagon");
        for (var round = 0; round < 2; round++)
        {
            // First a finger slides there from the floor, so the wagon itself was never pressed.
            if (round == 0) Hands.Script.Press(Spot.Of(500, 300)).Wait(0.05f).Move(wagon, 0.2f).Move(Spot.Of(1300, 200), 0.3f).Release();
            else Hands.Script.Drag(wagon, Spot.Of(1300, 200));
            Seconds(1.5f);
            // Checked twice, as the wagon has to leave first. The place at the end alone would
            // also fit a wagon that never moved.
            Assert.True(wagon.Position.X > 2);
            Seconds(5);
            Assert.Equal(-0.3f, wagon.Position.X, 0.01f);
            // A second tour must not leave another controller on the wagon.
            Assert.Single(wagon.All<DragCartController>());
        }
    }

    [Fact]
    public void A_thrown_ball_knocks_skittles_over_and_they_get_up()
    {
        var skittle = Thing("Skittle");
        // The drag takes only 0.12 seconds, so the ball still has speed when it is let go.
        Hands.Script.Drag(Thing("Ball"), Spot.Of(1380, 300), 0.12f);
        Seconds(1.2f);
        // Without its sign, the angle counts for a fall to either side. More than 20 degrees is
        // down, and less than 5 is up again.
        Assert.True(MathF.Abs(Calc.AngleBetween(0, skittle.Angles.Z)) > 20);
        Seconds(6);
        Assert.True(MathF.Abs(Calc.AngleBetween(0, skittle.Angles.Z)) < 5);
    }

    [Fact]
    public void The_lamp_answers_taps_and_strokes()
    {
        var night = Thing("NightSheet").Get<Sprite>()!;
        Hands.Script.Tap(Thing("Lamp"));
        Seconds(1);
        Assert.Equal(1, night.Tint.A);
        // The stroke begins beside the lamp and ends on it. It must switch just as a tap does,
        // here from night back to day.
        Hands.Script.Drag(Spot.Of(1300, 950), Thing("Lamp"));
        Seconds(1.5f);
        Assert.Equal(0, night.Tint.A);
        Assert.NotNull(Thing("Hats").Get<HatRack>()!.Friend.Alive());
    }
}
