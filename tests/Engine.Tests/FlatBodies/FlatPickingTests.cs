namespace Engine.Tests.FlatBodies;

/// <summary>Points, areas, rays and fingers find flat shapes at their present places.</summary>
public class FlatPickingTests : WorldTest
{
    static SceneObject Thing<T>(string name, Vector3 at, Action<T> settings) where T : FlatShape, new()
    {
        var o = new SceneObject(name) { Position = at };
        o.Add(settings);
        return o;
    }

    public static TheoryData<string, Action<SceneObject>, Vector2, Vector2> Insides => new()
    {
        { "box", o => o.Add<FlatBox>(b => b.Size = new(2, 1)), new(0.95f, 0.45f), new(1.05f, 0) },
        { "ball", o => o.Add<FlatBall>(b => b.Radius = 1), new(0.7f, 0.7f), new(0.75f, 0.75f) },
        { "capsule", o => o.Add<FlatCapsule>(c => (c.Radius, c.Height) = (0.5f, 3)), new(0.3f, 1.3f), new(0.45f, 1.4f) },
        { "bowl", o => o.Add<FlatPolygon>(p => p.Points = [new(-2, 2), new(-2, -1), new(2, -1), new(2, 2), new(1, 2), new(1, 0), new(-1, 0), new(-1, 2)]), new(1.5f, 1.5f), new(0, 1) }
    };

    [Theory, MemberData(nameof(Insides))]
    public void A_point_lies_in_a_shape_or_beside_it(string name, Action<SceneObject> shape, Vector2 inside, Vector2 beside)
    {
        var o = new SceneObject(name) { Position = new(400, -30, 5), Angles = new(0, 0, 90), LocalScale = new(2) };
        shape(o);
        var place = new Vector2(400, -30);
        Vector2 Turned(Vector2 v) => place + new Vector2(-v.Y, v.X) * 2;
        Assert.Equal(o, Picking.At(Turned(inside))?.Object);
        Assert.Null(Picking.At(Turned(beside)));
        // The same place, hit from far above.
        Assert.True(Picking.Ray(Turned(inside) + new Vector2(0, 4000), -Vector2.UnitY, out var hit));
        Assert.Equal(o, hit.Object);
        Assert.InRange(hit.Point.Y, Turned(inside).Y, Turned(inside).Y + 4);
        Assert.True(hit.Normal.Y > 0.5f);
        o.DestroyNow();
        Assert.Null(Picking.At(Turned(inside)));
    }

    [Fact]
    public void A_ray_asks_for_layers_and_leaves_out_its_own_body()
    {
        var road = Thing<FlatEdge>("road", new(0, -2, 0), e => e.Points = [new(-50, 0), new(0, 0), new(50, 10)]);
        road.Layer = 8;
        var truck = Thing<FlatBox>("truck", default, b => b.Size = new(3, 1));
        var body = truck.Add<FlatBody>(b => b.Gravity = false);
        Thing<FlatBall>("wheel", new(0, -0.7f, 0), b => b.Radius = 0.5f).MoveUnder(truck);
        Steps(1);
        bool Below(out FlatHit hit, int layers = -1, FlatBody? except = null) => Picking.Ray(new Vector2(0.2f, 3), -Vector2.UnitY, out hit, 5000, layers, except);
        Assert.True(Below(out var hit) && hit.Object == truck);
        Assert.True(Below(out hit, except: body) && hit.Object == road);
        Assert.Equal(5 - 0.04f, hit.Distance, 0.02f);
        Assert.True(Below(out hit, Layers.Mask("Ground")) && hit.Object == road);
        Assert.False(Below(out hit, Layers.Mask("Interface")));
        var found = new List<FlatShape>();
        Picking.In(new(-1, -1, 2, 2), found);
        Assert.Equal(["truck", "wheel"], found.Select(f => f.Object.Name));
    }

    /// <summary>Flat and 3D things can be in the same picture. A finger touches the one that is seen in front.</summary>
    [Fact]
    public void A_finger_touches_the_nearer_thing_of_both_kinds()
    {
        new SceneObject("eye") { Position = new(0, 0, -10) }.Add<Camera>();
        Assert.Null(Pointers.At(new(960, 540, 0)));
        var card = Thing<FlatBox>("card", default, b => b.Size = new(2, 2));
        var under = Thing<FlatBox>("under", default, b => b.Size = new(3, 3));
        card.Add<Sprite>(s => s.Order = 1);
        SceneObject? Touched() => Pointers.At(new(Screen.Width / 2f, Screen.Height / 2f, 0));
        Assert.Equal(card, Touched());
        card.Get<Sprite>()!.Order = -1;
        Assert.Equal(under, Touched());
        var ball = new SceneObject("ball") { Position = new(0, 0, -3) };
        ball.Add<BallShape>(b => b.Radius = 0.5f);
        Assert.Equal(ball, Touched());
        card.Position = new(0, 0, -5);
        Assert.Equal(card, Touched());
    }
}
