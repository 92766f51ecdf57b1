/*
 * Plays the tower game through its real scene, with taps as the only way to drop a floor. The
 * constructor opens the scene, hands over a block's values and taps the greeting away, so each
 * test starts with a floor ready to fall. Drop times its tap by what the game says it wants and
 * when, and UntilOver waits for the stars. The record is fetched once and read again later, so the
 * tests count on the game writing into that same object.
 */
using Places.Games.Arcade.SkyscraperGame;

namespace Game.Tests.Games.Arcade;

/// <summary>The rules of the house for the beavers.</summary>
public sealed class SkyscraperGameTests : GameTest
{
    readonly SkyscraperGameController game;
    readonly SkyscraperGameOutputParameters record;

    public SkyscraperGameTests()
    {
        OpenScene("SkyscraperGame");
        game = Scenes.Opened[0].Find("Game")!.Get<SkyscraperGameController>()!;
        record = (SkyscraperGameOutputParameters)game.GetOutputParameters();
        game.InitData(Json.Parse("""{ "targetFloorsCount": 2, "level": 4 }""") as Dictionary<string, object?>);
        // The first touch ends the greeting.
        Steps(70);
        Tap();
        Steps(60);
    }

    static void Tap() => Hands.Script.Tap(Spot.Of(960, 500));

    /// <summary>Drops a floor so many seconds after the right moment.</summary>
    void Drop(float late = 0)
    {
        // Waits until the right moment is at most two steps off, then lets the delay pass at 60
        // steps a second: 0.75 becomes 45 steps.
        var before = game.Floors.Count;
        while (game.Wanted.Way is null || game.Wanted.In > Clock.StepTime * 2) World.Step();
        Steps((int)(late * 60));
        Tap();
        Steps(10);
        Assert.Equal(before + 1, game.Floors.Count);
    }

    void UntilOver() => Until(() => record.starsResult > 0, 30);

    [Fact]
    public void A_house_of_exact_floors_gets_three_stars()
    {
        // With a target of 2 the house is finished by three floors, and all three count as right.
        for (var i = 0; i < 3; i++) Drop();
        UntilOver();
        Assert.Equal((true, 3, 3, 4, 2), (record.success, record.starsResult, record.userRightCount, record.level, record.starsTargetForNext));
        // Pairs each floor with the next, so the list must run from the bottom up.
        Assert.True(game.Floors.Zip(game.Floors.Skip(1)).All(pair => pair.Second.Object.Position.Y > pair.First.Object.Position.Y + 0.8f));
    }

    [Fact]
    public void A_fall_begins_the_house_anew_and_the_third_one_ends_it()
    {
        for (var fall = 1; fall <= 3; fall++)
        {
            Assert.False(game.IsOver);
            // One as far as it goes to the left, the next one to the right.
            Drop(0.75f);
            var first = game.Floors[0];
            while (game.Wanted.Way is null) World.Step();
            var away = 0f;
            // Waits until the hanging floor is at least 1.3 to the side of the first one, but no
            // longer than 240 steps, so that a floor that never swings so far can't hang the test.
            for (var i = 0; i < 60 * 4 && away < 1.3f; i++)
            {
                World.Step();
                away = MathF.Abs(game.FloorStartPoint.Position.X - first.Object.Position.X);
            }
            Tap();
            // The third fall ends the game, so the stars are accepted here in place of an empty
            // house.
            Until(() => game.Floors.Count == 0 || record.starsResult > 0, 20);
        }
        Assert.Equal((true, false, 1), (game.IsOver, record.success, record.starsResult));
    }

    [Fact]
    public void Ten_fingers_drop_one_floor_and_a_button_none()
    {
        while (game.Wanted.Way is null || game.Wanted.In > 0.1f) World.Step();
        var button = Scenes.Opened[0].Find("Hud")!.AddButton(Pictures.ButtonHome, 0, 0, static () => { }).Object;
        Steps(2);
        Hands.Script.Tap(button);
        Steps(20);
        Assert.Empty(game.Floors);
        // The button sits in the middle of the screen, near the spots at x = 920 and 980, and
        // could swallow some of the ten taps.
        button.Destroy();
        for (var finger = 0; finger < 10; finger++) Hands.Script.With(finger).Tap(Spot.Of(500 + finger * 60, 500));
        Steps(20);
        Assert.Single(game.Floors);
    }

    [Theory]
    [InlineData("""{ "targetFloorsCount": -2 }""", 1)]
    [InlineData("""{ "targetFloorsCount": "many", "handleSpeed": 0, "handleMaxAngle": -30 }""", 6)]
    public void A_block_can_ask_only_for_what_can_be_built(string data, int blocks)
    {
        // Replaces the values from the constructor. A negative count still asks for one block, and
        // a text, a speed of 0 and a negative angle leave a game that six blocks can win.
        game.InitData(Json.Parse(data) as Dictionary<string, object?>);
        for (var i = 0; i < blocks; i++) Drop();
        UntilOver();
        Assert.True(record.success);
    }
}
