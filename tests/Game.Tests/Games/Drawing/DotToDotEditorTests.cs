/*
 * Works the dot editor as somebody who makes pictures would, with taps on the cloth and its tools.
 * The first test loads a level, empties it, builds it anew and compares the file on disk after the
 * changes; the second plays a picture from within the editor. The mode set on the cloth decides
 * what a tap does, so each change of mode must come before the taps meant for it. A level must be
 * loaded before changes are written.
 */
using Places.Games.Drawing.DotToDotGame;

namespace Game.Tests.Games.Drawing;

public sealed class DotToDotEditorTests : BlockGameTest
{
    [Fact]
    public void Who_makes_a_picture_sets_moves_and_deletes_dots_and_each_change_is_written()
    {
        var game = Begin<DotToDotGameController>("ShowroomDots");
        var (tools, cloth) = (Scenes.All<DotToDotEditorCanvas>().Single(), game.dotsEngine);
        Steps(10);
        var folder = Directory.CreateDirectory(FilesUtility.PackagedFolder).FullName;
        var file = Path.Combine(folder, "dotShapeData22.txt");
        // Nothing is loaded yet.
        cloth.EraseLevel();
        Steps(5);
        // An erase before loading must not write an empty picture over a good one.
        Assert.Empty(Directory.GetFiles(folder));
        tools.level.Text = "22";
        tools.LoadLevel();
        Until(() => cloth.dotGameMode == DotGameMode.EditMode, 5);
        var count = cloth.dotShape.dots.Count;
        Assert.True(count > 10);
        cloth.EraseLevel();
        Steps(5);
        // The new file is empty, and the dots from before are kept in the one ending in .old.txt.
        Assert.Equal((0, count), (Saved().dots.Count, Json.Read<DotShape>(File.ReadAllText(Path.Combine(folder, "dotShapeData22.old.txt")))!.dots.Count));

        cloth.CreateDotsMode();
        foreach (var x in new[] { -3, 0, 3 }) Tap(new(x, 0, 0));
        // Whoever takes another tool sets no dot under its button.
        Hands.Script.Tap(tools.updateOnMove.Object);
        Steps(30);
        cloth.ChangeDotsMode();
        Drag(new(3, 0, 0), new(3, 2, 0));
        cloth.AddDotMode();
        // A new dot goes halfway to the next one: between (0, 0) and (3, 2) that is (1.5, 1),
        // which is rounded to (2, 1) below.
        Tap(default);
        // After the last dot there is no other.
        Tap(new(3, 2, 0));
        cloth.DeleteDotMode();
        Tap(new(-3, 0, 0));
        Assert.Equal([(0, 0), (2, 1), (3, 2)], Saved().dots.Select(dot => ((int)MathF.Round(dot.X), (int)MathF.Round(dot.Y))));

        cloth.MaskDotsMode();
        cloth.CreateDotsMode();
        (tools.radiusText.Text, tools.innerRadiusText.Text) = ("300", "?");
        tools.SetRadius();
        Tap(default);
        Assert.Equal((300, 195), (cloth.dotShape.maskDots[0].radius, cloth.dotShape.maskDots[0].innerRadius));
        cloth.NewSegment();
        cloth.NewSegment();
        // A boundary is the number of dots before it: 3 for the dots and 1 for the mask. The
        // second call adds none, as no dot has come since.
        Assert.Equal([3, 1], cloth.dotShape.segments.Concat(cloth.dotShape.maskSegments));

        // Reads the file each time, so it shows what was written and not what the cloth holds.
        DotShape Saved() => Json.Read<DotShape>(File.ReadAllText(file))!;
        void Tap(Vector3 at) => Drag(at, at);
        void Drag(Vector3 from, Vector3 to)
        {
            // The places are given on the cloth and turned into screen points when the drag
            // begins. A tap is a drag that goes nowhere.
            Hands.Script.Drag(Camera.Main!.ToScreen(cloth.Object.ToWorld(from)), Camera.Main.ToScreen(cloth.Object.ToWorld(to)), 0.2f);
            while (HandScript.Busy) World.Step();
            Steps(3);
        }
    }

    [Fact]
    public void Who_tries_a_picture_out_plays_it_to_its_end_and_has_the_tools_again()
    {
        var game = Begin<DotToDotGameController>("ShowroomDots");
        var (tools, cloth) = (Scenes.All<DotToDotEditorCanvas>().Single(), game.dotsEngine);
        Steps(10);
        tools.level.Text = "20";
        tools.StartGameEditMode();
        Until(() => cloth.dotGameMode == DotGameMode.PlayMode, 5);
        // Follows the game's own hint, from one dot to the next, for as long as it names exactly
        // two places.
        while (cloth.dotGameMode == DotGameMode.PlayMode && cloth.GetHintsTargetsList() is [var from, var to])
        {
            Steps(70);
            Hands.Script.Drag(from, to);
            while (HandScript.Busy) World.Step();
        }
        Assert.Equal(DotGameMode.GameOver, cloth.dotGameMode);
        Until(() => cloth.dotGameMode == DotGameMode.EditMode, 30);
    }
}
