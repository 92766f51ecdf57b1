using Game.Graph;

namespace Game.Characters.Dirt;

/// <summary>Beside a friend's graph: it runs only while the game may be interrupted, and finds him under "Character".</summary>
public sealed class CharacterDirtInterruptController : Component
{
    GraphOwner? _graph;

    public GameBaseController? GameController { get; set; }

    public override void OnStart()
    {
        _graph = Object.Get<GraphOwner>();
        _graph?.Board.Set("Character", Object);
    }

    public override void OnFrame() => _graph.Alive()?.Enabled = GameController.Alive() is { canBeInterrupted: true };
}
