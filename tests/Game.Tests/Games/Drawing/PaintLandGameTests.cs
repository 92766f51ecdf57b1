using Game.Effects;
using Places.Games.Drawing.PaintLandGame;
using static Places.Games.Drawing.PaintLandGame.PaintLandGameController;

namespace Game.Tests.Games.Drawing;

public sealed class PaintLandGameTests : BlockGameTest
{
    PaintLandGameController game = null!;

    void Start()
    {
        game = Begin<PaintLandGameController>("PaintLandGame");
        Until(() => game.gameStage == GameStage.SelectPaint, 20);
        Steps(90);
    }

    [Fact]
    public void A_painted_sky_hangs_over_the_valley_once()
    {
        SkyboxService.savedSkyMaterial = SkyLook.Candy;
        Start();
        Assert.Equal(SkyLook.Candy, Scenes.All<Sky>().Single().Look);
        Assert.Null(SkyboxService.savedSkyMaterial);
    }

    int Heard(string command, Action during)
    {
        var count = 0;
        void Listen(LogLevel level, string text) { if (text == $"SendCommand {command}") count++; }
        Log.Written += Listen;
        during();
        Log.Written -= Listen;
        return count;
    }

    [Fact]
    public void Wrong_pots_may_be_pressed_again_and_again_but_the_right_one_counts_once()
    {
        Start();
        Assert.Equal(3, Heard("WrongReaction", () =>
        {
            foreach (var pot in new[] { 0, 0, 3 })
            {
                Hands.Script.Tap(game.paints[pot]);
                Steps(60);
            }
        }));
        Assert.Equal(1, Heard("RightReaction", () =>
        {
            Hands.Script.Tap(game.correctPaint).Wait(0.1f).Tap(game.correctPaint).Wait(0.1f).Tap(game.paints[0]);
            Steps(60);
        }));
        Assert.Equal(GameStage.Draw, game.gameStage);
    }

    [Theory]
    [InlineData(true, 15)]
    [InlineData(false, 45)]
    public void The_child_paints_the_valley_and_otherwise_Vavo_does(bool plays, int seconds)
    {
        Start();
        Hands.Script.Tap(game.correctPaint);
        Steps(90);
        if (plays)
        {
            var hand = Hands.Script.Press(game.character.Object);
            for (var i = 0; i < 8; i++) hand.Move(Spot.Of(250, 150 + i * 25), 0.4f).Move(Spot.Of(1700, 150 + i * 25), 0.4f);
        }
        Until(() => game.currentCommand == "Complete", seconds);
        Assert.Equal(plays, game.paintLength > game.paintLengthMax);
        Assert.Equal(-1, game.CountCurrentStars());
    }
}
