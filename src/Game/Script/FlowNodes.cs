using Game.Effects;
using Game.Script.Commands;
using Game.Script.Hints;
using Game.Ui;

namespace Game.Script;

/// <summary>What can be stopped without letting the signal run on.</summary>
public interface ICancelable
{
    void Cancel();
}

/// <summary>
/// Base of the game's nodes for flow graphs: the signal comes in at "In" and goes on at "Out" when the node is done. A node does one thing at a time: another
/// signal begins it anew. Whoever needs more inputs, reads them with <see cref="FlowNode.AddValueInput{T}"/>.
/// </summary>
public abstract class BBFlowControlNode(Thing transform) : FlowNode, ICancelable
{
    ICommand? command;
    int run;

    public override void RegisterPorts()
    {
        var done = AddFlowOutput("Out");
        AddFlowInput("In", () =>
        {
            Cancel();
            var mine = run;
            try { Do(Find(transform), Over); }
            catch (NothingThereException e)
            {
                Log.Warning($"{Owner.Object.Path}: {GetType().Name} has no {e.Message}");
                Over();
            }

            void Over()
            {
                if (mine != run) return;
                run++;
                command = null;
                done.Call();
            }
        });
    }

    protected abstract void Do(SceneObject thing, Action done);

    /// <summary>Stops what it does, and the signal doesn't go on.</summary>
    public virtual void Cancel()
    {
        run++;
        command?.Cancel();
        command = null;
    }

    public override void OnStop() => Cancel();

    /// <summary>Does this until it is done or the node is cancelled.</summary>
    protected void Run(ICommand command, Action done)
    {
        this.command = command;
        command.OnComplete = done;
        command.Start();
    }

    // When one of these isn't there, the signal goes on without the node.
    protected SceneObject Find(Thing told) => told.In(Owner.Board).Alive() ?? throw new NothingThereException("thing");
    protected static T Get<T>(SceneObject thing) where T : class => thing.Get<T>() ?? throw new NothingThereException($"{typeof(T).Name} on {thing.Name}");
}

/// <summary>The thing pops up from nothing.</summary>
public sealed class BumpNode(Thing transform) : BBFlowControlNode(transform)
{
    protected override void Do(SceneObject thing, Action done) => Run(new Pop(thing), done);

    sealed class Pop(SceneObject thing) : FrameCommand
    {
        readonly float size = thing.LocalScale.X;
        float share;

        protected override bool DoneInThisFrame()
        {
            share += Clock.Delta;
            thing.Alive()?.LocalScale = new(EasingFunctions.Elastic.Out(share) * size);
            return share >= 1;
        }

        // Also in the middle of it: the next pop must not take a small size for the real one.
        public override void Cancel()
        {
            if (Runs) thing.Alive()?.LocalScale = new(size);
            base.Cancel();
        }
    }
}

/// <summary>Walks straight there. His feet stay on the floor, also if the place is the middle of a ball.</summary>
public sealed class MoveToNode(Thing transform, Thing target) : BBFlowControlNode(transform)
{
    protected override void Do(SceneObject thing, Action done) => _ = new ActionTune(
        Get<CharacterAnimationController>(thing), Find(target).Position with { Y = thing.Position.Y }, MoveType.Walk, done, Get<CharacterBehaviorController>(thing).Freed(done));
}

public sealed class RotateToNode(Thing transform, Thing target) : BBFlowControlNode(transform)
{
    protected override void Do(SceneObject thing, Action done) =>
        _ = new ActionRotateSimple(Get<CharacterAnimationController>(thing), Find(target).Position, done, Get<CharacterBehaviorController>(thing).Freed(done), 360);
}

public sealed class TakeNode(Thing transform, Thing target) : BBFlowControlNode(transform)
{
    protected override void Do(SceneObject thing, Action done) =>
        Run(new CharacterTakeCommand(Get<CharacterBehaviorController>(thing), Get<ActiveObjectBehaviorController>(Find(target)), TakeTypeEnum.None), done);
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

    protected override void Do(SceneObject thing, Action done) =>
        Run(new CharacterSpeakCommand(Get<CharacterBehaviorController>(thing), reply() ?? "", 0, disableIfHandled: false), done);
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

    protected override void Do(SceneObject thing, Action done) => Run(new WaitInteractCommand(interact(), Get<InteractableObject>(thing)), done);
}

/// <summary>A hand taps the thing, "Offset" away from its middle. The signal runs on at once, and the hand stays until the node is cancelled.</summary>
public sealed class TapHintNode(Thing transform) : BBFlowControlNode(transform)
{
    Func<Vector3> offset = null!;
    ICommand? hand;

    public override void RegisterPorts()
    {
        base.RegisterPorts();
        offset = AddValueInput<Vector3>("Offset");
    }

    protected override void Do(SceneObject thing, Action done)
    {
        hand = new HintCommand(0, HintPlace.Beside(thing, offset()), true);
        hand.Start();
        done();
    }

    public override void Cancel()
    {
        base.Cancel();
        hand?.Cancel();
        hand = null;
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

    protected override void Do(SceneObject thing, Action done)
    {
        thing.Active = enable();
        done();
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
            Cancel();
            command = new WaitSecondsCommand(seconds()) { OnComplete = done.Call };
            command.Start();
        });
    }

    public void Cancel() => command?.Cancel();
    public override void OnStop() => Cancel();
}

/// <summary>Only hands the signal on.</summary>
public sealed class DummyNode : FlowNode
{
    public override void RegisterPorts() => AddFlowInput("In", AddFlowOutput("Out").Call);
}
