using Game.Effects;

namespace Game.Tests.Input;

public sealed class TouchTests : HandsTest
{
    [Fact]
    public void A_tap_is_a_press_and_a_click()
    {
        var bell = Thing("Bell");
        Input.OnMouseDown += () => Heard.Add("down");
        Input.OnMouseUp += () => Heard.Add("up");
        Input.OnEmptyMouseDown += () => Heard.Add("empty down");
        Input.OnEmptyMouseUp += () => Heard.Add("empty up");

        Assert.Equal("Bell MouseDown, down, Bell MouseDownOnTarget, up, Bell MouseUp, Bell Click", Play(Hands.Script.Tap(bell)));
        Assert.Equal("empty down, down, empty up, up", Play(Hands.Script.Tap(Spot.Of(100, 100))));
    }

    [Fact]
    public void A_tap_between_two_frames_touches_what_it_passes_over()
    {
        var key = Thing("Key");
        key.Get<InteractableObject>()!.OnInteractableInput += (type, _) => { if (type is InputType.DragOver or InputType.DragOut) Heard.Add($"{type}"); };
        Assert.Equal("Key MouseDown, Key MouseDownOnTarget, DragOver, Key MouseUp, Key Click, DragOut", Play(Hands.Script.Press(key).Release()));
    }

    [Fact]
    public void A_press_that_leaves_its_object_still_ends_on_it()
    {
        var (bell, drum) = (Thing("Bell"), Thing("Drum", 3));
        bell.Get<InteractableObject>()!.OnInteractableInput += Over;
        drum.Get<InteractableObject>()!.OnInteractableInput += Over;
        Assert.Equal("Bell MouseDown, Bell MouseDownOnTarget, Bell DragOver, Drum DragOver, Bell StartDrag, Bell DragOut, Bell MouseUp, Bell StopDrag, Bell Click, Drum DragOut",
            Play(Hands.Script.Press(bell).Wait(0.1f).Move(drum).Wait(0.1f).Release()));

        void Over(InputType type, InteractableObject target)
        {
            if (type is InputType.DragOver or InputType.DragOut) Heard.Add($"{target.Object.Name} {type}");
        }
    }

    [Fact]
    public void Of_two_fingers_the_later_one_takes_over()
    {
        var (bell, drum) = (Thing("Bell"), Thing("Drum", 3));
        var first = Hands.Script.Press(bell);
        Assert.Equal("Bell MouseDown, Bell MouseDownOnTarget", Play(first));
        Assert.Equal("Bell MouseUp, Bell Click, Drum MouseDown, Drum MouseDownOnTarget", Play(Hands.Script.With(1).Press(drum)));
        // The first finger rests on the glass and takes nothing more, wherever it slides.
        Assert.Equal("", Play(first.Move(drum).Wait(0.1f).Move(bell).Wait(0.1f).Release()));
        Assert.Equal("Drum MouseUp, Drum Click", Play(Hands.Script.With(1).Release()));

        Play(first.Press(bell));
        Assert.Equal("", Play(Hands.Script.With(1).Press(bell)));
        Assert.Equal("", Play(first.Release()));
        Assert.Equal("Bell MouseUp, Bell Click", Play(Hands.Script.With(1).Release()));
    }

    [Fact]
    public void A_touch_of_empty_space_is_where_its_finger_is()
    {
        var bell = Thing("Bell");
        var places = new List<Vector3>();
        Input.OnEmptyMouseDown += () => places.Add(Input.GetMouseCoords());
        Input.OnEmptyMouseUp += () => places.Add(Input.GetMouseCoords());
        Play(Hands.Script.Press(bell));
        Play(Hands.Script.With(1).Tap(Spot.Of(100, 200)));
        Assert.Equal([new(100, 200, 0), new(100, 200, 0)], places);
        // The second finger doesn't move what the first one holds.
        Assert.Equal(new(960, 540, 0), Input.GetMouseCoords());
    }

    [Fact]
    public void A_finger_from_empty_space_takes_what_it_slides_onto()
    {
        var bell = Thing("Bell");
        Assert.Equal("Bell MouseDown, Bell MouseUp, Bell Click", Play(Hands.Script.Press(Spot.Of(100, 100)).Move(bell).Wait(0.1f).Release()));
    }

    [Fact]
    public void A_resting_finger_takes_nothing_that_comes_to_it()
    {
        var (bell, drum) = (Thing("Bell"), Thing("Drum", 3));
        var thumb = Hands.Script.Press(Spot.Of(960, 140));
        Play(thumb);
        bell.Position = new(0, -4, 0);
        Assert.Equal("", Play(thumb.Move(Spot.Of(962, 140), 0.1f)));
        Assert.StartsWith("Drum MouseDown", Play(thumb.Move(drum, 0.2f)));
        Play(thumb.Release());

        // Nor does it take away by sliding what another finger holds.
        Play(Hands.Script.With(1).Press(drum));
        Assert.Equal("", Play(thumb.Press(Spot.Of(100, 100)).Move(drum, 0.2f).Release()));
        Assert.Equal("Drum MouseUp, Drum Click", Play(Hands.Script.With(1).Release()));
    }

    [Theory]
    [InlineData(-300, 540)]
    [InlineData(2200, 540)]
    [InlineData(960, -300)]
    [InlineData(960, 1400)]
    public void Nothing_lies_outside_the_screen(float x, float y)
    {
        Thing("Parked", (x - 960) / 100, (y - 540) / 100).Add<Springy>();
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var button = new SceneObject("Button", canvas) { LocalPosition = new(x - 960, y - 540, 0) };
        button.Add<Image>().Box.Size = new(100);
        button.Add<Button>().Clicked += _ => Heard.Add("clicked");
        Assert.Equal("", Play(Hands.Script.Tap(Spot.Of(x, y)).Drag(Spot.Of(700, 400), Spot.Of(x, y))));
        Assert.Null(Pointers.At(new(x, y, 0)));
    }

    [Fact]
    public void The_interface_can_cover_the_world()
    {
        var (bell, drum) = (Thing("Bell"), Thing("Drum", 3));
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        new SceneObject("Button", canvas).Add<Image>().Box.Size = new(200);
        var (told, held) = (0, false);
        Input.OnMouseDown += () => Heard.Add("down");
        Touches.TouchDetected += _ => (told, held) = (told + 1, held | Input.MouseIsDown());
        string Slide(SceneObject from, SceneObject to) => Play(Hands.Script.Press(from).Wait(0.05f).Move(to, 0.2f).Release());

        Assert.StartsWith("Bell MouseDown, down, ", Slide(bell, drum));
        Touches.InterfaceCovers = true;
        (told, held) = (0, false);
        Assert.Equal("down", Slide(bell, drum));
        Assert.True(told > 10 && held);
        // Who begins in the world is heard, also over the button.
        Assert.Equal("Drum MouseDown, down, Drum MouseDownOnTarget, Drum StartDrag, Drum MouseUp, Drum StopDrag, Drum Click", Slide(drum, bell));

        // A window keeps to itself what begins on it.
        Touches.InterfaceCovers = false;
        (canvas.Get<Canvas>()!.Order, told) = (50, 0);
        Input.OnMouseUp += () => Heard.Add("up");
        Assert.Equal("", Slide(bell, drum));
        Assert.Equal(0, told);
        // Who was already down when it opened takes nothing behind it, but what he holds hears its end.
        Assert.Equal("down, up", Play(Hands.Script.Press(Spot.Of(100, 100)).Wait(0.05f).Move(bell, 0.2f).Release()));
        Assert.EndsWith("up, Drum MouseUp, Drum StopDrag, Drum Click", Slide(drum, bell));
    }

    /// <summary>In one frame so far to the right and up: a flick is a swipe only nearly straight down, a drag only if it is none.</summary>
    [Theory]
    [InlineData("", 12, 0, "StartDrag, StopDrag, Click")]
    [InlineData("", 10, 0, "Click")]
    [InlineData("", 0, -11, "StartDrag, StopDrag, Click")]
    [InlineData("drag swipe", 12, 0, "StartDrag, StopDrag, Click")]
    [InlineData("drag swipe", 10, 0, "Click")]
    [InlineData("drag swipe", -9, 9, "StartDrag, StopDrag, Click")]
    [InlineData("drag swipe", 0, 12, "StartDrag, StopDrag, Click")]
    [InlineData("drag swipe", 0, -5, "Swipe")]
    [InlineData("drag swipe", 0, -3, "Click")]
    [InlineData("drag swipe", 0, -40, "Swipe")]
    [InlineData("drag swipe", 10, -30, "Swipe")]
    [InlineData("drag swipe", 15, -30, "Click")]
    [InlineData("drag swipe", 30, -30, "StartDrag, StopDrag, Click")]
    [InlineData("drag", 0, -15, "Click")]
    [InlineData("drag", 20, 5, "StartDrag, StopDrag, Click")]
    [InlineData("swipe", 30, 0, "Click")]
    [InlineData("swipe", 0, -5, "Swipe")]
    [InlineData("neither", 30, 0, "Click")]
    public void Gestures_have_their_angles_and_distances(string listening, float right, float up, string heard)
    {
        var thing = Thing("Thing");
        if (listening.Length > 0)
        {
            var shared = thing.Add<ActiveObjectInputHandlersController>().GetSharedObject();
            shared.SubscriveToDrag(new ObjectTapHandler(), listening.Contains("drag"));
            shared.SubscriveToSwipe(new ObjectTapHandler(), listening.Contains("swipe"));
        }
        // Lifted in the very next frame.
        var all = Play(Hands.Script.Press(Spot.Of(960, 540)).Wait(0.05f).Move(Spot.Of(960 + right, 540 + up)).Wait(0.01f).Release());
        Assert.Equal(heard, all.Replace("Thing ", "").Replace("MouseDown, MouseDownOnTarget, ", "").Replace("MouseUp, ", "").Replace(", MouseUp", ""));
    }

    [Fact]
    public void A_way_up_makes_ready_for_the_next_swipe()
    {
        var thing = Thing("Thing");
        thing.Add<ActiveObjectInputHandlersController>().GetSharedObject().SubscriveToSwipe(new ObjectTapHandler(), true);
        var stroke = Hands.Script.Press(thing);
        for (var i = 0; i < 3; i++) stroke.Move(Spot.Of(960, 500), 0.1f).Move(Spot.Of(960, 540), 0.1f);
        Assert.Equal("Thing MouseDown, Thing MouseDownOnTarget, Thing Swipe, Thing Swipe, Thing Swipe, Thing MouseUp", Play(stroke.Release()));
    }

    [Fact]
    public void Listeners_hear_in_their_order_and_none_silences_the_others()
    {
        var bell = Thing("Bell");
        var ears = bell.Get<InteractableObject>()!;
        ears.OnInteractableInput += new Ear(20, Heard).Hear;
        var broken = new Ear(0, Heard) { Broken = true };
        ears.OnInteractableInput += broken.Hear;
        ears.OnInteractableInput += broken.Hear;
        Assert.Single(Lines(() =>
        {
            ears.InjectInput(InputType.Click);
            Assert.Equal(["0", "20", "Bell Click"], Heard);
        }));
        broken.Priority = 30;
        Heard.Clear();
        Lines(() => ears.InjectInput(InputType.Click));
        Assert.Equal(["20", "30", "Bell Click"], Heard);
    }

    sealed class Ear(int priority, List<string> heard) : IInteractableObjectPriority
    {
        public int Priority { get; set; } = priority;
        public bool Broken { get; init; }

        public void Hear(InputType type, InteractableObject target)
        {
            heard.Add($"{Priority}");
            if (Broken) throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void Without_a_press_there_is_no_click()
    {
        var bell = Thing("Bell");
        Play(Hands.Script.Tap(bell));
        Input.OnMouseUp += () => Heard.Add("up");
        Heard.Clear();
        Input.ResetInput();
        Assert.Equal(["up"], Heard);

        // A game may end a press from code; the finger's own end is no second one.
        Play(Hands.Script.Press(bell));
        Input.ResetInput();
        Assert.Equal("Bell Click", Heard[^1]);
        Assert.Equal("up, Bell MouseUp", Play(Hands.Script.Release()));
    }

    [Fact]
    public void Who_is_destroyed_under_the_finger_leaves_no_press_behind()
    {
        var (bell, drum) = (Thing("Bell"), Thing("Drum", 3));
        var finger = Hands.Script.Press(bell);
        Play(finger);
        bell.Destroy();
        Assert.Equal("Drum MouseDown, Drum MouseUp, Drum Click", Play(finger.Move(drum).Wait(0.1f).Release()));
        Touches.BlockInput(true);
        Assert.Equal("", Play(Hands.Script.Tap(drum)));
    }

    [Fact]
    public void Whatever_lies_in_front_hides_what_is_behind()
    {
        var bell = Thing("Bell");
        var flat = new SceneObject("Card") { Position = new(4, 0, 3) };
        flat.Add<FlatBox>(b => b.Size = new(2));
        flat.Add<InteractableObject>();
        Assert.Equal(bell, Touches.GetTouchTarget(960, 540)?.Object);
        Assert.Equal(flat, Touches.GetTouchTarget(1360, 540)?.Object);
        Assert.Null(Touches.GetTouchTarget(1360, 540, Camera.Main!, search2D: false));
        new SceneObject("Wall") { Position = new(0, 0, -5) }.Add<BoxShape>(b => b.Size = Vector3.One);
        Assert.Null(Touches.GetTouchTarget(960, 540));

        // A second camera is asked first, and only what it can touch counts.
        var second = new SceneObject("SecondCamera") { Position = new(0, 50, -20) };
        second.Add<Camera>(c => (c.Flat, c.FlatHeight, c.Order) = (true, 10.8f, 1));
        second.Add<SecondaryCamera>();
        Steps(1);
        Assert.Equal(flat, Touches.GetTouchTarget(1360, 540)?.Object);
        var bird = Thing("Bird", 4, 50);
        Assert.Equal(bird, Touches.GetTouchTarget(1360, 540)?.Object);
        second.DestroyNow();
        Assert.Equal(flat, Touches.GetTouchTarget(1360, 540)?.Object);
    }

    [Fact]
    public void The_finger_points_at_a_place_of_the_world()
    {
        var wall = Planes.Through(new(0, 0, 2), Vector3.UnitZ);
        Near(new(3, 1, 2), Input.GetCoordinates(wall, new(0, 0, 1, 1), new Vector3(1260, 640, 0)));
        // Kept inside a part of the screen.
        Near(new(-7.68f, 2.16f, 2), Input.GetCoordinates(wall, new(0.1f, 0.15f, 0.8f, 0.55f), new Vector3(0, 1080, 0)));
        Assert.Equal(default, Input.GetCoordinates(wall, new(0, 0, 1, 1), (Camera?)null));

        static void Near(Vector3 expected, Vector3 actual) => Assert.Equal(expected, actual, (a, b) => Vector3.Distance(a, b) < 1e-4f);
    }
}
