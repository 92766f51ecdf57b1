/*
 * Fills the pages of the colouring book, either straight on the paper or with taps, and checks
 * when the game calls a page finished. Begin waits until the game shows a way to go, and from then
 * on the tests may colour. Progress is measured by the white regions that the paper reports, each
 * with a point inside it and its share. Fill pours into all of them at once, while the tests of
 * hints tap as a child would.
 */
using Places.Games.Drawing.ColoringBookGame;
using Places.Games.Drawing.Shared;

namespace Game.Tests.Games.Drawing;

/// <summary>The colouring book: its pages, and how a full one ends the game.</summary>
public sealed class ColoringBookGameTests : BlockGameTest
{
    ColoringBookGameController game = null!;
    Paper Paper => game.paintKitGameController.canvas!;

    void Begin(string? data = null)
    {
        game = Begin<ColoringBookGameController>("ColoringBookGame", data);
        Until(() => game.Wanted.Way?.Count > 0, 30);
    }

    /// <summary>Pours the colour into all that is white.</summary>
    void Fill()
    {
        // The regions are listed once, before the first pour, so the loop isn't disturbed by what
        // it colours.
        foreach (var (at, _) in Paper.WhiteRegions()) Paper.Pour(at);
        Steps(90);
    }

    [Fact]
    public void Each_page_has_regions_for_small_fingers_and_can_be_filled()
    {
        Begin();
        for (var page = 0; page < game.paintKitConfig.pages.Count; page++)
        {
            game.ChoosePictureAtIndex(page);
            Assert.InRange(Paper.WhiteRegions().Count, 25, 90);
            Fill();
            Assert.Empty(Paper.WhiteRegions());
        }
    }

    [Fact]
    public void A_full_page_waits_until_the_child_has_rested_and_then_there_is_one_photo()
    {
        Begin("""{ "level": 2 }""");
        var photos = 0;
        game.screenShoter!.OnScreenshotReady += _ => photos++;
        Fill();
        // With the 90 steps in Fill this makes 4 seconds, just short of the five.
        Steps(150);
        // Still something to mend: the five seconds begin anew.
        Hands.Script.Tap(Paper.SpotAt(new(0.5f)));
        // Eight seconds after the filling, but only four after the tap: without the new beginning
        // there would be a photo by now.
        Steps(240);
        Assert.Equal(0, photos);
        Steps(600);
        var record = (ColoringBookGameOutputParameters)game.GetOutputParameters();
        Assert.Equal((1, true, 2), (photos, record.success, record.level));
        Assert.NotNull(record.GetScreenShot());
        Assert.True(record.time > 8);
        // Fill uses no finger, so the one tap is the only touch.
        Assert.Contains(record.instruments, tool => tool.touches == 1);
    }

    [Fact]
    public void Who_only_does_what_the_hand_shows_gets_a_colourful_page()
    {
        Begin();
        // The pattern fails on null and on an empty way, so the loop ends when the hand has
        // nothing more to show.
        for (var taps = 0; taps < 100 && game.Wanted.Way is [var at, ..]; taps++)
        {
            Hands.Script.Tap(at);
            Steps(50);
        }
        // Only pixels with full alpha count, which leaves out soft edges. There can't be more such
        // colours than the palette has.
        Assert.InRange(Paper.Painting.Pixels.Where(static c => c >> 24 == 255).Distinct().Count(), 5, PaintColors.All.Count);
        Assert.All(Paper.WhiteRegions(), static white => Assert.True(white.Share < 0.03f));
    }

    [Fact]
    public void Who_taps_on_beside_the_last_white_is_told_of_it_and_shown_where_it_is()
    {
        Begin();
        var poured = 0f;
        foreach (var (at, share) in Paper.WhiteRegions())
        {
            // Stops once more than 0.8 is coloured, so that some white remains to be told of.
            if (poured > 0.8f) break;
            Paper.Pour(at);
            poured += share;
        }
        Steps(60);
        var told = false;
        for (var taps = 0; taps < 30 && !told; taps++)
        {
            Hands.Script.Tap(Paper.SpotAt(new(0.5f)));
            told = Happens(() => game.currentCommand == "SayHelp2", 1);
        }
        Assert.True(told);
        Until(() => Hint.Way.Count > 0, 1);
    }

    /// <summary>
    /// Pages count from 0, so 11 is still a page and 12 is not.
    /// </summary>
    [Theory]
    [InlineData("""{ "level": 11 }""", 11)]
    [InlineData("""{ "level": 12 }""", 0)]
    [InlineData("""{ "level": -1 }""", 0)]
    public void A_page_that_nobody_knows_is_the_first_one(string data, int page)
    {
        Begin(data);
        Assert.Equal(page, game.level);
        Assert.Equal(ColoringPages.Names[page], game.paintKitConfig.pages[page].Name);
    }
}
