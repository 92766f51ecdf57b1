using Game.Play;

namespace Game.Unplayed;

/// <summary>Stands beside a friend's graph and lets it run only while the game may be interrupted. The graph finds the friend as "Character" on its blackboard.</summary>
public sealed class CharacterDirtInterruptController : Component
{
    GraphOwner? graph;

    public GameBaseController? GameController { get; set; }

    public override void OnStart()
    {
        graph = Object.Get<GraphOwner>();
        graph?.Board.Set("Character", Object);
    }

    public override void OnFrame() => graph.Alive()?.Enabled = GameController.Alive() is { canBeInterrupted: true };
}
