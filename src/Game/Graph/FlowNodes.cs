using Game.Effects;
using Game.Graph.Commands;
using Game.Graph.Hints;

namespace Game.Graph;

/// <summary>What can be stopped without letting the signal run on.</summary>
public interface ICancelable
{
    void Cancel();
}

/// <summary>
/// Base of the game's nodes for flow graphs: the signal comes in at "In" and goes on at "Out" when the node is done. Whoever needs more inputs, reads them
/// with <see cref="FlowNode.AddValueInput{T}"/>.
/// </summary>
public abstract class BBFlowControlNode(Thing transform) : FlowNode, ICancelable
{
    FlowOut done = null!;
    ICommand? command;
    int run;

    protected SceneObject? Thing => transform.In(Owner.Board).Alive();

    public override void RegisterPorts()
    {
        done = AddFlowOutput("Out");
        AddFlowInput("In", () =>
        {
            var mine = ++run;
            command = null;
            void Over()
            {
                if (mine != run) return;
                run++;
                command = null;
                done.Call();
            }
            // Without its thing the signal simply runs on.
            if (Thing is { } thing) command = Do(thing, Over);
            else Over();
        });
    }

    /// <returns>What can be cancelled, if anything.</returns>
    protected abstract ICommand? Do(SceneObject thing, Action done);

    public void Cancel()
    {
        run++;
        command?.Cancel();
        command = null;
    }

    protected static ICommand Run(ICommand command, Action done)
    {
        command.OnComplete = done;
        command.Start();
        return command;
    }
}

/// <summary>The thing pops up from nothing.</summary>
public sealed class BumpNode(Thing transform) : BBFlowControlNode(transform)
{
    protected override ICommand? Do(SceneObject thing, Action done)
    {
        var size = thing.LocalScale.X;
        EffectsUtility.Effect(1, (share, complete) =>
        {
            thing.Alive()?.LocalScale = new(complete ? size : EasingFunctions.Elastic.Out(share) * size);
            if (complete) done();
        });
        return null;
    }
}

public sealed class MoveToNode(Thing transform, Thing target) : BBFlowControlNode(transform)
{
    protected override ICommand? Do(SceneObject thing, Action done)
    {
        _ = new ActionTune(thing.Get<CharacterAnimationController>()!, target.In(Owner.Board)!.Position, MoveType.Walk, done);
        return null;
    }
}

public sealed class RotateToNode(Thing transform, Thing target) : BBFlowControlNode(transform)
{
    protected override ICommand? Do(SceneObject thing, Action done)
    {
        _ = new ActionRotateSimple(thing.Get<CharacterAnimationController>()!, target.In(Owner.Board)!.Position, done, null, 360);
        return null;
    }
}

public sealed class TakeNode(Thing transform, Thing target) : BBFlowControlNode(transform)
{
    protected override ICommand? Do(SceneObject thing, Action done) =>
        Run(new CharacterTakeCommand(thing.Get<CharacterBehaviorController>()!, target.In(Owner.Board)!.Get<ActiveObjectBehaviorController>()!, TakeTypeEnum.None), done);
}

/// <summary>Says the line that comes in at "Reply".</summary>
public sealed class SpeakNode(Thing transform) : BBFlowControlNode(transform)
{
    Func<string?> reply = null!;

    public override void RegisterPorts()
    {
        base.RegisterPorts();
        reply = AddValueInput<string>("Reply");
    }

    protected override ICommand? Do(SceneObject thing, Action done) =>
        Run(new CharacterSpeakCommand(thing.Get<CharacterBehaviorController>()!, reply() ?? "", 0, disableIfHandled: false), done);
}

/// <summary>Waits for the touch that comes in at "Interact".</summary>
public sealed class WaitInteractNode(Thing transform) : BBFlowControlNode(transform)
{
    Func<InteractType> interact = null!;

    public override void RegisterPorts()
    {
        base.RegisterPorts();
        interact = AddValueInput<InteractType>("Interact");
    }

    protected override ICommand? Do(SceneObject thing, Action done) => Run(new WaitInteractCommand(interact(), thing.Get<InteractableObject>()!), done);
}

/// <summary>A hand taps the thing, "Offset" away from its middle. The signal runs on at once, and the hand stays until the node is cancelled.</summary>
public sealed class TapHintNode(Thing transform) : BBFlowControlNode(transform), ICancelable
{
    Func<Vector3> offset = null!;
    ICommand? hand;

    public override void RegisterPorts()
    {
        base.RegisterPorts();
        offset = AddValueInput<Vector3>("Offset");
    }

    protected override ICommand? Do(SceneObject thing, Action done)
    {
        hand?.Cancel();
        hand = new HintCommand(0, thing.Position + offset(), true);
        hand.Start();
        done();
        return null;
    }

    void ICancelable.Cancel()
    {
        hand?.Cancel();
        hand = null;
        Cancel();
    }
}

/// <summary>Switches the thing on or off, as "Enable" says.</summary>
public sealed class EnableObjectNode(Thing transform) : BBFlowControlNode(transform)
{
    Func<bool> enable = null!;

    public override void RegisterPorts()
    {
        base.RegisterPorts();
        enable = AddValueInput<bool>("Enable");
    }

    protected override ICommand? Do(SceneObject thing, Action done)
    {
        thing.Active = enable();
        done();
        return null;
    }
}

/// <summary>Waits so many "Seconds".</summary>
public sealed class WaitSecondNode : FlowNode, ICancelable
{
    ICommand? command;

    public override void RegisterPorts()
    {
        var (done, seconds) = (AddFlowOutput("Out"), AddValueInput<float>("Seconds"));
        AddFlowInput("In", () =>
        {
            command = new WaitSecondsCommand(seconds()) { OnComplete = done.Call };
            command.Start();
        });
    }

    public void Cancel() => command?.Cancel();
}

/// <summary>Only hands the signal on.</summary>
public sealed class DummyNode : FlowNode
{
    public override void RegisterPorts() => AddFlowInput("In", AddFlowOutput("Out").Call);
}
