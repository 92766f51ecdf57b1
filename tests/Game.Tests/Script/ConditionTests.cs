using Game.Effects.Switches;
using Game.Script.Tasks;
using Game.Ui.Progress;

namespace Game.Tests.Script;

/// <summary>A script waits until a condition is true.</summary>
public sealed class ConditionTests : GameTest
{
    sealed class Washing : Component, IProgress
    {
        public float Done { get; set; }
        public float GetProgress() => Done;
    }

    readonly CharacterBehaviorController zuri;
    readonly SceneObject plate;
    readonly Washing washing;
    bool over;

    public ConditionTests()
    {
        zuri = new SceneObject("zuri").Add<CharacterBehaviorController>();
        zuri.Object.Add<ActiveObjectBehaviorController>();
        new SceneObject("scene").Add<SceneController>().InitialiseScene([zuri]);
        plate = new("plate");
        plate.Add<InteractableObject>();
        washing = plate.Add<Washing>();
    }

    void WaitFor(GraphCondition condition)
    {
        var machine = new StateMachine();
        machine.State("waits", Act.Wait(1000)).To(machine.State("over", Act.Call(() => over = true)), condition);
        new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => machine));
        Steps(2);
        Assert.False(over);
    }

    /// <summary>It happens while the child holds a friend, and counts when she is free.</summary>
    void OnlyWhenTheSceneRuns(Action happens)
    {
        zuri.ChangeState(CharacterStateEnum.Unavailable);
        happens();
        Steps(2);
        Assert.False(over);
        zuri.ChangeState(CharacterStateEnum.Available);
        Steps(2);
        Assert.True(over);
    }

    [Fact]
    public void Somebody_has_said_his_line()
    {
        WaitFor(new OnAnyCharacterActionSpeak());
        var body = zuri.Object.Get<ActiveObjectBehaviorController>()!;
        body.ActionComplete(ActiveObjectCommandEnum.Gesture);
        Steps(2);
        Assert.False(over);
        OnlyWhenTheSceneRuns(() => body.ActionComplete(ActiveObjectCommandEnum.Speak));
    }

    [Fact]
    public void A_thing_was_tapped_and_not_dragged()
    {
        WaitFor(new OnObjectInput(plate));
        plate.Get<InteractableObject>()!.InjectInput(InputType.StartDrag);
        Steps(2);
        Assert.False(over);
        OnlyWhenTheSceneRuns(() => plate.Get<InteractableObject>()!.InjectInput(InputType.Click));
    }

    /// <summary>Until then nobody else gets the touch.</summary>
    [Fact]
    public void A_thing_was_touched_as_the_script_wants()
    {
        var layer = plate.Add<InteractLayerController>().GetLayer(LayerEnum.ScenarioLayer);
        WaitFor(new OnInteractTask(plate, InteractType.Tap));
        Assert.True(layer.Enable);
        plate.Get<InteractableObject>()!.InjectInput(InputType.StartDrag);
        Steps(2);
        Assert.False(over);
        plate.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Steps(2);
        Assert.Equal((true, false), (over, layer.Enable));
    }

    [Fact]
    public void A_clip_has_reached_a_moment()
    {
        var body = plate.Add<ActiveObjectAnimationController>();
        WaitFor(new OnCharacterAnimatorEvent(plate, "Dig"));
        body.OnAnimatorEvent.Send("Step");
        Steps(2);
        Assert.False(over);
        OnlyWhenTheSceneRuns(() => body.OnAnimatorEvent.Send("Dig"));
    }

    [Fact]
    public void One_thing_is_inside_the_zone_of_another()
    {
        plate.Add<BoxShape>(b => b.Trigger = true);
        plate.Add<TriggerZoneController>();
        var pea = new SceneObject("pea") { Position = new(5, 0, 0) };
        pea.Add<BallShape>(b => b.Radius = 0.1f);
        pea.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        WaitFor(new OnTriggerEnter(plate, pea));
        pea.Position = default;
        Steps(3);
        Assert.True(over);
    }

    [Fact]
    public void Enough_is_done()
    {
        WaitFor(new OnProgressTask(plate, 0.8f));
        washing.Done = 0.79f;
        Steps(2);
        Assert.False(over);
        washing.Done = 0.8f;
        Steps(2);
        Assert.True(over);
    }

    [Fact]
    public void Nothing_was_done_for_a_while()
    {
        WaitFor(new OnNoProgressTask(plate, 1));
        for (var i = 0; i < 4; i++)
        {
            washing.Done += 0.1f;
            Steps(50);
        }
        Assert.False(over);
        Steps(15);
        Assert.True(over);
    }
}
