/*
 * Checks the outline that SpriteShape draws through its knots, and the triangles that FlatMesh
 * fills an outline with.
 */
namespace Engine.Tests.Drawing;

public class SpriteShapeTests : WorldTest
{
    [Fact]
    public void The_outline_follows_the_curve_and_its_knots()
    {
        var road = new SceneObject("road").Add<SpriteShape>(s => s.Knots = [Knot.Smooth(0, 0, 2), Knot.Smooth(10, 4, 2), new(new(14, 4))]);
        Assert.Equal((new Vector2(0, 0), new Vector2(14, 4)), (road.Outline[0], road.Outline[^1]));
        Assert.Contains(new Vector2(10, 4), road.Outline);
        for (var i = 1; i < road.Outline.Count; i++) Assert.True(road.Outline[i].X > road.Outline[i - 1].X);
        // The lowest knot is at 0, so the bounds take in more than the line.
        Assert.Equal(-3, road.Bounds.Min.Y, 0.001);
        Assert.Equal(4, road.Bounds.Max.Y, 0.001);
        // No gap can be seen before the next piece of the road.
        Assert.InRange(road.Bounds.Max.X, 14.01f, 14.1f);

        var version = road.Version;
        road.Knots[0] = new(new(0, 1));
        // After a knot is replaced inside the list, Reshape renews the outline and changes
        // Version.
        road.Reshape();
        Assert.NotEqual(version, road.Version);
        Assert.Equal(1, road.Outline[0].Y);
    }

    /// <summary>
    /// Five corners need three triangles, hence nine indices. The square of 4 lacks a notch of 1,
    /// which leaves 3; a turn of -1 mirrors it and so reverses its direction.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_shape_is_filled_whichever_way_it_is_drawn(int turn)
    {
        Vector2[] outline = [new(0, 0), new(0, turn * 2), new(1, turn), new(2, turn * 2), new(2, 0)];
        var triangles = FlatMesh.Inside(outline);
        Assert.Equal(9, triangles.Length);
        var area = 0f;
        for (var i = 0; i < 9; i += 3)
        {
            var (a, b, c) = (outline[triangles[i]], outline[triangles[i + 1]], outline[triangles[i + 2]]);
            // Half the cross product, made positive for either direction.
            area += MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
        }
        Assert.Equal(3, area, 0.001);
    }
}
