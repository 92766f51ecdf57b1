/*
 * Tests how task graphs steer a scene: waiting for characters, changing the state and ending a
 * block. The graphs run on a `GraphOwner` put into the world by the test, and the `Steps` counts
 * place the checks before and after a delayed effect.
 */
using Game.Script.Tasks;
using Game.Script;

namespace Game.Tests.Flow;

public class SceneControlTests : FlowTest
{
    sealed class Step(Action<Action> begin) : WaitableTask
    {
        protected override void OnExecuteCommand(Action? onComplete) => begin(onComplete!);
    }

    [Fact]
    public void A_task_ends_only_when_all_friends_in_the_scene_are_free()
    {
        var scene = new SceneObject("scene").Add<SceneController>();
        var (zuri, vavo) = (new SceneObject("zuri").Add<CharacterBehaviorController>(), new SceneObject("vavo").Add<CharacterBehaviorController>());
        scene.StartState();
        Assert.Equal(SceneState.Running, scene.State);
        scene.InitialiseScene([zuri, vavo]);
        vavo.ChangeState(CharacterStateEnum.Busy);
        Assert.Equal(SceneState.Interrupted, scene.State);

        var ended = false;
        // The step calls `done` at once, so only the interrupted scene can hold back the next act.
        new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new InTurn(new Step(done => done()), Act.Call(() => ended = true))));
        Steps(5);
        Assert.False(ended);
        vavo.ChangeState(CharacterStateEnum.Available);
        Steps(2);
        Assert.True(ended);
    }

    [Fact]
    public void Graphs_change_the_state_and_end_the_block()
    {
        Begin();
        var going = new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new GoToScenarioTask { scenario = "Shed" }));
        Steps(30);
        // The graph is over while Menu is still open: the task doesn't wait for the change it
        // orders.
        Assert.Equal((false, "Menu"), (going.Running, OpenScenes));
        Steps(40);
        Settle();
        // Only the state has changed. The menu's block stays current, so ending it leads to Play,
        // in Garden.
        Assert.Equal(("Shed", "RescuoMenu"), (OpenScenes, Director.CurrentBlock!.moduleName));

        new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new ExitSessionBlockTask()));
        Steps(3);
        Settle();
        Assert.Equal("Garden", OpenScenes);
    }

    [Fact]
    public void A_story_ends_its_own_block_and_no_later_one()
    {
        Begin();
        void EndStory() => new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new ExitScenarioSceneTask(success: true)));
        var block = Director.CurrentBlock!;
        EndStory();
        Steps(30);
        // Takes the old block's place before the story's end takes effect. Its `onComplete` would
        // lead to Garden, so staying in Menu shows that the end didn't count for it.
        Director.DebugInjectBlock(new() { onComplete = block.onComplete });
        Steps(60);
        Settle();
        Assert.Equal("Menu", OpenScenes);

        EndStory();
        Steps(70);
        Settle();
        Assert.Equal("Garden", OpenScenes);

        // The curtain closes, and behind it the story comes to its end.
        ServiceLocator.Resolve<Director>()!.RunBlock(block);
        // Completing either block, the one left or the one entered, would lead to Garden.
        EndStory();
        Steps(90);
        Settle();
        Assert.Equal("Menu", OpenScenes);
    }
}
