using Game.Games.Arcade.BalloonMeadow;

namespace Game.Tests.Games.Arcade;

public sealed class BalloonMeadowTests : GameTest
{
    [Fact]
    public void A_finger_that_wipes_over_the_balloons_pops_each_one_once()
    {
        SceneList.Fill();
        var loading = Scenes.Open("BalloonMeadow");
        while (!loading.Done) World.Step();
        var party = Scenes.Opened[0].Find("Party")!.Get<BalloonParty>()!;
        // Three in a row, and the others out of reach.
        for (var i = 0; i < party.Balloons.Count; i++)
        {
            party.Balloons[i].Object.LocalScale = Vector3.One;
            party.Balloons[i].Enabled = false;
            party.Balloons[i].Object.Position = new(i < 3 ? 2 + 2 * i : 100, 1, 5);
        }
        Hands.Script.Drag(Spot.Of(960, 640), Spot.Of(1800, 640), 0.8f);
        Steps(90);
        Assert.Equal(3, party.Popped);
    }
}
