using Game.Script;

namespace Game.Edu.Flow;

/// <summary>Tells the host what has happened, and its sender when he is done. One command is followed at a time.</summary>
public sealed class EduFsmController : Component, IGraphCallback
{
    Action<CharacterGameCommand>? onComplete;

    public GraphOwner? fsmOwner { get; set; }

    public void SendCommand(CharacterGameCommand command, Action<CharacterGameCommand>? onComplete, string? paramName = null, object? param = null)
    {
        this.onComplete = onComplete;
        SendCommand($"{command}", paramName, param);
    }

    public void SendCommand(string command, string? paramName = null, object? param = null)
    {
        Log.Info($"EduFsmController, SendCommand {command}");
        if (fsmOwner.Alive() is not { } graph) return;
        graph.Board.Set(CommandGraph.ExternalCommand, command);
        if (paramName is not null) graph.Board.Set(paramName, param);
        graph.Restart();
    }

    public void OnCommandFinish(string callBackName, string? param = null)
    {
        Log.Info($"EduFsmController, OnCommandFinish {callBackName}");
        if (Enum.TryParse<CharacterGameCommand>(callBackName, out var command)) onComplete?.Invoke(command);
    }
}
