using Game.Characters.Props;
using Game.Script.Tasks;

namespace Places.Showrooms.Rehearsal;

/// <summary>Lets the actor do a task, or a chain of nodes. A new one ends the last.</summary>
public sealed class Prompter : Component
{
    /// <summary>Where the hand taps the door while he stands before it.</summary>
    static readonly Vector3 AboveHim = new(0.1f, 1.3f, 0.5f);

    SceneObject? script;
    /// <summary>How he answers fingers, before tasks change it.</summary>
    ActiveObjectInputHandlersController hands = null!;
    (InputHandlersControllerStateEnum State, List<InputHandlersTypeEnum> Handlers)[] answers = [];

    public SceneObject Actor { get; set; } = null!;
    public SceneObject Ball { get; set; } = null!;
    public SceneObject Door { get; set; } = null!;
    /// <summary>A place at an edge of the picture.</summary>
    public SceneObject Edge { get; set; } = null!;
    /// <summary>As deep as he sinks into the floor.</summary>
    public SceneObject Pit { get; set; } = null!;
    /// <summary>Bubbles beside him: one with a picture and one for numbers.</summary>
    public SceneObject Sign { get; set; } = null!;
    public SceneObject Number { get; set; } = null!;
    /// <summary>What tasks are given: the child has touched it last.</summary>
    SceneObject thing = null!;
    SceneObject Other => thing == Ball ? Door : Ball;

    public Signal<SceneObject> Taken { get; set; } = new();

    public override void OnStart()
    {
        foreach (var prop in new[] { Ball, Door }) prop.Get<InteractableObject>()!.OnInteractableInput += Touched;
        hands = Actor.Get<ActiveObjectInputHandlersController>()!;
        answers = [.. hands.HandlersGroups.Select(group => (group.Type, group.Handlers))];
        Take(Ball);
    }

    void Touched(InputType type, InteractableObject prop)
    {
        if (type == InputType.MouseDown) Take(prop.Object);
    }

    void Take(SceneObject prop)
    {
        thing = prop;
        Taken.Send(prop);
    }

    public void Play(Type task)
    {
        Run(() => TaskMaker.Make(task, Actor));
        // His own answer to a drag would take him away from a task that waits for the pull.
        if (task == typeof(CharacterTaskGetPulledFromInsideFloor) || task == typeof(CharacterTaskPullFromInsideFloor))
            hands.SetHandlersGroup(hands.DefaultState, [InputHandlersTypeEnum.ProxyDrag]);
    }

    /// <summary>He fetches the ball, brings it to the door, and the door answers.</summary>
    public void PlayChain() => Run(() =>
    {
        var flow = new FlowGraph();
        FlowNode[] way =
        [
            flow.Add(new MoveToNode(Actor, Ball)), flow.Add(new TakeNode(Actor, Ball)), flow.Add(new RotateToNode(Actor, Door)), flow.Add(new MoveToNode(Actor, Door)),
            flow.Add(new SpeakNode(Actor)), flow.Add(new BumpNode(Door)), flow.Add(new TapHintNode(Door)), flow.Add(new WaitInteractNode(Door)), flow.Add(new WaitSecondNode()),
            flow.Add(new EnableObjectNode(Door)), flow.Add(new DummyNode())
        ];
        flow.Feed(way[4], "Reply", () => Voices.HideAndSeek_start).Feed(way[6], "Offset", () => AboveHim).Feed(way[7], "Interact", () => InteractType.Tap).Feed(way[8], "Seconds", () => 0.5f).Feed(way[9], "Enable", () => true);
        for (var i = 1; i < way.Length; i++) flow.Connect(way[i - 1], "Out", way[i], "In");
        flow.When("begin", way[0], "In");
        After(0.1f, () => flow.Send("begin"));
        return flow;
    });

    void Run(Func<GraphNode> make)
    {
        if (script is not null)
        {
            // The last task may have kept the child's hands off him.
            foreach (var layer in new[] { LayerEnum.NodeLayer, LayerEnum.ScenarioLayer })
                if (Actor.Get<InteractLayerController>()?.GetLayer(layer) is { } kept && kept.IsKeptOnBy(script)) kept.EnableLayer(script, false);
            script.Destroy();
        }
        foreach (var (state, handlers) in answers) hands.SetHandlersGroup(state, handlers);
        hands.SetState(hands.DefaultState);
        // Songs, hints and bubbles would stay without it.
        ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();
        foreach (var bubble in new[] { Sign, Number }) bubble.Get<HintBubble>()!.Hide();
        // The last task may have made one thing a part of the other.
        if (thing.IsBelow(Other)) thing.MoveUnder(null);
        if (Other.IsBelow(thing)) Other.MoveUnder(null);
        // It may have hidden one.
        foreach (var prop in new[] { Ball, Door }) foreach (var visual in prop.AllBelow<Visual>()) visual.Enabled = true;
        script = new("Script");
        script.Add<Blackboard>(b =>
        {
            b.Set(TaskMaker.Thing, thing);
            b.Set(TaskMaker.Other, Other);
            b.Set(TaskMaker.Edge, Edge);
            b.Set(TaskMaker.Pit, Pit);
            b.Set(TaskMaker.Sign, Sign);
            b.Set(TaskMaker.Number, Number);
            b.Set(TaskMaker.Picture, Sign.Get<HintBubble>()!.Pad);
            b.Set(TaskMaker.Route, new List<SceneObject> { Edge, thing });
        });
        script.Add<GraphOwner>(o => o.Plan = new(make));
    }
}
