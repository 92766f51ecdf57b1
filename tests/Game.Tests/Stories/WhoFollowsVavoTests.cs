using Places.Stories.WhoFollowsVavo;

namespace Game.Tests.Stories;

/// <summary>Vavo is stuck in a hole, and something green sticks out beside him.</summary>
public sealed class WhoFollowsVavoTests : GameTest
{
    readonly SceneObject vavo;
    readonly GreenThing green;

    public WhoFollowsVavoTests()
    {
        Scenes.List("WhoFollowsVavo", () => new WhoFollowsVavo());
        var loading = Scenes.Open("WhoFollowsVavo");
        while (!loading.Done) World.Step();
        (vavo, green) = (Scenes.Find("Vavo")!, Scenes.All<GreenThing>().First());
        Until(() => green.Stuck, 120);
        // Until Zuri has begun to ask for help.
        Steps(60 * 6);
    }

    bool InHole => vavo.Get<CharacterAnimationController>()!.BaseAnimationState == BaseCharacterAnimationState.FallInsideFloor;

    void Drag(Func<Vector3> what, float right, float up)
    {
        var from = Camera.Main!.ToScreen(what());
        Hands.Script.Drag(Spot.Of(from.X, from.Y), Spot.Of(from.X + right, from.Y + up), 0.4f);
        Steps(60 * 4);
    }

    [Theory, InlineData(0, 60), InlineData(100, 500), InlineData(700, 0)]
    public void He_comes_out_by_the_green_thing_however_it_is_pulled(float right, float up)
    {
        Drag(() => vavo.Position + new Vector3(0, 0.75f, 0), 0, 500);
        Assert.True(InHole, "he was pulled out by his head");
        Drag(() => green.Object.Position, right, up);
        Assert.False(InHole);
        Steps(60 * 3);
        var (tip, hand) = (green.Object.Position, vavo.Get<CharacterPivot>()!.RightHandCenter!.Position);
        Assert.True(Vector3.Distance(tip, hand) < 0.3f, $"the tip is at {tip}, his hand at {hand}");
    }
}
