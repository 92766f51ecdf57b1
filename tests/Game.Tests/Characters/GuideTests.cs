namespace Game.Tests.Characters;

public sealed class GuideTests : GameTest
{
    /// <summary>Seconds until the hand is there, or gone.</summary>
    static float Until(bool shown)
    {
        var start = Clock.Now;
        while (Hint.From is not null != shown && Clock.Now < start + 30) World.Step();
        return (float)(Clock.Now - start);
    }

    [Fact]
    public void The_hand_comes_again_and_again_until_the_child_has_found_the_door()
    {
        SceneList.Fill();
        var loading = Scenes.Open("DoorHill");
        while (!loading.Done) World.Step();
        for (var i = 0; i < 3; i++)
        {
            Assert.InRange(Until(shown: true), 1, 12);
            Assert.InRange(Until(shown: false), 3, 8);
        }
        Until(shown: true);
        Hands.Script.Tap(Scenes.Opened[0].Find("Door")!);
        Assert.InRange(Until(shown: false), 0, 0.2f);
        Steps(60 * 4);
        Assert.Null(Hint.From);
    }
}
