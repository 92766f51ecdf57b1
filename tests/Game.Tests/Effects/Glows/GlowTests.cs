using Game.Effects;
using Game.Effects.Glows;

namespace Game.Tests.Effects.Glows;

public sealed class GlowTests : GameTest
{
    [Fact]
    public void A_line_of_higher_priority_stays_until_it_is_hidden()
    {
        var toy = new SceneObject("Toy");
        toy.Add<Outline>(o => o.Tint = Color.Clear);
        var line = toy.Add<ShowOutlineEffect>();
        Color Seen() => toy.Get<Outline>()!.Tint;
        line.ShowOutilne(Color.White, 5);
        line.ShowOutilneByCurve(Color.Of("#FF0000"), 1, false, null, 3);
        line.HideOutline(3);
        Steps(30);
        Assert.Equal(Color.White, Seen());
        line.HideOutline(5);
        Assert.Equal(0, Seen().A);

        // A flash lasts a second, or as long as nobody hides it.
        foreach (var endless in new[] { false, true })
        {
            line.ShowOutilneByCurve(Color.White, 1, endless, null, 0);
            Steps(30);
            Assert.True(Seen().A > 0.4f);
            Steps(60);
            Assert.Equal(endless, Seen().A > 0.1f);
        }
        line.HideOutline(0);
        Steps(5);
        Assert.Equal(0, Seen().A);

        // A mistake flashes in red. When that is over, a hint can draw its line there again.
        line.ShowOutilneByCurve(Color.Of("#FF0000"), 1, false, null, 1);
        Steps(65);
        line.ShowOutilneByCurve(Color.White, 1, false, null, 0);
        Steps(30);
        Assert.Equal(Color.White, Seen() with { A = 1 });
        Assert.True(Seen().A > 0.4f);
    }

    [Fact]
    public void A_line_leaves_out_the_light_of_a_lamp()
    {
        var lamp = new SceneObject("Lamp").Add<Sprite>();
        var light = new SceneObject("Light", lamp.Object).Add<Sprite>(s => s.Glow = 0.6f);
        lamp.Object.Add<ShowOutlineEffect>().ShowOutilne(Color.White, 0);
        Assert.Equal((Color.White, Color.Clear), (lamp.Outline, light.Outline));
    }

    [Fact]
    public void A_thing_begins_to_shine_and_rests_then()
    {
        var lamp = new SceneObject("Lamp").Add<GlowObjectCmd>(g => g.GlowColor = Color.White);
        Steps(4);
        Assert.InRange(lamp.CurrentColor.A, 0.3f, 0.7f);
        Steps(60);
        Assert.Equal((Color.White, Color.White, false), (lamp.CurrentColor, lamp.Object.Get<Glow>()!.Tint, lamp.Enabled));
        (lamp.GlowColor, lamp.Enabled) = (Color.Clear, true);
        Steps(60);
        Assert.Equal(0, lamp.Object.Get<Glow>()!.Tint.A);
    }

    [Fact]
    public void Rays_come_in_less_than_half_a_second_and_go_in_twice_that_time()
    {
        Sprite Ray() => new SceneObject("Ray").Add<Sprite>();
        var rays = new SceneObject("Rays").Add<RotatingGlowEffectController>(r => (r.Sprite1, r.Sprite2) = (Ray(), Ray()));
        rays.Show();
        Steps(12);
        Assert.Equal(0.4f, rays.Sprite2!.Tint.A, 0.01f);
        Steps(13);
        Assert.Equal(0.8f, rays.Sprite2.Tint.A, 0.001f);
        rays.Hide();
        Steps(24);
        Assert.Equal(0.4f, rays.Sprite2.Tint.A, 0.01f);
        Assert.Equal(rays.Sprite1!.Object.LocalTurn, Quaternion.Inverse(rays.Sprite2.Object.LocalTurn));
    }
}
