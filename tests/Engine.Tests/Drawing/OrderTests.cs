/*
 * Checks the order of drawing, once on bare numbers in BackToFront and once on sprites in the tree
 * of objects.
 */
namespace Engine.Tests.Drawing;

public class OrderTests : WorldTest
{
    [Fact]
    public void Things_are_drawn_by_order_then_by_distance_then_as_in_the_tree()
    {
        var row = new BackToFront();
        row.Clear();
        (int Order, float Distance)[] things = [(0, 10), (0, 10), (5, 90), (0, 12), (-3, 1), (0, 10.00001f), (0, -2), (5, 90)];
        for (var i = 0; i < things.Length; i++) row.Add(i, things[i].Order, things[i].Distance);
        row.Sort();
        // Lower orders come first, then greater distances. Item 5 is farther than 0 and 1 by a
        // hair only, which counts as equal, so it keeps its place behind them.
        Assert.Equal([4, 3, 0, 1, 5, 6, 2, 7], Enumerable.Range(0, row.Count).Select(i => row[i]));
    }

    [Fact]
    public void A_new_place_among_siblings_is_a_new_place_in_the_picture()
    {
        var names = "abc".Select(c => new SceneObject(c.ToString()).Add<Sprite>()).ToArray();
        Assert.Equal("abc", Row());
        names[2].Object.Place = 0;
        Assert.Equal("cab", Row());
        names[0].Enabled = false;
        new SceneObject("d", names[2].Object).Add<Sprite>();
        // A child is drawn right after its parent, so d comes before b; the disabled a is left
        // out.
        Assert.Equal("cdb", Row());
        names[2].Object.Destroy();
        Assert.Equal("b", Row());

        static string Row() => string.Concat(Visuals.InTreeOrder().Select(v => v.Object.Name));
    }
}
