namespace Engine.Tests.Motions;

/// <summary>Small components that make toys lively. They react at once and always come to rest.</summary>
public class LivelyTests : WorldTest
{
    static float Height(SceneObject o) => o.Matrix.M22;

    [Fact]
    public void A_pressed_thing_gives_way_in_the_next_frame_and_springs_back()
    {
        var button = new SceneObject("button").Add<Springy>();
        World.Step();
        button.OnPress(default);
        World.Step();
        Assert.InRange(Height(button.Object), 0.8f, 0.99f);
        Steps(60);
        Assert.Equal(1 - button.Give, Height(button.Object), 0.005f);
        button.OnRelease(default);
        var most = 0f;
        for (var i = 0; i < 240; i++) { World.Step(); most = MathF.Max(most, Height(button.Object)); }
        Assert.True(most > 1.03f);
        Assert.Equal((1f, Vector3.One), (Height(button.Object), button.Object.LocalScale));
    }

    [Fact]
    public void Jelly_stretches_in_the_jump_flattens_on_landing_and_calms_down()
    {
        var frog = new SceneObject("frog");
        frog.Add<Jelly>();
        frog.MoveY(2, 0.3f).Ease(Ease.QuadOut).Loop(back: true, times: 1);
        var (least, most, flat) = (1f, 1f, 0);
        for (var i = 0; i < 600; i++)
        {
            World.Step();
            if (Height(frog) < least) (least, flat) = (Height(frog), i);
            most = MathF.Max(most, Height(frog));
        }
        Assert.InRange(most, 1.05f, 1.6f);
        Assert.InRange(least, 0.5f, 0.9f);
        Assert.InRange(flat, 34, 50);  // it lands after 36 frames
        Assert.Equal(1f, Height(frog));
    }

    [Fact]
    public void A_body_may_breathe_and_still_rests()
    {
        new SceneObject("floor").Add<BoxShape>(b => b.Size = new(10, 1, 10));
        var toy = new SceneObject("toy") { Position = new(0, 1.2f, 0) };
        toy.Add<BoxShape>(b => b.Size = Vector3.One);
        var body = toy.Add<Body>();
        toy.Add<Breathing>(b => { b.Depth = 0.2f; b.Rock = 20; b.Float = 0.3f; });
        Steps(120);
        var place = toy.Position;
        Steps(120);
        Assert.Equal((place, true), (toy.Position, body.Resting));
        Assert.Equal(1, toy.Position.Y, 0.02f);
    }

    [Fact]
    public void A_spring_is_the_same_for_short_and_long_frames()
    {
        Spring fine = default, coarse = default;
        for (var i = 0; i < 100; i++) fine.Next(1, 0.01f);
        for (var i = 0; i < 4; i++) coarse.Next(1, 0.25f);
        Assert.Equal(fine.Value, coarse.Value, 1e-3f);
        Assert.InRange(fine.Value, 0.9f, 1.1f);
    }
}
