/*
 * Paints freely in the studio and checks what the game does around it: the photo, the bubbles, the
 * hints and the cheers. The constructor waits until the game is in play, so the tests can paint at
 * once. Stroke draws a line and lets it end before it returns, which keeps strokes apart. What
 * happened is read from the pixels of the sheet, the current command and the record.
 */
using Places.Games.Drawing.Shared;

namespace Game.Tests.Games.Drawing;

/// <summary>Free painting in the studio.</summary>
public sealed class DrawingGameTests : BlockGameTest
{
    readonly DrawingGameController game;

    DrawingGameOutputParameters Record => (DrawingGameOutputParameters)game.GetOutputParameters();

    public DrawingGameTests()
    {
        game = Begin<DrawingGameController>("DrawingGame");
        Until(() => game.state == DrawingGameState.InGame, 20);
    }

    void Stroke(Spot from, Spot to, float seconds = 0.2f)
    {
        Hands.Script.Drag(from, to, seconds);
        // The extra 0.3 seconds let the finger lift: a stroke of 0.2 takes 30 steps.
        Steps((int)((seconds + 0.3f) * 60));
    }

    [Fact]
    public void After_the_fifth_stroke_a_photo_ends_the_game()
    {
        for (var i = 0; i < 4; i++) Stroke(Spot.Of(700, 400 + i * 100), Spot.Of(1200, 400 + i * 100));
        // Four strokes are not enough, and the two that follow must not count as the fifth.
        Assert.False(game.panel!.photoButtonEnabled);
        // Beside the sheet, on the palette and on a friend no stroke begins.
        Stroke(Scenes.Opened[0].Find("Palette")!, Spot.Of(1000, 600));
        Stroke(Scenes.Opened[0].Find("Zimble")!, Spot.Of(1000, 600));
        Assert.False(game.panel.photoButtonEnabled);
        Stroke(Spot.Of(700, 850), Spot.Of(1200, 850));
        Assert.True(game.panel.photoButtonEnabled);

        Steps(120);
        Hands.Script.Tap(game.panel.photoButtonElement.Object);
        Steps(60);
        // What has been photographed stays as it is.
        var before = game.paintKitGameController.canvas!.Painting.Pixels.ToArray();
        Stroke(Spot.Of(700, 300), Spot.Of(1200, 300));
        Stroke(Spot.Of(700, 300), Spot.Of(1200, 300));
        // The pixels were copied before, as the sheet's own would only be compared with
        // themselves.
        Assert.Equal(before, game.paintKitGameController.canvas.Painting.Pixels);
        Until(() => Record.success, 20);
        Assert.NotNull(Record.GetScreenShot());
        // Neither the two strokes begun beside the sheet nor the two after the photo are counted.
        Assert.Equal(5, Record.instruments.Sum(i => i.touches));
    }

    [Fact]
    public void Bubbles_stay_while_a_colour_is_chosen_and_a_finger_that_hits_one_paints_the_next_time()
    {
        var bubbles = game.bubblesController!;
        Steps(14 * 60);
        // Nothing flies for the first 14 seconds, but ten seconds later there are at least five.
        Assert.Equal(0, bubbles.bubbleSpawner.Count);
        Steps(10 * 60);
        var flying = bubbles.bubbleSpawner.Count;
        Assert.InRange(flying, 5, 100);
        Hands.Script.Tap(game.colorSelectionPanel!.buttons[3].Object);
        Steps(60);
        // Two bubbles may go by themselves in this second, but the tap on a colour must not drive
        // the others away.
        Assert.InRange(bubbles.bubbleSpawner.Count, flying - 2, 100);

        var sheet = game.paintKitGameController.canvas!;
        // Puts a bubble exactly where the next stroke begins, so the finger is sure to hit it.
        bubbles.bubbleSpawner.Emit(1, sheet.PlaceOf(new(0.5f)));
        Stroke(sheet.SpotAt(new(0.5f)), Spot.Of(1200, 900));
        Assert.DoesNotContain(sheet.Painting.Pixels, static pixel => pixel != 0);
        // The breeze takes its time.
        Assert.InRange(bubbles.bubbleSpawner.Count, 3, flying);
        Steps(150);
        Assert.Equal(0, bubbles.bubbleSpawner.Count);
        Stroke(Spot.Of(900, 600), Spot.Of(1200, 900));
        Assert.Contains(sheet.Painting.Pixels, static pixel => pixel != 0);
    }

    [Fact]
    public void Nobody_gives_ideas_to_a_child_who_paints()
    {
        List<string?> said = [];
        for (var i = 0; i < 30; i++)
        {
            // Each stroke takes about a second with its pause, so this is half a minute without a
            // long rest.
            Stroke(Spot.Of(700, 400 + i * 10), Spot.Of(1200, 500), 0.7f);
            said.Add(game.currentCommand);
        }
        Assert.DoesNotContain(said, static command => command?.StartsWith("LongPauseHint", StringComparison.Ordinal) == true);
        // Once the strokes stop, the hint has to come after all.
        Until(() => game.currentCommand == "LongPauseHint", 45);
    }

    /// <summary>
    /// One stroke of 12 seconds brings two cheers. Of the strokes of one second, three bring none,
    /// twelve bring one and thirty bring three.
    /// </summary>
    [Theory]
    [InlineData(1, 12, 2)]
    [InlineData(3, 1, 0)]
    [InlineData(12, 1, 1)]
    [InlineData(30, 1, 3)]
    public void Long_and_short_strokes_are_cheered_now_and_then(int strokes, int seconds, int expected)
    {
        var cheers = 0;
        var before = "";
        for (var i = 0; i < strokes * (seconds + 1) * 60; i++)
        {
            // A new stroke begins every seconds + 1, which leaves a second of rest after each.
            if (i % ((seconds + 1) * 60) == 0) Hands.Script.Press(Spot.Of(700, 500)).Move(Spot.Of(1200, 800), seconds).Release();
            World.Step();
            // The command stays for many steps, so only the step in which it changes is counted.
            if (game.currentCommand == "RightReaction" && before != "RightReaction") cheers++;
            before = game.currentCommand ?? "";
        }
        Assert.Equal(expected, cheers);
    }
}
