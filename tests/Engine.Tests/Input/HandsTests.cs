using Engine.Input;

namespace Engine.Tests.Input;

public class HandsTests : WorldTest
{
    static string Now => string.Join(" ", Hands.Fingers.Select(f => $"{f.Id}:{f.Phase}@{f.Position.X:0}"));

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
        Assert.Equal(["0:Began@10 downheld", "0:Stationary@10 held", "0:Moved@30 held", "0:Ended@30 up", " "], seen);
        Assert.Equal(new(30, 20, 0), Hands.Pointer);
    }

    [Fact]
    public void Nothing_is_lost_between_two_frames()
    {
        // Two taps and the way between them, all at once, while another finger only rests.
        Hands.Script.With(1).Press(Spot.Of(500, 0));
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
        Steps(3, 1 / 240f);              // too short for a step
        Assert.Equal(0, ear.Steps);
        Steps(2, 3 / 60f);               // several steps in a frame
        Assert.Equal((1, 1), (ear.Steps, ear.Frames));
        Assert.False(Hands.KeyHeld(Key.J));
    }

    [Fact]
    public void A_device_at_rest_feels_exactly_one_g_and_a_shaken_one_more()
    {
        Steps(1);
        Assert.Equal(1, Hands.Acceleration.Length());
        Hands.Script.KeyDown(Hands.ShakeKey);
        var most = 0f;
        for (var i = 0; i < 30; i++) { Steps(1); most = MathF.Max(most, Hands.Acceleration.Length()); }
        Assert.True(most > 3);
    }

    sealed class Ear : Component
    {
        public int Steps, Frames;
        public override void OnStep() { if (Hands.KeyDown(Key.J)) Steps++; }
        public override void OnFrame() { if (Hands.KeyDown(Key.J)) Frames++; }
    }
}
