/*
 * Checks the arithmetic of places: how angles turn the axes, how they survive the way through a
 * Turn, and how position, scale, bounds, activity and layer pass between parent and child.
 * Expected vectors are worked out by hand and compared through Near, which allows for rounding.
 */
namespace Engine.Tests.Core;

public class PlaceTests : WorldTest
{
    /// <summary>
    /// Unturned, Forward is +Z, Right is +X and Up is +Y. Setting Angles replaces the old turn and
    /// adds nothing to it.
    /// </summary>
    [Fact]
    public void Positive_turns_go_right_down_and_anticlockwise()
    {
        var o = new SceneObject("o") { Angles = new(0, 90, 0) };
        Near(new(1, 0, 0), o.Forward);
        Near(new(0, 0, -1), o.Right);
        o.Angles = new(90, 0, 0);
        Near(new(0, -1, 0), o.Forward);
        o.Angles = new(0, 0, 90);
        Near(new(0, 1, 0), o.Right);
        // Somebody who faces the viewer (180) and is rolled by 90 has his feet on the left, like a guest at the left edge of the screen.
        o.Angles = new(0, 180, 90);
        Near(new(1, 0, 0), o.Up);
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 200, 100)]
    [InlineData(-30, 400, -5)]
    public void Angles_are_read_as_written_but_from_0_to_360(float x, float y, float z)
    {
        var o = new SceneObject("o") { Angles = new(x, y, z) };
        var turned = new SceneObject("t") { Turn = o.Turn };
        // Turns are compared and not numbers, since different angles can mean the same turn: -30,
        // 400 and -5 equal 330, 40 and 355.
        Assert.True(Turns.Between(o.Turn, turned.Turn) < 0.1f);
        var again = new SceneObject("a") { Angles = turned.Angles };
        Assert.True(Turns.Between(o.Turn, again.Turn) < 0.1f);
        foreach (var angle in new[] { o.Angles.X, o.Angles.Y, o.Angles.Z }) Assert.InRange(angle, 0, 360);
    }

    [Fact]
    public void A_move_under_another_parent_keeps_the_place_in_the_world_when_asked()
    {
        var parent = new SceneObject("p") { Position = new(5, 0, 0), Angles = new(0, 90, 0), LocalScale = new(2, 2, 2) };
        var child = new SceneObject("c") { Position = new(1, 2, 3), Angles = new(0, 30, 0) };
        child.MoveUnder(parent);
        Near(new(1, 2, 3), child.Position);
        Near(new(1, 1, 1), child.WorldScale);
        Assert.Equal(30, child.Angles.Y, 0.01);
        child.MoveUnder(null, keepWorld: false);
        // The offset from the parent is (-4, 2, 3). Undoing the turn of 90 gives (-3, 2, -4), and
        // halving for the scale gives this local place, which becomes the world place once the
        // parent is gone.
        Near(new(-1.5f, 1, -2), child.Position);
        parent.Position = Vector3.Zero;
        child.MoveUnder(parent, keepWorld: false);
        parent.Position = new(0, 10, 0);
        // The local height 1 is doubled by the parent's scale and added to its 10.
        Assert.Equal(10 + 2, child.Position.Y, 0.001);
    }

    static void Near(Vector3 wanted, Vector3 got) => Assert.True((wanted - got).Length() < 1e-4f, $"{wanted} but {got}");

    [Fact]
    public void Objects_are_found_in_all_scenes_and_know_their_bounds()
    {
        var house = new SceneObject("house") { Position = new(10, 0, 0), LocalScale = new(2) };
        var roof = new SceneObject("roof", house) { Tag = "red", LocalPosition = new(0, 1, 0) };
        roof.Add<Model>(m => m.Mesh = Forms.Box(Vector3.One));
        // The house has no model itself; its bounds come from the roof, whose unit box and local
        // height of 1 are both doubled.
        Assert.Equal((new Vector3(10, 2, 0), new Vector3(2)), (house.Bounds.Center, house.Bounds.Size));
        Assert.Same(roof, Scenes.Tagged("red"));
        house.Active = false;
        Assert.True(Scenes.Find("roof") is null && Scenes.Find<Model>() is null && Scenes.All<Model>().Count == 0);
        Assert.Same(roof, Scenes.Find<Model>(sleeping: true)!.Object);
        house.MoveToLayer(7);
        Assert.Equal(7, roof.Layer);
    }
}
