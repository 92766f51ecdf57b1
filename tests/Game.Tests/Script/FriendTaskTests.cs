/*
 * These tests measure how long a script is held up by tasks that report their own end. The
 * constructor puts Zimble and Zuri on a walkable floor, two units apart, and hands both to a scene
 * controller. Seconds then runs one task on Zimble and returns the game time it took, which the
 * tests compare with the expected length. The last test looks at a touch layer instead, after the
 * script is taken away in the middle of a task.
 */
using Game.Characters.Friends;
using Game.Effects;
using Game.Script.Tasks;

namespace Game.Tests.Script;

/// <summary>When the script goes on, for tasks that decide this themselves.</summary>
public sealed class FriendTaskTests : GameTest
{
    readonly SceneObject zimble, zuri, here, there;

    public FriendTaskTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Routines").Add<CoroutineService>();
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 8)]);
        (here, there) = (new("here") { Position = new(-1, 0, 0) }, new("there") { Position = new(1, 0, 0) });
        (zimble, zuri) = (Cast.Zimble.Create(), Cast.Zuri.Create());
        (zimble.Position, zuri.Position) = (here.Position, there.Position);
        new SceneObject("Scene").Add<SceneController>().InitialiseScene([zimble.Get<CharacterBehaviorController>()!, zuri.Get<CharacterBehaviorController>()!]);
        Steps(2);
    }

    /// <summary>
    /// Gives the task its own graph owner and steps the world until the task stops running, or for
    /// 30 seconds at the most. A result near 30 thus means that the task never ended.
    /// </summary>
    float Seconds(Game.Script.CharacterTask task, float at = 0, Action? then = null)
    {
        task.characterTransform = zimble;
        new SceneObject("script").Add<GraphOwner>(o => o.Plan = new(() => task));
        var start = Clock.Now;
        do
        {
            // The step comes before the first look at Running, because the owner has yet to begin
            // the task.
            World.Step();
            // In a do loop, continue jumps to the condition below, so the time limit holds here
            // too. Once called, the action is set to null and can't come a second time.
            if (then is null || Clock.Now - start < at) continue;
            then();
            then = null;
        }
        while (task.Running && Clock.Now - start < 30);
        return (float)(Clock.Now - start);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1.1f)]
    public void Hands_that_are_posed_at_once_keep_nobody_waiting(bool instant, float seconds) =>
        Assert.Equal(seconds, Seconds(new CharacterTaskTakeItemEmpty(instant: instant)), 0.2f);

    [Fact]
    public void Long_hands_stay_there_while_the_script_goes_on() =>
        Assert.Equal(2, Seconds(new CharacterSpecialHandsGestureTask(TargetedGestureTypeEnum.PushScreen, time: 2, ikTarget: there)), 0.2f);

    [Fact]
    public void A_second_kick_needs_no_pause()
    {
        // The same friend kicks twice in a row, so anything left over from the first kick would
        // make the second one longer.
        var first = Seconds(new CharacterTaskKick());
        Assert.Equal(first, Seconds(new CharacterTaskKick()), 0.3f);
    }

    [Fact]
    public void A_thing_vanishes_in_one_cloud()
    {
        var (clouds, thing) = (0, new SceneObject("thing") { Position = new(0, 0.3f, 0) });
        new SceneObject("Effects").Add<EffectsPlayerService>();
        Seconds(new CharacterTaskFakeTakeItem(thing, new Template("cloud", () =>
        {
            // The template's factory runs once for each cloud that is made, which makes it the
            // place to count them.
            clouds++;
            return new("cloud");
        })));
        Steps(60);
        Assert.Equal((1, false), (clouds, thing.Active));
    }

    [Fact]
    public void Two_walk_together_and_nobody_waits_for_one_who_was_called_away()
    {
        Assert.InRange(Seconds(new TaskParallelMove(zimble, there, MoveType.Walk, zuri, here, MoveType.Run)), 1, 10);
        Assert.True(Vector3.Distance(zimble.Position, there.Position) < 0.1f);
        Assert.True(Vector3.Distance(zuri.Position, here.Position) < 0.1f);
        var back = new TaskParallelMove(zimble, here, MoveType.Walk, zuri, there, MoveType.Run);
        // Zuri gets another action after half a second. The 20 seconds lie below the helper's
        // limit of 30, so it is the task that gives up and not the loop.
        Assert.Equal(20, Seconds(back, 0.5f, () => _ = new ActionIdle(zuri.Get<CharacterAnimationController>()!)), 0.5f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_sinks_can_be_carried_off_again_when_his_script_vanishes(bool destroyed)
    {
        var task = new CharacterTaskFallInsideFloor(here) { characterTransform = zimble };
        var script = new SceneObject("script").Add<GraphOwner>(o => o.Plan = new(() => task)).Object;
        Steps(5);
        var layer = zimble.Get<InteractLayerController>()!.GetLayer(LayerEnum.NodeLayer);
        // The layer must be on while he sinks. Otherwise the last check would pass without
        // anything having been switched back.
        Assert.True(layer.Enable);
        if (destroyed) script.Destroy();
        else script.Active = false;
        Steps(5);
        Assert.False(layer.Enable);
    }
}
