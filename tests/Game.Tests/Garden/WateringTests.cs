using Places.Garden.Props;
using Places.Garden.Watering;
using Places.Stories.ThirstyTree;

namespace Game.Tests.Garden;

/// <summary>A can over a sprout. Three seconds of water are a step.</summary>
public sealed class WateringTests : GameTest
{
    readonly TreeAnimationController tree;
    readonly LeikaController can;
    readonly WaterTreeGameController game;
    int ended;

    public WateringTests()
    {
        tree = AppleTree.Plant(new("Tree")).Object.Get<TreeAnimationController>()!;
        can = WateringCan.Put(new("Can") { Position = new(3, 0, 0) }, 1);
        game = new SceneObject("Game").Add<WaterTreeGameController>(g => (g.Tree, g.Leika) = (tree, can));
        Steps(2);
        tree.SetStage(1, null);
        game.Init(5, () => ended++, dropOnFinish: false);
    }

    float Stage => tree.Object.Get<Animator>()!.Count("Stage");

    void Pour(float seconds)
    {
        can.IsDragging = true;
        game.OnTriggerStart(can.Object.Get<Collider>()!);
        Steps((int)(seconds * 60));
        game.OnTriggerEnd(can.Object.Get<Collider>()!);
    }

    [Fact]
    public void Water_counts_over_several_passes_and_only_in_the_zone()
    {
        Pour(2);
        can.IsDragging = true;
        Steps(60 * 4);
        Assert.Equal(1, Stage);
        Pour(1.2f);
        Assert.Equal(2, Stage);
    }

    [Fact]
    public void Whoever_pours_on_while_the_last_stage_grows_gets_to_the_end_once()
    {
        Pour(20);
        Assert.Equal((4, 1), (Stage, ended));
    }

    [Fact]
    public void With_a_higher_last_stage_it_grows_on()
    {
        game.Init(3, () => ended++, dropOnFinish: true);
        Pour(10);
        Assert.Equal((2, 1), (Stage, ended));
        game.Init(5, () => ended++, dropOnFinish: true);
        Pour(10);
        Assert.Equal((4, 2), (Stage, ended));
    }

    [Fact]
    public void After_an_interruption_it_grows_on_from_where_it_was()
    {
        Pour(3.5f);
        game.Rest();
        Pour(10);
        Assert.Equal((2, 0), (Stage, ended));
        game.Init(5, () => ended++, dropOnFinish: false);
        Pour(8);
        Assert.Equal((4, 1), (Stage, ended));
        // The act that holds the game may begin anew when it is already over.
        game.Init(5, () => ended++, dropOnFinish: false);
        Assert.Equal(2, ended);
    }
}
