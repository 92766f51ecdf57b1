using Places.Stories.FallenStar;

namespace Game.Tests.Stories;

public sealed class FallenStarTests : GameTest
{
    public FallenStarTests()
    {
        Scenes.List("FallenStar", () => new FallenStar());
        var loading = Scenes.Open("FallenStar");
        while (!loading.Done) World.Step();
    }

    [Fact]
    public void Vavo_sleeps_on_wherever_the_child_carries_him()
    {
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

    [Fact]
    public void Little_stars_come_out_of_Red_once_pop_when_touched_and_go_out_for_the_night()
    {
        var dust = Scenes.Find<Stardust>()!;
        InteractableObject[] Shining() => [.. dust.Object.AllBelow<InteractableObject>()];
        void Tickle() => dust.Friend.Get<ActiveObjectInputHandlersController>()!.FireHandlerEvent(InputHandlersControllerEventEnum.Swipe);
        Tickle();
        Steps(60);
        Assert.Empty(Shining());
        dust.Begin();
        Tickle();
        Until(() => Shining().Length == 8, 5);
        Hands.Script.Tap(Shining()[0].Object);
        Until(() => Shining().Length == 7, 1);
        Tickle();
        dust.End();
        Until(() => Shining().Length == 0, 5);
    }
}
