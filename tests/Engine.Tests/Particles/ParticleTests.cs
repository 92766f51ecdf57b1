namespace Engine.Tests.Particles;

public class ParticleTests : WorldTest
{
    static ParticleSource Source(Action<ParticleSource> recipe, SceneObject? under = null) => new SceneObject("effect", under).Add(recipe);

    [Fact]
    public void Particles_appear_at_their_rate_and_live_as_long_as_they_should()
    {
        var steam = Source(p => { p.Rate = 10; p.Life = 2; p.Bursts = [(0.5f, 5)]; p.Loop = false; p.Seconds = 1; });
        World.Step(0.45f);
        Assert.Equal(4, steam.Count);
        Steps(60);
        Assert.Equal((15, false, false), (steam.Count, steam.Emitting, steam.Finished));
        World.Step(2);
        Assert.True(steam.Finished);
        steam.Play();
        World.Step(0.6f);
        Assert.Equal(11, steam.Count);
    }

    [Fact]
    public void The_limit_can_change_while_the_source_plays()
    {
        var rain = Source(p => { p.Rate = 1000; p.Life = 0.5f; p.Most = 50; });
        World.Step(1);
        Assert.Equal(50, rain.Count);
        rain.Most = 200;
        World.Step(0.4f);
        Assert.Equal(200, rain.Count);
        rain.Most = 10;
        World.Step(1);
        Assert.Equal(10, rain.Count);
    }

    [Fact]
    public void An_effect_plays_with_its_children_and_removes_itself_when_all_is_over_and_silent()
    {
        var root = Source(p => { p.Bursts = [(0, 3)]; p.Loop = false; p.Seconds = 0; p.Life = 0.5f; p.RemovesItself = true; });
        var child = Source(p => { p.Bursts = [(0, 3)]; p.Loop = false; p.Life = 1; p.PlaysItself = false; }, root.Object);
        new SceneObject("bang", root.Object).Add<Speaker>(s => { s.Sound = new Sound("bang", 1, 48000, new short[48000 * 2]); s.PlaysItself = true; });
        root.Play();
        World.Step(0.1f);
        Assert.Equal((3, 3), (root.Count, child.Count));
        World.Step(1.5f);
        Assert.True(root.Finished && child.Finished && root != null);
        World.Step(1);
        World.Step();
        Assert.True(root == null && child == null);
        Assert.Equal(0, ParticleRunner.Count);
    }

    [Fact]
    public void Both_sides_are_told_about_a_hit()
    {
        var finger = new SceneObject("finger") { Position = new(0, 3, 0) };
        finger.Add<BallShape>(b => b.Radius = 0.5f);
        var popped = finger.Add<Popped>();
        var bubbles = Source(p => { p.Speed = 2; p.Life = 10; p.Size = 0.2f; p.Shape = EmitShape.Fan(0); p.HitLayers = -1; p.PlaysItself = false; });
        var heard = 0;
        bubbles.Hit += hit => { Assert.Same(finger, hit.Object); if (++heard < 3) Assert.Equal(2.5f, hit.Point.Y, 0.1f); };
        bubbles.Emit(2);
        Steps(60);
        Assert.Equal((2, 0), (bubbles.Count, heard));
        Steps(30);
        Assert.Equal((0, 2, 2), (bubbles.Count, heard, popped.Times));

        bubbles.Emit(1, new(5, 0, 0));
        World.Step();
        finger.Position = new(5, 0.2f, 0);  // the finger moves over it
        World.Step();
        Assert.Equal(0, bubbles.Count);
    }

    [Fact]
    public void Rain_runs_down_a_flat_hill_at_any_depth()
    {
        new SceneObject("hill") { Position = new(0, -2, 7) }.Add<FlatPolygon>(h => h.Points = [new(-5, -1), new(5, -1), new(0, 1)]);
        var rain = Source(p =>
        {
            p.HitLayers = -1;
            p.EndsOnHit = false;
            p.Bounce = 0;
            p.Speed = 0;
            p.Pull = new(0, -9.8f, 0);
            p.Size = 0.1f;
            p.Life = 9;
            p.PlaysItself = false;
        });
        var hits = new List<Vector3>();
        rain.Hit += hit => hits.Add(hit.Point);
        rain.Emit(1, new(2.5f, 0, 0));
        Steps(60);
        Assert.Equal(-2, hits[0].Y, 0.15f);
        Assert.True(hits[^1].X > 3);
    }

    sealed class Popped : Component, IParticleHit
    {
        public int Times;
        public void OnParticleHit(ParticleHit hit) => Times++;
    }

    [Fact]
    public void Particles_never_change_a_game_and_allocate_nothing()
    {
        var luck = World.Luck.Int(0, 1 << 30);
        World.Seed(0);
        Source(p => { p.Rate = 5000; p.Life = (0.9f, 1.1f); p.Most = 6000; p.Sway = 1; p.Drag = 1; });
        World.Step(2);
        Assert.InRange(ParticleRunner.Count, 4500, 5500);
        Assert.InRange(Allocated(10), 0, 1000);
        Assert.Equal(luck, World.Luck.Int(0, 1 << 30));
    }
}
