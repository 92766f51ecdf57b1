using Places.Stories.TicklishCloud;

namespace Game.Tests.Stories;

/// <summary>A cloud that is fond of Vavo, and small hands that are faster than the story.</summary>
public sealed class TicklishCloudTests : GameTest
{
    readonly LittleCloud cloud;
    readonly SceneObject vavo;

    public TicklishCloudTests()
    {
        Scenes.List("TicklishCloud", () => new TicklishCloud());
        var loading = Scenes.Open("TicklishCloud");
        while (!loading.Done) World.Step();
        vavo = Scenes.Find("Vavo")!;
        cloud = Scenes.Find("Little cloud", sleeping: true)!.Get<LittleCloud>()!;
        cloud.Fond = vavo.Get<CharacterCustomization>()!.groupTargets[0];
        cloud.Appear();
        Steps(60 * 3);
    }

    void UntilFree() => Until(() => !cloud.Busy, 20);

    [Fact]
    public void It_rains_on_its_friend_and_comes_back_from_wherever_the_child_puts_it()
    {
        Assert.True(cloud.RainsOnFriend);
        Hands.Script.Drag(Spot.Of(() => Camera.Main!.ToScreen(cloud.Object.Position)), Spot.Of(500, 500), 0.5f);
        Steps(45);
        Assert.False(cloud.RainsOnFriend);
        Assert.True(MathF.Abs(cloud.Object.Position.X - vavo.Position.X) > 1);
        Steps(60 * 4);
        Assert.True(cloud.RainsOnFriend);
    }

    [Fact]
    public void Each_time_it_waters_one_flower_until_only_colours_come_out_of_it()
    {
        for (var fresh = 1; fresh <= cloud.Flowers.Count; fresh++)
        {
            cloud.WaterNext();
            cloud.WaterNext();
            UntilFree();
            Assert.Equal(fresh, cloud.Flowers.Count(flower => flower.Fresh));
        }
        Steps(60 * 2);
        Assert.False(cloud.RainsOnFriend);
        cloud.WaterNext();
        UntilFree();
        cloud.Paint(all: true);
        UntilFree();
        Assert.True(cloud.Rainbow.Done);
    }
}
