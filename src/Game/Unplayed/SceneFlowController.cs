namespace Game.Unplayed;

/// <summary>Lets a flow graph begin with the state.</summary>
public sealed class SceneFlowController : ComponentService, IStateStart
{
    public FlowGraph? flow { get; set; }

    public void StartState() => flow?.Send("StartState");
    public void StopState() { }
}
