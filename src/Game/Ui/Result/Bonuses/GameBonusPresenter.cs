using Game.Script;

namespace Game.Ui.Result.Bonuses;

/// <summary>A small scene as a present. Its graph plays it like the friends of a game: it gets the command to start and calls back when it is over.</summary>
public sealed class GameBonusPresenter : Component, IGraphCallback
{
    public GraphOwner fsm { get; set; } = null!;
    public Blackboard blackboard { get; set; } = null!;
    public Signal OnFSMComlete { get; set; } = new();

    public override void OnStart() => SendCommand(CharacterGameCommand.StartGame);

    public void SendCommand(CharacterGameCommand command, string? paramName = null, object? param = null)
    {
        Log.Info($"SendCommand {command}");
        blackboard.Set(CommandGraph.ExternalCommand, $"{command}");
        if (paramName is not null) blackboard.Set(paramName, param);
        fsm.Restart();
    }

    public void OnCommandFinish(string callBackName, string? param = null)
    {
        if (callBackName == nameof(CharacterGameCommand.StartGame)) OnFSMComlete.Send();
    }
}
