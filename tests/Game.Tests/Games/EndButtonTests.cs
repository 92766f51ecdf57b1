using Game.Play;

namespace Game.Tests.Games;

public sealed class EndButtonTests : BlockGameTest
{
    /// <summary>Whoever taps it at once would get all stars for nothing.</summary>
    [Theory]
    [InlineData("QuizGame"), InlineData("MemoGame"), InlineData("PuzzleGameLegacy"), InlineData("Math.TableGame", """{ "gameMode": 2 }""")]
    public void The_button_that_ends_a_game_comes_with_the_first_right_answer(string scene, string? data = null)
    {
        var game = Begin<GameBaseController>(scene, data);
        var button = game.endButtonPicture!.Object;
        Steps(60 * 10);
        Assert.False(button.Active);
        Until(() =>
        {
            if (!HandScript.Busy && game.Wanted.Way is { Count: > 0 } way) Hands.Script.Drag(way[0], way[^1], 0.4f).Wait(0.5f);
            return button.Active;
        }, 90);
    }
}
