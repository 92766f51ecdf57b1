namespace Engine.Tests.Motions;

public class RailTests : WorldTest
{
    static readonly Vector3[] Square = [new(0, 0, 0), new(4, 0, 0), new(4, 4, 0), new(0, 4, 0)];

    [Fact]
    public void A_rail_knows_its_length_and_every_place_on_it()
    {
        var open = Rail.Straight(Square);
        Assert.Equal((12f, new Vector3(4, 1, 0), Vector3.UnitY), (open.Length, open.At(5), open.DirectionAt(6)));
        Assert.Equal((Square[0], Square[3]), (open.At(-3), open.At(99)));
        var ring = Rail.Straight(Square, closed: true);
        Assert.Equal((16f, new Vector3(0, 1, 0), new Vector3(1, 0, 0)), (ring.Length, ring.At(-1), ring.At(17)));
        Assert.Equal(5, ring.Nearest(new(4.5f, 1, 0)), 1e-3f);

        var round = Rail.Smooth(Square, closed: true);
        Assert.All(Square, p => Assert.Equal(0, (round.At(round.Nearest(p)) - p).Length(), 1e-3f));
        var arc = Rail.Bezier([new(1, 0, 0), new(1, 0.5523f, 0), new(0.5523f, 1, 0), new(0, 1, 0)]);
        Assert.Equal(MathF.PI / 2, arc.Length, 0.01f);
        var way = round.DirectionAt(0);
        for (var d = 0f; d < round.Length; d += 0.05f)
        {
            Assert.InRange(Calc.Angle(way, round.DirectionAt(d)), 0, 12);  // no jerk anywhere, not even where the rail closes
            way = round.DirectionAt(d);
        }
    }

    [Fact]
    public void A_train_rides_at_even_speed_and_the_wagon_keeps_its_distance()
    {
        var rail = Rail.Smooth(Square, closed: true);
        var engine = new SceneObject("engine").Add<Cart>(c => { c.Rail = rail; c.Speed = 3; });
        var wagon = new SceneObject("wagon").Add<Cart>(c => { c.Rail = rail; c.Leader = engine; c.Gap = 1; });
        World.Step();
        for (var i = 0; i < 400; i++)
        {
            var before = engine.Object.Position;
            World.Step();
            Assert.Equal(3 / 60f, (engine.Object.Position - before).Length(), 1e-3f);
            Assert.InRange((engine.Object.Position - wagon.Object.Position).Length(), 0.8f, 1.001f);
        }
        var hand = new SceneObject("hand");
        hand.MoveAlong(Rail.Straight(Square)).Speed(4);
        World.Step(1);
        Assert.Equal(new(4, 0, 0), hand.Position);
        Steps(180);
        Assert.Equal(new(0, 4, 0), hand.Position);
    }
}
