using Game.Script;

namespace Game.Play.Stories;

/// <summary>
/// A small game in the middle of a story, which lasts until its task has ended. When the child leaves its things alone for long, the friends finish it for him.
/// </summary>
public sealed class PlayState : WaitAvailableState
{
    /// <summary>Seconds without a touch of the things.</summary>
    const float Patience = 40;
    /// <summary>Seconds after which the friends help in any case: whoever only plays with the things wouldn't see the end.</summary>
    const float Longest = 120;
    /// <summary>Seconds that the friends have for it. Who is carried about all the time never gets ready.</summary>
    const float Enough = 60;

    readonly IReadOnlyList<SceneObject> things;
    readonly GraphState plays, help;
    float silence, played, helped;
    bool helps;

    public PlayState(IReadOnlyList<SceneObject> things, GraphNode[] wish, GraphNode game, GraphNode[] otherwise)
    {
        this.things = things;
        var machine = new StateMachine();
        // Nobody has to wait for the end of the wish.
        plays = machine.State("play", new AtOnce(game, new InTurn(wish) { GoesOn = true }));
        help = machine.State("otherwise", otherwise);
        var done = machine.State("done");
        done.EndsAll = true;
        plays.To(help, _ => helps).To(done);
        help.To(done, _ => helped > Enough).To(done);
        Actions = new InTurn(machine);
    }

    public override void OnEnter()
    {
        silence = played = helped = 0;
        helps = false;
        foreach (var thing in things) thing.Alive()?.Get<InteractableObject>()?.OnInteractableInput += Hear;
        base.OnEnter();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (help.Running) helped += Clock.Delta;
        if (!plays.Running) return;
        (silence, played) = (silence + Clock.Delta, played + Clock.Delta);
        helps |= silence > Patience || played > Longest;
    }

    public override void OnExit()
    {
        foreach (var thing in things) thing.Alive()?.Get<InteractableObject>()?.OnInteractableInput -= Hear;
        base.OnExit();
    }

    void Hear(InputType type, InteractableObject sender) => silence = 0;
}
