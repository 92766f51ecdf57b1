using Places.Games.Drawing.Shared;

namespace Game.Tests.Games.Drawing;

/// <summary>The sheet of all painting games.</summary>
public sealed class PaperTests : GameTest
{
    static readonly Color Red = Color.Of("#FF0000"), Blue = Color.Of("#0000FF");

    readonly Paper paper;

    public PaperTests()
    {
        new SceneObject("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
        // As large as the screen, so that a share of the sheet is a share of the screen.
        paper = new SceneObject("Paper").Add<Paper>(p => p.Size = new(19.2f, 10.8f));
        paper.LineConfig.Color = Red;
    }

    bool Painted(float x, float y) => paper.Painting[(int)(x * paper.Painting.Width), (int)(y * paper.Painting.Height)].A > 0.5f;

    [Fact]
    public void A_finger_at_4000_pixels_a_second_draws_a_smooth_circle()
    {
        const float radius = 330;
        var hand = Hands.Script.Press(At(0));
        for (var way = 66.7f; way < radius * MathF.Tau; way += 66.7f) hand = hand.Move(At(way / radius), 1 / 60f);
        hand.Release();
        Steps(60);

        // The corner between two frames would be 1.7 pixels beside the circle, and the first piece can't know yet that it will be one.
        for (var angle = 0.6f; angle < 5.9f; angle += 0.01f)
        {
            var (inner, outer) = (Edge(angle, -1), Edge(angle, 1));
            Assert.InRange(inner, radius - 42, radius - 18);
            Assert.InRange((inner + outer) / 2, radius - 2.5f, radius + 2.5f);
        }

        static Spot At(float angle) => Spot.Of(960 + radius * MathF.Cos(angle), 540 + radius * MathF.Sin(angle));
        float Edge(float angle, int side)
        {
            var at = radius;
            while (Painted((960 + at * MathF.Cos(angle)) / 1920, (540 + at * MathF.Sin(angle)) / 1080)) at += side * 0.25f;
            return at;
        }
    }

    [Fact]
    public void Ten_fingers_scribble_at_once_over_the_edges_too()
    {
        for (var finger = 0; finger < 10; finger++)
        {
            var hand = Hands.Script.With(finger).Press(Place());
            for (var i = 0; i < 30; i++) hand = hand.Move(Place(), 0.05f);
            hand.Release();
        }
        Steps(110);
        Assert.True(Painted(0.5f, 0.5f));

        static Spot Place() => Spot.Of(World.Luck.Float(-50, 1970), World.Luck.Float(-50, 1130));
    }

    [Fact]
    public void A_palm_leaves_nothing_until_it_moves()
    {
        Hands.Script.Press(Spot.Of(960, 540)).Wait(1).Release();
        Steps(80);
        Assert.True(Painted(0.5f, 0.5f));

        paper.Clear();
        for (var finger = 0; finger < 4; finger++) Hands.Script.With(finger).Wait(finger * 0.02f).Press(Spot.Of(960 + finger * 30, 540)).Wait(1).Move(Spot.Of(960 + finger * 30, 800), 0.5f).Release();
        Steps(40);
        Assert.True(paper.Painting.Pixels.All(static pixel => pixel == 0));
        Steps(80);
        Assert.Equal((true, true), (Painted(0.5f, 0.6f), Painted(1050 / 1920f, 0.6f)));
    }

    [Fact]
    public void Without_a_colour_nothing_is_painted_and_an_eraser_needs_none()
    {
        paper.LineConfig.Color = null;
        paper.Stroke(0, new(0.2f, 0.5f), new(0.8f, 0.5f));
        Assert.False(Painted(0.5f, 0.5f));
        paper.LineConfig.Color = Red;
        paper.Stroke(1, new(0.2f, 0.5f), new(0.8f, 0.5f));
        Assert.True(Painted(0.5f, 0.5f));
        (paper.LineConfig.Color, paper.LineConfig.brush) = (null, new(0.62f, Erases: true));
        paper.Stroke(2, new(0.4f, 0.5f), new(0.6f, 0.5f));
        Assert.Equal((true, false, true), (Painted(0.3f, 0.5f), Painted(0.5f, 0.5f), Painted(0.7f, 0.5f)));
    }

    [Fact]
    public void On_a_page_strokes_stay_in_their_region_taps_fill_it_and_each_page_keeps_its_paint()
    {
        var (first, second) = (Page(3), Page(4));
        paper.SetActivePage(first);
        // Three regions side by side, the middle one is the largest.
        Assert.Equal([0.5f, 0.25f, 0.25f], paper.WhiteRegions().Select(r => MathF.Round(r.Share, 2)));
        Assert.InRange(paper.WhiteRegions()[0].At.X, 0.3f, 0.7f);

        paper.Stroke(0, new(0.4f, 0.5f), new(0.9f, 0.5f));
        Assert.Equal((true, false), (Painted(0.7f, 0.5f), Painted(0.8f, 0.5f)));

        paper.LineConfig.Color = Blue;
        Hands.Script.Tap(Spot.Of(1800, 540));
        Steps(60);
        Assert.Equal((true, true, false), (Painted(0.76f, 0.01f), Painted(0.99f, 0.99f), Painted(0.1f, 0.5f)));
        Assert.Equal(2, paper.WhiteRegions().Count);

        paper.SetActivePage(second);
        Assert.False(Painted(0.99f, 0.5f));
        paper.SetActivePage(first);
        Assert.True(Painted(0.99f, 0.5f));
    }

    static ColoringBookPageConfig Page(uint seed)
    {
        var regions = new Texture(64, 36);
        for (var i = 0; i < regions.Pixels.Length; i++) regions.Pixels[i] = 0xFF000000 | seed * (i % 64 < 16 ? 1u : i % 64 < 48 ? 2u : 3u);
        return new(null, regions);
    }
}
