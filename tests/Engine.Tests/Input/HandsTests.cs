/*
 * Feeds scripted gestures and raw SDL events to the input layer, advances frames with Steps, and
 * compares what Hands reports afterwards. Input is given first and shows in the frames that
 * follow, so an expected list holds one entry per frame. The screen size is shared state, which
 * the mouse test changes and puts back.
 */
using Engine.Input;
using SDL;

namespace Engine.Tests.Input;

public class HandsTests : WorldTest
{
    /// <summary>
    /// Gives one id:phase@x entry per finger, with x in whole pixels, and an empty text when there
    /// is no finger.
    /// </summary>
    static string Now => string.Join(" ", Hands.Fingers.ToArray().Select(f => $"{f.Id}:{f.Phase}@{f.Position.X:0}"));

    [Fact]
    public void A_finger_begins_moves_rests_and_ends_and_the_pointer_follows_the_first()
    {
        Hands.Script.Press(Spot.Of(10, 20)).Wait(2 / 60f).Move(Spot.Of(30, 20)).Wait(1 / 60f).Release();
        var seen = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            Steps(1);
            seen.Add($"{Now} {(Hands.Down ? "down" : "")}{(Hands.Held ? "held" : "")}{(Hands.Up ? "up" : "")}");
        }
        // The last entry is a single space: no finger and no flag is left, just the separator.
        Assert.Equal(["0:Began@10 downheld", "0:Stationary@10 held", "0:Moved@30 held", "0:Ended@30 up", " "], seen);
        Assert.Equal(new(30, 20, 0), Hands.Pointer);
    }

    [Fact]
    public void Nothing_is_lost_between_two_frames()
    {
        // Two taps and the movement between them happen at once, while another finger only rests.
        Hands.Script.With(1).Press(Spot.Of(500, 0));
        // A frame shows one phase of a finger, so the two taps need four frames. The moves to 3
        // and 4 merge into the release, which ends at 4.
        Hands.Script.Press(Spot.Of(1, 0)).Release().Press(Spot.Of(2, 0)).Move(Spot.Of(3, 0)).Move(Spot.Of(4, 0)).Release();
        var seen = new List<string>();
        for (var i = 0; i < 5; i++) { Steps(1); seen.Add(Now); }
        Assert.Equal(["1:Began@500 0:Began@1", "1:Stationary@500 0:Ended@1", "1:Stationary@500 0:Began@2",
            "1:Stationary@500 0:Ended@4", "1:Stationary@500"], seen);
    }

    [Fact]
    public void A_key_is_down_in_one_frame_and_in_one_physics_step()
    {
        var ear = new SceneObject("o").Add<Ear>();
        Hands.Script.Type(Key.J, 0);
        Steps(1);                        // read after this frame's step
        Assert.Equal((0, 1), (ear.Steps, ear.Frames));
        // These three frames add up to 1/80 s and contain no step, so the key press must be kept
        // until a step comes.
        Steps(3, 1 / 240f);              // too short for a step
        Assert.Equal(0, ear.Steps);
        Steps(2, 3 / 60f);               // several steps in a frame
        Assert.Equal((1, 1), (ear.Steps, ear.Frames));
        Assert.False(Hands.KeyHeld(Key.J));
    }

    [Fact]
    public void The_acceleration_is_exactly_one_g_at_rest_and_more_when_shaken()
    {
        Steps(1);
        Assert.Equal(1, Hands.Acceleration.Length());
        Hands.Script.KeyDown(Hands.ShakeKey);
        var most = 0f;
        for (var i = 0; i < 30; i++) { Steps(1); most = MathF.Max(most, Hands.Acceleration.Length()); }
        Assert.True(most > 3);
    }

    [Fact]
    public void Every_mouse_button_is_a_finger_and_two_buttons_are_two_fingers()
    {
        Screen.Fill(1920, 1280);                     // the window is too high: 100 pixels are free below and above
        try
        {
            Button(true, 3, 300, 200);               // only the right button
            Steps(1);
            // Window y runs down and picture y runs up: 200 less the free 100 is 100 from the top,
            // and 1080 - 100 = 980.
            Assert.Equal(("0:Began@300", 980), (Now, Hands.Pointer.Y));
            Button(true, 1, 300, 200);
            SystemHands.Hear(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 350, y = 200 } });
            Steps(1);
            // The second finger stands 140 pixels to the right of the mouse. It begins at 300 +
            // 140, and the motion to 350 shows one frame later, as 490.
            Assert.Equal("0:Moved@350 1:Began@440", Now);
            Button(false, 3, 350, 200);
            Steps(1);
            // The right button began finger 0, yet its release ends finger 1: the number of held
            // buttons counts, not which one it is.
            Assert.Equal("0:Stationary@350 1:Ended@490", Now);
            Button(false, 1, 350, 200);
            Steps(1);
            Assert.Equal("0:Ended@350", Now);
        }
        finally { Screen.Fill(1920, 1080); }
    }

    [Fact]
    public void Fingers_on_a_touch_screen_keep_small_numbers()
    {
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7001, 0.25f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7002, 0.5f);
        Steps(1);
        Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 7001, 0.25f);
        Steps(1);
        Assert.Equal("0:Ended@480 1:Stationary@960", Now);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7003, 0.75f);
        SystemHands.Hear(new() { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST });
        Steps(1);
        // 7003 takes the number 0 that 7001 gave back. It began in this frame, so its cancel waits
        // for the next one.
        Assert.Equal("1:Canceled@960 0:Began@1440", Now);
        Steps(1);
        Assert.Equal("0:Canceled@1440", Now);
    }

    /// <summary>
    /// An SDL event is a union, so the type set inside the button part is also the type of the
    /// whole event.
    /// </summary>
    static void Button(bool down, byte which, float x, float y) => SystemHands.Hear(new()
    {
        button = new() { type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = which, x = x, y = y }
    });

    static void Touch(SDL_EventType what, ulong finger, float x) => SystemHands.Hear(new() { tfinger = new() { type = what, fingerID = (SDL_FingerID)finger, x = x, y = 0.5f } });

    sealed class Ear : Component
    {
        public int Steps, Frames;
        public override void OnStep() { if (Hands.KeyDown(Key.J)) Steps++; }
        public override void OnFrame() { if (Hands.KeyDown(Key.J)) Frames++; }
    }
}
