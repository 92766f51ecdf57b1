using Places;
using Places.Games.Drawing.TrianglesDrawGame;
using Studio.Pictures;

namespace Game.Tests.Games.Drawing;

/// <summary>The window of the greenhouse.</summary>
public sealed class TrianglesDrawGameTests : BlockGameTest
{
    TrianglesDrawGameController game = null!;

    TrianglesDrawGameRoundOutputParameters Round => ((TrianglesDrawGameOutputParameters)game.GetOutputParameters()).rounds[0];
    List<TrianglesDrawGameSingleTriangle> Panes => [.. game.squares.SelectMany(square => square.parts)];

    void Paint(IEnumerable<TrianglesDrawGameSingleTriangle> panes)
    {
        var hand = Hands.Script;
        var pressed = false;
        foreach (var pane in panes.ToArray())
        {
            var spot = Spot.Of(() => Camera.Main!.ToScreen(pane.Object.Position));
            hand = pressed ? hand.Move(spot, 0.02f).Wait(0.02f) : hand.Press(spot).Wait(0.05f);
            pressed = true;
        }
        hand.Release();
        Until(() => Hands.Fingers.Length > 0, 1);
        Until(() => Hands.Fingers.Length == 0, 30);
        Steps(30);
    }

    void Open(string data)
    {
        game = Begin<TrianglesDrawGameController>("TrianglesDrawGame", data);
        Steps(60);
    }

    [Fact]
    public void Stage_by_stage_the_window_gets_its_colours_and_the_dull_panes_fall_out()
    {
        // An unknown mode is the usual one.
        Open("""{ "level": 0, "gameMode": 9 }""");
        var blocked = Panes.First(pane => pane.Blocked);
        Paint([blocked]);
        Assert.Equal((0, false), (Round.passedLevelPart, blocked.IsPainted));
        for (var stage = 1; stage <= 3; stage++)
        {
            Assert.Equal(stage - 1, game.currentRound);
            Paint(Panes.Where(pane => !pane.Blocked));
        }
        Assert.Equal((3, 1, true, "FinishGame"), (game.currentRound, Round.passedLevelPart, Round.success, game.currentCommand));
        Until(() => Panes.TrueForAll(pane => pane.IsPainted == pane.Object.Active), 4);
    }

    [Fact]
    public void A_finger_may_lie_on_the_screen_while_it_opens()
    {
        SceneList.Fill();
        Hands.Script.Press(Spot.Of(900, 500)).Move(Spot.Of(1000, 600), 20).Release();
        SceneList.Open("TrianglesDrawGame");
        Until(static () => Scenes.All<TrianglesDrawGameController>().Any(static game => game.squares.Count > 0), 20);
    }

    [Fact]
    public void A_stage_that_completes_itself_while_the_child_finishes_it_counts_once()
    {
        Open("""{ "gameMode": 2, "level": 0 }""");
        var open = Panes.FindAll(pane => !pane.Blocked);
        Paint(open.Take(1));
        Until(() => open.Count(pane => pane.IsPainted) > 1, 40);
        Paint(open.Take(8));
        Assert.Equal(1, game.currentRound);
        Until(() => game.currentCommand == "Idle", 20);
        // What the friends have finished is no merit of his.
        var praised = false;
        Until(() => (praised |= game.currentCommand == "RightReaction") || game.currentRound == 3, 80);
        Assert.False(praised);
        Until(() => game.currentCommand == "FinishGame2", 2);
    }

    [Fact]
    public void Without_a_picture_the_child_paints_until_the_end_button()
    {
        Open("""{ "gameMode": 0 }""");
        Steps(240);
        Paint(Panes.Take(2));
        Hands.Script.Tap(game.instruments[4]);
        Steps(20);
        Paint(Panes.Skip(80).Take(2));
        Assert.Equal([1, 1, 4, 4], Panes.Where(pane => pane.IsPainted).Select(pane => pane.color!.index));
        Hands.Script.Tap(game.EndButton);
        Steps(20);
        Assert.Equal("FinishGame2", game.currentCommand);
    }

    [Theory]
    [InlineData("""{ "gameMode": 3, "level": 1 }""", false)]
    [InlineData("""{ "gameMode": 1, "level": 1 }""", true)]
    public void Whoever_makes_pictures_records_what_was_painted_since_the_last_stage(string data, bool asked)
    {
        // The panel Start asks any game for its editor.
        Director.EditorModeForBlock = asked;
        Open(data);
        Director.EditorModeForBlock = false;
        Steps(240);
        Hands.Script.Tap(game.instruments[4]);
        Steps(20);
        var painted = Panes[^1];
        Assert.False(painted.IsPainted);
        Hands.Script.Tap(game.NextStageButton);
        Steps(20);
        Paint([painted]);
        Hands.Script.Tap(game.NextStageButton);
        Steps(20);
        // Nothing was painted since.
        Hands.Script.Tap(game.NextStageButton);
        Steps(20);
        var made = game.level.stages[^1].squares.SelectMany(square => square.triangles).Single(pane => pane.changed);
        Assert.Equal((4, 24, 7, true), (made.colorIndex, made.squareIndex, made.triangleIndex, painted.Blocked));

        // The next start reads the same picture from the file.
        var file = FilesUtility.LoadTextFileFromPackagedAssets("Games/Drawing/TrianglesDrawGame/WindowFish", ".txt");
        Assert.StartsWith(File.ReadAllText(Path.Combine(App.MediaFolder, "Games/Drawing/TrianglesDrawGame/WindowFish.txt")), file);
        Assert.StartsWith(".......4\n", file.Split("stage\n")[^1].Split(' ')[4]);
    }

    [Fact]
    public void A_sliding_finger_is_as_wide_as_a_childs_but_a_tap_paints_one_pane()
    {
        Open("""{ "level": 0 }""");
        var open = Panes.FindAll(pane => !pane.Blocked);
        Paint(open.Take(1));
        Assert.Single(Panes, pane => pane.IsPainted);
        Paint(open.Take(2));
        Assert.InRange(Panes.Count(pane => pane.IsPainted), 4, 16);
    }

    [Fact]
    public void Who_only_taps_sees_and_hears_how_a_finger_slides_until_he_does_it()
    {
        Open("""{ "level": 0 }""");
        Until(() => game.currentCommand == "Idle", 20);
        var open = Panes.FindAll(pane => !pane.Blocked);
        var told = 0;
        for (var i = 0; i < 30; i++)
        {
            Paint([open[i]]);
            Assert.Equal(i >= 2, Hint.Way.Count > 1);
            Steps(60);
            if (i > 4 && game.currentCommand == "LongPause") told++;
        }
        Assert.NotEqual(0, told);
        Paint([open[^12], open[^1]]);
        Assert.Empty(Hint.Way);
    }

    [Theory]
    [InlineData(0.2f, 0.2f, 0)]
    [InlineData(0.05f, 0.05f, 1)]
    [InlineData(0.2f, -0.2f, 2)]
    [InlineData(0.05f, -0.05f, 3)]
    [InlineData(-0.2f, -0.2f, 4)]
    [InlineData(-0.05f, -0.05f, 5)]
    [InlineData(-0.2f, 0.2f, 6)]
    [InlineData(-0.05f, 0.05f, 7)]
    [InlineData(0, 0, 7)]
    public void A_point_lies_on_one_of_eight_panes(float x, float y, int pane)
    {
        Open("{}");
        var square = game.squares[7];
        Assert.Equal(pane, square.GetTriangleByPosition(square.Object.ToWorld(new(x, y, 0))));
    }

    [Theory]
    [InlineData(30, 45, 60, 20, 3)]
    [InlineData(30, 45, 60, 50, 1)]
    [InlineData(30, 45, 60, 70, 3)]
    [InlineData(0, 0, 0, 20, 3)]
    public void The_block_says_how_fast_one_must_be(int three, int two, int one, int seconds, int stars)
    {
        game = Begin<TrianglesDrawGameController>("TrianglesDrawGame", $$"""{ "starScore3": {{three}}, "starScore2": {{two}}, "starScore1": {{one}} }""");
        Steps(60 * seconds);
        Assert.Equal(stars, game.CountCurrentStars());
    }

    [Fact]
    public void Every_level_is_cut_from_its_picture()
    {
        var folder = Path.Combine(App.MediaFolder, "Games/Drawing/TrianglesDrawGame");
        List<string> palette = [.. File.ReadLines(Path.Combine(folder, "GlassColours.txt"))];
        var windows = Directory.GetFiles(folder, "Window*.svg");
        Assert.Equal(12, windows.Length);
        Assert.All(windows, window =>
        {
            Assert.Equal(Windows.Level(File.ReadAllText(window), palette), File.ReadAllText(Path.ChangeExtension(window, ".txt")));
            Assert.All(TrianglesDrawGameLevel.Read(Path.GetFileNameWithoutExtension(window)).stages, stage =>
                Assert.Equal((25, true), (stage.squares.Count, stage.squares.Exists(square => square.triangles.Exists(pane => pane.changed)))));
        });
    }
}
