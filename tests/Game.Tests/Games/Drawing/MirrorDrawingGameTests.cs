using Places.Games.Drawing.MirrorDrawingGame;

namespace Game.Tests.Games.Drawing;

/// <summary>Light on the lake.</summary>
public sealed class MirrorDrawingGameTests : BlockGameTest
{
    static Texture Light(MirrorDrawable canvas) => canvas.Object.Get<Model>()!.Material.TextureOf("_Light")!;

    static MirrorDrawingGameController Open(string? data = null)
    {
        var game = Begin<MirrorDrawingGameController>("MirrorDrawingGame", data);
        Steps(30);
        return game;
    }

    [Fact]
    public void All_four_quarters_are_one_and_black_puts_lights_out()
    {
        var canvas = Open().DrawableController;
        var (red, blue) = (Color.Of("#FF0000"), Color.Of("#0000FF"));
        int[] Bright() => [.. Light(canvas).Pixels.Index().Where(static p => p.Item >> 31 == 1).Select(static p => p.Index)];
        uint Lit() => Light(canvas).Pixels.Max();
        void Tap(float x, float y, Color color)
        {
            canvas.Pen_Colour = color;
            Hands.Script.Tap(Spot.Of(x, y));
            Steps(20);
        }
        Tap(1260, 840, red);
        var once = Bright();
        Assert.Equal(red.Packed, Lit());
        foreach (var (x, y) in new[] { (660, 840), (1260, 240), (660, 240) }) Tap(x, y, red);
        Assert.Equal(once, Bright());

        // Also the place where the last one was drawn takes another colour.
        Tap(660, 240, blue);
        Assert.Equal(blue.Packed, Lit());
        canvas.Pen_Width += 4;
        Tap(660, 240, Color.Of("#2B2735"));
        Assert.True(Light(canvas).Pixels.All(static pixel => pixel >> 24 < 64));
    }

    [Fact]
    public void A_lantern_lends_its_colour_until_the_palette_is_touched()
    {
        var game = Open();
        Until(() => game.DrawableController.TakesFingers && game.colorSelector.buttons[0].Object.ActiveInTree, 10);
        Steps(180);
        var lantern = Scenes.Opened[0].Find("LakeLantern")!;
        Hands.Script.Tap(lantern);
        Steps(30);
        Assert.Equal(lantern.Get<MirrorDrawingGamePaint>()!.color, game.DrawableController.Pen_Colour);
        Assert.DoesNotContain(game.colorSelector.buttons, static b => b.selected);

        var drop = game.colorSelector.buttons[2];
        Hands.Script.Tap(drop.Object);
        Steps(30);
        Assert.Equal((drop.color, true), (game.DrawableController.Pen_Colour, drop.selected));
    }

    [Fact]
    public void Who_draws_many_short_lines_is_cheered_too()
    {
        var game = Open();
        Until(() => game.currentCommand == "Idle", 20);
        for (var i = 1; i <= 4; i++)
        {
            Hands.Script.Tap(Spot.Of(1000 + 40 * i, 800));
            Steps(30);
            Assert.Equal(i == 4, game.currentCommand == "RightReaction");
        }
    }

    [Theory]
    [InlineData(25, 3)]
    [InlineData(45, 2)]
    [InlineData(75, 1)]
    [InlineData(95, 3)]
    public void Stars_depend_on_the_time(int seconds, int stars)
    {
        var game = Open("""{ "starScore3": 30, "starScore2": 60, "starScore1": 90 }""");
        Steps(seconds * 60);
        Assert.Equal(stars, game.CountCurrentStars());
    }
}
