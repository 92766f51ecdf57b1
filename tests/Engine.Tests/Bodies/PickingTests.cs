namespace Engine.Tests.Bodies;

/// <summary>Rays find things at once, even when these were created or moved just before.</summary>
public class PickingTests : WorldTest
{
    static Collider Box(string name, Vector3 at, float size = 1)
    {
        var o = new SceneObject(name) { Position = at };
        return o.Add<BoxShape>(b => b.Size = new(size));
    }

    static string? Nearest(Vector3 from, Vector3 towards, int layers = -1) =>
        Picking.Ray(new(from, Vector3.Normalize(towards)), out var hit, layers) ? hit.Object.Name : null;

    [Fact]
    public void A_ray_hits_things_at_their_present_places()
    {
        var near = Box("near", new(0, 0, 5));
        var far = Box("far", new(0, 0, 10), 4);
        Assert.Equal("near", Nearest(default, Vector3.UnitZ));
        near.Object.Position = new(3, 0, 5);
        Assert.Equal("far", Nearest(default, Vector3.UnitZ));
        near.Object.LocalScale = new(8, 1, 1);
        Assert.Equal("near", Nearest(default, Vector3.UnitZ));
        near.Object.Layer = 3;
        Assert.Equal("far", Nearest(default, Vector3.UnitZ, ~(1 << 3)));
        near.Enabled = false;
        Assert.Equal("far", Nearest(default, Vector3.UnitZ));
        Assert.Equal(8, near.Bounds.Size.X, 4);
        far.Trigger = true;
        Assert.Equal("far", Nearest(default, Vector3.UnitZ));
        far.Object.Destroy();
        Assert.Null(Nearest(default, Vector3.UnitZ));
    }

    /// <summary>As after a division by the size of an empty picture.</summary>
    [Fact]
    public void A_thing_without_a_place_is_only_never_hit()
    {
        Box("nowhere", new(float.NaN, 0, 5)).Object.LocalScale = new(float.NaN);
        Box("far", new(0, 0, 10));
        Assert.Equal("far", Nearest(default, Vector3.UnitZ));
    }

    [Fact]
    public void All_hits_are_sorted_and_a_short_span_gets_the_nearest()
    {
        foreach (var z in new[] { 9, 3, 7, 5 }) Box($"{z}", new(0, 0, z));
        Box("around", default, 2);
        Span<Hit> hits = new Hit[3];
        Assert.Equal(3, Picking.RayAll(new(default, Vector3.UnitZ), hits));
        Assert.Equal("3 5 7", $"{hits[0].Object.Name} {hits[1].Object.Name} {hits[2].Object.Name}");
        Assert.Equal(2, Picking.RayAll(new(default, Vector3.UnitZ), hits, length: 5));
    }

    public static TheoryData<string, Vector3, Vector3, float, Vector3> Shapes => new()
    {
        { "box", new(0, 0, -5), Vector3.UnitZ, 4.5f, -Vector3.UnitZ },
        { "box", new(0.4f, 5, 0.4f), -Vector3.UnitY, 4.5f, Vector3.UnitY },
        { "box", new(0.6f, 5, 0), -Vector3.UnitY, -1, default },
        { "ball", new(0, 0, -5), Vector3.UnitZ, 4.5f, -Vector3.UnitZ },
        { "ball", new(0.45f, 0.45f, -5), Vector3.UnitZ, -1, default },
        { "capsule", new(0, 0.9f, -5), Vector3.UnitZ, 4.7f, new(0, 0.8f, -0.6f) },
        { "capsule", new(0, 0.2f, -5), Vector3.UnitZ, 4.5f, -Vector3.UnitZ },
        { "capsule", new(0, 5, 0), -Vector3.UnitY, 4, Vector3.UnitY },
        { "capsule", new(0, -5, 0), Vector3.UnitY, 4, -Vector3.UnitY },
        { "capsule", new(0.6f, 5, 0), -Vector3.UnitY, -1, default },
        { "hull", new(0.1f, 0.1f, -5), Vector3.UnitZ, 4.5f, -Vector3.UnitZ },
        { "hull", new(0.6f, 0, -5), Vector3.UnitZ, -1, default },
    };

    [Theory, MemberData(nameof(Shapes))]
    public void Every_shape_is_hit_where_it_is(string shape, Vector3 from, Vector3 towards, float distance, Vector3 normal)
    {
        var o = new SceneObject("parent") { LocalScale = new(2), Position = new(7, 1, 0) };
        o = new SceneObject(shape, o) { LocalPosition = new(0, 0, 3), LocalScale = new(0.5f), LocalAngles = new(0, 90, 0) };
        if (shape == "box") o.Add<BoxShape>(b => b.Size = Vector3.One);
        if (shape == "ball") o.Add<BallShape>(b => b.Radius = 0.5f);
        if (shape == "capsule") o.Add<CapsuleShape>();
        if (shape == "hull") o.Add<Model>(m => m.Mesh = Forms.Box(Vector3.One, 0)).Object.Add<HullShape>();
        var met = Picking.Ray(new(from + o.Position, towards), out var hit);
        Assert.Equal(distance > 0, met);
        if (!met) return;
        Assert.Equal(distance, hit.Distance, 4);
        Assert.True((hit.Normal - normal).Length() < 1e-3f, $"{hit.Normal}");
    }

    [Fact]
    public void A_box_without_a_size_fits_what_its_object_shows()
    {
        var o = new SceneObject("card") { LocalScale = new(2) };
        var box = o.Add<BoxShape>();
        Assert.Null(Nearest(new(0.9f, 0, -3), Vector3.UnitZ));
        o.Add<Sprite>(s => s.Picture = new(new Texture(100, 50)));
        Assert.Equal("card", Nearest(new(0.9f, 0.4f, -3), Vector3.UnitZ));
        Assert.Equal(new(2, 1, 0), box.Bounds.Size);
        Assert.Equal(new(1, 0.5f, 0), o.Clone().Get<BoxShape>()!.Size);
    }
}
