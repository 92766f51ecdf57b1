using Game.Play;
using Places;
using Places.Games.Puzzles.HiddenObject3DGame;
using Places.Unplayed;

namespace Game.Tests.Games.Puzzles;

/// <summary>The rules of the search for tools.</summary>
public sealed class HiddenObject3DGameTests : BlockGameTest
{
    HiddenObject3DGameController game = null!;

    void Begin()
    {
        game = Begin<HiddenObject3DGameController>("HiddenObject3DGame");
        while (!Ready) World.Step();
    }

    bool Ready => game.Wanted.Way is { Count: > 0 };
    int Left => game.ItemsLeft.Count;

    static void Tap(SceneObject zone) => zone.Get<InteractableObject>()!.InjectInput(InputType.MouseDown);
    void TapTool() => Tap(game.ItemsLeft[0].Object);
    void TapOther() => Tap(Scenes.Opened[0].Find("DuckZone")!);

    [Fact]
    public void Each_tool_mends_a_pipe_and_the_last_one_ends_the_game()
    {
        Begin();
        var organ = Scenes.Opened[0].Find("BarrelOrgan")!.Get<BarrelOrgan>()!;
        for (var found = 1; found <= 8; found++)
        {
            var tool = game.ItemsLeft[0].Object;
            Tap(tool);
            // While it works, other touches find nothing.
            if (Left > 0) TapTool();
            Tap(tool);
            Assert.Equal(8 - found, Left);
            Until(() => organ.Singing == found);
            if (Left > 0) Until(() => Ready);
        }
        Until(() => game.GetOutputParameters().success, 30);
        Assert.InRange(game.GetOutputParameters().time, 20, 30);
    }

    [Fact]
    public void After_three_others_in_a_row_the_game_finds_a_tool()
    {
        Begin();
        foreach (var tool in new[] { false, false, true, false, false })
        {
            if (tool) TapTool(); else TapOther();
            Assert.False(Ready);
            Until(() => Ready);
        }
        Assert.Equal(7, Left);
        TapOther();
        Until(() => Left == 6);
    }

    [Fact]
    public void A_silent_child_sees_a_hand_and_then_a_tool_that_comes_by_itself()
    {
        Begin();
        Steps(9 * 60);
        Assert.Null(Hint.From);
        Until(() => Hint.From is not null, 3);
        // A touch restarts the time, but the next silence ends with a find.
        TapOther();
        Until(() => Ready);
        Steps(9 * 60);
        Assert.Equal(8, Left);
        Until(() => Left == 7, 3);
    }

    sealed class OldGame : GameScene
    {
        protected override EnvironmentEnum Place => EnvironmentEnum.None;

        protected override GameBaseController PutGame(SceneObject game) => game.Add<HiddenObject3DGameOldController>(g =>
        {
            g.FinalPoint = new("Basket", game) { Position = new(0, 5, 0) };
            for (var i = 0; i < 4; i++)
            {
                var thing = new SceneObject($"Thing{i}", game) { Position = new(i, 0, 0) };
                thing.Add<InteractableObject>();
                g.Targets.Add(thing.Add<HiddenObject3DGameTarget>(t => t.TargetType = i < 2 ? HiddenObject3DGameTargetType.Tool : HiddenObject3DGameTargetType.None));
            }
        });
    }

    [Fact]
    public void In_the_simple_search_things_swap_places_and_tools_fly_to_the_basket()
    {
        Scenes.List("OldGame", static () => new OldGame());
        var loading = Scenes.Open("OldGame");
        while (!loading.Done) World.Step();
        Steps(60);
        var old = Scenes.Opened[0].Find("Game")!.Get<HiddenObject3DGameOldController>()!;
        Assert.Equal([0, 1, 2, 3], old.Targets.Select(thing => thing.Object.Position.X).Order());
        foreach (var thing in old.Targets) Tap(thing.Object);
        Tap(old.Targets[0].Object);
        Steps(90);
        Assert.Equal([true, true, false, false], old.Targets.Select(thing => thing.Object.Position.Y == 5));
        Assert.Equal(3, ((HiddenObject3DGameOutputParameters)old.GetOutputParameters()).userWrongCount);
    }
}
