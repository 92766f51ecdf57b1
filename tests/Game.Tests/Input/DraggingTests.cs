/*
 * Plays scripted fingers against things that can be dragged: hats, cards, balls, pads on a canvas,
 * a cart, a zone for two fingers and stars. Handlers write words into Heard, and Play runs the
 * waiting scripts and returns what was heard during that run, in order. Scripts of several fingers
 * run side by side, so one can be prepared before the Play that starts both. A finger that is not
 * released stays down for the next Play, which many tests rely on. In the world tests 100 pixels
 * are one unit and pixel (960, 540) is the origin.
 */
using Game.Effects;
using Game.Input.Dragging;

namespace Game.Tests.Input;

public sealed class DraggingTests : HandsTest
{
    /// <summary>
    /// The animation controller is added first, so it is already there when the draggable component
    /// arrives.
    /// </summary>
    static T Hang<T>(SceneObject thing, Action<T>? settings = null) where T : Component, new()
    {
        thing.Add<ActiveObjectAnimationController>();
        return thing.Add(settings);
    }

    [Fact]
    public void A_hat_follows_the_finger_and_finds_home()
    {
        var hat = Hang<DraggableObject>(Thing("Hat"));
        hat.OnStartDrag += _ => Heard.Add("taken");
        hat.OnStopDrag += _ => Heard.Add("let go");
        hat.Init(default);
        // Dealt out twice, it still hears each finger once.
        hat.Init(default);
        // Init alone does not make the hat draggable; that takes Activate.
        Assert.DoesNotContain("taken", Play(Hands.Script.Tap(hat.Object)));

        hat.Activate(true);
        // "taken" comes with the press, before the finger has moved, and "let go" comes between
        // MouseUp and StopDrag.
        Assert.Equal("Hat MouseDown, taken, Hat MouseDownOnTarget, Hat StartDrag, Hat MouseUp, let go, Hat StopDrag, Hat Click",
            Play(Hands.Script.Press(hat.Object).Wait(0.05f).Move(Spot.Of(1160, 640), 0.2f).Release()));
        // Pixel (1160, 640) is 200 right of and 100 above the middle, which gives (2, 1).
        Assert.Equal(new(2, 1), hat.Object.Position.Flat(), (a, b) => Vector2.Distance(a, b) < 1e-4f);
        // The finger is up by now, so moving it must leave the hat alone.
        Hands.Script.Move(Spot.Of(100, 100));
        Steps(5);
        Assert.Equal(2, hat.Object.Position.X, 4);

        var home = false;
        // The hat began at the origin, so home is zero. The callback has to come within the 30
        // steps as well.
        hat.GoBack(true, () => home = true);
        Steps(30);
        Assert.True(home && hat.Object.Position.Length() < 1e-4f);
    }

    [Fact]
    public void A_card_goes_home_and_tells_on_what_it_was_dropped()
    {
        var (card, slot) = (Thing("Card", -4).Add<DragAndDropObjectController>(), Thing("Slot", 4, 2));
        // The slot lies one unit deeper than the card, so the drop must be found at another depth.
        slot.Position += Vector3.UnitZ;
        card.OnDrop += place => Heard.Add($"dropped on {place.Object.Name}");
        Steps(1);
        Assert.Contains("dropped on Slot", Play(Hands.Script.Drag(card.Object, slot, 0.3f)));
        // Pixel 560 is x = -4, the card's home, so the second drag starts where the card should
        // have returned to. It ends over nothing and reports no drop.
        Assert.DoesNotContain("dropped", Play(Hands.Script.Drag(Spot.Of(560, 540), Spot.Of(960, 540), 0.3f), 30));
        Assert.Equal(-4, card.Object.Position.X, 2);
        // The finger may leave the table, the card may not.
        Play(Hands.Script.Press(card.Object).Move(Spot.Of(960, 0), 0.2f), 30);
        // Pixel height 0 would be y = -5.4, but the card, still held, stops at -3.24.
        Assert.Equal(-3.24f, card.Object.Position.Y, 2);
    }

    [Fact]
    public void A_card_covers_the_others_while_it_is_held_and_stays_where_it_is_switched_off()
    {
        var (card, slot) = (Thing("Card", -4).Add<DragAndDropObjectController>(), Thing("Slot", 4));
        var picture = new SceneObject("Picture", card.Object).Add<Sprite>(s => s.Order = 3);
        var orders = new List<int>();
        // The order is noted inside the handler, to prove that it is back to 3 by the time of the
        // drop. Switching the card off here also keeps it from going home.
        card.OnDrop += _ =>
        {
            orders.Add(picture.Order);
            card.Enabled = false;
        };
        Play(Hands.Script.Press(card.Object).Wait(0.05f).Move(slot, 0.2f));
        // While held, the card lifts its child picture from order 3 to above 50.
        Assert.True(picture.Order > 50);
        Play(Hands.Script.Release(), 30);
        Play(Hands.Script.Drag(card.Object, Spot.Of(960, 540), 0.3f), 30);
        // One entry only: the second drag finds the card switched off and brings no further drop.
        Assert.Equal([3], orders);
        Assert.Equal((4, 3), (MathF.Round(card.Object.Position.X, 1), picture.Order));
    }

    [Fact]
    public void A_hat_is_dropped_where_its_own_finger_is()
    {
        var (hat, bell) = (Hang<DraggableObject>(Thing("Hat", -4)), Thing("Bell", 4));
        hat.Init(default);
        hat.Activate(true);
        // Finger 0 is not released, so it still holds the hat at (-2, 1) while finger 1 taps the
        // bell at x = 4.
        Play(Hands.Script.Press(hat.Object).Move(Spot.Of(760, 640), 0.2f));
        Play(Hands.Script.With(1).Tap(bell));
        Assert.Equal(new(-2, 1), hat.Object.Position.Flat(), (a, b) => Vector2.Distance(a, b) < 1e-4f);

        // The same when the other finger slides there from empty space.
        Play(Hands.Script.Release().With(2).Press(Spot.Of(100, 100)).Wait(0.1f).With(0).Press(hat.Object).Move(Spot.Of(760, 640), 0.2f));
        Play(Hands.Script.With(2).Move(bell, 0.2f).Release());
        Assert.Equal(-2, hat.Object.Position.X, 4);
    }

    /// <summary>Whoever ends a drag from code: afterwards the thing stays where it is, though the finger moves on and the thing may be taken again.</summary>
    [Theory]
    [InlineData("deactivated")]
    [InlineData("hidden")]
    [InlineData("hands blocked")]
    public void Switching_off_ends_a_drag(string how)
    {
        var hat = Hang<DraggableObject>(Thing("Hat", -4));
        hat.OnStopDrag += _ => Heard.Add("let go");
        hat.Init(default);
        hat.Activate(true);
        var thing = Thing("Ball", -4, -3);
        // Without gravity, any later movement of the ball comes from the finger or from speed left
        // over.
        thing.Add<Body>(b => b.Gravity = false);
        var ball = Hang<DraggableBallController>(thing, b => b.IsActive = true);

        foreach (var dragged in new[] { hat.Object, thing })
        {
            // Both are pulled to x = -2, the ball at y = -2 and the hat at y = 1. The finger stays
            // down.
            Play(Hands.Script.Press(dragged).Wait(0.05f).Move(Spot.Of(760, dragged == thing ? 340 : 640), 0.2f), more: 30);
            Switch(false);
            Steps(2);
            // Switched on again under a finger that is still down; the drag must not resume.
            Switch(true);
            // Switching off has to report the end of the drag once, though no finger was lifted.
            if (dragged == hat.Object) Assert.Single(Heard, "let go");
            // A ball that is let go may fall, but it must not follow.
            thing.Get<Body>()!.Velocity = default;
            Assert.Equal(-2, dragged.Position.X, 0.1f);
            Play(Hands.Script.Move(Spot.Of(1500, 300), 0.2f).Release());
            Assert.Equal(-2, dragged.Position.X, 0.1f);
            // Play has started a new record, so a second "let go" from the real release would show
            // here.
            Assert.DoesNotContain("let go", Heard);
        }

        // Switches the hat and the ball together, whichever of them is being dragged.
        void Switch(bool on)
        {
            if (how == "hands blocked") Touches.BlockInput(!on);
            else if (how == "hidden") (hat.Object.Active, thing.Active) = (on, on);
            else
            {
                hat.Activate(on);
                ball.IsActive = on;
            }
        }
    }

    [Fact]
    public void A_ball_is_thrown_and_lands_aloud()
    {
        // The floor is 1 high around y = -3.5, so its top is at -3. The ball, with radius 0.5,
        // starts at -2.4 and settles at about -2.5.
        var floor = new SceneObject("Floor") { Position = new(0, -3.5f, 0), Layer = Layers.Named("Ground") };
        floor.Add<BoxShape>(b => b.Size = new(40, 1, 10));
        var thing = new SceneObject("Ball") { Position = new(0, -2.4f, 0) };
        thing.Add<BallShape>(b => b.Radius = 0.5f);
        var body = thing.Add<Body>();
        thing.Add<InteractableObject>();
        var knock = Media.Find<Sound>(Sounds.Thud_1);
        var ball = Hang<DraggableBallController>(thing, b => (b.LandSound, b.audioSource, b.IsActive) = (knock, thing.Add<Speaker>(), true));
        Steps(60);
        // That first small drop of about 0.1 must not count as a landing.
        Assert.Equal(0, ball.lastLandTime);

        // Kept in a variable, because the same press goes on through the next three plays.
        var finger = Hands.Script.Press(thing).Wait(0.05f).Move(Spot.Of(1060, 640), 0.3f);
        Play(finger, more: 30);
        Assert.Equal(1, thing.Position.Y, 0.2f);
        // Pressed to the floor it stays in the hand.
        Play(finger.Move(Spot.Of(1060, 200), 0.2f).Wait(0.2f).Move(Spot.Of(1060, 640), 0.3f), more: 30);
        Assert.Equal(1, thing.Position.Y, 0.2f);
        Assert.True(ball.lastLandTime > 0);
        // 300 pixels in 0.12 seconds are about 25 units a second. The speed is read with no
        // further steps, before the flight can change it.
        Play(finger.Move(Spot.Of(1360, 640), 0.12f).Release(), more: 0);
        Assert.True(body.Velocity.X > 5, $"{body.Velocity}");
        var landed = ball.lastLandTime;
        Steps(120);
        Assert.True(thing.Position.X > 4 && ball.lastLandTime > landed);
    }

    [Fact]
    public void A_pad_snaps_into_the_slot_on_which_it_is_dropped()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        SceneObject Tile(string name, float x)
        {
            var tile = new SceneObject(name, canvas) { LocalPosition = new(x, 0, 0) };
            tile.Add<Image>().Box.Size = new(100);
            return tile;
        }
        var slot = Tile("Slot", 300).Add<DraggablePadTarget>();
        var pad = Tile("Pad", -300).Add<DraggablePad>();
        pad.PointerDown += _ => Heard.Add("down");
        pad.BeginDrag += _ => Heard.Add("begin");
        pad.EndDrag += _ => Heard.Add("end");
        slot.Dropped += drop => Heard.Add($"dropped {drop.Pad?.Object.Name}");

        // A tap ends with "end" but has no "begin", so a listener can't count on the two coming in
        // pairs.
        Assert.Equal("down, end", Play(Hands.Script.Tap(pad.Object)));
        Assert.Equal("down, begin, end", Play(Hands.Script.Drag(pad.Object, Spot.Of(960, 200))));
        // The slot is 100 wide around (1260, 540), so (1290, 560) lies inside it but off its
        // centre. The pad must take the slot's own position, and "dropped" comes before "end".
        Assert.Equal("down, begin, dropped Pad, end", Play(Hands.Script.Drag(pad.Object, Spot.Of(1290, 560))));
        Assert.Equal(slot.Object.Position, pad.Object.Position);
        // 960 - 300 = 660: the original position stays that of the first place, even after the pad
        // has snapped into the slot.
        Assert.Equal(660, pad.OriginalPosition.X);

        // The first finger leads, and the second one can't drop what it does not lead.
        var before = pad.Object.Position.X;
        // Only prepared here; it runs within the next Play. Finger 1 presses 0.1 seconds after
        // finger 0 and lets go over the slot after about 0.6, while finger 0 holds on for about
        // 0.7. Neither "dropped" nor "end" may be heard from it.
        Hands.Script.With(1).Wait(0.1f).Press(pad.Object).Wait(0.1f).Move(slot.Object, 0.1f).Move(Spot.Of(1260, 740), 0.2f).Move(slot.Object, 0.1f).Release();
        Assert.Equal("down, begin", Play(Hands.Script.Press(pad.Object).Wait(0.2f).Move(Spot.Of(1060, 540), 0.3f).Wait(0.2f)));
        // The pad lay in the slot at 1260 and follows finger 0 to 1060, which is 200 to the left.
        Assert.Equal(before - 200, pad.Object.Position.X, 0.5f);
        Assert.Equal("end", Play(Hands.Script.Release()));
    }

    [Fact]
    public void Lists_and_sliders_that_are_let_go_over_a_slot_stay()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        SceneObject Tile(string name, float y, float wide)
        {
            var tile = new SceneObject(name, canvas) { LocalPosition = new(0, y, 0) };
            tile.Add<Image>().Box.Size = new(wide, 100);
            return tile;
        }
        var slot = Tile("Slot", 0, 100);
        slot.Add<DraggablePadTarget>();
        var (list, slider) = (Tile("List", 200, 600), Tile("Slider", -200, 600));
        list.Add<ScrollView>();
        slider.Add<Slider>();
        // Both are let go right over a slot that takes pads, yet must not be snapped into it.
        foreach (var pulled in new[] { list, slider })
        {
            var place = pulled.Position;
            Play(Hands.Script.Drag(pulled, slot));
            Assert.Equal(place, pulled.Position);
        }
    }

    [Fact]
    public void A_cart_is_pulled_once_for_each_time_it_is_asked_for()
    {
        var cart = Thing("Cart").Add<DragCartController>();
        var pulled = 0;
        Steps(2);
        cart.Init(() => pulled++);
        // Pressed at 960, a pull that ends at 990 is too short. The next one takes the same way
        // but ends at 991, and counts.
        Play(Hands.Script.Press(cart.Object).Wait(0.05f).Move(Spot.Of(971, 540)).Wait(0.05f).Move(Spot.Of(990, 540)).Wait(0.05f).Release());
        Assert.Equal(0, pulled);
        Play(Hands.Script.Press(cart.Object).Wait(0.05f).Move(Spot.Of(971, 540)).Wait(0.05f).Move(Spot.Of(991, 540)).Wait(0.05f).Release());
        // A long pull after one that has counted brings nothing until Init is called again.
        Play(Hands.Script.Drag(cart.Object, Spot.Of(1200, 540)));
        Assert.Equal(1, pulled);
        cart.Init(() => pulled++);
        Play(Hands.Script.Drag(cart.Object, Spot.Of(1200, 540)));
        Assert.Equal(2, pulled);
    }

    [Fact]
    public void Fingers_that_go_apart_hold_each_other()
    {
        var zone = Thing("Zone");
        zone.Get<BoxShape>()!.Size = new(19, 10, 1);
        var (move, fingers) = (Vector3.Zero, 0);
        var detector = new SceneObject("Detector").Add<SynchronizedDragDetector>(d => (d.camera, d.anchor, d.dragZones) = (Camera.Main!, zone, [zone]));
        detector.MovedSynchronized += m => (move, fingers) = m;
        // Presses inside the zone and slides for a second without ever releasing, so the finger
        // still counts after the script has run out.
        HandScript Go(int finger, float x, float to) => Hands.Script.With(finger).Press(Spot.Of(x, 500)).Wait(0.05f).Move(Spot.Of(to, 500), 1);

        // The first finger gives its hold to the second one and is no longer heard: both are counted, one moves.
        Go(0, 300, 900);
        Play(Go(1, 500, 1100), more: 0);
        Assert.Equal(2, fingers);
        Assert.True(move is { X: > 0.04f });
        Steps(15);
        // Fingers that rest are still down, but must report no movement.
        Assert.Equal(0, move.X);
        Hands.Script.With(0).Release();
        Play(Hands.Script.With(1).Release());
        Assert.Equal(0, fingers);

        // An imagined second finger leaves with the first one.
        var mouse = new Finger(0, new(300, 500, 0), FingerPhase.Began);
        // A single finger given this way is counted as two, and one OnTouchDestroyed must take
        // both away.
        detector.OnTouchDetectedSpecial((mouse, zone.Get<InteractableObject>()));
        Steps(1);
        Assert.Equal(2, fingers);
        detector.OnTouchDestroyed(mouse);
        Steps(1);
        Assert.Equal(0, fingers);
    }

    [Fact]
    public void Stars_come_out_by_a_swipe_and_pop_by_a_touch()
    {
        var effects = new SceneObject("Effects").Add<EffectsPlayerService>();
        var stars = Enumerable.Range(0, 5).Select(i => Thing($"Star{i}", i - 7, -4)).ToList();
        stars.ForEach(s => s.Active = false);
        var places = Enumerable.Range(0, 5).Select(i => new SceneObject("Place") { Position = new(i * 2 - 4, 3, 0) }).ToList();
        var friend = Thing("Friend").Add<ActiveObjectInputHandlersController>();
        // The show gets its own copy of the stars. It empties that list at the end, while the
        // local one keeps all five for the checks.
        var show = new SceneObject("Show").Add<SwipingStarsController>(s => (s.stars, s.places, s.Character) = ([.. stars], places, friend));
        Steps(2);
        show.Init(0);
        // Init alone is followed by the friend's Swipe event, which sends the stars from the lower
        // edge to their places.
        friend.FireHandlerEvent(InputHandlersControllerEventEnum.Swipe);
        // The first one is popped while the others still come, and none of them is left out.
        Steps(20);
        Play(Hands.Script.Tap(places[0]));
        Assert.False(stars[0].Active);
        Steps(120);
        Assert.Equal(4, stars.Count(s => s.Active));
        // Each star must end at the place with its own number, even though the first was popped on
        // the way.
        Assert.All(stars.Skip(1).Zip(places.Skip(1)), pair => Assert.Equal(pair.Second.Position, pair.First.Position));

        // Init with 1 clears up: the four stars that are left disappear and the show's list is
        // emptied.
        show.Init(1);
        Steps(60);
        Assert.DoesNotContain(stars, s => s.Active);
        Assert.Empty(show.stars);
    }
}
