/*
 * Checks who is told about a touch, and in which order. New puts listening objects on a canvas or
 * under a parent, scripted fingers touch them while Steps runs the frames, and the listeners add
 * their calls to one shared list. Heard returns that list as text and empties it, so a comparison
 * covers what happened since the last call.
 */
using Engine.Input;

namespace Engine.Tests.Interface;

/// <summary>Boxes of 100 x 100 pixels that write down what they are told.</summary>
public class PointerTests : WorldTest
{
    readonly SceneObject canvas;
    /// <summary>
    /// One list for the listeners of a test keeps the order of calls between different objects.
    /// </summary>
    readonly List<string> heard = [];

    public PointerTests() => canvas = new SceneObject("canvas").Add<Canvas>().Object;

    /// <summary>
    /// The box is 100 pixels wide around its position, so it covers x - 50 to x + 50. The shared
    /// list replaces the listener's own when it is added.
    /// </summary>
    SceneObject New<T>(string name, float x, SceneObject? under = null) where T : Ear, new()
    {
        var thing = new SceneObject(name, under ?? canvas);
        thing.Add<Image>();
        thing.Position = new(x, 500, 0);
        thing.Add<T>(e => e.Heard = heard);
        return thing;
    }

    string Heard()
    {
        var all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_thing()
    {
        New<Ear>("a", 100);
        New<Ear>("b", 300);
        Hands.Script.Tap(Spot.Of(100, 500));
        Steps(10);
        Assert.Equal("a.press a.release a.click", Heard());
        // The release happens over b, but a is told, because a got the press. Neither of them gets
        // a click.
        Hands.Script.Press(Spot.Of(100, 500)).Move(Spot.Of(300, 500)).Release();
        Steps(10);
        Assert.Equal("a.press a.release", Heard());
        Hands.Script.Press(Spot.Of(100, 500)).Cancel();
        Steps(10);
        Assert.Equal("a.press a.release", Heard());
        // The edge of a is at 150, so the release is 5 pixels outside and still makes a click.
        Hands.Script.Press(Spot.Of(149, 500)).Move(Spot.Of(155, 500)).Release();   // the finger trembles over the edge
        Steps(10);
        Assert.Equal("a.press a.release a.click", Heard());
    }

    [Fact]
    public void The_topmost_thing_is_touched_and_its_nearest_listening_parent_is_told()
    {
        var below = New<Ear>("below", 100);
        var above = New<Ear>("above", 100);
        // This picture lies on top but listens to nothing, so the touch goes up to its parent.
        new SceneObject("picture", above).Add<Image>();
        Hands.Script.Tap(Spot.Of(100, 500));
        Steps(10);
        Assert.Equal("above.press above.release above.click", Heard());
        above.Add<Group>(g => g.TakesTouches = false);
        Hands.Script.Tap(Spot.Of(100, 500));
        Steps(10);
        Assert.Equal("below.press below.release below.click", Heard());
        above.Get<Group>()!.TakesTouches = true;
        below.Place = 1;                                             // the last sibling is on top
        Hands.Script.Tap(Spot.Of(100, 500));
        Steps(10);
        Assert.Equal("below.press below.release below.click", Heard());
        below.Add<Crop>();
        // The picture covers 130 to 230, but the crop ends at 150, so a touch at 180 must hit
        // nothing.
        new SceneObject("looks out", below).Add<Image>().Box.Anchored = new(80, 0);
        Hands.Script.Tap(Spot.Of(180, 500));
        Steps(10);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void The_target_is_told_about_a_drop_before_the_drag_ends()
    {
        New<Slot>("slot", 500);
        var card = New<Card>("card", 100);
        Hands.Script.Press(Spot.Of(100, 500)).Move(Spot.Of(109, 500)).Wait(0.05f).Move(Spot.Of(110, 500));
        Steps(5);
        // Just the part before a start is compared: nothing but the press may come first, whether
        // or not the drag has begun by now.
        Assert.Equal("card.press", Heard().Split(" card.start")[0]);
        Hands.Script.Move(Spot.Of(500, 500));
        Steps(1);
        card.Position = new(500, 500, 0);                            // it lies under the finger, but the slot below is told all the same
        // Empties the list, so that the comparison below sees the calls from the release on.
        Heard();
        Hands.Script.Release();
        Steps(2);
        // The drop comes before the end, so OnDragEnd can already see what the target did with the
        // card.
        Assert.Equal("card.move card.release slot.dropped(card) card.end", Heard());
    }

    [Fact]
    public void Pulling_a_list_releases_the_button_under_the_finger()
    {
        var list = New<Card>("list", 100);
        New<Ear>("button", 100, list);
        Hands.Script.Press(Spot.Of(100, 500)).Move(Spot.Of(180, 500)).Release();
        Steps(10);
        // The button cannot be dragged, so the drag goes to its parent. The button then gets its
        // release without a click, although the finger was pressed on it.
        Assert.Equal("button.press button.release list.start list.move list.end", Heard());
        Hands.Script.Press(Spot.Of(100, 500)).Move(Spot.Of(125, 500)).Release();     // the finger slips
        Steps(10);
        // A quick slip of 25 pixels starts no drag, where 80 pixels did, and it ends inside the
        // button.
        Assert.Equal("button.press button.release button.click", Heard());
    }

    [Fact]
    public void Each_finger_is_reported_separately()
    {
        New<Ear>("a", 100);
        New<Card>("b", 300);
        Hands.Script.Press(Spot.Of(100, 500)).Wait(0.2f).Release();
        Hands.Script.With(1).Wait(0.05f).Drag(Spot.Of(300, 500), Spot.Of(600, 500), 0.01f);
        Steps(20);
        // The number of moves does not matter, so Distinct keeps the first of equal calls. Finger
        // 1 does its whole drag while finger 0 rests; b gets no click, because it was dragged.
        Assert.Equal("a.press b.press b.start b.move b.release b.end a.release a.click", string.Join(" ", Heard().Split(' ').Distinct()));
    }

    [Fact]
    public void Switched_off_things_are_told_about_the_end_and_destroyed_ones_are_not()
    {
        var card = New<Card>("card", 100);
        Hands.Script.Press(Spot.Of(100, 500)).Move(Spot.Of(200, 500));
        Steps(3);
        Heard();
        card.Active = false;
        // No frame has passed: switching off tells the end at once, inside the assignment.
        Assert.Equal("card.release card.end", Heard());
        card.Active = true;
        Steps(3);
        // The old finger was still down when the card came back, but its release must tell the
        // card nothing; just the new press counts.
        Hands.Script.Release().Press(Spot.Of(100, 500));
        Steps(3);
        Assert.Equal("card.press", Heard());
        card.Destroy();
        Hands.Script.Release();
        Steps(3);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void The_mouse_enters_and_leaves_a_thing_together_with_what_belongs_to_it()
    {
        var parent = New<Hover>("parent", 100);
        New<Hover>("child", 180, parent);
        // The bars mark the ends of frames. The child covers 130 to 230, so at 180 the finger is
        // outside the parent's own box, yet the parent is not left, because the child belongs to
        // it.
        foreach (var x in new[] { 100, 180, 100, 400 }) { Hands.Script.Move(Spot.Of(x, 500)); Steps(1); heard.Add("|"); }
        Assert.Equal("parent.in | child.in | child.out | parent.out |", Heard());
        Hands.Script.Tap(Spot.Of(180, 500));                         // after it was lifted, a finger is nowhere
        Steps(10);
        Assert.Equal("parent.in child.in child.press child.release child.click child.out parent.out", Heard());
    }

    [Fact]
    public void Things_in_the_world_get_touches_too_and_an_interface_hides_no_finger()
    {
        new SceneObject("camera") { Position = new(0, 0, -10) }.Add<Camera>();
        var ball = new SceneObject("ball");
        ball.Add<BoxShape>(b => b.Size = Vector3.One);
        ball.Add<Ear>(e => e.Heard = heard);
        var middle = Spot.Of(Screen.Width / 2f, Screen.Height / 2f);
        Hands.Script.Tap(middle);
        Steps(1);
        Assert.False(Pointers.OverInterface());
        Steps(9);
        Assert.Equal("ball.press ball.release ball.click", Heard());

        New<Ear>("panel", middle.Pixel.X).Position = middle.Pixel;
        Hands.Script.Tap(middle);
        Steps(1);
        // The panel gets the touch, but Hands still reports the finger and a ray still finds the
        // ball behind it. Game code that reads these directly has to ask Pointers itself.
        Assert.True(Pointers.OverInterface() && Pointers.BeganOnInterface() && Hands.Down);
        Assert.True(Picking.Ray(Camera.Main!.RayAt(Hands.Pointer), out var hit) && hit.Object == ball);
        Steps(9);
        Assert.Equal("panel.press panel.release panel.click", Heard());
    }

    [Fact]
    public void Clicks_are_told_before_the_frame_callbacks()
    {
        New<Ear>("a", 100).Add<Late>(l => l.Heard = heard);
        // With a duration of 0 the release comes in the frame after the press, so each half can be
        // seen before its own frame callback.
        Hands.Script.Tap(Spot.Of(100, 500), 0);
        Steps(2);
        Assert.Equal("a.press frame a.release a.click frame", Heard());
    }

    class Ear : Component, IPress, IClick
    {
        public List<string> Heard = [];
        protected void Say(string what) => Heard.Add($"{Object.Name}.{what}");
        public void OnPress(Touch touch) => Say("press");
        public void OnRelease(Touch touch) => Say("release");
        public void OnClicked(Touch touch) => Say("click");
    }

    sealed class Card : Ear, IDrag
    {
        public void OnDragStart(Touch touch) => Say("start");
        public void OnDragMove(Touch touch) => Say("move");
        public void OnDragEnd(Touch touch) => Say("end");
    }

    sealed class Slot : Ear, IDropTarget
    {
        public void OnDropped(Touch touch, SceneObject dragged) => Say($"dropped({dragged.Name})");
    }

    sealed class Hover : Ear, IHover
    {
        public void OnHover(Touch touch, bool inside) => Say(inside ? "in" : "out");
    }

    sealed class Late : Component
    {
        public List<string> Heard = [];
        public override void OnFrame() => Heard.Add("frame");
    }
}
