using Game.Graph;

namespace Game.Stories;

/// <summary>
/// A small game in the middle of a story, which lasts until its task has ended. When the child leaves its things alone for long, the friends finish it for him.
/// </summary>
public sealed class PlayState : WaitAvailableState
{
    /// <summary>Seconds without a touch of the things.</summary>
    const float Patience = 40;

    readonly IReadOnlyList<SceneObject> things;
    readonly GraphState plays;
    float silence;
    bool helps;

    public PlayState(IReadOnlyList<SceneObject> things, GraphNode[] wish, GraphNode game, GraphNode[] otherwise)
    {
        this.things = things;
        var machine = new StateMachine();
        // Nobody has to wait for the end of the wish.
        plays = machine.State("play", new AtOnce(game, new InTurn(wish) { GoesOn = true }));
        var help = machine.State("otherwise", otherwise);
        var done = machine.State("done");
        done.EndsAll = true;
        plays.To(help, _ => helps).To(done);
        help.To(done);
        Actions = new InTurn(machine);
    }

    public override void OnEnter()
    {
        (silence, helps) = (0, false);
        foreach (var thing in things) thing.Alive()?.Get<InteractableObject>()?.OnInteractableInput += Hear;
        base.OnEnter();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (plays.Running && (silence += Clock.Delta) > Patience) helps = true;
    }

    public override void OnExit()
    {
        foreach (var thing in things) thing.Alive()?.Get<InteractableObject>()?.OnInteractableInput -= Hear;
        base.OnExit();
    }

    void Hear(InputType type, InteractableObject sender) => silence = 0;
}
