using Game.Effects.Screens;
using Game.Flow.States;
using Game.Play;
using Places.Games.Drawing.RoofColoring;
using Places.Games.Drawing.Shared.Roof;

namespace Game.Tests.Games.Drawing;

/// <summary>Bedtime and the arrow end a game at once. What the child has painted until then isn't lost.</summary>
public sealed class UnfinishedPictureTests : BlockGameTest
{
    static Texture[] Hanging => [.. OwnPictures.All(0).Select(static picture => picture.Texture)];

    static void Paint(int strokes)
    {
        for (var i = 0; i < strokes; i++)
        {
            Hands.Script.Drag(Spot.Of(780, 420 + i * 60), Spot.Of(1080, 440 + i * 60), 0.2f);
            Steps(40);
        }
    }

    /// <summary>How many pictures hang there that didn't before.</summary>
    static int Leave(Texture[] before)
    {
        ServiceLocator.Resolve<StateService>()!.OnStopState.Send();
        return Hanging.Except(before).Count();
    }

    [Theory]
    [InlineData("DrawingGame")]
    [InlineData("MirrorDrawingGame")]
    [InlineData("ColoringBookGame")]
    [InlineData("RoofDrawing")]
    public void Five_strokes_are_a_picture(string scene)
    {
        OpenScene(scene);
        // Until the child has been told what there is to do.
        Steps(20 * 60);
        var before = Hanging;
        Paint(4);
        Assert.Equal(0, Leave(before));
        Paint(1);
        Assert.Equal(1, Leave(before));
    }

    [Fact]
    public void Each_page_that_was_laid_aside_is_a_picture_too()
    {
        var game = Begin<ColoringBookGameLegacyController>("RoofColoring", """{ "level": 1 }""");
        Until(() => game.Wanted.Way?.Count > 0, 30);
        var before = Hanging;
        Choose(1);
        Paint(3);
        game.OnPicturesButton();
        Choose(4);
        Paint(5);
        game.OnPicturesButton();
        Choose(1);
        Paint(2);
        game.OnPicturesButton();
        Steps(150);
        Assert.Equal(2, Leave(before));

        void Choose(int page)
        {
            Steps(150);
            Hands.Script.Tap(game.padGridController.padControllers[page].Object);
            Steps(210);
        }
    }

    [Fact]
    public void The_last_nine_hang_there_the_next_day_too()
    {
        var folder = Path.Combine(App.DataFolder, "pictures");
        for (uint i = 1; i <= 12; i++)
        {
            var photo = new Texture(200, 160);
            photo.Pixels.AsSpan().Fill(0xFF000000 | i);
            OwnPictures.Keep(photo);
            // Parents keep the first one.
            if (i == 1) File.Move(Path.Combine(folder, "painting1.png"), Path.Combine(folder, "2026.png"));
        }
        Assert.Equal([12, 11, 10, 9, 8, 7, 6, 5, 4], OwnPictures.Read().Select(static picture => picture.Pixels[0] & 255));
        Assert.True(File.Exists(Path.Combine(folder, "2026.png")));
    }
}
