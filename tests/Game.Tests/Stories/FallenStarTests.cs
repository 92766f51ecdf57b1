using Places.Stories.FallenStar;

namespace Game.Tests.Stories;

public sealed class FallenStarTests : GameTest
{
    [Fact]
    public void Vavo_sleeps_on_wherever_the_child_carries_him()
    {
        Scenes.List("FallenStar", () => new FallenStar());
        var loading = Scenes.Open("FallenStar");
        while (!loading.Done) World.Step();
        var vavo = Scenes.Find("Vavo")!;
        bool Asleep() => vavo.Get<CharacterAnimationController>()!.BaseAnimationState == BaseCharacterAnimationState.Sleep;
        Steps(60 * 4);
        Assert.True(Asleep());
        Hands.Script.Drag(Spot.Of(() => Camera.Main!.ToScreen(vavo.Position + new Vector3(0, 0.2f, 0))), Spot.Of(900, 900), 0.5f);
        Steps(30);
        Assert.False(Asleep());
        Steps(60 * 12);
        Assert.True(Asleep());
    }
}
